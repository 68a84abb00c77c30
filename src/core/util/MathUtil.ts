export const MathUtil = {
  /** A whole number from `min` up to, but not including, `max`. */
  randomRangeInt(min: number, max: number): number {
    return min + Math.floor(Math.random() * (max - min));
  },

  randomRangeFloat(min: number, max: number): number {
    return min + Math.random() * (max - min);
  },

  /** The remainder with the sign of `b`. */
  fmod(a: number, b: number): number {
    return a - Math.floor(a / b) * b;
  },
};
