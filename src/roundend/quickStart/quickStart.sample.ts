/*
 * Shows the tip with two messages, one for too many beans and one for too few. No round type is
 * passed, so bindData falls back to NEXT_SCENE.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';

export default {
  QuickStartTip() {
    appContext.uiMgr.showUI(UIEnum.QUICK_START_TIP, (tip) =>
      tip.bindData('<color=#64686f>您的金豆过多，高倍场才适合您~</color>', 3002),
    );
  },
  'QuickStartTip-poor'() {
    const message =
      '<color=#64686f>您的金豆数量低于当前场次要求，点击</color><color=#e46b30>[快速开始]</color>\n' +
      '<color=#64686f>进入合适的场次进行游戏</color>';
    appContext.uiMgr.showUI(UIEnum.QUICK_START_TIP, (tip) => tip.bindData(message, 3001));
  },
} satisfies Samples;
