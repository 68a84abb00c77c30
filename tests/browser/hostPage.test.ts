/*
 * Opens the game through a host's page while the browser's storage throws, and checks that the
 * invitation arrives and later leaves the address without an error.
 */
import { expect, it } from 'vitest';
import { openGame } from './openGame';

const forbidden = () =>
  Object.defineProperty(globalThis, 'localStorage', {
    // Merely touching the property throws, before any method is called.
    get() {
      throw new DOMException('denied', 'SecurityError');
    },
  });

const full = () => {
  // Reading still works here; only writing fails.
  Storage.prototype.setItem = () => {
    throw new DOMException('no room', 'QuotaExceededError');
  };
};

it.each([
  ['forbidden', forbidden],
  ['full', full],
])(
  'the page of a host plays with a storage that is %s, and forgets an invitation when the game does',
  async (_, spoil) => {
    const game = await openGame({}, ({ context }) => context.addInitScript(spoil));
    await game.page.goto(new URL('/host.html?inviteCode=123456&quality=low', game.page.url()).href);
    await game.until(() => globalThis.appContext?.sdk?.getPlatformTempData()?.inviteCode === '123456');
    expect(game.page.url()).toContain('inviteCode=123456');
    await game.press('Agree');
    await game.page.waitForURL(/host\.html\?quality=low$/);
    expect(game.errors).toEqual([]);
  },
);
