import { color, type Node, type NodeProps } from '../../../engine';
import { type Form, Material, Mesh, Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import { roundEdge, slab } from '../../models/slab';
import { surface } from '../../models/table';
import { HuCards, LAYER } from './HuCards';

const THICKNESS = 0.3;
/** Of the lacquer around the tiles, and of the gold around the lacquer. */
const MARGIN = 0.45;
const RIM = 0.25;

const board: Form = {
  name: 'tray',
  geometry: slab({
    width: LAYER.columns * LAYER.x + 2 * MARGIN,
    depth: LAYER.rows * LAYER.z + 2 * MARGIN,
    radius: 0.9,
    rings: [{ y: -THICKNESS, inset: 0, slope: 0 }, ...roundEdge(-0.1, 0.1, 0, 90, 1)],
    top: true,
  }),
};
const rimScale = {
  x: 1 + (2 * RIM) / (LAYER.columns * LAYER.x),
  y: 1,
  z: 1 + (2 * RIM) / (LAYER.rows * LAYER.z),
};

const lacquer = new Material({ roughness: 0.35, mainColor: color('#9c1f1a') });
const gold = lacquer.copy();
gold.mainColor = color('#f0bf55');

/** A seat's won tiles on a tray of red lacquer, which sets them apart from flowers, melds and discards. */
export function wonPile(place: NodeProps, take: (pile: HuCards) => void): Node {
  const tray = (
    <Node3D name="Tray" y={surface} active={false}>
      <Mesh mesh={board} material={gold} y={-0.06} scale={rimScale} castShadow={false} />
      <Mesh mesh={board} material={lacquer} castShadow={false} />
    </Node3D>
  );
  return (
    <HuCards name="Won" {...place} y={THICKNESS} mjPrefab={cardPrefab} tray={tray} ref={take}>
      {tray}
    </HuCards>
  );
}
