/*
 * Shows how many beans the support gives today and claims them when the player returns through the
 * right card. `onShow` reads award data that must already be in the container, and closes the
 * dialog if there is none. From there `clickGain` opens the chat, its return leads to `#claim`,
 * and the confirmed reward switches the buttons.
 */
import type { IDataContainer } from '../../core/data/IDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import { MessagePathEnum } from '../../core/enums/MessagePathEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { StringExtension } from '../../core/util/StringExtension';
import { isValid, type Label, type Node } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { sendEvent } from '../welfare/reports';

/** Beans for a player who opens WeChat's chat with the support and comes back through the card that lies there. */
export class CustomerAwardDialog extends BaseUI {
  /**
   * These three are filled by the links in the layout.
   */
  bean!: Label;
  gainBtn!: Node;
  tomorrowBtn!: Node;

  #award: IDataContainer<HallCmd.GetCustomerAwardInfoResult> | null = null;

  override onLoad(): void {
    // Only the container is kept; its content is read anew at each showing.
    this.#award = appContext.dataRep.getContainer(DataEnum.GET_CUSTOMER_AWARD_INFO_RESULT);
  }

  override onShow(): void {
    sendEvent('客服领豆_显示成功');
    const award = this.#award?.read();
    if (!award) {
      appContext.uiMgr.showToast('获取奖励信息失败');
      appContext.uiMgr.hideUI(UIEnum.CUSTOMER_AWARD_DIALOG);
      return;
    }
    this.bean.string = StringExtension.getCnSimpleNumber(award.awardCount);
    this.#showButton(award.hasAcq);
  }

  clickGain(): void {
    sendEvent('客服领豆_点击领取');
    const onReturn = (answer: unknown) => {
      sendEvent('客服领豆_前往客服会话');
      // Coming back some other way brings another path or none, and then nothing is claimed.
      if ((answer as { path?: string } | undefined)?.path === MessagePathEnum.CUSTOMER_AWARD) this.#claim();
    };
    appContext.sdk.openCustomerServiceConversation(true, onReturn, MessagePathEnum.CUSTOMER_AWARD);
  }

  clickTomorrow(): void {
    appContext.uiMgr.showToast('今日奖励已经领取，请明日再来~');
  }

  clickClose(): void {
    sendEvent('客服领豆_点击关闭');
    appContext.uiMgr.hideUI(UIEnum.CUSTOMER_AWARD_DIALOG);
    this.runCloseCallback();
  }

  /**
   * No failure callback is given, so after a refusal the button to claim stays. A second return
   * while the same claim still waits adds nothing, since `claim` skips a request that is already
   * queued.
   */
  #claim(): void {
    appContext.rewardCmdHelper.claim<HallCmd.AcqCustomerAwardResult>(
      appContext.cmdBuilder.createAcqCustomerAward(),
      DataEnum.ACQ_CUSTOMER_AWARD_RESULT,
      ({ unreceivedProps }) =>
        appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () => {
          sendEvent('客服领豆_获得奖励');
          // The player may confirm the reward after this dialog is gone.
          if (isValid(this)) this.#showButton(true);
        }),
    );
  }

  /**
   * Keeps exactly one of the two buttons active.
   */
  #showButton(isClaimed: boolean): void {
    this.gainBtn.active = !isClaimed;
    this.tomorrowBtn.active = isClaimed;
  }
}

declare global {
  interface Views {
    CustomerAwardDialog: CustomerAwardDialog;
  }
}
