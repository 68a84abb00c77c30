/*
 * Checks how requests and late answers meet in the native adapters, with the shell's single entry
 * point spied on. Each test makes the core pretend to run in one system, starts a request, and
 * then calls the answering methods by hand as the shell would. What counts is how often each
 * callback runs, what reaches the shell, and that codes and receipts do not reach the console.
 */
import { expect, it, vi } from 'vitest';
import { startCore } from '../../core/testing';
import { LoginType } from '../ISdk';
import { AndroidSdk } from './AndroidSdk';
import { IOSSdk } from './IOSSdk';
import { ShellHelper } from './ShellHelper';

/**
 * Must run before an adapter or helper is built, because `IOSSdk` registers its purchase handler
 * in the constructor and this is skipped unless the host is already iOS.
 */
function inShell(os: string) {
  const { host } = startCore();
  Object.assign(host, { isNative: true, os });
  return vi.spyOn(host, 'callNative');
}

/**
 * Reads the recorded calls of both console methods, so these must already be mocks when it is
 * called; `vi.mocked` changes the type alone.
 */
const logged = () => JSON.stringify([console.log, console.error].map((print) => vi.mocked(print).mock.calls));

it('a payment ends once, and fails when the shell does', () => {
  const shell = inShell('Android');
  const sdk = new AndroidSdk();
  const outcomes: string[] = [];
  const pay = () =>
    sdk.pay(
      6,
      null,
      () => outcomes.push('paid'),
      () => outcomes.push('failed'),
    );
  pay();
  sdk.onPaySuccess();
  // The success has already cleared both callbacks, so this late answer adds no outcome.
  sdk.onPayFailed();
  // From here each native call throws. `callShell` turns that into null, and `pay` reports the
  // failure by itself, with no answer from the shell.
  shell.mockImplementation(() => {
    throw new Error('no such method');
  });
  pay();
  expect(outcomes).toEqual(['paid', 'failed']);
});

it('only the latest WeChat login gets the code, which is not logged', () => {
  const shell = inShell('Android');
  const sdk = new AndroidSdk();
  const [first, second] = [vi.fn(), vi.fn()];
  sdk.login(first, undefined, undefined, LoginType.PHONE);
  expect(shell).not.toHaveBeenCalled();
  sdk.login(first);
  sdk.login(second);
  sdk.onOpenUrl('wx1://oauth?code=secret');
  sdk.onAuthResult?.('secret');
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [[{ code: 'secret' }]]]);
  expect(logged()).not.toContain('secret');
});

it('an App Store purchase is told once to who began it, and each time to who delivers', () => {
  const shell = inShell('iOS');
  const helper = new ShellHelper();
  const [onSuccess, deliver] = [vi.fn(), vi.fn()];
  helper.initSDK('', deliver);
  helper.launchTransaction('beans', onSuccess, vi.fn());
  helper.transactionSucceeded('t1', null, 'secret');
  // No launch came before this one. The first success cleared `onSuccess`, so `deliver` alone
  // hears of `t2`.
  helper.transactionSucceeded('t2', null, 'secret');
  // One call in all shows that `initSDK` sends nothing to an iOS shell.
  expect(shell.mock.calls).toEqual([['AppController', 'launchTransaction:', '', 'beans']]);
  expect(onSuccess).toHaveBeenCalledOnce();
  expect(deliver.mock.calls.map(([id]) => id)).toEqual(['t1', 't2']);
  expect(logged()).not.toContain('secret');
});

it('a video that has paid cannot be cancelled, and events lose their missing values', () => {
  const shell = inShell('Android');
  const helper = new ShellHelper();
  const [onFinished, onFailed] = [vi.fn(), vi.fn()];
  helper.showRewardedVideo('unit', onFinished, onFailed);
  helper.onReward();
  helper.onVedioCanceled();
  expect([onFinished.mock.calls.length, onFailed.mock.calls.length]).toEqual([1, 0]);
  helper.sendEvent('open', { a: 0, b: null, c: 'undefined' });
  // Skips class, method and signature, which leaves the name of the event and its text.
  expect(shell.mock.lastCall?.slice(3)).toEqual(['open', '{"a":0}']);
});

it('the iOS adapter keeps the receipt of a purchase', () => {
  const native = inShell('iOS');
  const write = vi.fn();
  // Stands in for the container behind `store`, so that the record which the adapter saves can be
  // read from `write`.
  Object.assign(appContext, { dataRep: { getContainer: () => ({ write }) } });
  const bridge = new ShellHelper();
  const [paid, failed] = [vi.fn(), vi.fn()];
  new IOSSdk(bridge).launchTransaction('six', paid, failed);
  expect(native).toHaveBeenCalledWith('AppController', 'launchTransaction:', '', 'six');
  bridge.transactionSucceeded('t1', 'six', 'receipt');
  bridge.transactionFailed();
  expect([paid.mock.calls.length, failed.mock.calls.length]).toEqual([1, 0]);
  expect(write.mock.calls[0][0]).toEqual({ transactionId: 't1', receiptDataString: 'receipt' });
});
