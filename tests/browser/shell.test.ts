/*
 * Runs the game inside a mimicked Android shell and in the page of a host. The shell goes into the
 * browser context before the page loads and writes down the calls it gets and those it refuses,
 * which the first test reads at its end. The code of the text message takes another way: the
 * server hands it to the test, which types it in.
 */
import { expect, it } from 'vitest';
import { type Game, openGame } from './openGame';
import { putIntoShell } from './strictShell';

const PHONE = '13800138000';
const ID_NUMBER = '11010519491231002X';

/**
 * Pressing a field brings up a real input element, and Enter ends the typing. More than one input
 * in the page would make fill throw.
 */
async function write(game: Game, field: string, text: string): Promise<void> {
  await game.press(field);
  await game.page.locator('input').fill(text);
  await game.page.keyboard.press('Enter');
}

it('in an Android shell a player logs in by phone, and no secret reaches a log', async () => {
  let code = '';
  // The server calls this in the test's own process. The code may be read only after the game has
  // reported success, as it is empty before.
  const sendSms = (_number: string, sent: string) => {
    code = sent;
  };
  const game = await openGame({ sendSms }, ({ context }) => putIntoShell(context), {
    viewport: { width: 1000, height: 560 },
    userAgent: 'Mozilla/5.0 (Linux; Android 14; wv)',
  });
  await game.press('Agree');
  await game.press('PhoneLogin');
  await write(game, 'Phone', PHONE);
  await game.press('SendCode');
  await game.reads('短信发送成功');
  await write(game, 'Code', code);
  await game.press('Login');
  await game.reads('快速开始');

  const outcomes = await game.page.evaluate(async () => {
    const { sdk } = appContext;
    // Has no outcome to wait for. If it asked the shell for something outside the contract, that
    // would stand among the refusals, which must be empty at the end.
    sdk.vibrateShort();
    return [
      await new Promise((tell) =>
        sdk.showRewardedVideo(
          'unit',
          () => tell('watched'),
          () => tell('failed'),
        ),
      ),
      await new Promise((tell) =>
        sdk.pay(
          6,
          null,
          () => tell('paid'),
          () => tell('failed'),
        ),
      ),
      await new Promise((tell) =>
        sdk.setClipboardData(
          'id',
          () => tell('copied'),
          () => tell('failed'),
        ),
      ),
      sdk.getDeviceId(),
    ];
  });
  // The shell calls back for videos and payments but not for the clipboard, so 'copied' has to
  // come from the game itself.
  expect(outcomes).toEqual(['watched', 'paid', 'copied', 'device-1']);

  await game.page.evaluate(() => {
    appContext.authenticationSwitch = true;
    appContext.uiMgr.showUI('AuthenticationTip');
  });
  await write(game, 'Name', '张三');
  await write(game, 'IdNumber', ID_NUMBER);
  await game.press('Submit');
  // Frames are slow here, so the half minute until the next file is handed to the writer at once.
  await game.until(() => {
    // The writer is known by a field it has. The condition is polled, so each further try moves
    // its clock on by another 30 seconds.
    const writer = appContext.node.components.find((part) => 'writeablePath' in part);
    writer?.update?.(30);
    return shellCalls.some(([, , text]) => String(text).includes('大厅_实名认证_认证成功'));
  });

  const { files, refusals, token } = await game.page.evaluate(() => ({
    files: shellCalls.filter(([method]) => method === 'writeLog'),
    refusals: shellRefusals,
    token: appContext.userHelper.loginInfoContainer?.read()?.token ?? '',
  }));
  expect(files[0][1]).toMatch(/tarnix\/tarnix_log\/\d{4}年\d\d月\d\d日\/\d\d-\d\d-\d\d\.txt$/);
  const logs = `${files} ${game.log}`;
  // Shows that the logs were really gathered. On empty ones the next check would pass and prove
  // nothing.
  expect(logs).toContain('login hall ok enter');
  // The word boundaries keep the short code from matching inside a longer number, such as a time
  // stamp.
  expect(logs).not.toMatch(new RegExp(`${token}|${PHONE}|\\b${code}\\b|${ID_NUMBER}|张三`));
  expect([...refusals, ...game.errors]).toEqual([]);
});

it('what is being typed still fits its box when the keyboard has taken half the window', async () => {
  const game = await openGame({}, ({ context }) => putIntoShell(context), {
    viewport: { width: 1000, height: 560 },
    userAgent: 'Mozilla/5.0 (Linux; Android 14; wv)',
  });
  await game.press('Agree');
  await game.press('PhoneLogin');
  await game.press('Phone');
  const field = game.page.locator('input');
  // Size of the letters as a share of the height of their box. If the box halved and the letters
  // stayed as they were, the share would double.
  const share = () =>
    field.evaluate((input) => Number.parseFloat(getComputedStyle(input).fontSize) / input.clientHeight);
  const before = await share();
  await game.page.setViewportSize({ width: 1000, height: 280 });
  await game.until(() => engine.screen.window.height === 280);
  await game.frames(2);
  expect(await share()).toBeCloseTo(before, 1);
});

it('in the page of a host the consent notice comes first, and is remembered', async () => {
  const game = await openGame();
  // Not loadAtHost, which would agree to the notice at once.
  await game.load('host.html');
  await game.press('Refuse');
  await game.reads('请先阅读并同意协议');
  await game.press('Privacy');
  await game.frame.frameLocator('iframe').getByText('删除您的信息').waitFor({ state: 'attached' });
  await game.press('ThirdParty');
  await game.reads('PixiJS');
  // The policy is an iframe, which must be gone while the other dialog is open and come back once
  // that closes.
  expect(await game.frame.locator('iframe').count()).toBe(0);
  await game.press('CloseButton');
  await game.frame.locator('iframe').waitFor();
  await game.press('CloseButton');
  await game.until(() => !appContext.uiMgr.isDialogShow('PrivacyPolicyDialog'));
  await game.press('Agree');
  await game.reads('快速开始');
  await game.load('host.html');
  await game.reads('快速开始');
  expect(game.errors).toEqual([]);
});
