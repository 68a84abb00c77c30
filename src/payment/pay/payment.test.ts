import { beforeEach, describe, expect, test, vi } from 'vitest';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RechargeCmd } from '../../net/messages';
import { startNetwork } from '../../net/testing';
import type { Answer } from '../../platform/ISdk';
import { MiniProgramPayCheck } from '../orders/MiniProgramPayCheck';
import { CheckDirectRechargeResult } from './orders';
import { PaymentHelper } from './PaymentHelper';

let net: ReturnType<typeof startNetwork>;
let paymentHelper: PaymentHelper;
let answer: Answer;
const requestMidasPayment = vi.fn();
const toasts = () => vi.mocked(net.app.uiMgr.showToast).mock.calls.flat();

beforeEach(() => {
  net = startNetwork();
  paymentHelper = new PaymentHelper();
  requestMidasPayment.mockReset();
  Object.assign(net.app, { paymentHelper });
  vi.mocked(net.app.configHelper.getGameConfigData).mockReturnValue({ pipData: { zftz: 'pay' } } as never);
  Object.assign(net.app.sdk, {
    requestMidasPayment,
    wxRequestPost: (_: string, _1: object, call: Answer) => {
      answer = call;
    },
  });
});

test.each([
  [600, 60],
  [1200, 120],
  [650, null],
  [0, null],
])('an order of %i fen is paid with %s units', (totalFee, units) => {
  const recharge = RechargeCmd.Recharge.create({ code: 101, price: 600 });
  paymentHelper.startOrder({ orderNo: '1', totalFee }, null, recharge, PayRechargeTypeEnum.SHOP);
  expect(requestMidasPayment.mock.calls.map((call) => call[2])).toEqual(units ? [units] : []);
  expect(toasts()).toEqual(units ? [] : ['购买价格不合法!']);
});

describe('the recharge server', () => {
  const ask = () => {
    const calls: unknown[] = [];
    paymentHelper.cmd.requestPost(
      'address',
      {},
      () => calls.push('ok'),
      (reply) => calls.push(reply),
    );
    return calls;
  };

  test('is not waited for longer than five seconds', () => {
    const calls = ask();
    net.host.pass(5000);
    answer(0, { resultCode: 0 });
    expect([calls, toasts()]).toEqual([[null], ['请求超时！']]);
  });

  test('may refuse, and still tell of an open order', () => {
    const refusal = { resultCode: 400, errorMsg: '请先处理订单', data: '{"unHandledOrder":{}}' };
    const calls = ask();
    answer(0, refusal);
    net.host.pass(6000);
    expect([calls, toasts()]).toEqual([[refusal], ['请先处理订单']]);
  });

  test.each([
    ['{"status":200}', { status: 200, unreceivedPropsList: [] }],
    ['null', null],
    ['{', null],
    [{ status: 200 }, null],
    [undefined, null],
  ])('answers %o, which reads as %o', (text, record) => {
    expect(CheckDirectRechargeResult.parse(text)).toEqual(record);
  });
});

describe('a player who comes back', () => {
  const paid = { orderNo: '7', paySuccess: true };
  test.each([
    { from: 'the pay program', referrerInfo: { appId: 'pay', extraData: paid }, opened: 1 },
    { from: 'a host that does not say from where', referrerInfo: { extraData: paid }, opened: 1 },
    { from: 'another program', referrerInfo: { appId: 'other', extraData: paid }, opened: 0 },
    { from: 'one without an order', referrerInfo: { extraData: { paySuccess: true } }, opened: 0 },
    { from: 'a chat', scene: 1007, referrerInfo: { extraData: paid }, opened: 0 },
  ])('from $from has $opened orders looked for', ({ scene = 1038, referrerInfo, opened }) => {
    let comeBack = (_: object) => {};
    net.app.sdk.registerOnShow = (run) => {
      comeBack = run as typeof comeBack;
    };
    new MiniProgramPayCheck().start();
    comeBack({ scene, referrerInfo });
    comeBack({ scene, referrerInfo });
    const views = vi.mocked(net.app.uiMgr.showUI).mock.calls.map(([name]) => name);
    expect(views).toEqual(Array(opened).fill(UIEnum.IOS_CHECK_ORDER_DIALOG));
  });

  test('has made one purchase, however many grants it brings', () => {
    let comeBack = (_: object) => {};
    net.app.sdk.registerOnShow = (run) => {
      comeBack = run as typeof comeBack;
    };
    new MiniProgramPayCheck().start();
    comeBack({ scene: 1038, referrerInfo: { extraData: paid } });
    const onDelivered = vi.fn();
    paymentHelper.iosPaySuccessCall = onDelivered;
    const bind = vi.fn();
    const [[, show]] = vi.mocked(net.app.uiMgr.showUI).mock.calls;
    show?.({ bind } as never);
    const [[, , onTaken]] = bind.mock.calls;
    onTaken();
    onTaken();
    expect(onDelivered).toHaveBeenCalledOnce();
    expect(net.app.statisticsMgr.uploadRechargePenetration).toHaveBeenCalledOnce();
  });
});

test('gifts of the table are told from those at its door', () => {
  expect([1001, 2001, 232, 2311, 101].map((code) => paymentHelper.isRoomGift(code))).toEqual([
    false,
    true,
    true,
    true,
    false,
  ]);
});

test('a list that the recharge server writes as null is an empty one', () => {
  const order = CheckDirectRechargeResult.parse('{"status":1,"unreceivedPropsList":null}');
  expect(order).toEqual({ status: 1, unreceivedPropsList: [] });
});
