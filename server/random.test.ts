import { expect, test } from 'vitest';
import { Random } from './random';
import { sitDown } from './room/testing';
import type { Settings } from './settings';
import { post, startServer } from './testing';

/** How often a cheat who knows what guests are called can tell the name of the next one. */
function foretoldGuests(seed?: number) {
  const { server } = startServer({ seed });
  const names = Array.from({ length: 10_000 }, () =>
    Number(post(server, 'auth/login').data.username.slice(1)),
  );
  const nextAfter = new Map(names.map((name, i) => [name, names[i + 1]]));

  // With so many names, one in 2000 seeds is enough to come by the draws of some guest.
  let foretold = 0;
  for (let guess = 0; guess < 2 ** 21; guess++) {
    const cheat = new Random(guess);
    const nameOfGuest = () => cheat.between(1_000_000_000, 9_999_999_999);
    const next = nextAfter.get(nameOfGuest());
    if (next === undefined) continue;
    for (const _ of ['sex', 'nickname', 'portrait']) cheat.next();
    if (nameOfGuest() === next) foretold++;
  }
  return foretold;
}

test('what the server has drawn tells what it draws next only if it was given a seed', () => {
  expect(foretoldGuests(7)).toBeGreaterThan(0);
  expect(foretoldGuests()).toBe(0);
});

/** The seed that the server prints for its first round, and what is drawn with it. */
function firstRound(settings: Settings) {
  const lines: string[] = [];
  const me = sitDown({ ...settings, print: (line) => lines.push(line) });
  me.until(() => true);
  const { dice, banker, wall } = me.round;
  return { seed: lines[0].replace(/^.* has the seed /, ''), dice, banker: banker.number, wall };
}

test('a round is dealt again by the seed that was printed for it, of which every digit counts', () => {
  const round = firstRound({ seed: undefined });
  const { seed } = round;
  expect(seed).toMatch(/^[0-9a-f]{32}$/);
  expect(firstRound({ round: { seed } })).toEqual(round);

  const others = Array.from(
    seed,
    (digit, i) => seed.slice(0, i) + (digit === '0' ? 1 : 0) + seed.slice(i + 1),
  );
  expect(new Set([seed, ...others].map((seed) => new Random(seed).next())).size).toBe(33);
});

test('a number deals the same rounds as ever, be it the seed of the server or of the round', () => {
  const round = firstRound({ seed: 7 });
  expect(round).toMatchObject({ seed: '1249625945', dice: [6, 4], banker: 4 });
  expect(round.wall.slice(-13)).toEqual([39, 23, 19, 25, 38, 24, 23, 25, 15, 41, 36, 22, 15]);
  expect(firstRound({ round: { seed: 1249625945 } })).toEqual(round);
});
