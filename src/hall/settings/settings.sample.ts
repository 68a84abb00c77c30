import { UIEnum } from '../../core/enums/UIEnum';
import { bundles } from '../../engine';
import type { Samples } from '../../gallery/samples';

const nowhere = async () => ({ default: { assets: {} } });

export default {
  SettingDialog: () => appContext.uiMgr.showUI(UIEnum.SETTING_DIALOG),
  /** With the ways to every other view. */
  'SettingDialog-full'() {
    const views = [UIEnum.USER_POLICY_DIALOG, UIEnum.PRIVACY_POLICY_DIALOG];
    for (const view of views) {
      const bundle = appContext.configHelper.getUIConfig(view)?.bundle;
      if (bundle && !bundles.has(bundle)) bundles.register(bundle, nowhere);
    }
    appContext.uiMgr.showUI(UIEnum.SETTING_DIALOG);
  },
  PublishedInfoDialog: () => appContext.uiMgr.showUI(UIEnum.PUBLISHED_INFO_DIALOG),
} satisfies Samples;
