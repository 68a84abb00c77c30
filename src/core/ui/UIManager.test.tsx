/*
 * Drives the UI manager through whole scenes and checks the order of hooks, what loads that fail
 * or come late do to the queue, the tips and masks that go with them, and when a press counts
 * again after a change. Made-up views write each hook into one shared log, and `seen` empties that
 * log, so an expectation covers only what has happened since the last look. Bundles are replaced
 * by name, which lets a test decide when its files come. Time passes only as a test asks for it
 * through `app` or the director. Each test starts with a new interface and must leave no error
 * behind in it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  type BundleContents,
  Button,
  bundles,
  director,
  input,
  type Node,
  on,
  prefab,
  TouchArea,
} from '../../engine';

import { UIEnum } from '../enums/UIEnum';
import { BaseUI } from './BaseUI';
import { popUp } from './popUp';
import { startInterface, type TestInterface } from './testing/startInterface';
import type { CommonTip } from './tip/CommonTip';
import { UIType } from './UIManager';

let app: TestInterface;
let log: string[] = [];
/**
 * Keeps the expected complaints out of the output and records them. The spy lives as long as the
 * file; only its calls are cleared before each test.
 */
const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
/**
 * Reading takes the entries out, so two looks in a row never show the same hook twice. A bare call
 * throws away what a test has no interest in.
 */
const seen = () => log.splice(0).join(', ');

/** A view that tells of every hook. Panels take half a second to leave. */
class Told extends BaseUI {
  name = '';
  wayOut = -1;
  #tell(what: string) {
    log.push(`${this.name} ${what}`);
  }
  bindData(data: string) {
    this.#tell(`bound to ${data}`);
  }
  override onLoad() {
    this.#tell('load');
  }
  override onEnable() {
    this.#tell('enable');
  }
  override onShow() {
    this.#tell('show');
  }
  /**
   * Keeps the rule of `BaseUI` that a `start` of one's own calls the inherited one, which sets the
   * press scale of the buttons.
   */
  override start() {
    super.start();
    this.#tell('start');
  }
  override onResume() {
    this.#tell('resume');
  }
  override onHide() {
    this.#tell('hide');
  }
  override onClose() {
    this.#tell('close');
  }
  /**
   * With -1 the wait is over at the next step, since any time passed is greater. With 0.5 the
   * steps must add up to more than half a second first.
   */
  override exitAnim() {
    return this.wayOut;
  }
  override onDisable() {
    this.#tell('disable');
  }
  override onDestroy() {
    this.#tell('destroy');
  }
}

/**
 * Sets the name and the way out while the prefab is built, so one class can play every view and
 * `load` already logs the right name.
 */
const told = (name: string, wayOut = -1) =>
  prefab(Told, (view) => {
    view.name = name;
    view.wayOut = wayOut;
    return <node name={name} />;
  });

/**
 * Removes the bundle of that name first, so a test can put its own in place of the one from
 * `beforeEach`.
 */
function bundle(name: string, assets: BundleContents['assets']): void {
  bundles.remove(name);
  bundles.register(name, async () => ({ default: { assets } }));
}

beforeEach(() => {
  app = startInterface();
  log = [];
  complaints.mockClear();
  bundle('hall_panel', { 'prefab/HallPanel': told('Hall', 0.5) });
  bundle('shop', { 'prefab/ShopPanel': told('Shop') });
  bundle('mail', { 'prefab/MailDialog': told('Mail'), 'prefab/MailDetailDialog': told('Detail') });
});

// A test that provokes errors on purpose has to take them out of `app.errors` itself, or it fails
// here.
afterEach(() => {
  expect(app.errors).toEqual([]);
});

/**
 * Without data there is no callback at all, so "bound to" appears in the log only for requests
 * that carry some.
 */
const show = (name: string, data?: string) =>
  appContext.uiMgr.showUI(name as UIEnum, data ? (view: BaseUI) => (view as Told).bindData(data) : null);

// The run stops at the bind, yet `start` is already in the log: `#reveal` activates the node,
// calls `onShow` and the callback, and then begins the node, all within one step.
test('a view is bound after it is shown, and starts before it is drawn', async () => {
  show(UIEnum.HALL_PANEL, 'beans');
  await app.run(0.2, () => log.includes('Hall bound to beans'));
  expect(seen()).toBe('Hall load, Hall enable, Hall show, Hall bound to beans, Hall start');
});

test('a panel covers another one after its way out, and the dialogs go', async () => {
  show(UIEnum.HALL_PANEL);
  show(UIEnum.MAIL_DIALOG);
  await app.run(0.5);
  seen();
  show(UIEnum.SHOP_PANEL);
  await app.run(0.45);
  // 0.45 seconds are less than the half second the hall needs to leave, so the shop may be loaded
  // but must not show yet. The mail dialog goes last because its clearing waits in the queue
  // behind the change of panels, and `#clear` calls no `onHide`.
  expect(seen()).toBe('');
  await app.run(0.4);
  expect(seen()).toBe(
    'Hall disable, Hall hide, Shop load, Shop enable, Shop show, Shop start, Mail close, Mail disable, Mail destroy',
  );
  // The panel below comes back before the closed one ends, so there is no moment without a panel.
  appContext.uiMgr.hideUI(UIEnum.SHOP_PANEL);
  await app.run(0.2);
  expect(seen()).toBe('Hall enable, Hall resume, Shop hide, Shop close, Shop disable, Shop destroy');
});

// Only covered panels are deactivated, so the mail dialog logs `hide` without `disable`. The new
// dialog logs `load` after that, because its node is added inactive and wakes only in `#reveal`.
test('a covered dialog stays active and can be called back to the top', async () => {
  show(UIEnum.MAIL_DIALOG);
  show(UIEnum.MAIL_DETAIL_DIALOG);
  await app.run(0.5);
  expect(seen()).toBe(
    'Mail load, Mail enable, Mail show, Mail start, Mail hide, Detail load, Detail enable, Detail show, Detail start',
  );
  // It is on top already, so only the callback runs, with neither `onShow` nor a wait.
  show(UIEnum.MAIL_DETAIL_DIALOG, 'again');
  await app.run(0.1);
  expect(seen()).toBe('Detail bound to again');
  // This one lies below, so it is moved up through the usual change: the top one hides, and the
  // same node shows again without a second `load`.
  show(UIEnum.MAIL_DIALOG, 'more');
  await app.run(0.2);
  expect(seen()).toBe('Detail hide, Mail show, Mail bound to more');
  expect(appContext.uiMgr.dialogParent?.children.map(({ name }) => name)).toEqual(['Detail', 'Mail']);
  expect(appContext.uiMgr.getPopUICount()).toBe(2);
  // The stack is emptied from its top, and the mail dialog has just been put there, so it goes
  // first.
  appContext.uiMgr.clearDialog();
  await app.run(0.1);
  expect(seen()).toBe('Mail close, Mail disable, Mail destroy, Detail close, Detail disable, Detail destroy');
});

// An unknown name never becomes a request, and a bundle without the prefab fails in the loader. In
// both cases the queue must go on to the mail dialog.
test('what is unknown or cannot be loaded does not open and holds nothing up', async () => {
  show('NoSuchView');
  bundle('rank', {});
  show(UIEnum.RANKING_PANEL);
  show(UIEnum.MAIL_DIALOG);
  await app.run(0.5);
  expect(seen()).toBe('Mail load, Mail enable, Mail show, Mail start');
  expect(complaints.mock.calls.map(([, what]) => what)).toEqual([
    '缺少界面配置',
    '加载Bundle资源失败 rank prefab/RankingPanel',
    '加载界面失败',
  ]);
  expect(app.find('Tip').children).toHaveLength(0);
  // The panel was asked for, so its failure leaves the mask standing; that has to go by its own
  // time within these ten seconds.
  await app.run(10);
  expect(app.find('Mask/Background').active).toBe(false);
});

/** A bundle whose attempts a test answers itself. */
function slowBundle(name: string, assets: BundleContents['assets']) {
  // Holds one entry per attempt, in order: `answers[0]` settles the first load, `answers[1]` the
  // second. Its length therefore tells how often the bundle was asked for.
  const answers: Array<(isThere: boolean) => void> = [];
  bundles.remove(name);
  bundles.register(
    name,
    () =>
      new Promise((resolve, reject) =>
        answers.push((isThere) =>
          isThere ? resolve({ default: { assets } }) : reject(new Error('offline')),
        ),
      ),
  );
  return answers;
}

const tips = () => app.find('Tip').children;
const button = (tip: Node, name: string) => tip.find(`Content/Layout/${name}`) as Node;

test('each failed load has a tip of its own, and no view is lost between them', async () => {
  const shop = slowBundle('shop', { 'prefab/ShopPanel': told('Shop') });
  const mail = slowBundle('mail', { 'prefab/MailDialog': told('Mail') });
  show(UIEnum.SHOP_PANEL);
  await app.run(0.1);
  shop[0](false);
  await app.run(0.3);
  expect(tips()).toHaveLength(1);

  // The queue goes on while the panel waits for the player.
  show(UIEnum.MAIL_DIALOG);
  // Nobody answers the first attempt for the mail bundle, so the second tip can only come from a
  // load that gives up by itself within this time.
  await app.run(21);
  expect(tips()).toHaveLength(2);
  expect((tips()[1].getComponent(BaseUI) as CommonTip).msg.string).toBe('加载Bundle失败,请点击确认重试！');

  const [lower, upper] = tips();
  app.press(button(upper, 'ButtonConfirm'));
  // A second press on the same button must not start a further load: two attempts are expected
  // below, the first one and a single retry.
  app.press(button(upper, 'ButtonConfirm'));
  await app.run(0.2);
  expect([lower.isDestroyed, upper.isDestroyed]).toEqual([false, true]);
  expect(mail).toHaveLength(2);
  app.press(button(lower, 'ButtonConfirm'));
  mail[1](true);
  shop[1](true);
  await app.run(0.3);
  expect(tips()).toHaveLength(0);
  expect(seen()).toContain('Mail show');
  expect(seen()).toBe('');
  expect(appContext.uiMgr.isUIShow(UIType.PANEL, UIEnum.SHOP_PANEL)).toBe(true);
});

// Attempt 0 fails, attempt 1 belongs to the second request and attempt 2 to the retry from the
// tip. The second request opens the panel; when the first one arrives, `#place` finds the panel
// open, drops its new node and only runs the callback. Hence "beans" comes before "diamonds" and
// there is one `load`.
test('a view that is asked for again while its load has failed opens once', async () => {
  const shop = slowBundle('shop', { 'prefab/ShopPanel': told('Shop') });
  show(UIEnum.SHOP_PANEL, 'diamonds');
  await app.run(0.1);
  shop[0](false);
  await app.run(0.3);
  show(UIEnum.SHOP_PANEL, 'beans');
  await app.run(0.1);
  app.press(button(tips()[0], 'ButtonConfirm'));
  shop[1](true);
  shop[2](true);
  await app.run(0.3);
  expect(app.find('Panel').children).toHaveLength(1);
  expect(seen()).toBe(
    'Shop load, Shop enable, Shop show, Shop bound to beans, Shop start, Shop bound to diamonds',
  );
});

// The bundle is there, but its prefab is refused until `isDown` changes, which each attempt reads
// anew. A late prefab opens only while its request is still awaited, and both `hideUI` and
// `clearDialog` end that although no view is in the stack yet.
test.each([
  ['opens when they come', () => {}, 'Mail load, Mail enable, Mail show, Mail bound to gifts, Mail start'],
  ['stays away when it was closed meanwhile', () => appContext.uiMgr.hideUI(UIEnum.MAIL_DIALOG), ''],
  ['stays away when all dialogs were', () => appContext.uiMgr.clearDialog(), ''],
])('a dialog whose pictures fail holds nothing up, asks nothing, and %s', async (_, meanwhile, expected) => {
  let isDown = true;
  bundle('mail', {
    'prefab/MailDialog': () => (isDown ? Promise.reject(new Error('offline')) : told('Mail')),
  });
  show(UIEnum.MAIL_DIALOG, 'gifts');
  show(UIEnum.HALL_PANEL);
  await app.run(0.5);
  // This look also empties the log, so the last expectation sees the mail dialog alone.
  expect(seen()).toContain('Hall show');
  await app.run(60);
  meanwhile();
  isDown = false;
  await app.run(11);
  expect([seen(), tips().length]).toEqual([expected, 0]);
});

test('a dialog that opens by itself and whose bundle fails puts no tip, no mask and not itself in the way', async () => {
  let isDown = true;
  bundles.remove('mail');
  bundles.register('mail', async () => {
    if (isDown) throw new Error('offline');
    return { default: { assets: { 'prefab/MailDialog': told('Mail') } } };
  });
  // Even where only a new start would help, a view that nobody asked for must not raise a
  // question.
  Object.assign(app.host, { needsRestart: async () => true });
  bundle('setting_dialog', { 'prefab/SettingDialog': told('Settings') });
  const { uiMgr } = appContext;
  const isMailShown = () => uiMgr.isDialogShow(UIEnum.MAIL_DIALOG);
  show(UIEnum.HALL_PANEL);
  show(UIEnum.SETTING_DIALOG);
  await app.run(1);
  popUp(UIEnum.MAIL_DIALOG, null, () => {});
  await app.run(1);
  expect([tips().length, uiMgr.waitingCircle?.background.active]).toEqual([0, false]);
  uiMgr.hideUI(UIEnum.SETTING_DIALOG);
  await app.run(30);
  // The settings are open again before the files can be had, so the mail dialog has to wait for
  // them to close although its bundle now loads.
  show(UIEnum.SETTING_DIALOG);
  isDown = false;
  await app.run(11);
  expect([isMailShown(), tips().length]).toEqual([false, 0]);
  uiMgr.hideUI(UIEnum.SETTING_DIALOG);
  await app.run(1);
  expect(isMailShown()).toBe(true);
});

// The mask of 60 seconds belongs to somebody else and must outlast whatever the dialog does with
// its own. That one may have ended earlier, by its time or at the failure of an unasked view, and
// ending it again on arrival must take nothing from the other.
test.each([
  ['opens by itself and comes late', true, 1, () => {}],
  ['comes late', false, 1, () => {}],
  ['comes when its mask has long gone', false, 30, () => {}],
  ['is asked for again meanwhile', false, 1, () => show(UIEnum.MAIL_DIALOG)],
  ['is closed meanwhile', false, 1, () => appContext.uiMgr.hideUI(UIEnum.MAIL_DIALOG)],
])('a dialog that %s takes no other mask away', async (_, isUnasked, seconds, meanwhile) => {
  let isDown = true;
  bundle('mail', {
    'prefab/MailDialog': () => (isDown ? Promise.reject(new Error('offline')) : told('Mail')),
  });
  const { uiMgr } = appContext;
  uiMgr.showUI(UIEnum.MAIL_DIALOG, null, undefined, { isUnasked });
  await app.run(seconds);
  uiMgr.showLoading(60);
  meanwhile();
  isDown = false;
  await app.run(11);
  expect(uiMgr.waitingCircle?.background.active).toBe(true);
});

// The load never settles, so the manager would stay in LOADING. The queued clearing of dialogs
// covers the one awaited request, which lets the steps go on: panels are cleared, then the dialogs
// with that request, and then the hall can load.
test('a dialog whose files are still coming does not keep the views of the next scene waiting', async () => {
  bundle('mail', { 'prefab/MailDialog': () => new Promise(() => {}) });
  const { uiMgr } = appContext;
  uiMgr.showUI(UIEnum.MAIL_DIALOG);
  await app.run(11);
  uiMgr.clearPanel();
  uiMgr.clearDialog();
  uiMgr.showUI(UIEnum.HALL_PANEL);
  await app.run(1);
  expect(uiMgr.isUIShow(UIType.PANEL, UIEnum.HALL_PANEL)).toBe(true);
});

test('a dialog opens, and its mask goes, where a script shows masks in its own way', async () => {
  const { uiMgr } = appContext;
  const show = uiMgr.showLoading.bind(uiMgr);
  // Covers for 60 seconds whatever time it is asked for, and returns nothing. If the mask has gone
  // after one second, the opened dialog has ended it, not its time.
  uiMgr.showLoading = () => void show(60);
  uiMgr.showUI(UIEnum.MAIL_DIALOG);
  await app.run(1);
  expect([uiMgr.isDialogShow(UIEnum.MAIL_DIALOG), uiMgr.waitingCircle?.background.active]).toEqual([
    true,
    false,
  ]);
});

test('a script that has a mask of its own hears when it may go', async () => {
  const { uiMgr } = appContext;
  uiMgr.showLoading = () => log.push('mask');
  uiMgr.hideLoading = () => log.push('no mask');
  uiMgr.showUI(UIEnum.MAIL_DIALOG);
  await app.run(1);
  expect(log.filter((entry) => entry.endsWith('mask'))).toEqual(['mask', 'no mask']);
});

// The restart must wait for the player's answer: after 30 seconds there is one tip and no restart
// yet.
test('the player is asked about the pictures of a dialog once only a new start can bring them', async () => {
  const restart = vi.fn();
  bundle('mail', { 'prefab/MailDialog': () => Promise.reject(new Error('gone')) });
  Object.assign(app.host, { needsRestart: async () => true, restart });
  show(UIEnum.MAIL_DIALOG);
  await app.run(30);
  expect([tips().length, restart.mock.calls.length]).toEqual([1, 0]);
  app.press(button(tips()[0], 'ButtonConfirm'));
  await app.run(0.1);
  expect(restart).toHaveBeenCalledOnce();
});

// Only 0.4 seconds pass after the shop is asked for, less than the 0.5 that the hall needs to
// leave. That the shop shows all the same comes from `#finishWait`, which the load of a tip runs
// before it takes over the state; otherwise the tip would overwrite `nextUI` and the shop would be
// lost.
test('a tip that opens while a view waits for its turn does not push that view out', async () => {
  const { uiMgr } = appContext;
  show(UIEnum.HALL_PANEL);
  await app.run(0.3);
  show(UIEnum.SHOP_PANEL);
  await app.run(0.1);
  seen();
  uiMgr.showConfirmTip('', '网络断开');
  uiMgr.showConfirmCancelTip('', '再来一局？', null, () => log.push('cancelled'));
  await app.run(0.3);
  expect(seen()).toBe('Hall disable, Hall hide, Shop load, Shop enable, Shop show, Shop start');
  expect(tips().map(({ active }) => active)).toEqual([true, true]);
  expect(button(tips()[0], 'ButtonCancel').active).toBe(false);
  app.press(button(tips()[1], 'ButtonCancel'));
  expect(seen()).toBe('cancelled');
});

// When `exitAnim` throws, the wait keeps its -1 and ends at the next step. When `onHide` throws,
// `onClose` and the destruction still follow, because each hook is contained by itself.
test('a failing hook neither keeps a closed view nor stops the next one', async () => {
  class Failing extends BaseUI {
    override onHide() {
      throw new Error('hide');
    }
    override exitAnim(): number {
      throw new Error('exit');
    }
  }
  bundle('notice', { 'prefab/NoticeDialog': prefab(Failing, () => <node />) });
  show(UIEnum.NOTICE_DIALOG);
  appContext.uiMgr.hideUI(UIEnum.NOTICE_DIALOG);
  show(UIEnum.MAIL_DIALOG);
  await app.run(0.5);
  expect(app.find('Dialog').children).toHaveLength(1);
  // Takes the two expected errors out, so that `afterEach` finds none.
  expect(app.errors.splice(0).map(({ where }) => where)).toEqual([
    'NoticeDialog.exitAnim',
    'NoticeDialog.onHide',
  ]);
});

test('toasts make room for the next one, and stay for as long as they take to read', async () => {
  const { uiMgr } = appContext;
  uiMgr.showToast('您的金豆不足，请在大厅获取足够金豆后再进行游戏');
  await app.run(0.1);
  for (const _ of [1, 2]) uiMgr.showToast('请求超时！');
  await app.run(0.5);
  const [long, short] = app.find('Toast').children;
  expect([long.y, short.y]).toEqual([214, 150]);
  // The short text has gone at most 2.8 seconds after it came. The long one is still there at 4.1
  // seconds (0.1 + 0.5 + 2.3 + 1.2) and has gone a second later.
  await app.run(2.3);
  expect(app.find('Toast').children).toEqual([long]);
  await app.run(1.2);
  expect(long.isDestroyed).toBe(false);
  await app.run(1);
  expect(long.isDestroyed).toBe(true);
});

test('a toast that comes with a new scene waits until that is drawn', async () => {
  appContext.uiMgr.showToast('您的座位已不再保留');
  await app.run(0);
  const [toast] = app.find('Toast').children;
  // Steps the game for about 6.7 seconds without drawing a frame. That is longer than the toast
  // lasts once it is seen, so it would be gone if this time counted.
  for (let i = 0; i < 200; i++) director.step(1 / 30);
  await app.run(2);
  expect(toast.isDestroyed).toBe(false);
  await app.run(2);
  expect(toast.isDestroyed).toBe(true);
});

// Two requests and one `hideLoading` leave one mask, which keeps the longer time of 20 seconds. At
// 19.9 seconds it still holds the press back, at 20.1 it no longer does. The spinner comes later
// than the cover itself.
test('the mask keeps touches away at once and ends with the longest time asked for', async () => {
  const pressed = { press: () => log.push('pressed') };
  const below = app.find('Panel').addChild(<Button width={99} height={99} onPress={on(pressed, 'press')} />);
  const { uiMgr } = appContext;
  const spinner = app.find('Mask/Anim');
  app.step();
  uiMgr.showLoading(10);
  uiMgr.showLoading(20);
  uiMgr.hideLoading();
  app.press(below);
  expect([seen(), spinner.active]).toEqual(['', false]);
  await app.run(0.2);
  expect(spinner.active).toBe(true);
  await app.run(19.7);
  app.press(below);
  expect(seen()).toBe('');
  await app.run(0.2);
  app.press(below);
  expect([seen(), spinner.active]).toEqual(['pressed', false]);

  uiMgr.showLoading();
  app.step(0.1);
  uiMgr.hideLoading();
  // The run would stop at the first sight of the spinner, so even a short flash after the early
  // `hideLoading` would be caught.
  await app.run(0.2, () => spinner.active);
  expect(spinner.active).toBe(false);
});

/** Lies in the middle of the screen, below everything that opens. */
function addButton(isUrgent = false): void {
  const pressed = { press: () => log.push('pressed') };
  const button = <Button width={99} height={99} isUrgent={isUrgent} onPress={on(pressed, 'press')} />;
  app.find('Panel').addChild(button);
  app.step();
}
/**
 * The optional time lets a touch be older than the moment at which it is handed in.
 */
const finger = {
  down: (time?: number) => input.touchStart(667, 375, time),
  up: () => input.touchEnd(667, 375),
};
/**
 * Each call makes a whole press, so as the condition of `app.run` it taps again and again until
 * one counts. After that it stays true until the log is emptied.
 */
const isPressed = () => {
  finger.down();
  finger.up();
  return log.includes('pressed');
};

// The pause of 500 milliseconds begins only once a frame has shown the end of the change, so the
// first press that counts comes after more than 0.5 seconds; the limit of 0.7 leaves room for
// loading and drawing. The bubble of a prop is exempt, and a request to close what is not open
// changes nothing.
test.each<[string, () => unknown, boolean?]>([
  ['a dialog has opened', () => show(UIEnum.MAIL_DETAIL_DIALOG)],
  ['a dialog has closed', () => appContext.uiMgr.hideUI(UIEnum.MAIL_DIALOG)],
  ['all dialogs have gone', () => appContext.uiMgr.clearDialog()],
  [
    'a question has closed',
    async () => {
      const close = appContext.uiMgr.showConfirmTip('', '网络断开');
      await app.run(1);
      close();
    },
  ],
  ['a prop explains itself', () => show(UIEnum.EXPLAIN_TIP), true],
  ['a dialog that is not there is closed', () => appContext.uiMgr.hideUI(UIEnum.NOTICE_DIALOG), true],
])('when %s, a press counts half a second later, or at once: %#', async (_, change, isAtOnce = false) => {
  show(UIEnum.MAIL_DIALOG);
  await app.run(1);
  addButton();
  await change();
  const began = app.host.elapsed();
  expect(await app.run(2, isPressed)).toBe(true);
  const seconds = (app.host.elapsed() - began) / 1000;
  expect(seconds > 0.5).toBe(!isAtOnce);
  expect(seconds).toBeLessThan(0.7);
});

// Panels do not hold presses back everywhere, only at the spot of the press that asked for the
// change, for 500 milliseconds: nothing at 0.4 seconds, a press by 0.6. The button destroys itself
// so that the finger finds the one beneath.
test('the second half of a double tap on a way out presses nothing in the panel below', async () => {
  show(UIEnum.SHOP_PANEL);
  await app.run(1);
  addButton();
  const leave = () => {
    button.destroy();
    appContext.uiMgr.hideUI(UIEnum.SHOP_PANEL);
  };
  const button = app
    .find('Panel')
    .addChild(<Button width={99} height={99} onPress={on({ leave }, 'leave')} />);
  app.step();
  app.press(button);
  expect(await app.run(0.4, isPressed)).toBe(false);
  expect(await app.run(0.2, isPressed)).toBe(true);
});

// The tested finger is at the middle, the closing press at `x`. At 0 the spot stays quiet for 500
// milliseconds; at 300 only the 200 of a double tap apply, hence the limit of 250. A dialog that
// opens as well brings the full pause back. The shade at 300 is 999 wide and reaches under the
// middle, yet that counts soon: the place of the finger decides, not the area it touched.
test.each<[string, number, boolean, (() => void)?, 'shade'?]>([
  ['where that was', 0, false],
  ['elsewhere', 300, true],
  ['elsewhere while the next one opens', 300, false, () => show(UIEnum.MAIL_DETAIL_DIALOG)],
  ['where a shade was touched', 0, false, undefined, 'shade'],
  ['elsewhere on that shade', 300, true, undefined, 'shade'],
])(
  'after a press has closed a dialog, the next one %s counts at %i: %s',
  async (_, x, isSoon, also, shade) => {
    show(UIEnum.MAIL_DIALOG);
    await app.run(1);
    addButton();
    const close = () => {
      button.destroy();
      appContext.uiMgr.hideUI(UIEnum.MAIL_DIALOG);
      also?.();
    };
    const run = on({ close }, 'close');
    const button = shade ? (
      <TouchArea x={x} width={999} height={99} onEnd={run} />
    ) : (
      <Button x={x} width={99} height={99} onPress={run} />
    );
    app.find('Panel').addChild(button);
    app.step();
    app.press(button);
    const began = app.host.elapsed();
    expect(await app.run(2, isPressed)).toBe(true);
    expect(app.host.elapsed() - began < 250).toBe(isSoon);
  },
);

test('no press counts while the end of a dialog has not been drawn', async () => {
  show(UIEnum.MAIL_DIALOG);
  await app.run(1);
  addButton();
  appContext.uiMgr.hideUI(UIEnum.MAIL_DIALOG);
  // Three seconds pass on the clock, and the game steps, but no frame is drawn. The pause must not
  // begin before one is: then 0.4 seconds are still too early and 0.6 are enough.
  for (let frame = 0; frame < 30; frame++) {
    app.host.pass(100);
    director.step(0.1);
    expect(isPressed()).toBe(false);
  }
  expect(await app.run(0.4, isPressed)).toBe(false);
  expect(await app.run(0.2, isPressed)).toBe(true);
});

// The press is lost for good, although the pause has long ended when the finger is lifted. The
// next press shows that the button itself works.
test('a finger that was down before a dialog opened presses nothing, however late it is lifted', async () => {
  addButton();
  finger.down();
  show(UIEnum.MAIL_DIALOG);
  await app.run(2);
  finger.up();
  expect([log.includes('pressed'), isPressed()]).toEqual([false, true]);
});

test('a slow frame shortens no pause: neither the one that draws the change, nor one that keeps a touch waiting', async () => {
  addButton();
  show(UIEnum.MAIL_DIALOG);
  await app.run(1, () => log.includes('Mail show'));
  // This frame alone is longer than the pause, so the pause has to be counted from the end of it,
  // not from the change.
  app.step(0.6);
  expect(isPressed()).toBe(false);
  const touched = app.host.elapsed();
  app.step(0.6);
  // By now the pause is over, but the touch carries the time at which it was made, and that lies
  // within the pause.
  finger.down(touched);
  finger.up();
  expect([log.includes('pressed'), isPressed()]).toEqual([false, true]);
});

// Not a single frame passes after the request, so presses are held back everywhere; a button
// marked `isUrgent` is heard all the same.
test('what the player must answer in time hears every press', async () => {
  addButton(true);
  show(UIEnum.MAIL_DIALOG);
  expect(isPressed()).toBe(true);
});
