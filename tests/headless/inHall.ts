import { expect } from 'vitest';
import type { TestSettings } from '../../server/testing';
import type { HeadlessHost } from '../../src/engine/headless';
import { press, seen } from './finger';
import { startTogether } from './startTogether';

const isRewardShown = () => Boolean(seen('ReceiveButton'));

/** A player in the hall, with what a test does there again and again. Given an earlier one, the page is loaded anew. */
export async function inHall(
  settings: TestSettings = {},
  before?: Parameters<typeof startTogether>[1],
  host?: HeadlessHost,
) {
  const together = await startTogether(settings, before, host);
  const { app, server } = together;
  expect(await app.run(20, () => Boolean(seen('QuickStart')))).toBe(true);
  await app.run(1);
  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  if (!account) throw new Error('the player has no account');

  /** Presses, and waits until an answer has come and a dialog has sprung up. */
  async function tap(name: string, view?: string): Promise<void> {
    press(name, view);
    await app.run(0.7);
  }

  /** Takes every reward that is shown, until none has come for so many seconds. Gives their number. */
  async function takeAll(patience = 4): Promise<number> {
    let taken = 0;
    while (await app.run(patience, isRewardShown)) {
      await app.run(0.3);
      press('ReceiveButton');
      taken++;
      await app.run(7, () => !isRewardShown());
    }
    return taken;
  }

  /** The beans that a press brings in the end, on which client and server must agree. */
  async function gainOf(name: string, view?: string): Promise<number> {
    const before = account?.money ?? 0;
    press(name, view);
    await takeAll();
    expect(appContext.userHelper.money).toBe(account?.money);
    return (account?.money ?? 0) - before;
  }

  const asked = (code: number) =>
    server.log.filter((entry) => entry.from === 'client' && entry.code === code).length;
  return { ...together, account, who: { server, account }, tap, takeAll, gainOf, asked };
}

export type Hall = Awaited<ReturnType<typeof inHall>>;
