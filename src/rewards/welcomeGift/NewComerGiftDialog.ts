import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { coverScreen } from '../../core/ui/coverScreen';
import { type Label, scenes } from '../../engine';
import { ask } from '../../net/ask';
import type { HallCmd, UserCmd } from '../../net/messages';
import { stored } from '../../net/store';
import type { AwardItem } from '../claim/AwardItem';
import { fillCells } from '../claim/fillCells';
import { isLoggedIn } from '../claim/RewardCmdHelper';
import { count, sendEvent } from '../welfare/reports';

/** A gift that has no room in the cells is shown without these. */
const PROP_CARDS: readonly number[] = [
  PropCodeEnum.CRIT_CARD,
  PropCodeEnum.SHIELD_CARD,
  PropCodeEnum.REVIVE_CARD,
  PropCodeEnum.CHAO_JI_JIA_BEI_KA,
];

/** Seconds until the beans have flown to the purse. Making the table would halt them in mid-air. */
const BEANS_FLY = 0.9;

/** Greets a new player. Whatever they press, or after a few seconds, the gift is theirs and the first game begins. */
export class NewComerGiftDialog extends BaseUI {
  // Linked by the prefab.
  awards: AwardItem[] = [];
  /** One more cell. Unless it is filled, it stands for the cards that are left out. */
  award!: AwardItem;
  timerLabel!: Label;

  /** Seconds: left, in all, and those that the reward dialog waits. */
  timer = 0;
  autoConfirm = 5;
  acquireAutoConfirm = 5;
  /** Offered anew by each login to the hall. */
  #gift: readonly UserCmd.Props[] | null = null;

  override onShow(): void {
    sendEvent(HallStatisticEnum.NEW_COMER_GIFT_DIALOG_SHOW_SUCCESS);
    appContext.statisticsMgr.addQuibNewUserEvent('welcome_display');
    count('new_comer_gift_dialog_show');
  }

  bindData(gift: readonly UserCmd.Props[]): void {
    this.#gift = gift;
    this.bindAward(gift);
    const config = appContext.configMgr.getRemoteGameConfigData();
    this.autoConfirm = config?.newComerGiftAutoConfirm || this.autoConfirm;
    this.acquireAutoConfirm = config?.newComerGiftAcquirePropsAutoConfirm || this.acquireAutoConfirm;
    this.timer = this.autoConfirm;
    this.#showSeconds();
  }

  bindAward(gift: readonly UserCmd.Props[]): void {
    const bind = (cell: AwardItem, prop: UserCmd.Props) => cell.bindData(prop);
    const cells = [...this.awards, this.award];
    const withoutCards = gift.filter(({ code }) => !PROP_CARDS.includes(code));
    if (gift.length <= cells.length) fillCells(cells, gift, bind);
    else fillCells(this.awards, withoutCards, bind);
  }

  override update(dt: number): void {
    if (this.timer <= 0) return;
    this.timer -= dt;
    this.#showSeconds();
    if (this.timer <= 0) this.getAward();
  }

  onClickReceiveBtn(): void {
    sendEvent(HallStatisticEnum.NEW_COMER_GIFT_DIALOG_CLICK_AWARD);
    count('new_comer_gift_dialog_click');
    this.getAward();
  }

  onClickCloseBtn(): void {
    sendEvent(HallStatisticEnum.NEW_COMER_GIFT_DIALOG_CLICK_CLOSE);
    count('new_comer_gift_dialog_close');
    this.getAward();
  }

  getAward(): void {
    const gift = this.#gift;
    ask<HallCmd.AcqNewUserAwardsResult>(
      appContext.cmdBuilder.createAcqNewUserAwards(),
      DataEnum.NEW_USER_ACQ_AWARD_TASK_RESULT,
      (answer) => this.#onClaimed(answer),
      () => {
        // A claim that got lost with the link must not take away what the next login has offered.
        if (this.#gift === gift) this.closeDialog();
      },
    );
  }

  closeDialog(): void {
    appContext.uiMgr.hideUI(UIEnum.NEW_COMER_GIFT_DIALOG);
    appContext.uiMgr.hideUI(UIEnum.NEW_NEW_COMER_GIFT_DIALOG);
  }

  #onClaimed({ newUserAwards }: HallCmd.AcqNewUserAwardsResult): void {
    const { queueDialogHelper, uiMgr } = appContext;
    if (!newUserAwards) {
      uiMgr.showToast('缺少奖励数据~');
      return;
    }
    queueDialogHelper.showAcqUnreceivedDialog(newUserAwards, startFirstGame, this.acquireAutoConfirm);
    this.closeDialog();
    this.rewardCallback?.();
  }

  #showSeconds(): void {
    this.timerLabel.string = String(Math.max(0, Math.ceil(this.timer)));
  }
}

/** The same function for every claim: when button and timer have both claimed, the queue then calls it once. */
function startFirstGame(): void {
  sendEvent(HallStatisticEnum.NEW_COMER_GIFT_DIALOG_GET_AWARD);
  appContext.statisticsMgr.addQuibNewUserEvent('welcome_receive');
  // A claim may have got lost with the link: then the hall shows the reward once more.
  appContext.queueDialogHelper.whenAllTaken(() => {
    if (!isFree()) return;
    // Nothing is pressed or pops up meanwhile, and no veil lies over the beans.
    const endMask = coverScreen();
    appContext.uiMgr.waitingCircle?.animDelayTimer.stop();
    const begin = () => {
      endMask();
      if (isFree()) RoomUtil.quickStart();
    };
    // A link that breaks meanwhile must not cost the player the first game.
    const beginOnline = () => appContext.taskManager.executeTask(isLoggedIn, begin, 10, endMask);
    appContext.scheduleOnce(beginOnline, BEANS_FLY);
  });
}

/** A friend may have called. Whoever has left a friend's table may still go back there, perhaps when its round ends. */
function isFree(): boolean {
  const friends = stored<HallCmd.GetFriendRoomServerResult>(DataEnum.GET_FRIEND_ROOM_SERVER_RESULT);
  const isCalled = appContext.sdk.getPlatformTempData()?.inviteCode || friends?.roomId;
  return scenes.current === SceneEnum.HALL && !isCalled;
}

declare global {
  interface Views {
    NewComerGiftDialog: NewComerGiftDialog;
    NewNewComerGiftDialog: NewComerGiftDialog;
  }
}
