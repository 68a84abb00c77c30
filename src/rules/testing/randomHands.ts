import { SUIT_TILES } from '../tiles';

/**
 * Hands of 14, 11, 8, 5 or 2 tiles that are complete about half the time: groups drawn at random, some of
 * their tiles turned into wilds, now and then one tile exchanged. Always the same hands.
 */
export function randomHands(count: number, mostWilds: number): { plain: number[]; wilds: number }[] {
  const random = seededRandom(2024);
  const below = (limit: number) => Math.floor(random() * limit);

  return Array.from({ length: count }, () => {
    const suits = 1 + below(3);
    const anyTile = () => SUIT_TILES[below(9 * suits)];
    const pair = anyTile();
    const tiles = [pair, pair];
    const size = below(4) > 0 ? 14 : 2 + 3 * below(5);
    while (tiles.length < size) {
      const start = anyTile();
      if (below(3) > 0 && start % 10 <= 7) tiles.push(start, start + 1, start + 2);
      else tiles.push(start, start, start);
    }
    if (below(2) === 0) tiles[below(size)] = anyTile();

    const wilds = Math.min(size, below(mostWilds + 1));
    for (let i = 0; i < wilds; i++) tiles.splice(below(tiles.length), 1);
    return { plain: tiles, wilds };
  });
}

/** A linear congruential generator: good enough to vary hands. */
function seededRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}
