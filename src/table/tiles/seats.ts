import type { Vec3 } from '../../engine';

/** One of the four places around the table, as the player sees them. */
export interface Side {
  /** The field of the views that belong to it. */
  name: 'bottom' | 'right' | 'top' | 'left';
  /**
   * The turn about the table's middle that makes +x the owner's right and +z the way to the owner, in degrees.
   */
  turn: number;
  /** The way from the table's middle to the owner. */
  outwards: { x: number; z: number };
  /** How far out flowers and won tiles lie. Opposite the player the wall hides what is right behind it. */
  lane: number;
}

/** How far out the hands stand. */
export const HAND_DISTANCE = 35;

/** Discards are what a player reads most, from the farthest away: they are larger than the other tiles. */
export const DISCARD_SCALE = 1.2;

/** In the order of their directions. */
export const sides: readonly Side[] = [
  { name: 'bottom', turn: 0, outwards: { x: 0, z: 1 }, lane: 27.4 },
  { name: 'right', turn: 90, outwards: { x: 1, z: 0 }, lane: 28 },
  { name: 'top', turn: 180, outwards: { x: 0, z: -1 }, lane: 29.3 },
  { name: 'left', turn: 270, outwards: { x: -1, z: 0 }, lane: 28 },
];

/** The middle of what lies so far from the table's middle, in front of the side's owner. */
export const before = ({ outwards }: Side, distance: number): Vec3 => ({
  x: outwards.x * distance,
  y: 0,
  z: outwards.z * distance,
});
