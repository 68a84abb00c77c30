import type { InteractionConfigText } from '../../../../core/config/InteractionConfig';
import { UIEnum } from '../../../../core/enums/UIEnum';
import { BaseItem } from '../../../../core/ui/list/BaseItem';
import type { Label } from '../../../../engine';

/** A phrase to say. It shows at the table when the server has passed it on. */
export class MsgItem extends BaseItem<InteractionConfigText> {
  // Linked by the prefab.
  label!: Label;

  override bindData(phrase: InteractionConfigText): void {
    super.bindData(phrase);
    this.label.string = phrase.msg;
  }

  clickText(): void {
    if (!this.data) return;
    const { code } = this.data;
    appContext.networkManager.send(appContext.cmdBuilder.createSendTextMsg(code));
    appContext.uiMgr.hideUI(UIEnum.CHAT_DIALOG);
    appContext.statisticsMgr.sendEvent('聊天界面_点击文本', { code });
  }
}
