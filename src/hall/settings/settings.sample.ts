/*
 * Gives the gallery an opener for each settings dialog, both through the UI manager.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';

export default {
  SettingDialog: () => appContext.uiMgr.showUI(UIEnum.SETTING_DIALOG),
  PublishedInfoDialog: () => appContext.uiMgr.showUI(UIEnum.PUBLISHED_INFO_DIALOG),
} satisfies Samples;
