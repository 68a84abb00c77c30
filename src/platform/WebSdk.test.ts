/*
 * Runs the web adapter on a headless host and checks what it reads from the address, stores,
 * requests and exchanges with a surrounding QQ page. A fresh host and adapter precede each test;
 * page globals and `fetch` are stubbed where needed. Request tests move the host's clock by hand,
 * which separates immediate answers from delayed ones.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { startCore } from '../core/testing';
import type { HeadlessHost } from '../engine/headless';
import { chooseSdk } from './chooseSdk';
import { readLaunchArguments } from './launchArguments';
import { QQSdk } from './QQSdk';
import { WebSdk } from './WebSdk';

let host: HeadlessHost;
let sdk: WebSdk;

beforeEach(() => {
  ({ host } = startCore());
  sdk = new WebSdk();
});

describe('arguments in the address', () => {
  // A name with capitals is also filed in lower case, and the first value stays: `X=1&x=2` gives
  // '1' for both. The brackets around `__proto__` make it an ordinary key instead of setting the
  // prototype.
  it.each<[string, Record<string, string | undefined>]>([
    ['?gameopenid=a&gameopenkey=b%20c', { gameopenid: 'a', gameopenkey: 'b c' }],
    ['?X=1&x=2', { X: '1', x: '1' }],
    ['?flag&url=a%26b=c', { flag: undefined, url: 'a%26b=c' }],
    ['?x=100%&__proto__=1', { x: '100%', ['__proto__']: '1' }],
    ['', {}],
  ])('%s', (query, args) => {
    // Comparing entries also checks their order, and that `flag` is present although its value is
    // undefined.
    expect([...readLaunchArguments(query)]).toEqual(Object.entries(args));
  });
});

// The columns are the query, the expected code and what is left of the address. A code is a run of
// exactly six digits, so five or seven give '?', while null means that the link carried no
// invitation. Of two invitations the last one counts.
it.each<[string, string | null, string]>([
  ['?inviteCode=123456', '123456', '/'],
  ['??inviteCode=123456', '123456', '/'],
  ['?quality=low?inviteCode=123456', '123456', '/?quality=low'],
  ['?inviteCode=111111?inviteCode=123456&from=chat', '123456', '/?from=chat'],
  ['?invitecode=012345，快来', '012345', '/'],
  ['?inviteCode=123456。', '123456', '/'],
  ['?inviteCode=123456/', '123456', '/'],
  ['?inviteCode=123456 8点', '123456', '/'],
  ['?inviteCode=１２３４５６', '123456', '/'],
  ['?inviteCode=123456%EF%BC', '123456', '/'],
  ['?inviteCode＝123456', '123456', '/'],
  ['?inviteCode：123456', '123456', '/'],
  ['?inviteCode=12345', '?', '/'],
  ['?inviteCode=1234567', '?', '/'],
  ['?inviteCode=', '?', '/'],
  ['?quality=low', null, '/?quality=low'],
])('the invitation in %s, of which nothing stays in the address', (query, code, rest) => {
  const location = new URL(query, 'http://localhost');
  // Assigning `href` runs the URL's setter, so the stubbed location changes as a real one would
  // and can be inspected below.
  const replaceState = (_: unknown, __: string, address: URL) =>
    Object.assign(location, { href: address.href });
  vi.stubGlobal('location', location);
  vi.stubGlobal('history', { replaceState });
  // The adapter from `beforeEach` was built before these stubs, so this case needs a new one.
  const { platformTempData } = new WebSdk();
  expect(platformTempData.inviteCode).toBe(code);
  platformTempData.clearInviteCode();
  expect([platformTempData.inviteCode, location.href]).toEqual([null, `http://localhost${rest}`]);
  vi.unstubAllGlobals();
});

it('starts the analytics service that a page may bring', () => {
  const analytics = { init: vi.fn(), setDebug: vi.fn() };
  Object.assign(host, { analytics });
  expect(chooseSdk()).toBeInstanceOf(WebSdk);
  expect(analytics.init).toHaveBeenCalledWith(expect.objectContaining({ version: '1.3.2', storeID: 'QQH5' }));
  expect(analytics.setDebug).toHaveBeenCalledWith(true);
});

describe('storage', () => {
  it('keeps values in the form that other versions of the client read', () => {
    // The wrapper keeps the type: 0 comes back as a number, not as text or as a missing value.
    sdk.setStorageSync('count', 0);
    expect(host.entries.get('count')).toBe('{"value":0}');
    expect(sdk.getStorageSync('count')).toBe(0);
    expect(sdk.getStorageSync('')).toBeUndefined();
  });

  it('drops what it cannot read', () => {
    host.entries.set('old', 'abc');
    expect(sdk.getStorageSync('old')).toBeUndefined();
    expect(host.entries.has('old')).toBe(false);
  });
});

describe('requests', () => {
  // `setImmediate` lets the pending promise steps finish before the first count. Only then does
  // the host's clock move by 5000, so `atOnce` leaves out answers that depend on a timer.
  const ask = async (reply: () => Promise<Response>, address = 'http://localhost/api') => {
    vi.stubGlobal('fetch', vi.fn(reply));
    const answer = vi.fn();
    sdk.wxRequestPost(address, { token: 'secret' }, answer);
    await new Promise(setImmediate);
    const atOnce = answer.mock.calls.length;
    host.pass(5000);
    return { atOnce, answers: answer.mock.calls };
  };

  // The number is how many answers come before the clock moves. An unreadable reply fails at once,
  // whereas a server error, silence or a broken line is answered only after time has passed, and
  // still just once.
  it.each([
    ['a reply', async () => Response.json({ result: 0 }), 1, [0, { result: 0 }]],
    ['a reply that is no JSON', async () => new Response('<html>'), 1, [-1, null]],
    ['a failure of the server', async () => new Response('{}', { status: 500 }), 0, [-1, null]],
    ['no reply', () => new Promise<Response>(() => {}), 0, [-1, null]],
    ['a broken line', async () => Promise.reject(new TypeError('offline')), 0, [-1, null]],
  ])('%s is answered once', async (_case, reply, atOnce, answer) => {
    expect(await ask(reply)).toEqual({ atOnce, answers: [answer] });
  });

  it('an address that is none is told at once, and nothing secret is logged', async () => {
    expect(await ask(async () => new Response(), 'http://')).toEqual({ atOnce: 1, answers: [[1, null]] });
    expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('secret');
  });
});

describe('the page of the QQ host', () => {
  const parent = { postMessage: vi.fn() };
  let tell: (data: unknown, source?: unknown) => void;

  beforeEach(() => {
    // The stub must be in place before `install`, because the constructor of `QQSdk` adds its
    // listener and posts a message right away.
    vi.stubGlobal('window', {
      parent,
      addEventListener: (_: string, listen: (event: object) => void) => {
        // `QQSdk` compares the source with `window.parent` by identity, so the default passes and
        // another object is ignored.
        tell = (data, source = parent) => listen({ data, source });
      },
    });
    // `install` keeps an existing `QGame`; clearing it gives each test an instance that listens
    // through the current `tell`.
    vi.stubGlobal('QGame', undefined);
    QQSdk.install();
  });

  it('is asked for payments, and its answer ends them', () => {
    const calls: unknown[] = [];
    const note = (name: string) => (code?: unknown) => void calls.push([name, code]);
    sdk.requestMidasPayment(0, 'offer', 60, note('paid'), note('failed'), note('complete'));
    expect(parent.postMessage).toHaveBeenLastCalledWith(
      { type: 'pay', midasConf: { zoneId: '1', n: 60 } },
      '*',
    );
    // The message comes from a different source, so no callback may run.
    tell({ paySuccessCode: 1 }, {});
    expect(calls).toEqual([]);
    // One message with both codes runs both handlers, since the codes are tested separately. In
    // each case `complete` comes before the result.
    tell({ paySuccessCode: 1, payCloseCode: 2 });
    expect(calls).toEqual([
      ['complete', undefined],
      ['paid', 1],
      ['complete', undefined],
      ['failed', 2],
    ]);
  });

  it('may say nonsense of the user', () => {
    const onSuccess = vi.fn();
    globalThis.QGame?.getUserInfo({ onSuccess });
    // Broken JSON is logged without calling the handler, which stays registered and so still
    // receives the next two messages.
    tell({ userInfo: '{' });
    expect(onSuccess).not.toHaveBeenCalled();
    tell({ userInfo: '{"nick":"a"}' });
    tell({ userInfo: 0 });
    expect(onSuccess.mock.calls).toEqual([[{ data: { nick: 'a' }, result: 1 }], [{ data: null, result: 0 }]]);
  });
});

it('says what it cannot do, and answers all the same', () => {
  expect(sdk.enableCustomerService()).toBe(false);
  expect(sdk.createBannerAd('unit', 0, 0, 0)).toBeNull();
  // Only the last argument is compared, so anything logged ahead of the message does not matter.
  expect(vi.mocked(console.error).mock.calls.map((values) => values.at(-1))).toEqual([
    'function is not implement enableCustomerService',
    'function is not implement createBannerAd',
  ]);
});
