import type { Node, NodeProps } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { cardPrefab } from '../../cards/tilePrefabs';
import { surface } from '../../models/table';
import { tileSize } from '../../models/tile';
import { trayOf } from '../../models/tray';
import { columnX, HuCards, LAYER } from './HuCards';

const HEIGHT = 0.3;

/** Under one tile. Side by side they run into one tray. */
const Pad = trayOf({
  width: LAYER.pitch + 1.1,
  depth: tileSize.length + 1.1,
  height: HEIGHT,
  colour: '#a3201a',
});

/** A seat's won tiles on a tray of red lacquer, which sets them apart from flowers, melds and discards. */
export function wonPile(place: NodeProps, take: (pile: HuCards) => void): Node {
  const tray = (
    <Node3D name="Tray">
      {Array.from({ length: LAYER.columns }, (_, i) => (
        <Pad x={columnX(i)} y={surface} active={false} />
      ))}
    </Node3D>
  );
  return (
    <HuCards name="Won" {...place} y={HEIGHT} mjPrefab={cardPrefab} tray={tray} ref={take}>
      {tray}
    </HuCards>
  );
}
