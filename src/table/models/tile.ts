import { BufferAttribute } from 'three';
import { type Form, Material, Texture } from '../../engine/3d';
import tilePicture from '../../generated/art/tiles3d.webp?url';
import { type Ring, roundEdge, slab } from './slab';
import { atlasSize, backCell, cellCorner, face, faceCodes } from './tile-atlas';

/** Lying face up, its upper edge towards −z, its middle at the origin. */
export const tileSize = { width: 2.75, thickness: 1.65, length: 3.6 };

const bevel = 0.26;
const halfThickness = tileSize.thickness / 2;
/** Where the jade back ends and the ivory front begins. */
const seam = -halfThickness + 0.74;

const rings: Ring[] = [
  ...roundEdge(-halfThickness + bevel, bevel, -90, 0, 2),
  { y: seam, inset: 0, slope: 0 },
  { y: seam, inset: 0, slope: 0, starts: true },
  ...roundEdge(halfThickness - bevel, bevel, 0, 90, 2),
];
const firstIvoryRing = 4;

function makeBody() {
  const [faceX, faceY] = cellCorner(0);
  const [backX, backY] = cellCorner(backCell);
  const geometry = slab({
    width: tileSize.width,
    depth: tileSize.length,
    radius: 0.4,
    steps: 4,
    rings,
    top: true,
    bottom: true,
    uv: (x, z, ring) => {
      const right = (x / tileSize.width + 0.5) * face.width;
      const down = (z / tileSize.length + 0.5) * face.height;
      const isIvory = ring >= firstIvoryRing;
      return [
        (right + (isIvory ? faceX : backX)) / atlasSize,
        (down + (isIvory ? faceY : backY)) / atlasSize,
      ];
    },
  });
  const points = geometry.attributes.position.count;
  const perRing = points / rings.length;
  const shift = Float32Array.from({ length: points }, (_, i) => (i >= firstIvoryRing * perRing ? 1 : 0));
  geometry.setAttribute('shift', new BufferAttribute(shift, 1));
  return geometry;
}

const body = makeBody();

/** The 42 forms of a tile, in the order of the atlas. They share one body and differ in the face they show. */
export const tileForms: readonly Form[] = faceCodes.map((code, cell) => {
  const [firstX, firstY] = cellCorner(0);
  const [x, y] = cellCorner(cell);
  return { name: String(code), geometry: body, shift: [(x - firstX) / atlasSize, (y - firstY) / atlasSize] };
});

export function tileForm(code: number): Form | undefined {
  return tileForms[faceCodes.indexOf(code as (typeof faceCodes)[number])];
}

export const tileTexture = new Texture('4201', tilePicture);

/** Every ordinary tile wears it: another texture here changes them all. */
export const normalTile = new Material({ roughness: 0.24, mainTexture: tileTexture });

/** A tile of the kind that the player has raised. */
export const chosenTile = normalTile.copy();
chosenTile.mainColor = { r: 255, g: 214, b: 120 };
