import type { Node, NodeProps } from '../../../engine';
import { cardPrefab } from '../../cards/tilePrefabs';
import { surface } from '../../models/table';
import { tileSize } from '../../models/tile';
import { trayOf } from '../../models/tray';
import { HuCards, LAYER } from './HuCards';

const HEIGHT = 0.3;

const RedTray = trayOf({
  width: LAYER.columns * LAYER.pitch + 0.7,
  depth: tileSize.length + 0.7,
  height: HEIGHT,
  colour: '#a3201a',
});

/** A seat's won tiles on a tray of red lacquer, which sets them apart from flowers, melds and discards. */
export function wonPile(place: NodeProps, take: (pile: HuCards) => void): Node {
  const tray = <RedTray y={surface} active={false} />;
  return (
    <HuCards name="Won" {...place} y={HEIGHT} mjPrefab={cardPrefab} tray={tray} ref={take}>
      {tray}
    </HuCards>
  );
}
