/*
 * Opens the check-in dialog in the gallery, once with videos on and once with them off.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans, turnOnVip, vipExp } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { CheckInCmd } from '../../net/messages';

/**
 * Returns the function that opens the sample, so the shared settings change only when that sample
 * is run.
 */
const show = (states: number[], hasVideos: boolean) => () => {
  turnOnVip();
  // Set before the dialog opens, because it reads this switch while binding its data.
  Object.assign(appContext.sdk, { bonusInfoSwitch: hasVideos });
  // Awards and days both come from `states` and so have equal length. Each day offers 100,000
  // plain or 200,000 larger, which makes the toggle's label say 2.
  const record = CheckInCmd.GetUserCheckinInfoResult.create({
    oneDayCheckinInfo: states.map((checkinStatus) => ({ checkinStatus, limitAcqType: 1 })),
    checkinAward: states.map(() => ({ normalProps: [beans(100_000)], limitProps: [beans(200_000)] })),
    extra: [vipExp(10)],
  });
  open(UIEnum.CHECK_IN_DIALOG, [record]);
};

export default {
  CheckInDialog: show([1, 2, 0, 3, 3, 3, 3], true),
  'CheckInDialog-done': show([1, 3, 1, 1, 3, 3, 3], false),
} satisfies Samples;
