import type { OrderHandleCode } from '../../core/enums/orderEnums';
import { LogUtil } from '../../core/log/LogUtil';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { StringExtension } from '../../core/util/StringExtension';
import { host } from '../../engine';
import { ResultCode } from '../../net/ResultCode';

export interface RechargeReply {
  resultCode: number;
  /** For the player. */
  errorMsg?: string;
  /** A record as JSON text; see `orders.ts`. */
  data?: string;
}

type OnOk = ((reply: RechargeReply) => void) | null;
/** Gets the reply also when it is a refusal, and null when none came. Runs before `OnOk`. */
type OnComplete = ((reply: RechargeReply | null) => void) | null;

/** Milliseconds. */
const PATIENCE = 5000;

/**
 * Asks the recharge server: for an order, what became of it, and for its goods. An order is never named when it is
 * handled, as each player has one open order at most.
 *
 * Bodies are not logged: they carry login codes, keys and order numbers.
 */
export class PaymentCmd {
  createDirectRechargeOrder(
    rechargeCode: number,
    authCode: string,
    onOk?: OnOk,
    onComplete?: OnComplete,
  ): void {
    const body = {
      rechargeCode: String(rechargeCode),
      authCode,
      version: versionLabel(),
      openKey: launchOpenKey(),
    };
    this.#post('创建直充订单', ['create', ...this.#platform], body, onOk, onComplete);
  }

  createIOSRechargeOrder(rechargeCode: number, onOk?: OnOk, onComplete?: OnComplete): void {
    const body = { rechargeCode: String(rechargeCode), version: versionLabel() };
    this.#post('创建IOS充值订单', ['create', ...this.#platform], body, onOk, onComplete);
  }

  handleDirectRecharge(
    handleMethod: OrderHandleCode,
    _rechargeCode: number,
    onOk?: OnOk,
    onComplete?: OnComplete,
  ): void {
    this.#post('处理直充订单', ['handle'], { handleMethod }, onOk, onComplete);
  }

  /** Needs a login code of its own each time; without one nothing is sent, and nobody is called. */
  checkRechargeState(
    orderNo: string,
    orderState: number,
    _rechargeCode: number,
    onOk?: OnOk,
    onComplete?: OnComplete,
  ): void {
    const check = (authCode: string | null) =>
      this.#post('查询直充订单', ['check'], { orderNo, orderState, authCode }, onOk, onComplete);
    if (PlatformUtil.isQQH5Platform) check(null);
    else appContext.paymentHelper.wxLoginTask((code) => code && check(code));
  }

  checkIOSRechargeState(
    orderNo: string,
    orderState: number,
    _rechargeCode: number,
    onOk?: OnOk,
    onComplete?: OnComplete,
  ): void {
    this.#post('查询直充订单', ['check'], { orderNo, orderState }, onOk, onComplete);
  }

  // Orders that a friend pays.

  createAgentRechargeDemand(rechargeCode: number, onOk?: OnOk, onComplete?: OnComplete): void {
    const body = { rechargeCode: String(rechargeCode) };
    this.#post('创建代充订单请求', ['agent', 'create-demand'], body, onOk, onComplete);
  }

  createAgentRecharge(
    agentDemandNo: string,
    authCode: string,
    _rechargeCode: number,
    onOk?: OnOk,
    onComplete?: OnComplete,
  ): void {
    const path = ['agent', 'create', ...this.#platform];
    this.#post('创建代充订单', path, { agentDemandNo, authCode }, onOk, onComplete);
  }

  handleAgentRecharge(
    handleMethod: OrderHandleCode,
    _rechargeCode: number,
    onOk?: OnOk,
    onComplete?: OnComplete,
  ): void {
    this.#post('处理代充订单', ['agent', 'handle'], { handleMethod }, onOk, onComplete);
  }

  /** Answers once: what comes after the time is up counts no more. */
  requestPost(address: string, body: object, onOk?: OnOk, onComplete?: OnComplete): void {
    let isOver = false;
    const timer = host.setTimer(() => {
      isOver = true;
      onComplete?.(null);
      appContext.uiMgr.showToast('请求超时！');
    }, PATIENCE);
    appContext.sdk.wxRequestPost<RechargeReply>(address, body, (_, reply) => {
      if (isOver) return;
      host.clearTimer(timer);
      onComplete?.(reply);
      if (reply?.resultCode === ResultCode.OK) onOk?.(reply);
      else if (StringExtension.validString(reply?.errorMsg)) appContext.uiMgr.showToast(reply.errorMsg);
    });
  }

  #post(what: string, path: unknown[], fields: object, onOk?: OnOk, onComplete?: OnComplete): void {
    const username = appContext.userHelper.myUserName;
    LogUtil.log(what, username);
    const server = serverList();
    const base = server ? `${server.rechargeUrl}/` : '';
    this.requestPost(base + path.join('/'), { username, ...fields }, onOk, onComplete);
  }

  get #platform(): [number, string] {
    return [PlatformUtil.getPlatformNumber(), appContext.configHelper.getGameConfigData().appId];
  }
}

const serverList = () => appContext.configHelper.getGameConfigData().pipData;

const versionLabel = () => serverList()?.rechargeVersionLabel;

/** What the QQ page has given the player to pay with. */
export const launchOpenKey = (): string | undefined =>
  appContext.sdk.getPlatformTempData()?.luanchArgs.get('gameopenkey');
