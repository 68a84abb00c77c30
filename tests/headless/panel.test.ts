/*
 * Plays the table part of the client against a server that runs beside it, and compares what the
 * panel shows with what the server holds. Each test goes through sitDown, which starts both sides
 * and presses its way from the hall to a table. From there time moves only when the test steps or
 * runs the app, so presses, bot orders and checks keep a fixed order. The tests share no table,
 * but within one test the global game context is read afresh, as it changes with the scene.
 */
import { expect, it } from 'vitest';
import type { BotOrders } from '../../server/room/botOrders';
import type { Settings } from '../../server/settings';
import { SceneEnum } from '../../src/core/enums/SceneEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { input, root, scenes, screen } from '../../src/engine';
import { tapTile } from '../../src/table/cards/testing';
import { TingUIItem } from '../../src/table/ui/ting/TingUIItem';
import { press, seen, texts } from './finger';
import { heldPanel, shownPanel } from './shownPanel';
import { startTogether } from './startTogether';

/**
 * In seconds. Given to app.run both as the time to run and as the step, it moves the client by a
 * single frame.
 */
const FRAME = 1 / 30;

/**
 * Gives -1 while there is no game context, so that a loop or a wait may ask before the table
 * stands without a throw.
 */
const state = () => gameContext?.gameDataHelper.getGameState() ?? -1;

/** From the hall to a table, the way most players take. */
async function sitDown(settings: Settings = {}) {
  const together = await startTogether(settings);
  const { app, server } = together;
  await app.run(20, () => scenes.current === SceneEnum.HALL);
  await app.run(1);
  press('QuickStart');
  // The scene changes before its panel need be there, so both are waited for. The run gives true
  // when the condition came within the 20 seconds.
  expect(await app.run(20, () => scenes.current === SceneEnum.ROOM && Boolean(seen('GamePanel')))).toBe(true);
  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  const table = account && server.rooms.tableOf(account);
  // ownSeat is a function because the round changes while the test goes on. Seats count from 1 and
  // the list from 0, hence the - 1. Without a round it gives undefined.
  return { ...together, table, ownSeat: () => table?.round?.seats[table.round.people[0] - 1] };
}

// The texts and the number of active nodes are taken twice, one step apart. Whatever is filled in
// or switched off a frame late makes the two differ.
it('shows the table whole from its first frame on', async () => {
  const { app } = await sitDown({ matchSeconds: 5 });
  const shown = () => [texts(), [...root.walk()].filter(({ activeInHierarchy }) => activeInHierarchy).length];
  const first = shown();
  app.step();
  expect(first).toEqual(shown());
});

/** Taps a tile of the own hand: once raises it, twice discards it. */
function tap(code?: number): void {
  // Without a code the first active tile is taken. With one, the tile has to be in the hand, since
  // findIndex gives -1 when nothing matches.
  const { cardList } = gameContext.mineHandCards;
  tapTile(cardList.findIndex(({ node, value }) => node.active && (!code || value === code)));
}

/** As while a dialog comes or goes: what cannot wait takes every press all the same. */
const muteOthers = () => {
  input.quietUntil = Infinity;
};

/**
 * The state alone is not enough, as it holds during the turns of the other players too.
 */
const isOwnTurn = () =>
  state() === ServerGameState.CHU_PAI && gameContext.gameDataHelper.isPlayerGamingTurn();

/** A purse changes when its beans have flown, which takes less than so many frames. */
const FLIGHT = 3 / FRAME;
/**
 * Finds a sum after a space and before a comma or the end of the line, with its unit if it has
 * one: "a 1.5万, b" gives "1.5万". The space is looked at but not matched, so a replacement leaves
 * it in place.
 */
const beans = /(?<= )[\d.]+[万亿]?(?=,|$)/;
/**
 * The first three lines carry no purse that counts here. Made into one string, the sums of two
 * moments can be compared with ===, which two arrays would fail.
 */
const beansOf = (lines: string[]) => String(lines.slice(3).map((line) => line.match(beans)));
const withoutBeans = (lines: string[]) => lines.map((line, i) => (i < 3 ? line : line.replace(beans, '')));

it.each([1, 2, 3])(
  'a round played with the buttons shows each step as the server holds it (seed %i)',
  async (seed) => {
    // The seed fixes the deal, so a round that fails can be played again.
    const { app, server } = await sitDown({ seed });
    const differences: object[] = [];
    const pressed: string[] = [];
    // Both counters start again at 0 with a change: still with any change in the server's lines,
    // sincePayment with a change of a purse.
    let still = 0;
    let sincePayment = 0;
    let held = heldPanel(server);
    for (let frame = 1; state() !== ServerGameState.BETWEEN_ROUND; frame++) {
      await app.run(FRAME, undefined, FRAME);
      const next = heldPanel(server);
      still = String(next) === String(held) ? still + 1 : 0;
      sincePayment = beansOf(next) === beansOf(held) ? sincePayment + 1 : 0;
      held = next;
      // Until 3 / (1 / 30) = 90 frames have passed since a payment, the sums are cut from both
      // sides. The client still shows the old ones then, and the rest of the lines has to agree
      // all the same.
      const settled = (lines: string[]) => String(sincePayment < FLIGHT ? withoutBeans(lines) : lines);
      // A record is shown in the frame after the one that brings it.
      if (still === 3 && held.length > 0 && settled(shownPanel()) !== settled(held)) {
        // Collected instead of checked at once, so that a failure lists all differences of the
        // round and not just the first.
        differences.push({ held, shown: shownPanel() });
      }
      // One press in 15 frames is one in half a second. The frames between let the client react,
      // so that the first tap on a tile raises it and a later one discards it.
      if (frame % 15 > 0) continue;
      // The first name on show wins. Kong stands in front because it answers the choice that Gang
      // opens when there are two kongs.
      const button = ['Kong', 'Hu', 'Gang', 'Peng'].find((name) => seen(name));
      if (button) {
        press(button);
        pressed.push(button);
      } else if (isOwnTurn()) tap();
    }
    expect(differences).toEqual([]);
    expect(app.errors).toEqual([]);
  },
  60_000,
);

interface Offered {
  what: string;
  /** The own hand after the deal. Of a banker's 14 tiles the last has just been drawn. */
  hand: number[];
  /**
   * The next tiles to be drawn, in order. For [31, 33, 35, 15] the three others draw the first
   * three after the own discard, and the 15 then comes to the player, whose pung of 15 can become
   * a kong.
   */
  wall?: number[];
  /** With this tile the next player begins the round. */
  discard?: number;
  /** Before each press the buttons that there are. A number is a tile that is discarded. */
  steps: Array<[shown: string, press: string] | number>;
  /**
   * Each meld as tile/type, joined by commas: 15/1 is a pung of 15, 15/2 an exposed kong, 15/3 a
   * concealed one and 15/4 one added to a pung. Left out, no meld is expected.
   */
  melds?: string;
  won?: number;
}

/**
 * Nine different tiles to fill up a hand: 4 + 9 = 13 for a player who waits for a discard, 5 + 9 =
 * 14 for a banker.
 */
const pairs = [12, 14, 17, 19, 22, 26, 28, 32, 36];
/** Waits for 38. */
const ready = [61, 62, 51, 51, 11, 12, 13, 24, 25, 26, 33, 34, 35, 23, 23, 23, 38];

it.each<Offered>([
  {
    what: 'a pung',
    hand: [15, 15, 41, 41, ...pairs],
    discard: 15,
    steps: [['Peng,Guo', 'Peng']],
    melds: '15/1',
  },
  { what: 'a tile to pass', hand: [15, 15, 41, 41, ...pairs], discard: 15, steps: [['Peng,Guo', 'Guo']] },
  {
    what: 'an exposed kong',
    hand: [15, 15, 15, 41, ...pairs],
    discard: 15,
    steps: [['Peng,Gang,Guo', 'Gang']],
    melds: '15/2',
  },
  {
    what: 'a concealed kong',
    hand: [15, 15, 15, 15, 41, ...pairs],
    steps: [['Gang,Guo', 'Gang']],
    melds: '15/3',
  },
  {
    what: 'one of two kongs',
    hand: [15, 15, 15, 15, 33, 33, 33, 33, ...pairs.slice(0, 6)],
    steps: [
      ['Gang,Guo', 'Gang'],
      ['', 'Kong'],
    ],
    melds: '15/3',
  },
  {
    what: 'a kong added to a pung',
    hand: [15, 15, 41, 41, ...pairs],
    discard: 15,
    wall: [31, 33, 35, 15],
    steps: [['Peng,Guo', 'Peng'], 12, ['Gang,Guo', 'Gang']],
    melds: '15/4',
  },
  { what: 'a win on a discard', hand: ready, discard: 38, steps: [['Hu,Guo', 'Hu']], won: 38 },
  { what: 'a win on the own draw', hand: [...ready, 38], steps: [['Hu,Guo', 'Hu']], won: 38 },
])('$what is offered and taken', async ({ hand, wall, discard, steps, melds = '', won }) => {
  // With a discard, player 2 is the banker, holds that tile and throws it as the first order.
  // Otherwise the player is the banker and begins with the own turn.
  const hands: Record<number, number[]> = discard ? { 1: hand, 2: [discard] } : { 1: hand };
  const bots: BotOrders = {
    2: discard ? [`discard ${discard}`, 'idle'] : ['idle'],
    3: ['idle'],
    4: ['idle'],
  };
  const { app, ownSeat } = await sitDown({ round: { banker: discard ? 2 : 1, hands, wall }, bots });
  for (const step of steps) {
    if (typeof step === 'number') {
      await app.run(20, isOwnTurn);
      // Nobody discards before they have seen what they drew.
      await app.run(0.3);
      muteOthers();
      tap(step);
      tap(step);
      continue;
    }
    const [shown, button] = step;
    await app.run(40, () => Boolean(seen(button)));
    // Checked before the press, which takes the buttons away. In the choice between two kongs the
    // line is empty, although Kong can be pressed.
    expect(shownPanel()[1]).toBe(`offers ${shown}`);
    muteOthers();
    press(button);
    await app.run(0.2);
  }
  expect(shownPanel()[1]).toBe('offers ');
  expect(
    ownSeat()
      ?.melds.map(({ card, type }) => `${card}/${type}`)
      .join(),
  ).toBe(melds);
  // When no win is expected both sides are undefined, so a case without won also proves that
  // nobody has won by mistake.
  expect(ownSeat()?.won.at(-1)?.tile).toBe(won);
});

/** The open list of tiles to wait for. */
const listedWaits = () =>
  (seen('GamePanel')?.getComponentsInChildren(TingUIItem) ?? [])
    .filter(({ node }) => node.activeInHierarchy)
    .map(({ card, fanLabel, leftCountLabel }) =>
      [card.value, fanLabel.string, leftCountLabel.string].join(' '),
    );

it('lists what the hand would wait for after a discard, and then what it waits for', async () => {
  // The wind of the own hand is its only useless tile.
  const { app, ownSeat } = await sitDown({
    round: { banker: 1, hands: { 1: [...ready, 31] } },
    bots: 'idle',
  });
  await app.run(40, isOwnTurn);
  await app.run(1);
  expect(listedWaits()).toEqual([]);
  // The first tap just raises the tile. The list answers to that, before anything is sent off as a
  // discard.
  tap(31);
  // The third bamboo eight is in the hand; nobody can see a red dragon.
  const waits = ['38 45 3', '100001 45 6'];
  expect(listedWaits()).toEqual(waits);
  tap(31);
  await app.run(1);
  expect(ownSeat()?.discards).toEqual([31]);
  expect(listedWaits()).toEqual([]);
  // The discard has closed the list, and this button opens it again with the same waits.
  press('Ting', 'Hint');
  expect(listedWaits()).toEqual(waits);
  expect(texts()).toEqual(expect.arrayContaining(['9', '45花', '2250']));
  // A touch anywhere else closes the list.
  input.touchStart(667, 400);
  input.touchEnd(667, 400);
  expect(listedWaits()).toEqual([]);
});

it.each([
  [1334, 750],
  [1624, 750],
  [1024, 768],
  [800, 800],
])(
  'plays for somebody who lets a turn pass, until they say that they are back (%i × %i)',
  async (width, height) => {
    const { app, ownSeat } = await sitDown({ round: { banker: 1 }, bots: 'idle', turnSeconds: 5 });
    app.host.windowSize = { width, height };
    screen.resize(width, height);
    expect(await app.run(60, () => Boolean(seen('AutoPlay')))).toBe(true);
    const { cardList } = gameContext.mineHandCards;
    // While the client plays for the player, a tap on a tile must not raise it. Empty slots are
    // left out.
    for (const [slot, { node }] of cardList.entries()) if (node.active) tapTile(slot);
    expect(cardList.filter(({ select }) => select)).toEqual([]);
    muteOthers();
    press('CancelAutoPlay');
    expect(await app.run(3, () => !seen('AutoPlay'))).toBe(true);
    // The mask could go on the client alone, so the server is asked as well.
    expect(ownSeat()?.isAway).toBe(false);
  },
);

it('lets a player go back to the hall before a round, but not in the middle of one', async () => {
  const { app } = await sitDown({ matchSeconds: 5 });
  const isBack = () => scenes.current === SceneEnum.HALL && Boolean(seen('QuickStart'));
  const goAgain = async () => {
    expect(await app.run(20, isBack)).toBe(true);
    await app.run(2);
    press('QuickStart');
    expect(await app.run(20, () => Boolean(seen('GamePanel')))).toBe(true);
    await app.run(0.5);
  };
  // Leaves twice before a round, by the menu and then by the cancel button. The third try comes in
  // the own turn, where the text says that a game is going on and cannot be left.
  press('MenuButton');
  press('ReturnButton');
  await goAgain();
  press('CancelMatching');
  await goAgain();
  await app.run(60, isOwnTurn);
  press('MenuButton');
  press('ReturnButton');
  await app.run(0.5);
  expect(texts()).toContain('正在进行对局，不能退出游戏哦~');
  expect(scenes.current).toBe(SceneEnum.ROOM);
});
