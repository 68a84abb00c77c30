/*
 * Puts an unclaimed award of 880,000 into the store before it opens the dialog, so the data is
 * already there.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { store } from '../../net/store';

export default {
  CustomerAwardDialog() {
    store(DataEnum.GET_CUSTOMER_AWARD_INFO_RESULT, { awardCount: 880_000, hasAcq: false });
    open(UIEnum.CUSTOMER_AWARD_DIALOG);
  },
} satisfies Samples;
