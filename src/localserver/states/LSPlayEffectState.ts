/*
 * Takes the length of the pause from the round's first recorded event and lets the inherited timer
 * run it down. Then playing seats without money send the round to the bankruptcy state; if there
 * are none, `resumePlay` names the next state.
 */
import type { RecordEnum } from '../../core/enums/RecordEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import type { RoomCmd } from '../../net/messages';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSGameStateData } from '../LSGameStateData';
import { isPlaying, resumePlay } from '../play/turns';
import { RECHARGE_SECONDS } from './LSBankruptcyState';
import { LSPauseState } from './LSPauseState';

/** Seconds. */
const PAUSES = { plain: 0.5, event: 0.7, score: 2.5, pattern: 1.7 };

/** Leaves the table time to show what was claimed or won. Then play goes on, unless somebody is broke. */
export class LSPlayEffectState extends LSPauseState {
  readonly code = LSGameStateCodeEnum.PLAY_EFFECT;
  intervalTime = PAUSES.plain;

  initialize({ round }: LSGameStateData): void {
    this.log('enter play effect state');
    const event = round.eventRecord.at(0);
    this.intervalTime = event ? pauseFor(event) : PAUSES.plain;
    // Emptied once read, because `writeRound` sends the record whenever it holds something: the
    // write in `finish` would repeat these events.
    round.eventRecord = [];
  }

  finish({ round }: LSGameStateData): LSGameStateCodeEnum {
    const broke = round.seats.filter((seat) => isPlaying(seat) && seat.user.money <= 0);
    // A bot helps itself; the player cannot, and would only be waited for.
    for (const seat of broke)
      seat.seatState = seat.isMine ? SeatStateEnum.GIVE_UP : SeatStateEnum.WAIT_RECHARGE;
    if (broke.length > 0) round.countdown = RECHARGE_SECONDS;
    // `resumePlay` is called only when nobody is broke. A seat with exactly 0 counts as broke.
    const next = broke.length > 0 ? LSGameStateCodeEnum.BANKRUPTCY : resumePlay(round);
    this.writeGameData(round);
    return next;
  }
}

function pauseFor({ scoreType, fan }: RoomCmd.EventRecord): number {
  const { effectHelper } = gameContext;
  const [, patterns = []] = effectHelper.distinguishCardTypeAndHuType(fan) ?? [];
  const pause = effectHelper.adjustNeedScoreTime(scoreType as RecordEnum) ? PAUSES.score : PAUSES.event;
  // A scoring event with two patterns lasts 2.5 + 2 × 1.7 = 5.9 seconds, any other event without
  // patterns 0.7.
  return pause + PAUSES.pattern * patterns.length;
}
