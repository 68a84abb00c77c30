import { PayResultEnum } from '../../core/enums/orderEnums';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { contain, type Node, opacityOf } from '../../engine';
import type { UnreceivedCmd } from '../../net/messages';
import { PaymentStatisticsEnum } from '../pay/PaymentStatisticsEnum';
import { showGoods } from '../pay/showGoods';

type Run = (() => void) | null;

/** Checks until the pause between them doubles. */
const CHECKS = 5;
/** Seconds until the player is asked whether to go on waiting, again and again. */
const LONG_WAIT = 300;
/** Seconds for which it stays unseen: most goods are there by then. No press counts so soon after it has opened. */
const UNSEEN = 0.5;

/**
 * Looks for the goods of an order until they are there, ever more seldom. What the host says of the payment is not
 * believed: only the recharge server knows whether the money came.
 */
export abstract class OrderCheck extends BaseUI {
  /** "Please wait", or after a failed payment "cancel the order?". */
  checkOrderLabel!: Node;
  cancelPayLabel!: Node;

  orderNo = '';
  rechargeCode = 0;
  payResult: PayResultEnum = PayResultEnum.NONE;
  callback: Run = null;
  /** Seconds since the last check, and since the player was asked last. */
  checkTimer = 0;
  promptTimer = 0;
  /** Seconds between checks. */
  interval = 1;
  checkCount = 0;

  protected abstract readonly view: UIEnum;
  /** The first part of the behaviours that are reported. */
  protected abstract readonly behaviour: string;
  #isClosed = false;
  #openPrompts = 0;
  /** Set once the goods are there; runs for each grant that the player has taken. */
  #onTaken: Run = null;

  /** Another order takes the place of the present one, whose answers count no more. */
  bind(orderNo: string, rechargeCode: number, callback: Run, payResult: PayResultEnum): void {
    this.callback = callback;
    this.rechargeCode = rechargeCode;
    if (!orderNo) {
      LogUtil.error('null of order no');
      this.closeDialog();
      return;
    }
    LogUtil.log('pay result', payResult);
    this.cancelPayLabel.active = payResult === PayResultEnum.FAIL;
    this.checkOrderLabel.active = payResult !== PayResultEnum.FAIL;
    this.checkTimer = this.promptTimer = this.checkCount = 0;
    this.interval = 1;
    this.orderNo = orderNo;
    this.payResult = payResult;
    this.#onTaken = null;
    if (payResult !== PayResultEnum.FAIL) this.#showLater();
    this.#checkSoon();
  }

  /** One look for the goods. */
  abstract checkOrder(): void;

  protected abstract cancelAndClose(): void;

  abstract clickContact(): void;

  clickConfirm(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior(`${this.behaviour}_confirm`);
    appContext.statisticsMgr.sendEvent(PaymentStatisticsEnum.CHECK_ORDER_CONFIRM);
    this.cancelOrder();
  }

  clickClose(): void {
    appContext.statisticsMgr.sendEvent(PaymentStatisticsEnum.CHECK_ORDER_CLOSE);
    this.cancelOrder();
  }

  cancelOrder(): void {
    const { statisticsMgr, uiMgr } = appContext;
    this.#openPrompts++;
    const answer = (event: PaymentStatisticsEnum, run: Run) => () => {
      this.#openPrompts--;
      statisticsMgr.sendEvent(event);
      if (!this.#isClosed) run?.();
    };
    uiMgr.showConfirmCancelTip(
      '',
      '取消可能导致已经充值成功的商品发货失败，是否确认取消?',
      answer(PaymentStatisticsEnum.CHECK_ORDER_CANCEL_ORDER_CONFIRM, () => this.cancelAndClose()),
      answer(PaymentStatisticsEnum.CHECK_ORDER_CANCEL_ORDER_CANCEL, null),
    );
  }

  closeDialog(): void {
    if (this.#isClosed) return;
    this.#isClosed = true;
    for (; this.#openPrompts > 0; this.#openPrompts--) appContext.uiMgr.hideUI(UIEnum.COMMON_TIP);
    appContext.uiMgr.hideUI(this.view, this);
    appContext.statisticsMgr.addQuibIndividualBehavior(`${this.behaviour}_close`);
  }

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior(`${this.behaviour}_show`);
  }

  /** The goods take the stage. They must not find this one there again when they leave. */
  override onHide(): void {
    if (this.#onTaken) opacityOf(this.node).value = 0;
  }

  override onResume(): void {
    if (!this.#isClosed) opacityOf(this.node).value = 255;
  }

  /** A new panel closes all dialogs without asking them. */
  override onClose(): void {
    this.#isClosed = true;
  }

  override update(dt: number): void {
    if (!this.orderNo || this.#isClosed) return;
    this.checkTimer += dt;
    this.promptTimer += dt;
    if (this.checkTimer >= this.interval) {
      this.checkTimer = 0;
      this.checkCount++;
      if (this.checkCount === CHECKS) {
        this.checkCount = 0;
        this.interval *= 2;
      }
      this.checkOrder();
    }
    if (this.promptTimer > LONG_WAIT) {
      this.promptTimer = 0;
      this.cancelOrder();
    }
  }

  /** Lets an answer count only while its order is still the one that is looked for. */
  protected ifPresent<Answer extends unknown[]>(run: (...answer: Answer) => void) {
    const { orderNo } = this;
    return (...answer: Answer): void => {
      if (!this.#isClosed && this.orderNo === orderNo) run(...answer);
    };
  }

  /** Several looks may find the same goods: the queue of rewards shows them once. */
  protected deliver(grants: UnreceivedCmd.UnreceivedProps[]): void {
    if (this.#onTaken && grants.length === 0) return;
    const { callback } = this;
    this.#onTaken ??= () => {
      this.closeDialog();
      if (callback) contain('callback of a purchase', callback);
    };
    showGoods(grants, this.#onTaken);
  }

  #showLater(): void {
    const opacity = opacityOf(this.node);
    opacity.value = 0;
    this.scheduleOnce(() => {
      if (!this.#onTaken) opacity.value = 255;
    }, UNSEEN);
  }

  /** The first look does not wait for a second to pass, if the link is there. */
  #checkSoon(): void {
    const { loginManager, networkManager, taskManager } = appContext;
    const isReady = () =>
      networkManager.isNetWorkConnected && (loginManager.loginHallOk || loginManager.loginRoomOk);
    const check = this.ifPresent(() => this.checkOrder());
    taskManager.executeTask(isReady, check, 1);
  }
}
