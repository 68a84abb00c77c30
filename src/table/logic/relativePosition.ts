import { PlayerPosEnum } from '../../core/enums/PlayerPosEnum';

/** By how many seats the other one sits further on, counterclockwise. */
const positions = [
  PlayerPosEnum.BEN_JIA,
  PlayerPosEnum.XIA_JIA,
  PlayerPosEnum.DUI_JIA,
  PlayerPosEnum.SHANG_JIA,
] as const;

/** How the player would speak of the seats of these numbers. */
export function relativePosition(
  seatNumbers: readonly number[] | null | undefined,
  ownNumber: number | undefined,
): PlayerPosEnum | undefined {
  if (!seatNumbers?.length) return undefined;
  if (seatNumbers.length >= 3) return PlayerPosEnum.SAN_JIA;
  if (seatNumbers.length === 2) return PlayerPosEnum.LIANG_JIA;
  if (ownNumber === undefined) return undefined;
  const distance = seatNumbers[0] - ownNumber;
  return positions[distance < 0 ? distance + positions.length : distance] ?? PlayerPosEnum.BEN_JIA;
}
