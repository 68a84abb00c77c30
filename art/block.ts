/** Tiles as solid blocks, for pictures that show them lying or standing about. */
import { linear, rect } from './svg';
import { jadeBack, tileHeight, tileMarks, tileWidth } from './tiles';

export interface Pose {
  x: number;
  y: number;
  scale?: number;
  /** Degrees: forwards, to the side, and in the plane of the picture. */
  pitch?: number;
  yaw?: number;
  roll?: number;
}

const depth = 62;

/** A tile with its middle at (x, y). Without a code its back shows. */
export function block(
  code: number | undefined,
  { x, y, scale = 1, pitch = 24, yaw = 0, roll = 0 }: Pose,
): string {
  const [sx, cx] = [Math.sin((pitch * Math.PI) / 180), Math.cos((pitch * Math.PI) / 180)];
  const [sy, cy] = [Math.sin((yaw * Math.PI) / 180), Math.cos((yaw * Math.PI) / 180)];
  // Where the tile's own axes (right, down, towards the viewer) point on the picture.
  const right = [cy, sy * sx];
  const down = [0, cx];
  const front = [sy, -cy * sx].map((value) => -value);
  const onPlane = (at: number, drawing: string) => {
    const axes = [...right, ...down, front[0] * at, front[1] * at];
    return `<g transform="matrix(${axes.map((value) => value.toFixed(3)).join(' ')})">${drawing}</g>`;
  };
  const body = (at: number, fill: string) => {
    return onPlane(at, rect(-tileWidth / 2, -tileHeight / 2, tileWidth, tileHeight, 15, { fill }));
  };
  const jade = linear(jadeBack[0], '#0d6249');
  const ivory = linear('#fbf3dc', '#b9a67c');
  const [lower, upper] = code === undefined ? [ivory, jade] : [jade, ivory];
  let layers = '';
  const share = code === undefined ? 0.62 : 0.36;
  for (let at = 0; at < depth; at += 0.9) layers += body(at - depth / 2, at < depth * share ? lower : upper);
  const face =
    code === undefined
      ? rect(-tileWidth / 2, -tileHeight / 2, tileWidth, tileHeight, 15, {
          fill: linear('#6fe0b8', '#1f9b75'),
        })
      : rect(-tileWidth / 2, -tileHeight / 2, tileWidth, tileHeight, 15, {
          fill: linear('#fffef8', '#f4ead0'),
        }) +
        rect(-tileWidth / 2 + 1.2, -tileHeight / 2 + 1.2, tileWidth - 2.4, tileHeight - 2.4, 14, {
          fill: 'none',
          stroke: '#ffffff',
          strokeWidth: 2.4,
        }) +
        `<g transform="translate(${-tileWidth * 0.45} ${-tileHeight * 0.45}) scale(0.9)">${tileMarks(code)}</g>`;
  return `<g transform="translate(${x} ${y}) rotate(${roll}) scale(${scale})">${layers}${onPlane(depth / 2, face)}</g>`;
}
