/*
 * Lists the complete splits of a hand as arrays of groups. Seven pairs are built directly from the
 * copy counts; for the other hands each possible pair is set aside and `place` recurses on the
 * rest, always serving the lowest tile left. Each branch gets its own arrays, so no step has to be
 * undone.
 */
import { CardGroup } from '../CardGroup';
import { GroupTypeEnum } from '../GroupTypeEnum';

/**
 * Every split of a complete hand by the plainest search: lists are copied at each step, and nothing is
 * remembered or cut short. The tests hold the fast searches against it.
 */
export function plainSplits(plain: readonly number[], wilds: number): CardGroup[][] {
  const { DUI } = GroupTypeEnum;
  const tiles = [...plain].sort((a, b) => a - b);
  const kinds = [...new Set(tiles)];
  const copies = (tile: number) => tiles.filter((other) => other === tile).length;
  if ((tiles.length + wilds) % 3 !== 2) return [];

  const splits: CardGroup[][] = [];
  const odd = kinds.filter((tile) => copies(tile) % 2 === 1).length;
  if (tiles.length + wilds === 14 && odd <= wilds) {
    const pairs = kinds.flatMap((tile) => [
      ...Array.from({ length: Math.floor(copies(tile) / 2) }, () => group(tile, DUI, 0)),
      ...(copies(tile) % 2 === 1 ? [group(tile, DUI, 1)] : []),
    ]);
    // Tiles and wilds make 14, so `wilds - odd` is even. Nine tiles with one odd kind and 5 wilds
    // give five pairs and (5 - 1) / 2 = 2 wild pairs.
    splits.push([...pairs, ...Array.from({ length: (wilds - odd) / 2 }, () => wildPair(0))]);
  }
  for (const tile of kinds) {
    if (copies(tile) >= 2) splits.push(...place(without(tiles, tile, tile), wilds, [group(tile, DUI, 0)]));
    else if (wilds > 0) splits.push(...place(without(tiles, tile), wilds - 1, [group(tile, DUI, 1)]));
  }
  if (wilds >= 2) splits.push(...place(tiles, wilds - 2, [wildPair(2)]));
  return splits;
}

function place(tiles: number[], wilds: number, groups: CardGroup[]): CardGroup[][] {
  if (tiles.length === 0) return [groups];
  const [lowest] = tiles;
  // Keeps runs inside a suit: for tile 21 the starts 19 and 20 end in 9 and 0 and drop out, which
  // leaves 21.
  const runs = [lowest - 2, lowest - 1, lowest].filter((start) => start % 10 >= 1 && start % 10 <= 7);
  const choices = [
    ...runs.map((start) => {
      const own = [start, start + 1, start + 2].filter((tile) => tiles.includes(tile));
      return { start, kind: GroupTypeEnum.SHUN, own };
    }),
    { start: lowest, kind: GroupTypeEnum.AN_KE, own: tiles.slice(0, 3).filter((tile) => tile === lowest) },
  ];
  return choices
    .filter(({ own }) => own.length + wilds >= 3)
    .flatMap(({ start, kind, own }) => {
      const missing = 3 - own.length;
      return place(without(tiles, ...own), wilds - missing, [...groups, group(start, kind, missing)]);
    });
}

function without(tiles: number[], ...removed: number[]): number[] {
  const left = [...tiles];
  // Each removed tile must be in the list: for an absent one `indexOf` gives -1, and `splice`
  // would take the last tile instead.
  for (const tile of removed) left.splice(left.indexOf(tile), 1);
  return left;
}

function group(start: number, kind: GroupTypeEnum, wilds: number): CardGroup {
  return new CardGroup(start, Math.floor(start / 10), kind, wilds);
}

function wildPair(wilds: number): CardGroup {
  // `group` would work out suit 10000 from this code, so the 4 that `suitOf` gives for 41 is
  // passed directly.
  return new CardGroup(100001, 4, GroupTypeEnum.DUI, wilds);
}
