import { Animation, attach, color, type Node } from '../../engine';
import { type Form, Material, Mesh, Node3D, Texture } from '../../engine/3d';
import rimPicture from '../../generated/art/rim.webp?url';
import { clothUrls } from './clothUrls';
import { TeaRoom } from './room';
import { flat, type Ring, roundEdge, slab } from './slab';

/** The height of the cloth below the middle of the tiles that lie on it. */
export const surface = -0.9;

/** Wider than deep, as screens are. */
const clothSize = { width: 86, depth: 80 };
const frameWidth = 5.6;
const tableSize = { width: clothSize.width + 2 * frameWidth, depth: clothSize.depth + 2 * frameWidth };

/** The cloths that players choose from, by code minus 4101. */
export const clothTextures = clothUrls.map((url, i) => new Texture(String(4101 + i), url));

/** Set another of `clothTextures` as its main texture to change the cloth. */
export const clothMaterial = new Material({ roughness: 1, mainTexture: clothTextures[0] });

export const rimTexture = new Texture('rim', rimPicture);
const rosewood = new Material({ roughness: 0.3, mainTexture: rimTexture });

export const felt: Form = { name: 'felt', geometry: flat(clothSize.width + 2, clothSize.depth + 2) };

const frameTop = surface + 2;

/** Up the frame's outside, across, and down to the cloth. */
const profile: Ring[] = [
  { y: -8, inset: 0, slope: 0 },
  ...roundEdge(frameTop - 1.2, 1.2, 0, 90, 4),
  ...roundEdge(frameTop - 0.8, 0.8, 90, 0, 4).map((ring) => ({
    ...ring,
    inset: frameWidth - ring.inset,
    slope: 180 - ring.slope,
  })),
  { y: surface, inset: frameWidth, slope: 180 },
];

/** The grain runs along each side; the picture's height goes across the frame. */
function grainAt(x: number, z: number, ring: number): [number, number] {
  const { y, inset } = profile[ring];
  const across = ring === 0 ? 0 : 0.2 + (0.74 * inset) / frameWidth + (y === surface ? 0.06 : 0);
  return [0.5 + (x + z) / (tableSize.width + tableSize.depth), across];
}

const frame: Form = {
  name: 'frame',
  geometry: slab({ ...tableSize, radius: 7, steps: 8, rings: profile, uv: grainAt }),
};

/** The walls rise through slots in the cloth, which are open for as long as that takes. */
const slot: Form = { name: 'slot', geometry: flat(37.4, 4) };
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

/** The whole table as a model: cloth, rosewood frame, and the room around it. */
export function TableBody({ animation }: BodyProps): Node {
  const opening = attach(Animation, {
    clips: { open: { seconds: rise, pose: poseOpening } },
    defaultClip: 'open',
  });
  animation?.(opening);
  return (
    <Node3D name="body" use={[opening]}>
      <TeaRoom />
      <Mesh mesh={felt} material={clothMaterial} castShadow={false} y={surface} />
      <Mesh mesh={frame} material={rosewood} />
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
