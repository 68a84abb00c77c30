/*
 * Opens the wheel dialog with made-up prizes, and its rule dialog without data, as gallery
 * samples.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans, diamonds } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { HallCmd } from '../../net/messages';

const prizes = [
  ...[200_000, 300_000, 600_000, 1_200_000, 2_000_000].map(beans),
  ...[10, 20, 30].map(diamonds),
];

export default {
  HallLuckyTurntableDialog() {
    // The index becomes the order: 200,000 beans get 0 and 30 diamonds get 7, which fills the
    // eight fields.
    const award = prizes.map((props, order) => ({ props, order }));
    open(UIEnum.HALL_LUCKY_TURNTABLE_DIALOG, [
      HallCmd.GetLuckyTurntableDataResult.create({ award, leftCount: 5 }),
    ]);
  },
  HallLuckyTurntableRuleDialog: () => open(UIEnum.HALL_LUCKY_TURNTABLE_RULE_DIALOG),
} satisfies Samples;
