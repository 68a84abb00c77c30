/*
 * Makes chosen files of the page fail, checks what the player meets meanwhile, then lets the files
 * through and checks that the game is complete. Each row of the table names its files by a pattern
 * and gives two steps, one for the time of failure and one for afterwards. A single test body runs
 * every row on a game of its own: it holds the switch between failing and passing, lists what has
 * failed, and counts page loads, so a row also proves whether the game recovered in place or by a
 * reload.
 */
import type { Route } from 'playwright-core';
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { ruin } from '../../server/room/testing';
import type { Settings } from '../../server/settings';
import { findText, type Game, openGame } from './openGame';

const RESTART = 'text=加载资源失败,点击确认重试';
const BUNDLE_TIP = '加载Bundle失败,请点击确认重试！';
const patiently = { timeout: 60_000, interval: 250 };

type Colour = (red: number, green: number, blue: number) => boolean;
/**
 * The ranges are wide because light, blending and scaling shift a drawn colour. (255, 160, 40)
 * counts as orange, for example, while (255, 230, 40) has too much green.
 */
const orange: Colour = (r, g, b) => r > 220 && g > 120 && g < 210 && b < 110;
const ivory: Colour = (r, g, b) => r > 200 && g > 190 && b > 160;
const felt: Colour = (r, g, b) => r < 70 && g > 70 && b > 70;
const wood: Colour = (r, g, b) => r > 70 && r > g && g > b;
const lilac: Colour = (r, g, b) => b > 170 && r > g && b > r;

/** Waits until a tenth of the square around a pixel of the screen has the colour. */
async function shows({ page }: Game, colour: Colour, x: number, y: number): Promise<void> {
  // Without alpha a pixel takes three bytes, hence the step of 3. The clip has 32 by 32, or 1024,
  // pixels, so 103 of the wanted colour are just enough to pass a tenth. The point must lie at
  // least 16 pixels inside the screen.
  const share = async () => {
    const picture = await page.screenshot({ clip: { x: x - 16, y: y - 16, width: 32, height: 32 } });
    const pixels = await sharp(picture).removeAlpha().raw().toBuffer();
    let count = 0;
    for (let i = 0; i < pixels.length; i += 3) if (colour(pixels[i], pixels[i + 1], pixels[i + 2])) count++;
    return count / 32 ** 2;
  };
  // The name in the message is that of the constant to which the arrow function is assigned.
  await expect.poll(share, { ...patiently, message: `${colour.name} at ${x}, ${y}` }).toBeGreaterThan(0.1);
}

const showsHall = (game: Game) => shows(game, orange, 270, 325);

async function showsTable(game: Game): Promise<void> {
  await shows(game, felt, 200, 220);
  await shows(game, ivory, 300, 335);
  await shows(game, wood, 305, 135);
}

async function showsSettings(game: Game): Promise<void> {
  await game.reads('音 效');
  await shows(game, ivory, 333, 187);
}

/**
 * Looks once and does not wait, so it can also prove that a text is absent.
 */
const isWritten = async ({ page }: Game, text: string) => (await page.evaluate(findText, text)) !== null;

/** The player's first turn, which waits for them. */
async function sitDown(game: Game): Promise<void> {
  await game.press('快速开始');
  await game.until(() => globalThis.gameContext?.gameDataHelper.getGameState() === 505);
}

interface Case {
  what: string;
  files: RegExp;
  /** What becomes of a request for them; it is cut, if nothing is said. */
  fail?: (route: Route) => Promise<void>;
  /** What the player does and meets while they fail. `failed` waits for a request that has. */
  meanwhile(game: Game, failed: (file: RegExp) => Promise<void>): Promise<void>;
  /** They can be had again: what the player must do, and what is then drawn. */
  afterwards(game: Game): Promise<void>;
  /** How often the page is loaded anew on the way. */
  reloads?: number;
}

/**
 * For files without which the game does not start. The prompt is an element of the page here, so
 * it is found by a selector and not by the text that the game draws.
 */
const cannotStart: Omit<Case, 'what' | 'files'> = {
  async meanwhile(game) {
    await game.page.waitForSelector(RESTART, { timeout: 15_000 });
    await game.stopServer();
    // With the server down, this press must lead to a failed request but not to a navigation: the
    // final count of loads has room only for the reload in afterwards. The wait is set up together
    // with the click, or a quick failure could be missed.
    await Promise.all([game.page.waitForEvent('requestfailed'), game.page.click(RESTART)]);
    await game.startServer();
  },
  async afterwards(game) {
    await Promise.all([game.page.waitForEvent('load'), game.page.click(RESTART)]);
    await showsHall(game);
  },
  reloads: 1,
};

const cases: Case[] = [
  { what: 'the libraries', files: /\/libraries-/, ...cannotStart },
  { what: 'the style sheet', files: /\/index-.*\.css/, ...cannotStart },
  {
    what: 'a sheet and a font of the loading panel',
    files: /\/(start-.*\.webp|letters-.*\.woff2)/,
    // The order of the two failures does not matter, since the list of failed requests is searched
    // from its start each time.
    meanwhile: (_, failed) => failed(/start-/).then(() => failed(/letters-/)),
    afterwards: showsHall,
  },
  {
    what: 'a font for which only the hall waits',
    files: /\/title-.*\.woff2/,
    // Reading the percentage after the failure shows that the loading panel is still being drawn.
    meanwhile: (game, failed) => failed(/title-/).then(() => game.reads('50%')),
    afterwards: showsHall,
  },
  {
    what: 'a portrait and the music',
    files: /\/(avatars\/|hall_bgm-)/,
    async meanwhile(game, failed) {
      await game.reads('快速开始');
      // Browsers may hold back sound until the user has acted. A key press is such an act, and the
      // request for the music is awaited right after it.
      await game.page.keyboard.press('Shift');
      await Promise.all([failed(/avatars/), failed(/bgm/)]);
    },
    async afterwards(game) {
      await shows(game, lilac, 32, 30);
      await game.until(() => engine.music.playing);
    },
  },
  {
    what: 'a chunk that a bundle imports',
    files: /\/publishing-/,
    async meanwhile(game) {
      await game.press('Setting');
      await game.reads(BUNDLE_TIP);
    },
    async afterwards(game) {
      await game.press('确定');
      await showsSettings(game);
    },
  },
  {
    what: 'a chunk that a new build has taken away',
    files: /\/setting_dialog\.bundle-/,
    // An answer with an error status, unlike a cut connection, shows that the server is there but
    // the file is not.
    fail: (route) => route.fulfill({ status: 404 }),
    async meanwhile(game) {
      await game.press('Setting');
      await game.reads(BUNDLE_TIP);
      // To this page, the server's own is now of another build.
      await game.page.evaluate(() => document.querySelector('script')?.setAttribute('src', '/old.js'));
    },
    async afterwards(game) {
      // Confirming now loads the page anew instead of trying the import again. The dialog that was
      // asked for is lost with the old page, so it has to be opened once more.
      await Promise.all([game.page.waitForEvent('load'), game.press('确定')]);
      await game.press('Setting');
      await showsSettings(game);
    },
    reloads: 1,
  },
  {
    what: 'a module that the browser gives up for good, in a running round',
    files: /\/chat_dialog\.bundle-/,
    // The file can be had by fetch while the import of it is cut. Being able to download it
    // therefore does not mean that the module loads, and only a new page helps.
    fail: (route) => (route.request().resourceType() === 'fetch' ? route.continue() : route.abort()),
    async meanwhile(game) {
      await sitDown(game);
      await game.press('Chat');
      await game.reads(BUNDLE_TIP);
      // Not into a server that does not answer.
      await game.page.route(game.page.url(), (route) => route.abort(), { times: 1 });
      // The page's own address cannot be reached at this moment, so confirming must not leave the
      // page. After ten frames the tip has to be there again.
      await game.press('确定');
      await game.frames(10);
      await game.reads(BUNDLE_TIP);
    },
    async afterwards(game) {
      await Promise.all([game.page.waitForEvent('load'), game.press('确定')]);
      // The reload must lead back to the running round, not to the hall.
      await showsTable(game);
    },
    reloads: 1,
  },
  {
    what: 'the cloth, the tiles and the furniture',
    files: /\/(table-4101|tiles3d|furniture)-.*\.webp/,
    async meanwhile(game, failed) {
      await game.press('快速开始');
      await failed(/tiles3d/);
      await game.frames(10);
      // The scene may change only once its pictures are there, so the hall stays.
      expect(await game.page.evaluate(() => engine.scenes.current)).toBe('hall');
    },
    async afterwards(game) {
      // On a slow machine the quiet attempts may have run out.
      while (await game.page.evaluate(() => engine.scenes.current === 'hall')) {
        await game.pressIfShown('确定');
        await game.frames(5);
      }
      await showsTable(game);
    },
  },
  {
    what: 'what is fetched during a round, the settlement among it',
    files: /\/(settlement-.*\.webp|return_to_jiang_hu_dialog\.bundle-)/,
    async meanwhile(game, failed) {
      await sitDown(game);
      await Promise.all([failed(/jiang_hu/), failed(/settlement/)]);
      // The player has not asked for these files yet, so their failure must not put a prompt over
      // the round.
      expect(await isWritten(game, BUNDLE_TIP)).toBe(false);
      // The neighbour wins on this tile, and there is no other to be drawn.
      for (const { round } of game.server.rooms.tables) round?.wall.splice(0);
      await game.page.evaluate(() =>
        appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(28)),
      );
      // The log proves that the settlement was really attempted while its files still failed.
      // Without this wait the switch could be turned too early and the row would test nothing.
      await expect.poll(() => game.log.some((line) => line.includes('加载界面失败')), patiently).toBe(true);
    },
    async afterwards(game) {
      await game.reads('清一色');
      await shows(game, orange, 350, 324);
    },
  },
];

/**
 * A turn of 600 seconds outlasts the 240 that a row may take, so no turn runs out while files
 * fail. The values after the spread win over those in it.
 */
const settings: Settings = { ...ruin, seed: 7, money: 300_000, speed: 1.3, turnSeconds: 600 };

it.for(cases)('the game is whole again after $what', { timeout: 240_000 }, async (row) => {
  const { files, fail = (route) => route.abort(), meanwhile, afterwards, reloads = 0 } = row;
  const failures: string[] = [];
  let isDown = true;
  let loads = 0;
  const prepare = async (game: Game) => {
    game.page.on('request', (request) => request.isNavigationRequest() && loads++);
    await game.page.route(files, async (route) => {
      // The switch is read again after the wait, so a request that ends after the files have come
      // back is not listed as failed.
      await (isDown ? fail(route) : route.continue());
      if (isDown) failures.push(route.request().url());
    });
    // Not every case comes as far as the loading panel.
    game.load = () => game.visit();
  };
  // A deep copy for each row keeps changes to the settings of one game out of the next.
  const game = await openGame(structuredClone(settings), prepare, { viewport: { width: 667, height: 375 } });

  await meanwhile(game, (file) =>
    expect.poll(() => failures.some((url) => file.test(url)), patiently).toBe(true),
  );
  isDown = false;
  await afterwards(game);
  // The first load and the announced reloads, no more: a row without reloads must end at 1, so
  // recovering by an unexpected reload fails here.
  expect(loads).toBe(1 + reloads);
  // This word is part of both prompts, RESTART and BUNDLE_TIP.
  expect(await isWritten(game, '重试')).toBe(false);
});
