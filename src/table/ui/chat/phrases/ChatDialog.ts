/*
 * Fills the linked list with the configured phrases whenever the dialog is shown, and reports
 * showing and closing to the statistics.
 */
import type { InteractionConfigText } from '../../../../core/config/InteractionConfig';
import { UIEnum } from '../../../../core/enums/UIEnum';
import { LogUtil } from '../../../../core/log/LogUtil';
import { BaseUI } from '../../../../core/ui/BaseUI';
import type { BaseItemList } from '../../../../core/ui/list/BaseItemList';
import { chatConfig } from '../chatConfig';

/** The phrases that a player can say at the table. */
export class ChatDialog extends BaseUI {
  // Linked by the prefab.
  msgList!: BaseItemList<InteractionConfigText>;

  override onShow(): void {
    appContext.statisticsMgr.sendEvent('聊天界面_显示');
    const phrases = chatConfig()?.getAllText();
    // A missing configuration and an empty one end alike: an error is logged and the list is left
    // as it was.
    if (!phrases?.length) {
      LogUtil.error('缺少聊天配置');
      return;
    }
    this.msgList.refreshList(phrases);
    this.msgList.resetParentPosition();
  }

  override onClose(): void {
    appContext.statisticsMgr.sendEvent('聊天界面_关闭');
  }

  clickClose(): void {
    this.closeDialog();
  }

  /**
   * Hides by the same id that MsgItem uses once a phrase is sent.
   */
  closeDialog(): void {
    appContext.uiMgr.hideUI(UIEnum.CHAT_DIALOG);
  }
}

/**
 * Merges the dialog's type into the global Views; it adds nothing at run time.
 */
declare global {
  interface Views {
    ChatDialog: ChatDialog;
  }
}
