import { Animation, attach, color, type Node } from '../../engine';
import { type Form, Material, Mesh, Node3D, Texture } from '../../engine/3d';
import cloth4101 from '../../generated/art/cloth-4101.webp?url';
import cloth4102 from '../../generated/art/cloth-4102.webp?url';
import cloth4103 from '../../generated/art/cloth-4103.webp?url';
import floorPicture from '../../generated/art/floor.webp?url';
import { flat, roundEdge, slab } from './slab';

/** The height of the cloth below the middle of the tiles that lie on it. */
export const surface = -0.9;

/** Half the width of the cloth, and of the whole table with its frame. */
const clothHalf = 39.6;
const tableHalf = 45;

const cloth = (code: number, url: string) => new Texture(String(code), url);

/** The cloths that players choose from, by code minus 4101. */
export const clothTextures = [cloth(4101, cloth4101), cloth(4102, cloth4102), cloth(4103, cloth4103)];

/** Set another of `clothTextures` as its main texture to change the cloth. */
export const clothMaterial = new Material({ roughness: 1, mainTexture: clothTextures[0] });

const lacquer = new Material({ roughness: 0.18, mainColor: color('#4a1710') });
const brass = new Material({ roughness: 0.25, metalness: 1, mainColor: color('#e9b84f') });

export const felt: Form = { name: 'felt', geometry: flat(clothHalf * 2 + 2, clothHalf * 2 + 2) };

const frameTop = surface + 2.3;
const frameWidth = tableHalf - clothHalf;

/** A frame around the cloth: up its outside, across, and down to the cloth. */
const frame: Form = {
  name: 'frame',
  geometry: slab({
    width: tableHalf * 2,
    depth: tableHalf * 2,
    radius: 7,
    steps: 8,
    rings: [
      { y: -7, inset: 0, slope: 0 },
      ...roundEdge(frameTop - 1.4, 1.4, 0, 90, 4),
      ...roundEdge(frameTop - 0.9, 0.9, 90, 0, 4).map((ring) => ({
        ...ring,
        inset: frameWidth - ring.inset,
        slope: 180 - ring.slope,
      })),
      { y: surface, inset: frameWidth, slope: 180 },
    ],
  }),
};

/** A thin inlay along the middle of the frame. */
const inlay: Form = {
  name: 'inlay',
  geometry: slab({
    width: tableHalf * 2 - 6.8,
    depth: tableHalf * 2 - 6.8,
    radius: 4,
    steps: 8,
    rings: [
      { y: frameTop, inset: 0, slope: 0 },
      { y: frameTop + 0.06, inset: 0.04, slope: 60 },
      { y: frameTop + 0.06, inset: 0.3, slope: 120 },
      { y: frameTop, inset: 0.34, slope: 180 },
    ],
  }),
};

const floor: Form = { name: 'floor', geometry: flat(420, 420) };
const floorTexture = new Texture('floor', floorPicture);
const boards = new Material({ unlit: true, mainTexture: floorTexture });

/** The walls rise through slots in the cloth, which are open for as long as that takes. */
const slot: Form = { name: 'slot', geometry: flat(40.4, 4.6) };
const depths = new Material({ unlit: true, decal: true, mainColor: color('#0a0504') });
const rise = 0.6;
const lid = 0.12;

function poseOpening(time: number, node: Node): void {
  const open = Math.min(time / lid, (rise - time) / lid, 1);
  for (const side of node.find('slots')?.children ?? []) {
    side.active = open > 0;
    side.children[0].scale = { z: Math.max(open, 0.01) };
  }
}

interface BodyProps {
  /** Opens the table for the walls when it plays its default clip. */
  animation?: (animation: Animation) => void;
}

/** The whole table as a model: cloth, lacquered frame, brass inlay, and the room's floor far below. */
export function TableBody({ animation }: BodyProps): Node {
  const opening = attach(Animation, {
    clips: { open: { seconds: rise, pose: poseOpening } },
    defaultClip: 'open',
  });
  animation?.(opening);
  return (
    <Node3D name="body" use={[opening]}>
      <Mesh mesh={floor} material={boards} castShadow={false} receiveShadow={false} y={-60} z={-50} />
      <Mesh mesh={felt} material={clothMaterial} castShadow={false} y={surface} />
      <Mesh mesh={frame} material={lacquer} />
      <Mesh mesh={inlay} material={brass} castShadow={false} />
      <Node3D name="slots" y={surface + 0.02}>
        {[0, 90, 180, 270].map((y) => (
          <Node3D eulerAngles={{ y }} active={false}>
            <Mesh mesh={slot} material={depths} castShadow={false} z={23} />
          </Node3D>
        ))}
      </Node3D>
    </Node3D>
  );
}
