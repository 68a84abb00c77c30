import type { DirectionEnum } from '../../core/enums/DirectionEnum';
import { type Vec3, vec3 } from '../../engine';

/** The arrow lies flat; by the seats' distance, counterclockwise, it turns to the one that fed the meld. */
const turns = [0, -90, 0, 90];

export function meldArrowAngles(
  owner: DirectionEnum | null | undefined,
  source: DirectionEnum | null | undefined,
): Vec3 {
  return vec3(-90, owner && source ? turns[(source - owner + 4) % 4] : 0, 0);
}
