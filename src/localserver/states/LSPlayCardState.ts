/*
 * Waits until the seat on turn shows a discard in `lastOperate`. If the time-out comes first, the
 * seat's last tile is discarded for it. Both ways lead to `finish`, which sends play through the
 * delay state to the check for claims.
 */
import { OperateEnum } from '../../core/enums/OperateEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { discard, lastTile, sortHand } from '../play/hand';
import { DECISION_SECONDS, LSTableStateAdapter } from './LSTableStateAdapter';

/** Milliseconds after which a hand that has won lets its drawn tile go. */
const WINNER_TIME = 1000;
/** Milliseconds for which a discard is seen before anybody may claim it. */
const DISCARD_TIME = 1000;

/** The seat on turn discards. */
export class LSPlayCardState extends LSTableStateAdapter {
  readonly code = LSGameStateCodeEnum.PLAY_CARD;

  initialize({ round }: LSGameStateData): void {
    this.log('play card state');
    // The time-out is in milliseconds and the countdown in seconds: 15 becomes 15000 here, while a
    // seat that has won gets 1000.
    this.timeout = round.seatOnTurn.isHu ? WINNER_TIME : DECISION_SECONDS * 1000;
    round.countdown = DECISION_SECONDS;
    this.writeGameData(round);
  }

  override update(dt: number, data: LSGameStateData): void {
    localServer.aiManager.updateSelf(dt);
    const seat = data.round.seatOnTurn;
    if (seat.lastOperate === OperateEnum.PLAY_CARD) data.finish = true;
    // Cleared on every update, so a mark counts once and can't end a later turn of this seat.
    seat.lastOperate = OperateEnum.NONE;
  }

  override finishTimeout(data: LSGameStateData): LSGameStateCodeEnum {
    const seat = data.round.seatOnTurn;
    // Must come before `finish`, which sorts the hand: after that the last tile may be a different
    // one.
    discard(data.round, seat, lastTile(seat));
    seat.lastOperate = OperateEnum.NONE;
    return this.finish(data);
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    const seat = round.seatOnTurn;
    sortHand(seat);
    const { tingList } = seat;
    if (tingList.length > 0) LogUtil.log('听牌', tingList);
    round.lastSeat = seat.num;
    this.writeGameData(round);
    round.delayTime = DISCARD_TIME;
    round.delayState = LSGameStateCodeEnum.CHECK_OPERATE;
    return LSGameStateCodeEnum.DELAY;
  }
}
