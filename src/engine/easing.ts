/**
 * Maps progress from 0 to 1 onto eased progress that also starts at 0 and ends at 1.
 */
export type Easing = (t: number) => number;

const overshoot = 1.70158;

export const easings = {
  linear: (t: number) => t,
  fade: (t: number) => t * t * t * (t * (6 * t - 15) + 10),
  sineOut: (t: number) => Math.sin((t * Math.PI) / 2),
  sineIn: (t: number) => 1 - Math.cos((t * Math.PI) / 2),
  cubicOut: (t: number) => 1 - (1 - t) ** 3,
  // Dips below 0 first: 0.5 gives about -0.088.
  backIn: (t: number) => t * t * ((overshoot + 1) * t - overshoot),
  backOut: (t: number) => 1 + (t - 1) ** 2 * ((overshoot + 1) * (t - 1) + overshoot),
} satisfies Record<string, Easing>;

export type EasingName = keyof typeof easings;
