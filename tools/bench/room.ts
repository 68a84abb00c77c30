/*
 * Plays whole rounds on a server whose clock is moved by hand, and times the ready list on a
 * hundred dealt hands. The first figure is a mean over many rounds, the second the worst single
 * hand.
 */
import { Random } from '../../server/random';
import { CoinTable } from '../../server/room/CoinTable';
import { readyList } from '../../server/room/readyList';
import { createRound, deal } from '../../server/room/round/deal';
import { stakesOf } from '../../server/rooms';
import { startServer } from '../../server/testing';
import { RED_DRAGON } from '../../src/rules/redDragon';
import type { Figure } from '../bench';

/** How fast rounds are played without waiting, and the one search that a player's record needs. */
export function benchRoom(): Figure[] {
  // The result is dropped: this lets the engine compile the code before the measured 200 rounds.
  playRounds(50);
  return [
    { name: 'a whole round of four bots', value: playRounds(200), unit: 'ms', aim: 5 },
    {
      name: 'ready list of 8 tiles and 6 wilds, slowest hand',
      value: slowestReadyList(),
      unit: 'ms',
      aim: 5,
    },
  ];
}

function playRounds(count: number) {
  const { server, time } = startServer();
  const stakes = stakesOf(3001);
  if (!stakes) throw new Error('There is no room to play in');
  const start = performance.now();
  for (let id = 0; id < count; id++) {
    const table = new CoinTable(server, stakes);
    table.open();
    // Moves the server's clock on by 1,200,000 ms in one go, so the table's pauses cost no real
    // time.
    time.step(20 * 60_000);
    table.close();
  }
  return (performance.now() - start) / count;
}

function slowestReadyList() {
  const hand = Array<number>(6).fill(RED_DRAGON);
  const bank = { moneyOf: () => 0, pay: () => {}, useShield: () => false };
  const rules = { dragons: 6, bottomPoint: 1, roundTicket: 0 };
  // The seeds 0 to 99 stand for the hands, so that later runs can be compared.
  const times = Array.from({ length: 100 }, (_, seed) => {
    const round = createRound({ id: '', rules, bank, people: [] }, new Random(seed), {
      banker: 1,
      hands: { 1: hand },
    });
    deal(round);
    // An untimed call on the same seat, so that the timed one below doesn't pay for a first run.
    readyList(round, round.seats[0]);
    const start = performance.now();
    readyList(round, round.seats[0]);
    return performance.now() - start;
  });
  return Math.max(...times);
}
