/** What bracelets, rings and the glove are made of. Ornaments lie flat, face up, and are about two units across. */
import { SphereGeometry, TorusGeometry } from 'three';
import { color, type Node, type NodeProps } from '../../engine';
import { type Form, Material, Mesh, Node3D } from '../../engine/3d';

const polished = new Material({ roughness: 0.28 });
const metal = new Material({ roughness: 0.3, metalness: 0.45 });

/** Copies of one material are drawn together, whatever their colours. */
export function tinted(colour: string, base = polished): Material {
  const material = base.copy();
  material.mainColor = color(colour);
  return material;
}

export const gold = tinted('#ffc53d', metal);
export const roseGold = tinted('#f59a80', metal);
export const silver = tinted('#e4edf7', metal);
export const white = tinted('#fffaf0');
export const black = tinted('#1c1a20');
export const red = tinted('#e0262c');
export const pink = tinted('#ff8fb8');

const ball: Form = { name: 'ball', geometry: new SphereGeometry(1, 14, 10) };

interface BeadProps extends NodeProps {
  of: Material;
  /** Its radius, or one for each axis. */
  size: number | [x: number, y: number, z: number];
  /** Degrees about the upright axis. */
  turn?: number;
}

/** A ball, pressed into any shape. */
export function Bead({ of, size, turn = 0, ...place }: BeadProps): Node {
  const [x, y, z] = typeof size === 'number' ? [size, size, size] : size;
  return <Mesh mesh={ball} material={of} scale={{ x, y, z }} eulerAngles={{ y: turn }} {...place} />;
}

/** Around a limb that points along z. */
export const hoop = (radius: number, thickness: number, width = thickness): Form => ({
  name: 'hoop',
  geometry: new TorusGeometry(radius, thickness, 10, 32).scale(1, 1, width / thickness),
});

/** So many of a thing, turned evenly about an axis. */
export const around = (axis: 'y' | 'z', count: number, make: () => Node): Node[] =>
  Array.from({ length: count }, (_, i) => (
    <Node3D eulerAngles={{ [axis]: (360 * i) / count }}>{make()}</Node3D>
  ));

/** A thing on the left and on the right. */
export const pair = (make: (side: number) => Node): Node[] => [-1, 1].map(make);

export function Flower({ of, petals = 5, ...place }: NodeProps & { of: Material; petals?: number }): Node {
  return (
    <Node3D {...place}>
      {around('y', petals, () => (
        <Bead of={of} size={[2 / petals, 0.16, 0.52]} z={0.56} eulerAngles={{ x: -14 }} />
      ))}
      <Bead of={gold} size={0.28} y={0.12} />
    </Node3D>
  );
}
