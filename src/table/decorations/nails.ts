import { Texture } from '../../engine/3d/texture';

const SIZE = 64;

/** From the tip of the nail to its root. */
function polish(code: number, tip: string, root: string): Texture {
  const draw = (context: CanvasRenderingContext2D) => {
    const shades = context.createLinearGradient(0, 0, 0, SIZE);
    shades.addColorStop(0, tip);
    shades.addColorStop(1, root);
    context.fillStyle = shades;
    context.fillRect(0, 0, SIZE, SIZE);
  };
  return new Texture(String(code), { width: SIZE, height: SIZE, draw });
}

export const plainPolish = polish(3400, '#fbd9cc', '#f3b8a4');

/** What players paint their nails with, by the path under which its prop names it. */
export const nailPolishes = Object.fromEntries(
  [
    plainPolish,
    polish(3401, '#ffc46b', '#ff7a2e'),
    polish(3402, '#ffe08a', '#d8301f'),
    polish(3403, '#ffd3e2', '#f0719f'),
    polish(3404, '#e8fbff', '#62c3ec'),
  ].map((texture) => [`texture/decoration/nail/${texture.name}/texture`, texture]),
);
