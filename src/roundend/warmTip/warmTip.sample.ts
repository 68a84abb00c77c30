/*
 * Opens the tip as it looks after a round, with a video as the price and choices that do nothing.
 */
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';

export default {
  WarmTipDialog: () =>
    appContext.uiMgr.showUI(UIEnum.WARM_TIP_DIALOG, (dialog) =>
      dialog.bindSettlementData(
        () => {},
        () => {},
        BonusGetTypeEnum.VEDIO_AD,
      ),
    ),
} satisfies Samples;
