/*
 * Plays a thousand rounds between bots on one server with simulated time, and checks after each
 * that nothing was lost or made up: tiles against the full set, hua between the seats, beans in
 * the flows of the accounts.
 */
import { expect, test } from 'vitest';
import { RED_DRAGON } from '../../src/rules/redDragon';
import { stakesOf } from '../rooms';
import { startServer } from '../testing';
import { CoinTable } from './CoinTable';
import { type Round, tilesInMeld } from './round/Round';
import { allTiles } from './round/tiles';
import { settlementLine } from './testing';
import { viewOf } from './view';

const byCode = (a: number, b: number) => a - b;

/**
 * A tile that several seats won on is in the `won` list of each but exists once, so only the first
 * winner counts it. A meld stores one code for all its tiles.
 */
function tilesOf({ wall, seats }: Round) {
  return [
    ...wall,
    ...seats.flatMap(({ hand, flowers, discards, melds, won }) => [
      ...hand,
      ...flowers,
      ...discards,
      ...melds.flatMap((meld) => Array<number>(tilesInMeld(meld)).fill(meld.card)),
      ...won.filter(({ isFirst }) => isFirst).map(({ tile }) => tile),
    ]),
  ].sort(byCode);
}

test('a thousand rounds of bots end, and every tile, bean and hua is accounted for', () => {
  const { server, time } = startServer();
  const { flows } = server.accounts;
  let tickets = 0;
  let won = 0;
  for (let id = 0; id < 1000; id++) {
    const stakes = stakesOf([1001, 3001, 3002, 4001][id % 4]);
    if (!stakes) throw new Error('No such room');
    const table = new CoinTable(server, stakes);
    table.open();
    time.step(20 * 60_000);
    expect(table.isPlaying).toBe(false);

    const round = table.round as Round;
    expect(String(tilesOf(round))).toBe(String(allTiles(round.rules.dragons).sort(byCode)));
    const thrown = round.seats.filter(({ won, discards }) => !won.length && discards.includes(RED_DRAGON));
    expect(thrown).toEqual([]);
    const records = viewOf(round, 1, 0).seat.flatMap(({ eventRecord }) => eventRecord);
    const wins = records.filter(({ huCard, totalFan }) => huCard > 0 && totalFan > 0);
    // Each payer owes the full sum, and `totalFan` adds them up: 82 hua from each of three payers
    // are 246.
    const charged = (win: (typeof wins)[number]) => settlementLine(win).sum * win.settlementRecord.length;
    expect(wins.filter((win) => charged(win) !== win.totalFan)).toEqual([]);
    expect(records.reduce((sum, { totalFan }) => sum + totalFan, 0)).toBe(0);
    won += wins.length;

    tickets += 4 * stakes.roundTicket;
    expect(flows.get('round')).toBe(0);
    // The flows run over all rounds so far, hence the growing `tickets`.
    expect(flows.get('ticket')).toBe(-tickets);
    table.close();
    expect([...flows.values()].reduce((sum, amount) => sum + amount)).toBe(0);
  }
  // Keeps the checks above from passing because hardly anyone won.
  expect(won).toBeGreaterThan(5000);
}, 60_000);
