/** Arrows that show which way the swapped tiles go. They lie around the compass. */
import { type Drawings, drawing } from './sheet';
import { around, group, linear, path, place, shadow } from './svg';

/**
 * Repeats one arrow, drawn above the origin, in equal turns and moves the ring to the middle of a
 * square canvas.
 */
const SIZE = 280;

function arrows(count: number, shape: string): string {
  const arrow = path(shape, {
    fill: linear('#fff6c8', '#ffc647', '#ee8a16'),
    stroke: '#7d3206',
    strokeWidth: 2.5,
    strokeLinejoin: 'round',
  });
  // With no downward offset the shadow becomes an even glow; four arrows stand at 0, 90, 180 and
  // 270 degrees.
  return group(place(around(count, arrow), SIZE / 2, SIZE / 2), { filter: shadow(0, 4, '#ffce55', 0.7) });
}

export const swap: Drawings = {
  /** Anticlockwise. */
  'swap/round': drawing(
    SIZE,
    SIZE,
    arrows(4, 'M72 -84 Q36 -122 -12 -121 V-134 L-52 -100 L-12 -84 V-98 Q32 -104 72 -84Z'),
  ),
  'swap/across': drawing(SIZE, SIZE, arrows(4, 'M-8 -74 L-12 -102 H-27 L0 -132 L27 -102 H12 L8 -74Z')),
};
