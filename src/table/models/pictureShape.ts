/**
 * The pictures of the empty table, in design units: they fill any window from 1:1 to 2.8:1. What only long phones,
 * tablets and half a computer screen show of them is coarse.
 */
const size = { width: 2100, height: 1440 };
const rim = { x: 280, y: 300 };
/** Pixels to a unit. */
const scale = 1.35;
const rimScale = 0.5;

export const pictureShape = {
  ...size,
  rim,
  scale,
  rimScale,
  pixels: {
    width: 2 * rim.x * rimScale + (size.width - 2 * rim.x) * scale,
    height: 2 * rim.y * rimScale + (size.height - 2 * rim.y) * scale,
  },
};
