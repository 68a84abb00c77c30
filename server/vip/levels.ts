/*
 * Builds the table of VIP levels from the experience needs; a row's index is its level, so
 * vipLevels[3] is level 3. The added -1 makes one row more than VIP_NEEDS has.
 */
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { beans, type Goods } from '../rewards/goods';
import { VIP_NEEDS } from '../rewards/vipLevels';

/**
 * Level 1 gets 5111, level 4 gets 5114.
 */
const FIRST_FRAME = 5111;

/**
 * A count of 0 or less gives no entry: level - 2 is -1 at level 1.
 */
const cards = (code: PropCodeEnum, count: number): Goods[] => (count > 0 ? [{ code, count }] : []);

/** What each level brings, from VIP0 on, as the client gets it. The beans of a gift come first. */
export const vipLevels = [...VIP_NEEDS, -1].map((needExp, level) => ({
  level,
  needExp,
  charityAddition: Number(level >= 2),
  checkinAddition: Number(level >= 3),
  winAddition: level / 100,
  dailyAwards: [
    beans(level > 0 ? 20_000 * level : 5_000),
    ...cards(PropCodeEnum.SHIELD_CARD, Math.floor(level / 4)),
  ],
  levelAwards:
    level > 0
      ? [
          beans(100_000 * level),
          ...cards(PropCodeEnum.CRIT_CARD, level),
          ...cards(PropCodeEnum.CHAO_JI_JIA_BEI_KA, level - 2),
        ]
      : [],
  decorations: level > 0 ? [{ type: GoodsEnum.AVATAR_FRAME, code: FIRST_FRAME + level - 1 }] : [],
}));
