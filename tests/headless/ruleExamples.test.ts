/*
 * Checks the example hands of the rule dialogs against the scoring that the server uses, so that a
 * dialog cannot show a hand which does not win or lacks the pattern it illustrates.
 */
import { expect, it } from 'vitest';
import { worthOf } from '../../server/room/round/worth';
import { type Pattern, patterns, plainHand, wildHand } from '../../src/hall/rules/patterns';
import { PengGangType } from '../../src/rules/enums/PengGangType';
import { isComplete } from '../../src/rules/isComplete';
import { separateWilds } from '../../src/rules/tiles';

/** What the server would pay for a hand that the rule dialogs show, with four flowers and a single wait. */
function scoreOf({ groups, melds = 0 }: NonNullable<Pattern['example']>) {
  // The first `melds` groups lie open and are passed on as triplets by their first tile. The rest
  // is the closed hand, whose last tile counts as the winning one.
  const tiles = groups.slice(melds).flat();
  const { plain, wilds } = separateWilds(tiles);
  expect(isComplete(plain, wilds)).toBe(true);
  return worthOf({
    hand: tiles.slice(0, -1),
    tile: tiles[tiles.length - 1],
    melds: groups.slice(0, melds).map(([card]) => ({ type: PengGangType.PENG, card })),
    flowers: 4,
    ways: [],
    isSingleWait: true,
    isLastCopy: false,
  });
}

it.each(patterns.filter(({ example }) => example))(
  'the example for "$holdsWhen" has that pattern',
  ({ code, example }) => {
    expect(example && scoreOf(example).patterns).toContain(code);
  },
);

it('the lessons show hands that win, the plain one for the 25 hua that they say', () => {
  expect(scoreOf({ groups: plainHand, melds: 1 })).toMatchObject({ hua: 25, isBig: false });
  // No result is compared: `scoreOf` itself expects the hand to be complete.
  scoreOf({ groups: wildHand });
});
