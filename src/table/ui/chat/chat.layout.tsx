import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { PopIn, type } from '../../../core/ui/kit';
import { frame, Label, type Node, part, Sprite, sizeOf } from '../../../engine';
import type { GamePanel } from '../panel/GamePanel';
import type { PlayerInfo } from '../seats/PlayerInfo';
import { ChatManager } from './ChatManager';
import { ChatShow } from './ChatShow';
import { thrownProp } from './thrownProp.layout';

/** The space in which props fly from player to player. */
export function chat({ playerInfos }: GamePanel): Node | null {
  if (!playerInfos) return null;
  return part(ChatManager, (manager) => {
    manager.infos = playerInfos;
    manager.interactionMsg = thrownProp;
    manager.interactionMsgNodeArr = playerInfos.playerInfoList.map(({ node }) => node);
    return <node name="ChatLayer" />;
  });
}

/**
 * Grows from beside a player's face towards the table: to the right or left. At the top edge it hangs below the name, and
 * ends before the tile that the player discards.
 */
export function bubble(info: PlayerInfo): Node {
  const isTop = info.dir === DirectionEnum.TOP;
  const across = info.dir === DirectionEnum.RIGHT || isTop ? -1 : 1;
  const up = isTop ? -1 : 1;
  const place = isTop ? { x: 64, y: -32 } : { x: across * 22, y: 18 };
  return part(ChatShow, (show) => {
    info.chat = show;
    return (
      <node name="Bubble" {...place} active={false} use={[new PopIn()]}>
        <Sprite
          frame={frame('panel/bubble')}
          anchorX={0}
          anchorY={0}
          height={92}
          scale={{ x: across, y: up }}
          nodeRef={(node) => {
            show.background = sizeOf(node);
          }}
        />
        <Label
          {...type.body}
          x={across * 20}
          y={up * 53}
          anchorX={across > 0 ? 0 : 1}
          ref={(label) => {
            show.text = label;
            show.textTran = sizeOf(label.node);
          }}
        />
      </node>
    );
  });
}
