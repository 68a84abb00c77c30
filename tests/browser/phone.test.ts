/*
 * Opens the game on an emulated upright touch phone, opens the settings by a tap, then widens the
 * screen and closes them by a mouse click.
 */
import { expect, it } from 'vitest';
import { openGame } from './openGame';

const phone = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };

it('turns the stage and its touches on a phone held upright, and keeps out of the notch', async () => {
  const game = await openGame(
    {},
    async ({ context, page }) => {
      const session = await context.newCDPSession(page);
      await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47, bottom: 34 } });
    },
    phone,
  );
  await game.press('Setting');
  await game.until(() => appContext.uiMgr.isDialogShow('SettingDialog'));
  const stage = await game.frame.evaluate(() => ({
    ...engine.screen.window,
    safe: Math.round(engine.screen.safeWidth * engine.screen.scale),
  }));
  // The stage is as wide as the screen is high. The larger inset is kept free at both ends: 844 -
  // 2 × 47 = 750, where 47 and 34 would have left 763.
  expect(stage).toEqual({ width: 844, height: 390, safe: 750 });

  await game.page.setViewportSize({ width: 800, height: 400 });
  await game.until(() => engine.screen.window.width === 800 && engine.screen.window.height === 400);
  await game.press('CloseButton');
  await game.until(() => !appContext.uiMgr.isDialogShow('SettingDialog'));
  expect(game.errors).toEqual([]);
});
