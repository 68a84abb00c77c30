/**
 * Plain records for vectors, quaternions and colours, with small helpers that make, parse or limit
 * such values.
 */
export interface Vec2 {
  x: number;
  y: number;
}

export interface Vec3 extends Vec2 {
  z: number;
}

export interface Quat extends Vec3 {
  w: number;
}

/** Channels from 0 to 255. */
export interface Color {
  r: number;
  g: number;
  b: number;
  a: number;
}

export const vec3 = (x = 0, y = 0, z = 0): Vec3 => ({ x, y, z });

/** Reads "#rrggbb" or "#rrggbbaa". */
export function color(hex: string): Color {
  // In "#ff8000" the pairs at 1, 3 and 5 give 255, 128 and 0; seven characters leave alpha at 255.
  const channel = (at: number) => Number.parseInt(hex.slice(at, at + 2), 16);
  return { r: channel(1), g: channel(3), b: channel(5), a: hex.length > 7 ? channel(7) : 255 };
}

export const clamp = (value: number, low: number, high: number): number =>
  Math.min(high, Math.max(low, value));
