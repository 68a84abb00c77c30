import fanRows from '../../../src/resources/config/fan.json';
import { HuTypeEnum as Hu } from '../../../src/rules/enums/HuTypeEnum';
import { PengGangType } from '../../../src/rules/enums/PengGangType';
import type { Meld } from '../../../src/rules/Meld';
import { HUA_OF_A_WIN } from '../../../src/rules/plainWin';
import { RED_DRAGON } from '../../../src/rules/redDragon';
import { separateWilds, suitOf } from '../../../src/rules/tiles';

/** Kongs as patterns: the shared table names them, but they are no way to win. */
const EXPOSED_KONG = 9;
const CONCEALED_KONG = 10;

/** A hand that is complete with the tile it wins on. */
export interface WinningHand {
  /** Without the winning tile. */
  hand: readonly number[];
  tile: number;
  melds: readonly Meld[];
  flowers: number;
  /** Patterns of how it was won, as the play tells them: on a kong's tile, on the last one, … */
  ways: readonly number[];
  /** No other tile would have completed the hand, the red dragon aside. */
  isSingleWait: boolean;
  /** The other three copies of the tile lie open. */
  isLastCopy: boolean;
}

/** What a win is worth, and what the players are told about it. */
export interface Worth {
  /** The points of the game. */
  hua: number;
  /** The patterns, those that count most first. */
  patterns: number[];
  /** One hua for each flower tile, and some for what the hand shows besides its patterns. */
  hardFlowers: number;
  softFlowers: number;
  /** Some pattern counts; a win without any needs flowers. */
  isBig: boolean;
}

const counts = new Map<number, number>(fanRows.map(({ type, count }) => [type, count]));

/**
 * The settlement prints the worth as a sum: the win itself, what each pattern counts, hard and soft flowers, and
 * all of it twice when the win came from a kong's tile. Wilds stand for whatever pays best.
 */
export function worthOf(win: WinningHand): Worth {
  const tiles = [...win.hand, win.tile];
  const kongs = win.melds.filter(({ type }) => type !== PengGangType.PENG);
  const concealedKongs = kongs.filter(({ type }) => type === PengGangType.GANG_AN).length;
  const exposedKongs = kongs.length - concealedKongs;
  const suits = new Set([...separateWilds(tiles).plain, ...win.melds.map(({ card }) => card)].map(suitOf));

  const patterns: number[] = [...win.ways];
  const add = (pattern: number, holds: boolean) => holds && patterns.push(pattern);
  const shape = shapeOf(tiles);
  if (shape) patterns.push(shape);
  add(tiles.includes(RED_DRAGON) ? Hu.HUN_YI_SE : Hu.QING_YI_SE, suits.size < 2);
  add(Hu.QUAN_QIU_DU_DIAO, win.hand.length === 1);
  add(Hu.WU_HUA_GUO, win.flowers === 0);
  add(Hu.YA_JUE, win.isLastCopy);
  add(Hu.MEN_QING, win.melds.length === 0);
  add(Hu.QUE_YI_MEN, suits.size === 2);
  add(Hu.DAN_TING, win.isSingleWait);
  add(EXPOSED_KONG, exposedKongs > 0);
  add(CONCEALED_KONG, concealedKongs > 0);

  const isBig = patterns.some((pattern) => countOf(pattern) > 0);
  if (!isBig) patterns.push(Hu.PING_HU);
  patterns.sort((a, b) => countOf(b) - countOf(a));

  const softFlowers = Number(suits.size === 2) + Number(win.isSingleWait) + exposedKongs + 2 * concealedKongs;
  const isDoubled = patterns.includes(Hu.DA_GANG_KAI_HUA);
  const counted = patterns.filter((pattern) => pattern !== Hu.DA_GANG_KAI_HUA);
  const sum = counted.reduce(
    (total, pattern) => total + countOf(pattern),
    HUA_OF_A_WIN + win.flowers + softFlowers,
  );
  return { hua: isDoubled ? 2 * sum : sum, patterns, hardFlowers: win.flowers, softFlowers, isBig };
}

function countOf(pattern: number): number {
  return counts.get(pattern) ?? 0;
}

/** The pattern of how the concealed tiles are grouped, when there is one; melds are all triplets and kongs. */
function shapeOf(tiles: readonly number[]): number | null {
  const { plain, wilds } = separateWilds(tiles);
  const copies = [...new Set(plain)].map((tile) => plain.filter((other) => other === tile).length);

  const single = copies.filter((count) => count % 2 === 1).length;
  if (tiles.length === 14 && single <= wilds) {
    // Two wilds that are left over pair up as whatever tile there is a pair of.
    const hasDoublePair = copies.some((count) => count > 2) || wilds >= single + 2;
    return hasDoublePair ? Hu.SHUANG_QI_DUI : Hu.QI_DUI;
  }

  const toTriplets = (count: number) => (3 - (count % 3)) % 3;
  const missing = copies.reduce((sum, count) => sum + toTriplets(count), 0);
  const forPair = copies.map((count) =>
    count === 1 ? 1 - toTriplets(1) : toTriplets(count - 2) - toTriplets(count),
  );
  return missing + Math.min(2, ...forPair) <= wilds ? Hu.DUI_DUI_HU : null;
}
