/*
 * Turns the player's packets into changes of the player's own seat: a discard, an answer to an
 * offer, the tiles for the swap or the void suit. Each of these is accepted only while its own
 * state is running and the seat has not yet made that move. The helpers in `play` do the writing,
 * except for the void suit, which is set here. Giving up changes nothing.
 */
import { OperateEnum } from '../../core/enums/OperateEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { type Cmd, RoomCmd } from '../../net/messages';
import type { LSGameData } from '../LSGameData';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import { discard, holds } from '../play/hand';
import { answer, hasAnswered, offerOf } from '../play/offers';
import { hasSetAside, hasVoidSuit, SUITS, SWAPPED, setAside } from '../play/suggestions';
import type { ILocalDispatcher } from './ILocalDispatcher';
import { readRequest } from './packets';

// The player's moves. They go into the round, where the states find them; there is no reply. One that comes late,
// twice or with tiles that the player does not hold is dropped.

const isRunning = (state: LSGameStateCodeEnum): boolean =>
  localServer.stateMachine.currentState?.code === state;

export class PlayCardLocalDispatcher implements ILocalDispatcher {
  dispatch(packet: Cmd.Packet, round: LSGameData | undefined): void {
    if (!round) {
      LogUtil.error('[PlayCardLocalDispatcher] local lsGameData of null !!!');
      return;
    }
    const seat = round.ownSeat;
    const { card } = readRequest(RoomCmd.PlayCard, packet);
    // Also covers a round without an own seat: `undefined` never equals the number in `curSeat`,
    // so `seat` is certain to exist below.
    if (!isRunning(LSGameStateCodeEnum.PLAY_CARD) || seat?.num !== round.curSeat) return;
    // Refuses a seat whose last operation is already a discard, and a tile that is not in the
    // hand.
    if (seat.lastOperate !== OperateEnum.PLAY_CARD && holds(seat, [card])) discard(round, seat, card);
  }
}

export class OperateLocalDispatcher implements ILocalDispatcher {
  dispatch(packet: Cmd.Packet, round: LSGameData | undefined): void {
    const seat = round?.ownSeat;
    // The first answer counts; a later packet for the same offers ends here.
    if (!round || !seat || !isRunning(LSGameStateCodeEnum.OPERATE) || hasAnswered(seat)) return;
    const { PENG, GANG, HU, ZI_MO, PASS } = OperateEnum;
    const { type, value } = readRequest(RoomCmd.Operate, packet);
    // The claimed tile is the round's last discard, not a value from the packet; for `GANG` the
    // packet names the tile.
    if (type === PENG) answer(seat, PENG, round.lastCard);
    else if (type === GANG) answer(seat, GANG, value);
    else if (type === HU || type === ZI_MO) answer(seat, HU, offerOf(seat, HU)?.cards[0]);
    else answer(seat, PASS);
  }
}

export class HuanSanZhangLocalDispatcher implements ILocalDispatcher {
  dispatch(packet: Cmd.Packet, round: LSGameData | undefined): void {
    if (!round) {
      LogUtil.error('[HuanSanZhangLocalDispatcher] local lsGameData of null !!!');
      return;
    }
    const seat = round.ownSeat;
    const { card: tiles } = readRequest(RoomCmd.HuanZhang, packet);
    // Tiles once set aside stay: a second choice is dropped, even while the state is still
    // running.
    if (!seat || !isRunning(LSGameStateCodeEnum.HUAN_SAN_ZHANG) || hasSetAside(seat)) return;
    // The number must be exactly `SWAPPED` and the hand must hold the tiles; otherwise nothing is
    // set aside and the player may send again.
    if (tiles.length === SWAPPED && holds(seat, tiles)) setAside(seat, tiles);
  }
}

export class DingQueLocalDispatcher implements ILocalDispatcher {
  dispatch(packet: Cmd.Packet, round: LSGameData | undefined): void {
    const seat = round?.ownSeat;
    if (!seat) {
      // One message for two cases: it names the seat if there is a round, else the round itself.
      LogUtil.error(`[DingQueLocalDispatcher] ${round ? 'selfSeat' : 'local lsGameData'} of null !!!`);
      return;
    }
    const { queType } = readRequest(RoomCmd.DingQue, packet);
    if (!isRunning(LSGameStateCodeEnum.DING_QUE_STATE) || hasVoidSuit(seat)) return;
    // Only a suit listed in `SUITS` is taken. For any other value `find` gives `undefined` and the
    // seat keeps what it had, so a valid choice can still follow.
    seat.queType = SUITS.find((suit) => suit === queType) ?? seat.queType;
  }
}

/** A player who is broke is out already. */
export class GiveUpLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {}
}
