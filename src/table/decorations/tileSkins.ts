/*
 * Composes a tile texture from the usual one and a picture for the back. Both images are loaded
 * before the texture is made, because `draw` runs without waiting; if either fails to load, the
 * whole call fails.
 */
import { host } from '../../engine';
import { Texture } from '../../engine/3d';
import koi from '../../generated/art/tile-back-4202.webp?url';
import obsidian from '../../generated/art/tile-back-4203.webp?url';
import bamboo from '../../generated/art/tile-back-4204.webp?url';
import cloud from '../../generated/art/tile-back-4205.webp?url';
import { tileTexture } from '../models/tile';
import { atlasSize, backCell, cellCorner, face, pitch } from '../models/tile-atlas';

const backs: Record<number, string> = { 4202: koi, 4203: obsidian, 4204: bamboo, 4205: cloud };

/** Pixels for each unit, as in the usual texture. */
const SCALE = 2;

/** The tiles' texture with another back. Only that one cell is fetched. */
export async function tileSkin(code: number): Promise<Texture> {
  const [{ image: usual }, back] = await Promise.all([tileTexture.load(), host.loadImage(backs[code])]);
  const [x, y] = cellCorner(backCell);
  return new Texture(String(code), {
    width: atlasSize * SCALE,
    height: atlasSize * SCALE,
    draw(context) {
      // From here on lengths are in the units of the atlas, not in pixels.
      context.scale(SCALE, SCALE);
      if (usual) context.drawImage(usual, 0, 0, atlasSize, atlasSize);
      // Drawn last, to cover the usual back. It spans a whole pitch and starts half the gap early,
      // so the margin around the face is filled too.
      context.drawImage(
        back,
        x - (pitch.x - face.width) / 2,
        y - (pitch.y - face.height) / 2,
        pitch.x,
        pitch.y,
      );
    },
  });
}
