import { Texture } from '../../engine/3d';
import picture from '../../generated/art/furniture.webp?url';

/** Compass, lights, dice and arrow on one texture. */
export const furniture = new Texture('furniture', picture);

const textureSize = 1024;
/** The drawing starts this far inside the texture's edge. */
const edge = 2;

/** From units of the drawing to texture coordinates. */
export const furnitureUv = (x: number, y: number): [number, number] => [
  (x + edge) / textureSize,
  (y + edge) / textureSize,
];
