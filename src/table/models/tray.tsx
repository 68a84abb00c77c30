import { color, type Node, type NodeProps } from '../../engine';
import { type Form, Material, Mesh, Node3D } from '../../engine/3d';
import { roundEdge, slab } from './slab';
import { surface } from './table';

/** Of the gold around the lacquer. */
const RIM = 0.22;

const gold = new Material({ roughness: 0.9, mainColor: color('#e8b752') });

interface TrayLook {
  width: number;
  depth: number;
  /** Of its top above the cloth. */
  height: number;
  colour: string;
}

/** Makes a kind of flat lacquer tray with a golden edge. All trays of a kind are one draw call. */
export function trayOf({ width, depth, height, colour }: TrayLook): (props: NodeProps) => Node {
  const rings = [{ y: -height, inset: 0, slope: 0 }, ...roundEdge(-0.1, 0.1, 0, 90, 1)];
  const board: Form = { name: 'tray', geometry: slab({ width, depth, radius: 0.9, rings, top: true }) };
  const rim = { x: 1 + (2 * RIM) / width, y: 1, z: 1 + (2 * RIM) / depth };
  const lacquer = gold.copy();
  lacquer.mainColor = color(colour);
  return (props) => (
    <Node3D name="Tray" y={surface + height} {...props}>
      <Mesh mesh={board} material={gold} y={-0.06} scale={rim} castShadow={false} />
      <Mesh mesh={board} material={lacquer} castShadow={false} />
    </Node3D>
  );
}

/** Under the hand and the melds of another player: tiles on it are never taken for the wall. */
export const HandTray = trayOf({ width: 48, depth: 5.6, height: 0.14, colour: '#3c160c' });
