import type { DirectionEnum } from '../../../core/enums/DirectionEnum';

/** Tiles of the four sides of the wall, in the order in which they are drawn when the draw starts at the bottom. */
type WallSides<T> = readonly [bottom: T[], left: T[], top: T[], right: T[]];

/** The side at which the draw starts: the dice count the seats, beginning with the banker's. */
export function startSide(dice: number, banker: DirectionEnum, own: DirectionEnum): DirectionEnum {
  const seats = dice % 4 || 4;
  const side = seats + Math.abs(banker - own) - 4;
  return (side > 0 ? side : side + 4) as DirectionEnum;
}

/** All tiles in the order in which they are drawn. The first few stacks of the starting side stay for the end. */
export function drawOrder<T>(sides: WallSides<T>, start: DirectionEnum, skippedStacks: number): T[] {
  // Directions count the other way round than the draw goes.
  const first = (5 - start) % 4;
  const [opened, ...others] = [...sides.slice(first), ...sides.slice(0, first)];
  const skipped = 2 * skippedStacks;
  return [...opened.slice(skipped), ...others.flat(), ...opened.slice(0, skipped)];
}
