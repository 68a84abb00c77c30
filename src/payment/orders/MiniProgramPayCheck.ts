import { countEvent } from '../../core/analytics/countEvent';
import { QuibPaySuccessStatistics } from '../../core/analytics/QuibPaySuccessStatistics';
import { JinDanFlowEventType } from '../../core/enums/JinDanFlowEventType';
import { PayResultEnum } from '../../core/enums/orderEnums';
import { RechargePenetrationCodeEnum } from '../../core/enums/RechargePenetrationCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, host } from '../../engine';
import { PaymentStatisticsEnum } from '../pay/PaymentStatisticsEnum';
import { addOrderRecord } from '../pay/Purchase';

/** What WeChat tells when the game comes back to the foreground. */
interface ShowOptions {
  scene?: number;
  referrerInfo?: { appId?: string; extraData?: { orderNo?: unknown; paySuccess?: unknown } };
}

/** The player comes back from another mini program. */
const RETURN = 1038;

/** Sits on the start scene, and so lives as long as the game: notices the player's return from the pay mini program. */
export class MiniProgramPayCheck extends Component {
  /** Each return is told once, though the game may come to the foreground several times with it. */
  orderNo = '';

  override start(): void {
    appContext.sdk.registerOnShow((options) => this.#onShow(options as ShowOptions | null));
  }

  #onShow(options: ShowOptions | null): void {
    const { scene, referrerInfo } = options ?? {};
    const { orderNo, paySuccess } = referrerInfo?.extraData ?? {};
    if (scene !== RETURN || !isPayProgram(referrerInfo?.appId)) return;
    if (!StringExtension.validString(orderNo) || orderNo === this.orderNo) return;
    this.orderNo = orderNo;
    if (paySuccess === true) this.#onPaid(orderNo);
    else if (paySuccess === false) this.#onUnpaid(orderNo);
  }

  #onPaid(orderNo: string): void {
    const { bonusInfoHelper, paymentHelper, statisticsMgr } = appContext;
    const { iosPayRechargeType, iosPayRechargePrice: price } = paymentHelper;
    statisticsMgr.addQuibIndividualBehavior('jump_pay_success');
    addRecord(orderNo, true);
    if (iosPayRechargeType) {
      QuibPaySuccessStatistics.sendQuibPaySuccessStatistics(iosPayRechargeType, price);
    }
    bonusInfoHelper.uploadPayReportShareEnterBehavior(price);
    checkOrder(orderNo, PayResultEnum.SUCCESS);
  }

  /** The money may have been taken all the same. */
  #onUnpaid(orderNo: string): void {
    const { statisticsMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('jump_pay_fail');
    addRecord(orderNo, false);
    checkOrder(orderNo, PayResultEnum.FAIL);
    statisticsMgr.sendEvent(PaymentStatisticsEnum.IOS_RECHARGE_FAIL);
  }
}

/** Any mini program can send the player here and claim a payment. Not every host says which one it was. */
function isPayProgram(appId: string | undefined): boolean {
  return !appId || appId === appContext.configHelper.getGameConfigData().pipData?.zftz;
}

function addRecord(orderNo: string, isPaid: boolean): void {
  const { iosPayRechargeCode, iosPayType, iosPayRechargePrice } = appContext.paymentHelper;
  addOrderRecord(orderNo, iosPayRechargeCode, iosPayType, iosPayRechargePrice, isPaid, host.now());
}

function checkOrder(orderNo: string, result: PayResultEnum): void {
  const { iosPayRechargeCode } = appContext.paymentHelper;
  // Runs for each grant that the order has brought, but it was one purchase.
  let isFinished = false;
  const finish = () => {
    if (!isFinished) finishPurchase();
    isFinished = true;
  };
  appContext.uiMgr.showUI(UIEnum.IOS_CHECK_ORDER_DIALOG, (dialog) =>
    dialog.bind(orderNo, iosPayRechargeCode, finish, result),
  );
}

/** The player has the goods. */
function finishPurchase(): void {
  const { paymentHelper, statisticsMgr } = appContext;
  const { iosPayRecharge, iosPayRechargeCode, iosPayRechargePrice: price, iosPaySuccessCall } = paymentHelper;
  paymentHelper.iosPaySuccessCall = null;
  iosPaySuccessCall?.();
  statisticsMgr.uploadRechargePenetration(RechargePenetrationCodeEnum.PAY, price);
  paymentHelper.payUserRouteExperienceEvent(price);
  statisticsMgr.sendEvent(PaymentStatisticsEnum.IOS_RECHARGE_SUCCESS);
  countEvent('pay_success', price);
  if (!iosPayRecharge || !paymentHelper.isGiftHaveGoldEgg(iosPayRecharge)) return;
  statisticsMgr.addGoldEggEventDataToList(
    String(iosPayRechargeCode),
    JinDanFlowEventType.RECHARGE,
    paymentHelper.iosPayRechargeJinDouCount,
  );
}
