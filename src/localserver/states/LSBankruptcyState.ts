/*
 * Holds up play while seats wait for a recharge, and lets the bots act in the meantime. The wait
 * ends early once no seat is waiting. Whoever still waits at the end gives up, and then play
 * resumes as the last resolution left it, or the round ends.
 */
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import type { LSSeatData } from '../LSSeatData';
import { isPlaying, resumePlay } from '../play/turns';
import { LSPauseState } from './LSPauseState';

export const RECHARGE_SECONDS = 10;

const isWaiting = ({ seatState }: LSSeatData): boolean => seatState === SeatStateEnum.WAIT_RECHARGE;

/** Waits for the bots that are broke. Each helps itself once, and then gives up. */
export class LSBankruptcyState extends LSPauseState {
  readonly code = LSGameStateCodeEnum.BANKRUPTCY;
  intervalTime = RECHARGE_SECONDS;

  initialize(): void {
    this.log('enter bankruptcy state');
    this.intervalTime = RECHARGE_SECONDS;
  }

  override update(dt: number, data: LSGameStateData): void {
    // A bot that takes its relief lengthens the wait.
    this.intervalTime = data.round.countdown;
    // The bots act before the check below, so a seat that stops waiting in this update can end the
    // state at once.
    localServer.aiManager.updateSelf(dt);
    super.update(dt, data);
    if (!data.round.seats.some(isWaiting)) data.finish = true;
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    // Must come before the count and resumePlay, since both pass over seats that have given up.
    for (const seat of round.seats.filter(isWaiting)) seat.seatState = SeatStateEnum.GIVE_UP;
    // A single seat left has nobody to play against.
    const next = round.seats.filter(isPlaying).length > 1 ? resumePlay(round) : LSGameStateCodeEnum.END;
    this.writeGameData(round);
    return next;
  }
}
