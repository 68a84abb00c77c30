/*
 * Opens the comeback dialog in the gallery with made-up data.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { BonusCmd } from '../../net/messages';

/**
 * 3_600_000 is twice the 1_800_000 passed to open, matching multi.
 */
const offer = BonusCmd.ComeBackGiftInfo.create({
  recharge: { price: 1800 },
  multi: 2,
  multiGetMoney: 3_600_000,
});

export default {
  ComebackDialog: () => open(UIEnum.COMEBACK_DIALOG, [1_800_000, [offer]]),
} satisfies Samples;
