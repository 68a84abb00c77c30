/*
 * Gallery samples of the bonus dialogs that follow a round, opened with made-up offers that all
 * name a video as the way to earn them.
 */
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { RoomCmd } from '../../net/messages';

const acqType = BonusGetTypeEnum.VEDIO_AD;
/**
 * Shared by both looks of the lucky crit. Neither sum may be zero here: without `piggyBankReward`
 * the dialog hides its piggy bank, and without beans it fills in neither.
 */
const crit = RoomCmd.GetLuckyCriticalHitAwardResult.create({
  acqType,
  gameAvailableLuckyMoney: 128_000,
  piggyBankReward: 19_999,
  extra: [{ code: PropCodeEnum.VIP, count: 10 }],
});

export default {
  CompleteVictoryDialog: () =>
    open(UIEnum.COMPLETE_VICTORY_DIALOG, [
      { leftCount: 3, acqType, multiple: 2, gameWinMoney: 12_000, ableAcqAwardMax: 50_000 },
    ]),
  GameWithoutLosingDialog: () =>
    open(UIEnum.GAME_WITHOUT_LOSING_DIALOG, [
      RoomCmd.GetGameFreeInfoResult.create({
        type: acqType,
        award: [{ code: PropCodeEnum.GOLDEN_EGG, count: 18_000 }],
      }),
    ]),
  LuckyCritDialog: () => open(UIEnum.LUCKY_CRIT_DIALOG, [crit]),
  NewLuckyCritDialog: () => open(UIEnum.NEW_LUCKY_CRIT_DIALOG, [crit]),
} satisfies Samples;
