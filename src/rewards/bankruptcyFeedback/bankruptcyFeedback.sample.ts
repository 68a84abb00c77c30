/*
 * Opens the bankruptcy dialog in the gallery with three made-up relief entries, each in a
 * different status.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';

export default {
  HallBankruptcyFeedbackDialog() {
    // The index gives both count and amount: the third entry has status 0, count 3 and 60,000
    // beans.
    const reliefAwards = [2, 1, 0].map((status, i) => ({
      status,
      count: i + 1,
      props: beans(20_000 * (i + 1)),
    }));
    open(UIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG, [{ acqType: 1, reliefAwards }]);
  },
} satisfies Samples;
