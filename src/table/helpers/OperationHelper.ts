import { canAddToPung, canKong, canPung, concealedKongs } from '../../rules/claims';
import type { Meld } from '../../rules/Meld';

/** Which claims a seat may make with its concealed hand. */
export interface IOperationHelper {
  checkPeng(hand: readonly number[], discard: number, voidSuit: number): boolean;
  /** An exposed kong with another seat's discard. */
  checkMingGang(hand: readonly number[], discard: number, voidSuit: number): boolean;
  /** The tiles that can be laid down as a concealed kong. */
  checkAnGang(hand: readonly number[], voidSuit: number): number[];
  /** Whether the last tile of the hand, the one just drawn, makes a kong of one of the seat's pungs. */
  checkPengHouGang(hand: readonly number[], melds: readonly Meld[], voidSuit: number): boolean;
}

export class OperationHelper implements IOperationHelper {
  checkPeng = canPung;
  checkMingGang = canKong;
  checkAnGang = concealedKongs;
  checkPengHouGang = canAddToPung;
}
