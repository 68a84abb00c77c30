import { ServerGameState } from '../../../src/core/enums/ServerGameState';
import { HuTypeEnum as Hu } from '../../../src/rules/enums/HuTypeEnum';
import { isComplete } from '../../../src/rules/isComplete';
import { FLOWERS_FOR_A_PLAIN_WIN } from '../../../src/rules/plainWin';
import { RED_DRAGON } from '../../../src/rules/redDragon';
import { separateWilds } from '../../../src/rules/tiles';
import { waitsOf } from '../../../src/rules/waits';
import { hasWon, openCopies, type Round, type Seat, tilesLeft } from './Round';
import { copiesOf } from './tiles';
import { type Worth, worthOf } from './worth';

/** How a tile came to the seat that may win on it. */
export type Source =
  | 'deal'
  | 'draw'
  /** Drawn in place of a flower. */
  | 'flower'
  /** Drawn after a kong. */
  | 'kong'
  | 'discard'
  /** Taken out of another seat's kong. */
  | 'robbery';

/** What a win of the seat on this tile is worth, or null when it cannot win on it. The hand is without the tile. */
export function winOn(
  round: Round,
  seat: Seat,
  hand: readonly number[],
  tile: number,
  sources: readonly Source[],
): Worth | null {
  const { plain, wilds } = separateWilds([...hand, tile]);
  if (!isComplete(plain, wilds)) return null;
  const worth = valueOn(round, seat, hand, tile, {
    ways: waysOf(round, seat, sources),
    waits: waitsFor(round, hand),
    open: openCopies(round, tile) - Number(sources.includes('discard')),
  });
  return canWinWith(seat, worth) ? worth : null;
}

/** A win that shows nothing special takes flowers. */
export function canWinWith(seat: Seat, worth: Worth): boolean {
  return worth.isBig || seat.flowers.length >= FLOWERS_FOR_A_PLAIN_WIN;
}

/** What a tile is worth that the seat waits for, now or after a discard: nothing, if it sees all copies already. */
export function worthOfWait(
  round: Round,
  seat: Seat,
  hand: readonly number[],
  tile: number,
  waits: readonly number[],
): Worth {
  const held = copiesOf(hand, tile);
  const open =
    openCopies(round, tile) + copiesOf(seat.hand, tile) - held - Number(isOnItsWay(round, seat, tile));
  const worth = valueOn(round, seat, hand, tile, { waits, open });
  const won = round.seats.flatMap((other) => other.won).filter((win) => win.isFirst && win.tile === tile);
  const copies = tile === RED_DRAGON ? round.rules.dragons : 4;
  if (held + open + won.length < copies) return worth;
  // A win that cannot come spares the seat no flowers. Only a closed hand never needs them.
  return { ...worth, hua: 0, isBig: seat.melds.length === 0 };
}

/** Another seat has just discarded the tile, and nobody has been asked for it yet. */
function isOnItsWay({ state, turn, claimable }: Round, seat: Seat, tile: number): boolean {
  const isNew = state === ServerGameState.CHU_PAI && claimable?.from === turn;
  return isNew && claimable.tile === tile && turn !== seat;
}

/** The worth of a complete hand, whether or not the seat may win with it. `open` counts the tile's other copies. */
function valueOn(
  round: Round,
  { melds, flowers }: Seat,
  hand: readonly number[],
  tile: number,
  { ways = [], waits, open }: { ways?: number[]; waits: readonly number[]; open: number },
): Worth {
  const worth = worthOf({
    hand,
    tile,
    melds,
    flowers: flowers.length,
    ways,
    isSingleWait: waits.filter((wait) => wait !== RED_DRAGON).length === 1,
    isLastCopy: tile !== RED_DRAGON && open === 3,
  });
  return round.rules.isDoubled ? { ...worth, hua: 2 * worth.hua } : worth;
}

/** What a hand of 13 tiles, melds counted, waits for; the red dragon last, where there is any. */
export function waitsFor(round: Round, hand: readonly number[]): number[] {
  const { plain, wilds } = separateWilds(hand);
  const waits = waitsOf(plain, wilds);
  return round.rules.dragons > 0 ? waits : waits.filter((tile) => tile !== RED_DRAGON);
}

function waysOf(round: Round, seat: Seat, sources: readonly Source[]): number[] {
  const ways: number[] = [];
  if (isOpening(round, seat)) ways.push(sources.includes('deal') ? Hu.TIAN_HU : Hu.DI_HU);
  if (sources.includes('flower')) ways.push(Hu.XIAO_GANG_KAI_HUA);
  if (sources.includes('kong')) ways.push(Hu.DA_GANG_KAI_HUA);
  if (sources.includes('robbery')) ways.push(Hu.QIANG_GANG_HU);
  else if (tilesLeft(round) === 0)
    ways.push(sources.includes('discard') ? Hu.HAI_DI_LAO_YUE : Hu.MIAO_SHOU_HUI_CHUN);
  return ways;
}

/** The seat has done nothing yet, and nobody has laid down a meld. */
function isOpening(round: Round, seat: Seat): boolean {
  return !seat.hasDiscarded && !hasWon(seat) && round.seats.every(({ melds }) => melds.length === 0);
}
