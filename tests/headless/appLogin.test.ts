/*
 * Drives the Android login panel through a mocked native shell, and then two things that need only
 * the hall: the real-name form and the log viewer. openApp marks the host as Android, loads the
 * shell adapter, starts client and server together and stops when the login panel can be seen. The
 * tests press buttons by name, let time run and read the screen; answers of the shell are given by
 * calling the callbacks that the login has left behind. A second openApp that gets the first one's
 * result stands for the next start on the same device.
 */
import { expect, it, vi } from 'vitest';
import type { Settings } from '../../server/settings';
import { UIEnum } from '../../src/core/enums/UIEnum';
import { open } from '../../src/core/ui/views';
import { EditBox, instantiate, root, ScrollView } from '../../src/engine';
import { HeadlessApp } from '../../src/engine/headless';
import { loadShellAdapter } from '../../src/platform/chooseSdk';
import { LogData, LogType } from '../../src/platform/log/LogData';
import { logController } from '../../src/platform/log/viewer/LogController.layout';
import type { AndroidSdk } from '../../src/platform/shell/AndroidSdk';
import { press, reads, seen, texts } from './finger';
import { inHall } from './inHall';
import { startTogether } from './startTogether';

/** Starts the Android app, as far as its login panel. Given an earlier one, on the same device. */
async function openApp(settings: Settings = {}, before?: Parameters<typeof startTogether>[1]) {
  // The host of the earlier app is taken over, and has to be marked as native before the adapter
  // is loaded and the app starts, since both come up on what the host says it is.
  const { host } = before?.app ?? new HeadlessApp();
  Object.assign(host, { isNative: true, isBrowser: false, os: 'Android' });
  // No call leaves the test: the mock answers true to whatever is asked, and keeps the calls so
  // that a test can tell whether the shell was asked at all.
  const shell = vi.spyOn(host, 'callNative').mockReturnValue(true);
  await loadShellAdapter();
  const together = await startTogether(settings, before, host);
  const { app } = together;
  expect(await app.run(20, () => Boolean(seen('LoginPanel')))).toBe(true);
  await app.run(0.5);
  const tap = async (name: string) => {
    press(name);
    await app.run(0.6);
  };
  const reachesHall = () => app.run(20, () => Boolean(seen('QuickStart')));
  return { ...together, shell, tap, reachesHall };
}

const field = (name: string) => seen(name)?.getComponent(EditBox) as EditBox;

it('lets nobody in before the box is ticked, also when it was once and is no longer', async () => {
  const first = await openApp();
  // The first tap ticks the box and the second clears it, so the next start finds a device on
  // which it was ticked once but no longer is.
  await first.tap('Agree');
  await first.tap('Agree');
  const { tap, shell } = await openApp({}, first);
  // Calls made during the start are forgotten here; the empty list below is about the three login
  // buttons alone.
  shell.mockClear();
  for (const way of ['WechatLogin', 'PhoneLogin', 'HuaweiLogin']) await tap(way);
  expect(texts()).toContain('请勾选同意用户和隐私协议选项~');
  expect([shell.mock.calls, seen('UserEnterDialog')]).toEqual([[], undefined]);
});

it('logs in by phone, by itself at the next start, and shows the panel again after leaving', async () => {
  const first = await openApp({ smsCode: '246810' });
  const { app, tap } = first;
  await tap('Agree');
  await tap('PhoneLogin');
  // A number that begins with 12 is refused, and the field is emptied with the message.
  field('Phone').string = '12800138000';
  await tap('SendCode');
  expect([reads('请输入正确的手机号~')(), field('Phone').string]).toEqual([true, '']);
  field('Phone').string = '13800138000';
  await tap('SendCode');
  expect(texts()).toContain('短信发送成功~');

  await tap('CloseButton');
  // The countdown goes on while the dialog is closed: 18 s and three taps of 0.6 s make 19.8 s
  // since the code was sent, which leaves 40 of 60.
  await app.run(18);
  await tap('PhoneLogin');
  expect(texts()).toContain('40s');
  field('Phone').string = '13800138000';
  field('Code').string = '111111';
  await tap('Login');
  expect(texts()).toContain('验证码错误');
  field('Code').string = '246810';
  await tap('Login');
  expect(await first.reachesHall()).toBe(true);
  const name = appContext.userHelper.myUserName;

  const again = await openApp({}, first);
  // At the next start the panel says that it is logging in, and has no phone button that could
  // start a second login meanwhile.
  expect([reads('正在登录')(), seen('PhoneLogin')]).toEqual([true, undefined]);
  expect(await again.reachesHall()).toBe(true);
  expect(appContext.userHelper.myUserName).toBe(name);
  appContext.loginManager.clearAccountRelogin();
  expect(await again.app.run(10, () => Boolean(seen('PhoneLogin')))).toBe(true);
  expect([...app.errors, ...again.app.errors]).toEqual([]);
});

/**
 * What the shell hands over for a Huawei login. The token's text is easy to search for, so the
 * test can show that it reaches none of the logged lines.
 */
const account = JSON.stringify({ openId: 'h1', accessToken: 'secret' });

// The callbacks are looked up when the answer is given and not when this table is built, because
// no app is running yet at that time.
it.each<[string, (answer: string | null) => void, string]>([
  ['HuaweiLogin', (answer) => appContext.appHelper.onLoginResult?.(answer), account],
  ['WechatLogin', (answer) => (appContext.sdk as AndroidSdk).onAuthResult?.(answer ?? ''), 'w1'],
])('%s waits for the shell, and says when that has failed', async (way, answer, good) => {
  const { app, tap, reachesHall, lines } = await openApp({ debugIds: true });
  await tap('Agree');
  await tap(way);
  answer(null);
  expect(await app.run(1, reads('登录失败'))).toBe(true);
  await tap(way);
  answer(good);
  expect(await reachesHall()).toBe(true);
  expect(JSON.stringify(lines)).not.toContain('secret');
});

it.each<[string, () => void]>([
  ['HuaweiLogin', () => appContext.appHelper.onLoginResult?.(account)],
  ['WechatLogin', () => (appContext.sdk as AndroidSdk).onAuthResult?.('w1')],
])('%s tells at once why the server refuses it, and leaves the choice to the player', async (way, answer) => {
  // Here debugIds is not set, unlike in the test before, and the server refuses both ways of
  // logging in.
  const { app, tap, shell } = await openApp();
  await tap('Agree');
  await tap(way);
  // Whatever the shell is asked from here on would be a login that the client starts again by
  // itself. The ten seconds below leave time for one, and none may come.
  shell.mockClear();
  answer();
  expect(await app.run(1, reads('登录方式不支持'))).toBe(true);
  await app.run(10);
  expect([seen(way) !== undefined, reads('网络')(), shell.mock.calls]).toEqual([true, false, []]);
});

it('the real-name form closes itself while it is switched off, and else asks the service', async () => {
  const { app, tap, lines } = await inHall();
  open(UIEnum.AUTHENTICATION_TIP, [true]);
  await app.run(2);
  expect(seen('AuthenticationTip')).toBeUndefined();

  appContext.authenticationSwitch = true;
  open(UIEnum.AUTHENTICATION_TIP, [true]);
  await app.run(1);
  // The name is checked before the number: the first row has an unusable number too, but only the
  // missing name is told.
  for (const [name, id, toast] of [
    ['', '1', '请输入姓名~'],
    ['张三', '', '请输入身份证号~'],
    ['张三', '1', '验证不通过，请检查您输入的内容~'],
  ]) {
    field('Name').string = name;
    field('IdNumber').string = id;
    await tap('Submit');
    expect(texts()).toContain(toast);
  }
  // This number has the full 18 characters with X as its check character, so the form accepts it
  // and closes, and the hall is still there.
  field('IdNumber').string = '11010519491231002X';
  await tap('Submit');
  expect([seen('AuthenticationTip'), Boolean(seen('QuickStart'))]).toEqual([undefined, true]);
  expect(JSON.stringify(lines)).not.toMatch(/张三|11010519491231002X/);
});

it('the log viewer follows a fling and filters by level', async () => {
  const { app, tap } = await inHall();
  for (let i = 0; i < 100; i++) {
    appContext.nativeLogUtil.addLog(new LogData(i % 50 === 7 ? LogType.WARN : LogType.LOG, `line ${i}`));
  }
  (appContext.uiMgr.tipParent ?? root).addChild(instantiate(logController) ?? root);
  const shown = () => texts().filter((text) => text.startsWith('line '));
  await tap('LogButton');
  expect(shown()).toHaveLength(16);
  const [scroll] = seen('LogPanel')?.getComponentsInChildren(ScrollView) ?? [];
  scroll.content.y = 48 * 60;
  await app.run(3);
  expect(shown()).toContain('line 65');
  await tap('clickWran');
  expect(shown()).toEqual(['line 7', 'line 57']);
  await tap('clickClear');
  expect(shown()).toEqual([]);
});
