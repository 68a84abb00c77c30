/*
 * Starts a purchase on iOS: notes it on paymentHelper, asks the server for an order, then jumps to
 * the paying mini program or, if an older order is open, shows the dialog for that one. The noted
 * fields outlive the call, as they are needed when the player returns. The callbacks of the jump
 * tell only whether the other program opened, not whether anything was paid.
 */
import { OrderHandleCode } from '../../core/enums/orderEnums';
import type { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { StringExtension } from '../../core/util/StringExtension';
import type { RechargeCmd } from '../../net/messages';
import { type IOrder, IOSCreateOrderResultData } from './orders';
import { PaymentStatisticsEnum } from './PaymentStatisticsEnum';
import { Purchase } from './Purchase';

/**
 * WeChat takes no money on iOS: another mini program does. How it ended is known when the player comes back, see
 * `MiniProgramPayCheck`.
 */
export function jumpToPay(
  recharge: RechargeCmd.Recharge | null | undefined,
  type: PayRechargeTypeEnum,
  onDelivered: (() => void) | null,
): void {
  const { configHelper, paymentHelper, statisticsMgr, uiMgr } = appContext;
  statisticsMgr.sendEvent(PaymentStatisticsEnum.PAY_CLICK);
  // The click is counted even without an offer, and the fields of the earlier purchase stay as
  // they were.
  if (!recharge) return;
  const purchase = new Purchase(recharge, type);
  // Written before the checks below, so the fields name the latest attempt even if no order comes
  // of it. The price is in yuan: a recharge.price of 600 is kept as 6.
  Object.assign(paymentHelper, {
    iosPayRechargeCode: recharge.code,
    iosPayRecharge: recharge,
    iosPayRechargeType: type,
    iosPayType: recharge.name,
    iosPayRechargePrice: purchase.price,
    iosPayRechargeJinDouCount: purchase.beans,
    iosPaySuccessCall: onDelivered,
  });
  const { zftz } = configHelper.getGameConfigData().pipData ?? {};
  // zftz is the program that jump opens. Checking it before the request avoids leaving an open
  // order that nobody can pay.
  if (!LoadStatics.isWechat || !StringExtension.validString(zftz)) {
    uiMgr.showToast('当前环境不能支付！');
    return;
  }
  uiMgr.showLoading();
  paymentHelper.cmd.createIOSRechargeOrder(
    recharge.code,
    ({ data }) => {
      const created = data ? IOSCreateOrderResultData.parse(data) : null;
      const open = created?.unHandledOrder;
      // Missing or empty data is not parsed and gets the second message; data that parses to
      // nothing gets the first.
      if (!created) uiMgr.showToast(data ? '缺少订单数据！' : '订单信息有误！');
      else if (open) {
        uiMgr.showUI(UIEnum.IOS_UNHANDLE_ORDER_DIALOG, (dialog) => dialog.bind(open, recharge.code));
      } else if (created.newOrder) jump(zftz, created.newOrder, purchase);
    },
    () => uiMgr.hideLoading(),
  );
}

function jump(program: string, { orderNo }: IOrder, { recharge, price, label }: Purchase): void {
  const { configHelper, paymentHelper, sdk, statisticsMgr, uiMgr } = appContext;
  const url = configHelper.getGameConfigData().pipData?.iosGetWxPayParamUrl;
  // Counts stand directly before names: 2 of A and 5 of B become "2A+5B".
  const propDes = recharge.goods
    .map(({ code, count }) => count + configHelper.getPropConfigName(code))
    .join('+');
  const extraData = { url, propDes, price: Math.floor(price), orderNo };
  // WeChat asks the player first; the tip says what for.
  uiMgr.showUI(UIEnum.IOS_RECHARGE_TIP);
  statisticsMgr.addQuibIndividualBehavior('jump_pay_start');
  const onSuccess = () => {
    uiMgr.hideUI(UIEnum.IOS_RECHARGE_TIP);
    statisticsMgr.payEvent(PaymentStatisticsEnum.IOS_PAY_JUMP_SUCCESS, label);
  };
  const onFailure = () => {
    uiMgr.hideUI(UIEnum.IOS_RECHARGE_TIP);
    statisticsMgr.payEvent(PaymentStatisticsEnum.IOS_PAY_JUMP_FAIL, label);
    // The order already exists on the server. Left open, it would stand in the way of the next
    // purchase.
    paymentHelper.handleIOSOrder(OrderHandleCode.CANCEL, recharge.code);
  };
  sdk.navigateToMiniProgram(program, onSuccess, onFailure, 'pages/ios_pay/ios_pay', extraData);
}
