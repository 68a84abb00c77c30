import { DirectionEnum } from '../../core/enums/DirectionEnum';

/** Seats follow each other counterclockwise from the player's own: right, top, left. Missing ones leave a gap. */
export function directionOf(seatNumber: number, ownSeatNumber: number): DirectionEnum {
  return (((seatNumber - ownSeatNumber + 4) % 4) + DirectionEnum.BOTTOM) as DirectionEnum;
}
