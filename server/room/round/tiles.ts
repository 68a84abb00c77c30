import { RED_DRAGON } from '../../../src/rules/redDragon';
import { SUIT_TILES } from '../../../src/rules/tiles';

/** Four seasons, four plants, and three kinds of which there are four each. */
const FLOWER_SETS: readonly (readonly number[])[] = [
  [61, 62, 63, 64],
  [65, 66, 67, 68],
  [51, 51, 51, 51],
  [52, 52, 52, 52],
  [53, 53, 53, 53],
];

/** Flowers are shown and replaced as soon as they are drawn. */
export function isFlower(tile: number): boolean {
  return tile > 50;
}

/** The whole wall of a room with so many red dragons. */
export function allTiles(dragons: number): number[] {
  return [
    ...SUIT_TILES.flatMap((tile) => [tile, tile, tile, tile]),
    ...Array<number>(dragons).fill(RED_DRAGON),
    ...FLOWER_SETS.flat(),
  ];
}

/** How many whole sets there are among the flowers of a seat. */
export function flowerKongs(flowers: readonly number[]): number {
  return FLOWER_SETS.filter((set) => set.every((tile) => copiesOf(flowers, tile) >= copiesOf(set, tile)))
    .length;
}

export function copiesOf(tiles: readonly number[], tile: number): number {
  return tiles.reduce((count, other) => (other === tile ? count + 1 : count), 0);
}

/** Takes one copy of a tile out of a list, in place. */
export function removeTile(tiles: number[], tile: number): void {
  const index = tiles.lastIndexOf(tile);
  if (index < 0) throw new Error(`There is no ${tile} among ${tiles.join(' ')}`);
  tiles.splice(index, 1);
}
