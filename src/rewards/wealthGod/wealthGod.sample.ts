/*
 * Opens the dialog of the god of wealth, ready or resting, and its rules as gallery samples.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans, turnOnVip, vipExp } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { HallCmd } from '../../net/messages';

/**
 * Returns an opener, so each sample fixes its own rest in milliseconds: 270,000 is 4:30.
 */
const show = (coolDown: number) => () => {
  // Comes before open, as the dialog consults the VIP switch when it shows a point.
  turnOnVip();
  const info = {
    level: 3,
    progress: 4,
    totalProgress: 10,
    coolDown,
    wealthMultiple: 2,
    curBonusInfo: { type: 1, leftCount: 3, award: [beans(60_000), vipExp(5)] },
    nextBonusInfo: { award: [beans(80_000)] },
  };
  open(UIEnum.BAI_CAI_SHEN_DIALOG, [HallCmd.GetBaiCaiShenInfoResult.create({ info })]);
};

export default {
  BaiCaiShenDialog: show(0),
  'BaiCaiShenDialog-resting': show(270_000),
  BaiCaiShenRuleDialog: () => open(UIEnum.BAI_CAI_SHEN_RULE_DIALOG),
} satisfies Samples;
