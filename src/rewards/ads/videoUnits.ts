import { BonusCode } from '../../core/enums/BonusCode';
import { VideoIdEnum } from './VideoIdEnum';

const kinds: Record<number, keyof typeof VideoIdEnum> = {
  [BonusCode.HONG_ZHONG_CARD]: 'HONG_ZHONG_CARD',
  [BonusCode.GAME_WITHOUT_LOSING]: 'GAME_WITHOUT_lOSING',
  [BonusCode.BENEFIT]: 'BENEFIT',
  [BonusCode.HALL_BANKRUPTCY_FEEDBACK]: 'BANKRUPT',
  [BonusCode.CHECK_IN]: 'CHECK_IN',
  [BonusCode.NEW_COMER_CHECK_IN]: 'CHECK_IN',
  [BonusCode.BAI_CAI_SHEN]: 'BAI_CAI_SHEN',
  [BonusCode.COMPLETE_VICTORY]: 'COMPLETE_VICTORY',
  [BonusCode.ROUND_TASK]: 'ROUND_TASK',
  [BonusCode.FREE_JIN_DOU]: 'DAILY_FREE_MONEY',
};
// Each room has a relief during the round and one after it.
for (const [name, code] of Object.entries(BonusCode)) {
  if (name.startsWith('ROOM_RELIEF_')) kinds[code] = 'BENEFIT';
}

/** The ad unit whose videos earn a reward. */
export const videoUnitOf = (code: number): string => VideoIdEnum[kinds[code] ?? 'DEFAULT'];
