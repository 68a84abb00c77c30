import { type BufferGeometry, CylinderGeometry, LatheGeometry, SphereGeometry, Vector2 } from 'three';
import { Animation, attach, type Clip, color, host, type Node, type NodeProps } from '../../engine';
import { type Form, Material, Mesh, Node3D, Texture } from '../../engine/3d';
import { DISCARD_SCALE } from '../tiles/seats';
import { type Limb, type Point, softBody } from './soft-body';

// A right hand as its owner sees it: fingers point to −z, the thumb lies at −x. The wrist is the origin.

const chain = (points: Point[], radii: number[]): Limb[] =>
  points.slice(1).map((to, i) => ({ from: points[i], to, fromRadius: radii[i], toRadius: radii[i + 1] }));

const at = ([x, y, z]: Point) => ({ x, y, z });

/** Where each finger leaves the palm, how it turns there, and its size. */
const fingers: Array<{ name: string; at: Point; pitch: number; yaw: number; size: number }> = [
  { name: 'index', at: [-2.3, 0.35, -6.5], pitch: -21, yaw: 3, size: 0.96 },
  { name: 'middle', at: [-0.7, 0.55, -6.85], pitch: -26, yaw: 3, size: 1.03 },
  { name: 'ring', at: [0.9, 0.4, -6.6], pitch: -44, yaw: -2, size: 0.97 },
  { name: 'little', at: [2.3, 0, -5.9], pitch: -56, yaw: -8, size: 0.8 },
];
const thumb: Point = [-2.5, -0.9, -2.6];
const knuckle = 0.86;

const palm: Limb[] = [
  { from: [0, 0, 2], to: [0, 0, 0], fromRadius: 1.7, toRadius: 1.55 },
  ...fingers.map(({ at: [x, y, z], size }) => ({
    from: [x * 0.45, -0.1, -1] as Point,
    to: [x, y, z] as Point,
    fromRadius: 1.35,
    toRadius: knuckle * size,
  })),
  { from: [-0.9, -0.5, -0.8], to: thumb, fromRadius: 1.35, toRadius: 1.1 },
  { from: [1.5, -0.5, -1.6], to: [1.9, -0.6, -4.4], fromRadius: 1.1, toRadius: 0.9 },
];

// biome-ignore format: a limb a line
const fingerLimbs = chain([[0, 0, 0], [0, -0.2, -2.9], [0, -1.5, -4.6], [0, -2.85, -5.25]], [knuckle, 0.74, 0.66, 0.56]);
// biome-ignore format: as above
const thumbLimbs = chain([[0, 0, 0], [-0.7, -1.2, -2.5], [0.1, -2.6, -4.5]], [1.05, 0.84, 0.66]);

/** The parts of a hand, or with some `padding` those of a glove over it. Each takes a while to grow, when first asked for. */
export function handForms(padding = 0): Record<'palm' | 'finger' | 'thumb', Form> {
  const form = (name: string, limbs: Limb[], blend: number, grain: number): Form => {
    const padded = limbs.map((limb) => ({
      ...limb,
      fromRadius: limb.fromRadius + padding,
      toRadius: limb.toRadius + padding,
    }));
    let geometry: BufferGeometry | undefined;
    return {
      name,
      get geometry() {
        geometry ??= softBody(padded, blend, grain);
        return geometry;
      },
    };
  };
  return {
    palm: form('palm', palm, 0.9, 0.4),
    finger: form('finger', fingerLimbs, 0.25, 0.3),
    thumb: form('thumb', thumbLimbs, 0.3, 0.3),
  };
}

const bare = handForms();

const nailForm: Form = { name: 'nail', geometry: new SphereGeometry(1, 10, 8).scale(0.58, 0.26, 0.9) };

/** A short silk sleeve that widens from the cuff to the elbow. */
function makeSleeve(): Form {
  const length = 13;
  const geometry = new CylinderGeometry(1, 1, length, 28, 12, true).rotateX(Math.PI / 2);
  const points = geometry.attributes.position;
  for (let i = 0; i < points.count; i++) {
    const along = points.getZ(i) + length / 2;
    const angle = Math.atan2(points.getY(i), points.getX(i));
    const fold = 0.06 * Math.sin(angle * 5 + along * 0.4) + 0.04 * Math.sin(along * 1.1 + angle * 2);
    const radius = (2.4 + 1.3 * (1 - Math.exp(-along / 6))) * (1 + fold * Math.min(along / 4, 1));
    points.setXYZ(i, Math.cos(angle) * radius * 1.08, Math.sin(angle) * radius * 0.86, 3.4 + along);
  }
  geometry.computeVertexNormals();
  return { name: 'sleeve', geometry };
}

const sleeveForm = makeSleeve();
/** Turned back over the sleeve's end. */
const cuffForm: Form = {
  name: 'cuff',
  geometry: new LatheGeometry(
    [[1.4, 1.9], [2.3, 1.3], [2.6, 1.6], [2.8, 3.5], [2.6, 3.9], [0, 3.9]].map(([r, z]) => new Vector2(r, z)), // biome-ignore format: an outline
    28,
  )
    .rotateX(Math.PI / 2)
    .scale(1.08, 0.9, 1),
};

/** From the cuff to the elbow: a golden braid, then silk that fades out. */
function drawSilk(context: CanvasRenderingContext2D, colour: string): void {
  const fading = context.createLinearGradient(0, 0, 0, 64);
  fading.addColorStop(0.3, colour);
  fading.addColorStop(0.97, `${colour}00`);
  context.fillStyle = fading;
  context.fillRect(0, 0, 4, 64);
  context.fillStyle = '#e9bd5c';
  context.fillRect(0, 5, 4, 3);
  context.fillRect(0, 10, 4, 1);
}

const skin = new Material({ roughness: 0.6, mainColor: color('#e9b893') });
const cuff = new Material({ roughness: 0.7, doubleSided: true, mainColor: color('#f3e6c8') });

/** The sleeves of the four seats: own, right, opposite, left. */
export const sleeves = ['#b5342a', '#8a3f86', '#3f55a8', '#b9822c'].map((colour) => {
  const mainTexture = new Texture('silk', { width: 4, height: 64, draw: (it) => drawSilk(it, colour) });
  return new Material({ roughness: 0.45, transparent: true, order: 2, mainTexture });
});

/** The middle of what thumb and fingers hold, from the wrist. */
const grip: Point = [-1.75, -3.5, -9.1];
/** The forearm comes from its owner, a little from the right. Degrees. */
const reach = 24;

/** From 0 to 1 while `time` runs from `from` to `to`, slow at both ends. */
function ease(time: number, from: number, to: number): number {
  const t = Math.min(Math.max((time - from) / (to - from), 0), 1);
  return t * t * (3 - 2 * t);
}

const seconds = 1.35;
const touchdown = 0.9;

/** Moves arm and fingers of the hand, or of a glove with the same joints, `time` into the throw. */
function poseThrow(time: number, node: Node): void {
  const arm = node.find('arm');
  if (!arm) return;
  arm.active = time < seconds;
  const away = 1 - ease(time, 0, 0.62) + ease(time, 1, seconds);
  const lifted = 1 - ease(time, 0.5, touchdown) + ease(time, touchdown, 1.15);
  arm.position = { x: 4 * away, y: 0.15 + 3 * lifted + 2 * away, z: 17 * away };
  arm.eulerAngles = { x: 6 * lifted };
  // It has no body to come from: it appears over its owner's tiles, and vanishes there.
  arm.scale = Math.max(ease(time, -0.1, 0.16) - ease(time, seconds - 0.14, seconds), 0.01);
  const open = ease(time, touchdown - 0.02, touchdown + 0.12);
  for (const { name, pitch, yaw } of fingers) {
    const finger = arm.find(`wrist/${name}`);
    if (finger) finger.eulerAngles = { x: pitch + 16 * open, y: yaw };
  }
  const opposing = arm.find('wrist/thumb');
  if (opposing) opposing.eulerAngles = { x: -14 * open, y: 10 * open };
}

/** The throw: `place` is called when the tile touches the table. */
export function throwClip(place: () => void): Clip {
  return { seconds, pose: poseThrow, events: [{ at: touchdown, run: place }] };
}

interface HandProps extends NodeProps {
  sleeve?: Material;
  /** The nails' own material, so that they can be painted. */
  nails?: Material;
  animation?: (animation: Animation) => void;
  /** The tile touches the table. */
  place?: () => void;
  /** Where a thrown tile is held. */
  finger?: (node: Node) => void;
  /** Where worn things hang: a glove, a ring, a bracelet. */
  glove?: (node: Node) => void;
  ring?: (node: Node) => void;
  bracelet?: (node: Node) => void;
}

const plainNails = new Material({ roughness: 0.25, mainColor: color('#f6c9b4') });

/**
 * A hand that throws a tile onto the place where its node stands. It is out of sight until its animation
 * plays "play".
 */
export function Hand(props: HandProps): Node {
  const { sleeve = sleeves[0], nails = plainNails, place, animation, finger, glove, ring, bracelet } = props;
  const player = attach(Animation, { clips: { play: throwClip(() => place?.()) }, defaultClip: 'play' });
  animation?.(player);
  const { name = 'hand', position, eulerAngles, layer = 'PlayerHand', nodeRef } = props;
  const nail = (place: NodeProps) => <Mesh name="nail" mesh={nailForm} material={nails} {...place} />;
  return (
    <Node3D
      name={name}
      position={position}
      eulerAngles={eulerAngles}
      layer={layer}
      nodeRef={nodeRef}
      use={[player]}
    >
      <Arm
        forms={bare}
        material={skin}
        held={<Node3D name="finger" scale={DISCARD_SCALE} nodeRef={finger} />}
        onFinger={(name) => [
          nail({ position: { y: -2.7, z: -5.6 }, eulerAngles: { x: -64 } }),
          name === 'ring' && <Node3D name="ring mount" z={-1.5} nodeRef={ring} />,
        ]}
        onThumb={nail({
          position: { x: -0.35, y: -2.05, z: -4.4 },
          eulerAngles: { x: -36, y: -14, z: 35 },
          scale: 1.15,
        })}
      >
        <Mesh name="sleeve" mesh={sleeveForm} material={sleeve} castShadow={false} />
        <Mesh name="cuff" mesh={cuffForm} material={cuff} />
        <Node3D name="bracelet mount" z={-0.1} nodeRef={bracelet} />
      </Arm>
      {/* Beside the arm, since a glove has an arm of its own that the same clip moves. */}
      <Node3D name="glove mount" nodeRef={glove} />
    </Node3D>
  );
}

type Children = NodeProps['children'];

interface ArmProps {
  forms: ReturnType<typeof handForms>;
  material: Material;
  held?: Children;
  onFinger: (name: string) => Children;
  onThumb: Children;
  /** What sits on the wrist. */
  children: Children;
}

/** Milliseconds. */
const GROWING_PAUSE = 300;

/** The joints that a throw moves. */
export function Arm({ forms, material, held, onFinger, onThumb, children }: ArmProps): Node {
  // One after the other, long before the first throw: together they would hold up the game.
  Object.values(forms).forEach((form, i) => {
    host.setTimer(() => form.geometry, GROWING_PAUSE * (i + 1));
  });
  const [x, y, z] = grip;
  const turn = (reach * Math.PI) / 180;
  const wrist = {
    x: -(x * Math.cos(turn) + z * Math.sin(turn)),
    y: -y,
    z: -(z * Math.cos(turn) - x * Math.sin(turn)),
  };
  return (
    <Node3D name="arm" active={false}>
      {held}
      <Node3D name="wrist" position={wrist} eulerAngles={{ y: reach }}>
        <Mesh name="palm" mesh={forms.palm} material={material} />
        {fingers.map((joint) => (
          <Mesh
            name={joint.name}
            mesh={forms.finger}
            material={material}
            position={at(joint.at)}
            eulerAngles={{ x: joint.pitch, y: joint.yaw }}
            scale={joint.size}
          >
            {onFinger(joint.name)}
          </Mesh>
        ))}
        <Mesh name="thumb" mesh={forms.thumb} material={material} position={at(thumb)}>
          {onThumb}
        </Mesh>
        {children}
      </Node3D>
    </Node3D>
  );
}
