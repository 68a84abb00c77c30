import { countEvent } from '../../core/analytics/countEvent';
import { QuibPaySuccessStatistics } from '../../core/analytics/QuibPaySuccessStatistics';
import { StatisticsManager } from '../../core/analytics/StatisticsManager';
import { JinDanFlowEventType } from '../../core/enums/JinDanFlowEventType';
import type { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { RechargePenetrationCodeEnum } from '../../core/enums/RechargePenetrationCodeEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { host } from '../../engine';
import type { RechargeCmd } from '../../net/messages';
import { beansIn } from '../../rewards/claim/beansIn';
import { PaymentStatisticsEnum } from './PaymentStatisticsEnum';

/** One purchase as it is reported. Amounts are in yuan, whatever the order came to in the end. */
export class Purchase {
  readonly price: number;
  /** All that the player gets. */
  readonly beans: number;
  /** Where the player was, and what for how much. */
  readonly label: string;
  readonly #start = host.now();

  constructor(
    readonly recharge: RechargeCmd.Recharge,
    /** Where the offer was made. */
    readonly type: PayRechargeTypeEnum,
  ) {
    const { name, price, goods, extra } = recharge;
    this.price = price / 100;
    this.beans = beansIn([...goods, ...(extra ?? [])]);
    this.label = `${RoomUtil.getCurrentRoomStr()}${name}_${this.price}元`;
  }

  /** No order came of it. */
  reportNoOrder(): void {
    this.#addOrder('', false, host.now());
  }

  reportPaid(orderNo: string, quantity: number): void {
    const { statisticsMgr, paymentHelper, userHelper } = appContext;
    statisticsMgr.uploadRechargePenetration(RechargePenetrationCodeEnum.PAY, this.price);
    this.#addOrder(orderNo, true);
    statisticsMgr.payEvent(PaymentStatisticsEnum.PAY_SUCCESS, this.label);
    countEvent('pay_success', this.price);
    QuibPaySuccessStatistics.sendQuibPaySuccessStatistics(this.type, this.price);
    paymentHelper.uploadReportShareBehavior(this.price);
    StatisticsManager.gameBackendStatisticsPurchase({
      openId: userHelper.openId,
      actionTime: Math.floor(host.now() / 1000),
      money: 10 * quantity,
    });
    this.reportToHost('paySuccess', String(this.recharge.order));
  }

  reportUnpaid(orderNo: string, errCode: number | undefined): void {
    const { statisticsMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('midas_pay_fail');
    this.#addOrder(orderNo, false);
    // So the host says that the player has changed their mind.
    const isCancelled = errCode === -2 || errCode === 1;
    if (isCancelled) statisticsMgr.payEvent(PaymentStatisticsEnum.PAY_CANCEL, this.label);
    else statisticsMgr.payEvent(PaymentStatisticsEnum.PAY_FAIL, this.label, errCode);
  }

  /** The player has the goods. */
  reportDelivered(): void {
    const { statisticsMgr, paymentHelper } = appContext;
    if (paymentHelper.isGiftHaveGoldEgg(this.recharge)) {
      const code = String(this.recharge.code);
      statisticsMgr.addGoldEggEventDataToList(code, JinDanFlowEventType.RECHARGE, this.beans);
    }
    paymentHelper.payUserRouteExperienceEvent(this.price);
  }

  /** The page's own analytics service, where there is one. */
  reportToHost(event: 'payBegin' | 'paySuccess', orderID = ''): void {
    const payment = {
      amount: this.price,
      currency: 'CNY',
      payType: '线上支付',
      itemID: 'QQ游戏大厅',
      orderID,
    };
    host.analytics?.[event]?.(payment);
  }

  #addOrder(orderNo: string, isPaid: boolean, time = this.#start): void {
    addOrderRecord(orderNo, this.recharge.code, this.recharge.name, this.price, isPaid, time);
  }
}

/** Failed orders for gifts of the table are also counted by the way that led the player there. */
export function addOrderRecord(
  orderNo: string,
  code: number,
  name: string,
  price: number,
  isPaid: boolean,
  time: number,
): void {
  const { statisticsMgr } = appContext;
  const order = [orderNo, String(code), name, price, isPaid, time] as const;
  statisticsMgr.addOrderInsertDTOEventDataToList(...order);
  if (!isPaid && appContext.paymentHelper.isRoomGift(code)) {
    statisticsMgr.addLabelExperienceRouteEventDataToList(...order, null, null, 0);
  }
}
