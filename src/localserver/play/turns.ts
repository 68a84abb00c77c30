import { OperateEnum } from '../../core/enums/OperateEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import type { LSGameData } from '../LSGameData';
import { LSGameStateCodeEnum } from '../LSGameStateCodeEnum';
import type { LSSeatData } from '../LSSeatData';

export const isPlaying = ({ seatState }: LSSeatData): boolean => seatState !== SeatStateEnum.GIVE_UP;

/** Who else is still playing. */
export const othersThan = ({ seats }: LSGameData, one: LSSeatData): LSSeatData[] =>
  seats.filter((seat) => seat !== one && isPlaying(seat));

/** The next seat that has not given up; the same one when all others have. */
function seatAfter({ seats }: LSGameData, number: number): number {
  const playing = seats.filter(isPlaying).map(({ num }) => num);
  return playing.find((num) => num > number) ?? playing[0] ?? number;
}

export function passTurn(round: LSGameData): void {
  round.lastSeat = round.curSeat;
  round.curSeat = seatAfter(round, round.curSeat);
}

/** Gives the turn to whom the last resolution of offers has left it, and says how it begins. */
export function resumePlay(round: LSGameData): LSGameStateCodeEnum {
  const { keepOperate, keepOpSeat } = round;
  if (keepOperate === OperateEnum.NONE) {
    // The seat on turn has let its own kong or win pass.
    if (round.keepCurSeatDataLength > 0) return LSGameStateCodeEnum.PLAY_CARD;
    passTurn(round);
    return LSGameStateCodeEnum.GET_CARD;
  }
  round.curSeat = keepOperate === OperateEnum.HU ? seatAfter(round, keepOpSeat) : keepOpSeat;
  round.lastCard = 0;
  return keepOperate === OperateEnum.PENG ? LSGameStateCodeEnum.PLAY_CARD : LSGameStateCodeEnum.GET_CARD;
}
