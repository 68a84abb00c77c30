import { fileURLToPath } from 'node:url';
import { createServer } from 'vite';
import { type Display, displays } from '../../tests/minigame/displays';
import type { Figure } from '../bench';
import type { Hits } from './thumbs.game';

type Game = typeof import('./thumbs.game');

/** The aims are for the first one. The second is the same phone while its browser shows the address bar. */
const phones = [displays.notched, { ...displays.notched, height: 334 }, displays.small];

/** How many of 200 presses of a real thumb do what was meant. */
export async function benchThumbs(): Promise<Figure[]> {
  const root = fileURLToPath(new URL('../..', import.meta.url));
  const vite = await createServer({ root, logLevel: 'error', server: { middlewareMode: true, hmr: false } });
  // The game tells the console all that it does.
  const { log, info, warn, error } = console;
  const ignore = () => {};
  Object.assign(console, { log: ignore, info: ignore, warn: ignore, error: ignore });
  try {
    const game = (await vite.ssrLoadModule('/tools/bench/thumbs.game.ts')) as Game;
    const figures: Figure[] = [];
    for (const phone of phones) figures.push(...(await pressOn(game, phone)));
    return figures;
  } finally {
    Object.assign(console, { log, info, warn, error });
    await vite.close();
  }
}

async function pressOn(game: Game, phone: Display): Promise<Figure[]> {
  const { drawn, others } = await game.discardTiles(phone);
  const offers = await game.answerOffers(phone);
  const buttons = await game.pressButtons(phone);
  const mean = (some: Hits[]) => some.reduce((sum, { right }) => sum + right, 0) / some.length;
  const figure = (name: string, value: number, aim: number): Figure => ({
    name: `${phone.width}×${phone.height}, ${name}`,
    value: Math.round(value),
    unit: 'of 200',
    aim: phone === phones[0] ? aim : undefined,
  });
  return [
    figure('two taps on the drawn tile', drawn.right, 195),
    figure('two taps on a tile of the row', others.right, 172),
    figure('another button than the Peng, Gang or Guo', Math.max(...offers.map(({ wrong }) => wrong)), 4),
    figure(`all ${buttons.length} buttons`, mean(buttons), 188),
    figure('close buttons', mean(buttons.filter(({ name }) => name.includes('Close'))), 190),
    figure('buttons in lists', mean(buttons.filter(({ isInList }) => isInList)), 150),
  ];
}
