import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import type { OrderHandleCode } from '../../core/enums/orderEnums';
import type { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { coverScreen } from '../../core/ui/coverScreen';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { StringExtension } from '../../core/util/StringExtension';
import type { RechargeCmd } from '../../net/messages';
import { holdsBeans } from '../../rewards/claim/beansIn';
import { isRoomGift } from './isRoomGift';
import { jumpToPay } from './jumpToPay';
import { CreateDirectRechageResult, type IOrder } from './orders';
import { launchOpenKey, PaymentCmd } from './PaymentCmd';
import { PaymentStatisticsEnum } from './PaymentStatisticsEnum';
import { Purchase } from './Purchase';
import { payOrder } from './payOrder';

type Recharge = RechargeCmd.Recharge;
type OnDelivered = (() => void) | null;

const CANNOT_PAY = '当前环境不能支付！';
const NO_NETWORK = '您的网络不稳定，请尝试切换网络！';

/** A setting of the build, for when the launch configuration is not there. */
const defaultOfferId: string = import.meta.env.VITE_MIDAS_OFFER_ID ?? '';

/**
 * The one way to pay for an offer with money:
 *
 *     appContext.paymentHelper.pay(recharge, PayRechargeTypeEnum.SHOP, () => refresh());
 *
 * An order is made at the recharge server, the host takes the money, and a dialog looks for the goods until they are
 * there. The callback runs when the player has taken them; after a payment that failed it never does.
 */
export class PaymentHelper {
  readonly cmd = new PaymentCmd();

  /** The prices that may be paid, in yuan. */
  readonly priceLevel: readonly number[] = [
    ...[1, 3, 6, 8, 12, 18, 25, 30, 40, 45, 50, 60, 68, 73, 78, 88, 98, 108, 118, 128],
    ...[148, 168, 188, 198, 328, 648, 998, 1998, 2998],
  ];

  /** What the player wanted to buy last. */
  payRechargeCode = 0;

  // On iOS another mini program takes the money. This is what it was asked for last, until the player comes back.
  iosPayRechargeCode = 0;
  iosPayRecharge: Recharge | null = null;
  iosPayRechargeType: PayRechargeTypeEnum | null = null;
  /** The name of the offer. */
  iosPayType = '';
  /** Yuan. */
  iosPayRechargePrice = 0;
  iosPayRechargeJinDouCount = 0;
  iosPaySuccessCall: OnDelivered = null;

  get releaseAndroidMidasOfferId(): string {
    return appContext.configHelper.getGameConfigData().releaseAndroidMidasOfferId || defaultOfferId;
  }

  pay(recharge: Recharge, type: PayRechargeTypeEnum, onDelivered: OnDelivered = null): void {
    this.payRechargeCode = recharge?.code ?? 0;
    if (PlatformUtil.isIos) this.iosPay(recharge, type, onDelivered);
    else if (PlatformUtil.isQQH5Platform) this.qqH5Pay(recharge, type, onDelivered);
    else this.androidPay(recharge, type, onDelivered);
  }

  /** WeChat takes the money itself. */
  androidPay(recharge: Recharge, type: PayRechargeTypeEnum, onDelivered: OnDelivered = null): void {
    appContext.statisticsMgr.sendEvent(PaymentStatisticsEnum.PAY_CLICK);
    if (!LoadStatics.isWechat && !PlatformUtil.isQQH5Platform) {
      appContext.uiMgr.showToast(CANNOT_PAY);
      return;
    }
    const uncover = coverScreen();
    this.wxLoginTask((code) => {
      if (code) this.#createOrder(new Purchase(recharge, type), code, onDelivered);
      else appContext.uiMgr.showToast(NO_NETWORK);
      uncover();
    });
  }

  /** The page around the game takes the money. */
  qqH5Pay(recharge: Recharge, type: PayRechargeTypeEnum, onDelivered: OnDelivered = null): void {
    appContext.statisticsMgr.sendEvent(PaymentStatisticsEnum.PAY_CLICK);
    if (!PlatformUtil.isQQH5Platform) {
      appContext.uiMgr.showToast(CANNOT_PAY);
      return;
    }
    const openKey = launchOpenKey();
    if (!StringExtension.validString(openKey)) {
      appContext.uiMgr.showToast(NO_NETWORK);
      return;
    }
    const purchase = new Purchase(recharge, type);
    purchase.reportToHost('payBegin');
    this.#createOrder(purchase, openKey, onDelivered);
  }

  iosPay(recharge: Recharge, type: PayRechargeTypeEnum, onDelivered: OnDelivered = null): void {
    jumpToPay(recharge, type, onDelivered);
  }

  startOrder(order: IOrder, onDelivered: OnDelivered, recharge: Recharge, type: PayRechargeTypeEnum): void {
    payOrder(order, new Purchase(recharge, type), onDelivered);
  }

  /** Gets a fresh login code, or null after ten seconds. */
  wxLoginTask(onCode: (code: string | null) => void): void {
    let code: string | undefined;
    appContext.sdk.login((result) => {
      code = result?.code;
    });
    appContext.taskManager.executeTask(
      () => StringExtension.validString(code),
      () => onCode(code ?? null),
      10,
      () => onCode(null),
    );
  }

  handleIOSOrder(method: OrderHandleCode, rechargeCode: number, onOk?: (() => void) | null): void {
    this.cmd.handleDirectRecharge(method, rechargeCode, () => {
      appContext.uiMgr.showToast('成功取消订单');
      onOk?.();
    });
  }

  isRoomGift(rechargeCode: number): boolean {
    return isRoomGift(rechargeCode);
  }

  isGiftHaveGoldEgg(recharge: Recharge): boolean {
    return holdsBeans(recharge.goods);
  }

  /** Which way through the game led to a purchase, or to the sight of a revive offer. */
  payUserRouteExperienceEvent(amount?: number, relivePackageType?: number): void {
    const { sdk, statisticsMgr } = appContext;
    const route = String(sdk.getStorageSync(LocalStorageEnum.LAST_USER_EVENT) || 'path_0_node_0');
    if (relivePackageType) {
      statisticsMgr.uploadUserRouteExprienceEvent(route, undefined, undefined, relivePackageType);
      return;
    }
    statisticsMgr.uploadUserRouteExprienceEvent(route, amount);
    sdk.removeStorageSync(LocalStorageEnum.LAST_USER_EVENT);
  }

  uploadReportShareBehavior(amount: number): void {
    appContext.bonusInfoHelper.uploadPayReportShareEnterBehavior(amount);
  }

  /** The mask keeps the player from ordering twice meanwhile. */
  #createOrder(purchase: Purchase, authCode: string, onDelivered: OnDelivered): void {
    const { uiMgr } = appContext;
    const { recharge, type } = purchase;
    uiMgr.showLoading();
    this.cmd.createDirectRechargeOrder(
      recharge.code,
      authCode,
      ({ data }) => {
        const order = CreateDirectRechageResult.parse(data)?.newOrder;
        if (order) this.startOrder(order, onDelivered, recharge, type);
        else uiMgr.showToast('缺失订单数据~');
      },
      (reply) => {
        uiMgr.hideLoading();
        const created = reply && CreateDirectRechageResult.parse(reply.data);
        const open = created?.unHandledOrder;
        if (!created) purchase.reportNoOrder();
        else if (open) {
          uiMgr.showUI(UIEnum.UNHANDLE_ORDER_DIALOG, (dialog) => dialog.bind(open, recharge.code));
        }
      },
    );
  }
}
