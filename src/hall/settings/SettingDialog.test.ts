/*
 * Drives the settings dialog through the started app, pressing nodes by name and letting app time
 * run so that dialogs and messages can come and go. The helpers enterHall and openSettings bring
 * each test to the open dialog. From there the tests compare switches, storage, sound and the
 * texts on the screen.
 */
import { expect, it, vi } from 'vitest';
import { press, seen, texts } from '../../../tests/headless/finger';
import { startTogether } from '../../../tests/headless/startTogether';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { effects, music } from '../../engine';
import { SettingDialog } from './SettingDialog';

type Together = Awaited<ReturnType<typeof startTogether>>;

/**
 * Given an earlier run, the app starts again with the settings which that run stored; this plays
 * the part of a reload.
 */
async function enterHall(before?: Together): Promise<Together> {
  const together = await startTogether({}, before);
  expect(await together.app.run(20, () => Boolean(seen('Setting')))).toBe(true);
  await together.app.run(1);
  return together;
}

async function openSettings({ app }: Together): Promise<SettingDialog> {
  press('Setting');
  expect(await app.run(5, () => Boolean(seen('SettingDialog')))).toBe(true);
  await app.run(0.5);
  return seen('SettingDialog')?.getComponent(SettingDialog) as SettingDialog;
}

const switches = (dialog: SettingDialog) => [
  dialog.playBackGroundMusicToggle.isChecked,
  dialog.playSoundEffectToggle.isChecked,
];
/**
 * The stored text itself, so the tests also pin its format and the order of its keys.
 */
const entry = () => appContext.sdk.getStorageSync(LocalStorageEnum.USER_SETTING_STORAGE);

it('a switch silences at once, also after a reload, and the reset brings everything back', async () => {
  const first = await enterHall();
  expect(music.playing).toBe(true);
  expect(switches(await openSettings(first))).toEqual([true, true]);
  press('Music');
  expect([music.playing, entry()]).toEqual([false, '{"bgmIsOpen":0,"efxIsOpen":1}']);
  press('Sounds');
  expect(entry()).toBe('{"bgmIsOpen":0,"efxIsOpen":0}');
  await first.app.run(0.1);
  // Forgets the sounds so far, so that the check after the reload sees only new ones.
  effects.played.length = 0;

  const later = await enterHall(first);
  // Watches from before the dialog opens: bringing the switches to their stored state must not
  // write the setting again.
  const store = vi.spyOn(appContext.sdk, 'setStorageSync');
  const dialog = await openSettings(later);
  expect(switches(dialog)).toEqual([false, false]);
  // Nor may it count as a press towards the debug mode.
  expect(dialog.clickDebugOpenCount).toBe(0);
  expect(store.mock.calls.filter(([key]) => key === LocalStorageEnum.USER_SETTING_STORAGE)).toEqual([]);
  expect([music.playing, effects.played]).toEqual([false, []]);

  press('Reset');
  await later.app.run(0.1);
  expect([...switches(dialog), music.playing, music.volume]).toEqual([true, true, true, 0.5]);
  expect(entry()).toBe('{"bgmIsOpen":1,"efxIsOpen":1}');
  expect(later.app.errors).toEqual([]);
});

it('the fifteenth change of the sounds in one opening turns on the debug mode', async () => {
  const together = await enterHall();
  const change = (times: number) => {
    for (let i = 0; i < times; i++) press('Sounds');
    return appContext.sdk.getStorageSync('debugMode') === true;
  };
  await openSettings(together);
  // One press short. After closing and opening again, another 14 still do nothing, so the count
  // starts anew with the opening; had it gone on, the first press there would have been the
  // fifteenth.
  expect(change(14)).toBe(false);
  press('CloseButton');
  await together.app.run(1);
  await openSettings(together);
  expect(change(14)).toBe(false);
  expect(change(1)).toBe(true);
  await together.app.run(0.2);
  expect(texts()).toContain('开启调试模式成功');
});

it('copies the id of the player, and boasts of nothing that was not copied', async () => {
  const together = await enterHall();
  // Does nothing by itself, so the test decides between failure and success by calling the
  // callbacks it was given.
  const copy = vi.spyOn(appContext.sdk, 'setClipboardData').mockImplementation(() => {});
  const dialog = await openSettings(together);
  const id = dialog.userName;
  expect(id).toBe(appContext.userHelper.myUserName);
  dialog.userName = '';
  press('CopyId');
  await together.app.run(0.2);
  expect(texts()).not.toContain('内容已复制');
  dialog.userName = id;
  press('CopyId');
  // Takes the first call. As its text is the id, the press with the empty name did not reach the
  // clipboard.
  const [[text, onCopied, onRefused]] = copy.mock.calls;
  expect(text).toBe(id);
  onRefused?.();
  await together.app.run(0.2);
  expect(texts()).not.toContain('内容已复制');
  onCopied?.();
  await together.app.run(0.2);
  expect(texts()).toContain('内容已复制');
});

it('leads to the publishing information and back', async () => {
  const together = await enterHall();
  await openSettings(together);
  press('PublishedInfo');
  await together.app.run(1);
  expect(texts()).toEqual(
    expect.arrayContaining(['游戏名：', '红中麻将', expect.stringMatching(/^版本号：\d/)]),
  );
  // Both dialogs are open at this point, so the press names the one whose close button it means.
  press('CloseButton', 'PublishedInfoDialog');
  await together.app.run(1);
  expect(seen('PublishedInfoDialog')).toBeUndefined();
  expect(seen('SettingDialog')).toBeDefined();
});
