import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { isComplete } from '../../src/rules/isComplete';
import { RED_DRAGON } from '../../src/rules/redDragon';
import { faceOf, separateWilds, suitOf } from '../../src/rules/tiles';
import { readyDiscards, waitsOf } from '../../src/rules/waits';
import { type Answer, isWin, type Offer } from './round/offers';
import { copiesOf } from './round/tiles';

/** What a bot looks at: its own hand and the tiles that lie open, no more than a person sees. */
export interface BotSight {
  hand: readonly number[];
  offers: readonly Offer[];
  /** Copies of a tile in discards and melds. */
  openCopies(tile: number): number;
}

/** Wins when it can, keeps a ready hand, and never throws a red dragon. */
export function botAnswer(sight: BotSight): Answer {
  const offered = (type: OperateEnum) => sight.offers.find((offer) => offer.type === type);
  const win = sight.offers.find(({ type }) => isWin(type));
  if (win) return { type: win.type, tile: 0 };

  for (const tile of offered(OperateEnum.GANG)?.tiles ?? [])
    if (keepsReady(sight, tile, 4)) return { type: OperateEnum.GANG, tile };
  const [pung] = offered(OperateEnum.PENG)?.tiles ?? [];
  if (pung && keepsReady(sight, pung, 2)) return { type: OperateEnum.PENG, tile: 0 };

  if (offered(OperateEnum.PLAY_CARD)) return { type: OperateEnum.PLAY_CARD, tile: chooseDiscard(sight) };
  return { type: OperateEnum.PASS, tile: 0 };
}

/** A kong or pung, which takes so many tiles out of the hand, must not undo a ready one. */
function keepsReady({ hand }: BotSight, tile: number, own: number) {
  let left = own;
  const after = hand.filter((other) => other !== tile || left-- <= 0);
  return !isReady(hand) || isReady(after);
}

/** Whether the hand waits for a win, or does so after a discard when it has a tile too many. */
function isReady(hand: readonly number[]) {
  const { plain, wilds } = separateWilds(hand);
  return hand.length % 3 === 1 ? isComplete(plain, wilds + 1) : readyDiscards(hand).length > 0;
}

/** Stays ready for as many tiles as possible, or else parts with the loneliest tile. */
function chooseDiscard(sight: BotSight) {
  const ready = readyDiscards(sight.hand).filter(({ discard }) => discard !== RED_DRAGON);
  if (ready.length > 0)
    return best(ready, ({ plain, wilds }) => tilesOut(sight, waitsOf(plain, wilds))).discard;
  const plain = sight.hand.filter((tile) => tile !== RED_DRAGON);
  return best(plain.length > 0 ? plain : sight.hand, (tile) => -company(sight.hand, tile));
}

/** How many copies of these tiles the bot cannot see. */
function tilesOut({ hand, openCopies }: BotSight, tiles: readonly number[]) {
  return tiles.reduce((sum, tile) => sum + Math.max(0, 4 - openCopies(tile) - copiesOf(hand, tile)), 0);
}

/** How well a tile goes with the others; of two that go equally well the outer one has fewer chances. */
function company(hand: readonly number[], tile: number) {
  let sum = -Math.abs(faceOf(tile) - 5) / 10;
  for (const other of hand) {
    if (suitOf(other) !== suitOf(tile)) continue;
    const distance = Math.abs(other - tile);
    if (distance < 3) sum += [3, 2, 1][distance];
  }
  return sum;
}

/** The first of those that rank highest. */
function best<T>(list: readonly T[], rank: (entry: T) => number): T {
  const ranks = list.map(rank);
  return list[ranks.indexOf(Math.max(...ranks))];
}
