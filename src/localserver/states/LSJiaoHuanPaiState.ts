/*
 * Passes the tiles set aside in the state before from seat to seat, in a direction drawn at
 * random. The direction is published on entry, and the hands change only near the end of the
 * pause, when the tiles have travelled. Until the choice of the void suit clears it,
 * huanSanZhangIn keeps what each seat received.
 */
import { JiaoHuanPaiEnum } from '../../core/enums/JiaoHuanPaiEnum';
import type { LSGameData } from '../LSGameData';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { sortHand } from '../play/hand';
import { drawFrom } from '../play/seating';
import { LSPauseState } from './LSPauseState';

const { ANTI_CLOCKWISE, CLOCKWISE, OPPOSITE } = JiaoHuanPaiEnum;

/** How many places further on the seat sits from which one gets the tiles. */
const GIVER: Readonly<Record<number, number>> = { [CLOCKWISE]: 1, [OPPOSITE]: 2, [ANTI_CLOCKWISE]: 3 };

/** Seconds that the tiles are on their way. */
const TRAVEL = 1.98;

/** The tiles that were set aside change hands. */
export class LSJiaoHuanPaiState extends LSPauseState {
  readonly code = LSGameStateCodeEnum.JIAO_HUAN_PAI;
  intervalTime = 2;

  #isExchanged = false;

  initialize({ round }: LSGameStateData): void {
    this.log('enter jiao huan pai state');
    this.#isExchanged = false;
    round.jiaoHuanPaiType = drawFrom([ANTI_CLOCKWISE, CLOCKWISE, OPPOSITE]);
    this.writeGameData(round);
  }

  override update(dt: number, data: LSGameStateData): void {
    super.update(dt, data);
    // The flag keeps the exchange to one time, as further updates may come after the timer has
    // passed TRAVEL.
    if (this.#isExchanged || this.timer <= TRAVEL) return;
    this.#isExchanged = true;
    exchange(data.round);
    this.writeGameData(data.round);
  }

  finish(): LSGameStateCodeEnum {
    return LSGameStateCodeEnum.DING_QUE_STATE;
  }
}

function exchange({ seats, jiaoHuanPaiType }: LSGameData): void {
  // Collected before the loop, which empties exchangeCards seat by seat; the last seats would
  // otherwise receive nothing.
  const given = seats.map(({ exchangeCards }) => exchangeCards);
  seats.forEach((seat, i) => {
    // With OPPOSITE, the seat at index 3 takes from (3 + 2) % 4 = 1, so seat 4 gets the tiles of
    // seat 2.
    seat.huanSanZhangIn = given[(i + GIVER[jiaoHuanPaiType]) % seats.length];
    seat.handCards.push(...seat.huanSanZhangIn);
    seat.exchangeCards = [];
    sortHand(seat);
  });
}
