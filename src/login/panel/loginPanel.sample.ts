/*
 * Gallery entries for the login screen and the phone dialog. The known player is imitated by
 * switching the panel's nodes, without a session.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';

export default {
  LoginPanel: () => appContext.uiMgr.showUI(UIEnum.LOGIN_PANEL),
  'LoginPanel-known': () =>
    appContext.uiMgr.showUI(UIEnum.LOGIN_PANEL, (panel) => {
      panel.loginBtnNode.active = panel.privacyPolicyNode.active = false;
      panel.wxLoginingNode.active = true;
    }),
  UserEnterDialog: () =>
    appContext.uiMgr.showUI(UIEnum.USER_ENTER_DIALOG, (dialog) => {
      // The number has to pass the dialog's pattern, or the press below shows only a toast.
      dialog.phoneNum.string = '13800138000';
      dialog.onClickSendSMSMessage();
    }),
} satisfies Samples;
