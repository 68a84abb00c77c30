/*
 * Keeps the expiry time of the first recharge offer, shows the content while that time lies ahead,
 * and opens the fitting dialog on a click. bindExpireTime reads the time from local storage and
 * has to run before the offer can count as open. The gift itself comes from the store, or from the
 * server if none is stored yet.
 */
import { DataEnum } from '../../../core/enums/DataEnum';
import { FirstRechargeGiftType } from '../../../core/enums/FirstRechargeGiftType';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { LocalStorageEnum } from '../../../core/enums/LocalStorageEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { open } from '../../../core/ui/views';
import type { TimeLimit } from '../../../core/ui/widget/TimeLimit';
import { Component, host, type Node } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { NetTaskHelper } from '../../../net/NetTaskHelper';
import { isOk } from '../../../net/ResultCode';
import { stored } from '../../../net/store';

/**
 * The offer for a player's first recharge. Tables do not make it at present: the button hides itself, and it takes a
 * script to bring it back.
 */
export class RoomFirstRechargeGiftButton extends Component {
  /**
   * Switched apart from the node: the content follows the expiry time, the node the play mode.
   */
  content!: Node;
  timeLimit!: TimeLimit;
  /** Milliseconds since 1970; 0 without an offer. */
  giftExpireTime = 0;

  override onEnable(): void {
    this.node.active = false;
  }

  override update(): void {
    // Checked each frame, so the content vanishes at the expiry without a timer of its own.
    this.content.active = this.#isOpen;
  }

  /** Friends are not asked to buy anything. */
  checkPlayMode(): void {
    this.node.active = gameContext.gameDataHelper.getPlayMode() !== GameModeEnum.FRIEND;
  }

  bindExpireTime(): void {
    const time = appContext.sdk.getStorageSync(LocalStorageEnum.FIRST_RECHARGE_GIFT_EXPIRE_TIME);
    // A missing or unreadable value becomes 0, which lies before any present time and so means
    // that there is no offer. The text 'abc', for instance, gives NaN and then 0.
    this.giftExpireTime = Number(time) || 0;
    this.content.active = this.#isOpen;
    if (this.#isOpen) this.timeLimit.bindData(this.giftExpireTime);
  }

  clickGift(): void {
    const gift = stored<RoomCmd.GetNoviceFirstRechargeResult>(DataEnum.GET_NOVICE_FIRST_RECHARGE_RESULT);
    // The expiry is checked only for a gift that is already stored; without one the click goes to
    // the server first.
    if (!gift) this.#askForGift();
    else if (this.#isOpen) this.#open(gift);
    else {
      this.content.active = false;
      appContext.uiMgr.showToast('活动已到期~');
    }
  }

  get #isOpen(): boolean {
    return this.giftExpireTime > host.now();
  }

  #askForGift(): void {
    appContext.networkManager.send(appContext.cmdBuilder.createGetNoviceFirstRecharge());
    NetTaskHelper.executeNetTask<RoomCmd.GetNoviceFirstRechargeResult>(
      DataEnum.GET_NOVICE_FIRST_RECHARGE_RESULT,
      (gift) => this.#open(gift),
      (reply) => {
        if (!isOk(reply)) this.content.active = false;
      },
    );
  }

  #open({ type, recharge }: RoomCmd.GetNoviceFirstRechargeResult): void {
    // Any type other than BEANS leads to the props dialog.
    const isBeans = type === FirstRechargeGiftType.BEANS;
    const view = isBeans ? UIEnum.FIRST_RECHARGE_BEANS_DIALOG : UIEnum.FIRST_RECHARGE_PROPS_DIALOG;
    open(view, [recharge, this.giftExpireTime]);
  }
}
