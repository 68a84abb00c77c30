/*
 * Collects four rewards from the welfare centre by touch, then loads the page again, so that the
 * sum it reads is the one the server has kept.
 */
import { expect, it } from 'vitest';
import { type Game, openGame } from './openGame';

/**
 * Waits for the dialog to go, or the next press could come while it still covers the button.
 */
async function take(game: Game): Promise<void> {
  await game.press('ReceiveButton');
  await game.until(() => !appContext.uiMgr.isDialogShow('AcquireUnreceivedPropsDialog'));
}

it('a new player checks in, spins the wheel, bows and takes free beans, and has them after a reload', async () => {
  const game = await openGame({ money: 10_000 });
  await game.press('FuLiCenterButton');
  // The first prize of the wheel: 20万.
  game.server.random.next = () => 0;
  for (const [entry, claim] of [
    ['HubCheckIn', 'CheckInNormal'],
    ['HubTurntable', 'Spin'],
    ['HubWealthGod', 'BowDouble'],
  ]) {
    await game.press(entry);
    await game.press(claim);
    await take(game);
    await game.press('CloseButton');
    // The one dialog left is the centre itself, where the next entry is pressed.
    await game.until(() => appContext.uiMgr.getPopUICount() === 1);
  }
  await game.press('HubFreeBeans');
  await take(game);
  await game.load();
  await game.reads('40万');
  expect(game.errors).toEqual([]);
});
