import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { SceneEnum } from '../../../core/enums/SceneEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { Component, type Node, type Prefab, tween, vec3 } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import type { RoomCmd } from '../../../net/messages';
import { CardIndexEnum } from '../../../rules/enums/CardIndexEnum';
import { Card } from '../../cards/Card';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { tileSize } from '../../models/tile';
import { addView, showEach } from '../showEach';

/** One layer of a pile is a row: so many tiles, so far apart. */
export const LAYER = { columns: 5, pitch: 2.8 } as const;
/** A pile stays as high as one tile, as a tower would hide what lies behind it. The lower layers share so much of that. */
const FOOT = 0.7;
/** How far a tile that has just won comes down. */
const DROP = 7;

/** The tiles that a seat has won on, piled up on a tray. Winners play on, so the pile grows. */
export class HuCards extends Component {
  static override readonly nodeType = Node3D;

  // Linked by the scene.
  mjPrefab!: Prefab<Card>;
  /** One piece for each place of a layer: it grows with the wins. */
  tray!: Node;

  readonly cardList: Card[] = [];
  /** What lies there when the player comes has been won before. */
  keepCurCount = Infinity;

  bindData({ huCardData, isMine }: SeatDataWrapper): void {
    const hasJustWon = huCardData.length === this.keepCurCount + 1;
    this.keepCurCount = huCardData.length;
    this.refresh(huCardData);
    if (!hasJustWon) return;
    const card = this.cardList[this.keepCurCount - 1];
    if (isMine) slam(card, () => this.playHuEffect(card));
    else drop(card);
  }

  refresh(wins: readonly RoomCmd.HuCardData[] = []): void {
    this.tray.children.forEach((piece, i) => {
      piece.active = i < wins.length;
    });
    showEach(
      this.cardList,
      wins,
      () => addView(this.mjPrefab, Card, this.node),
      // A discard that several seats won lies with the first of them; the others get a grey likeness.
      (card, { huCard, isFirstHuPai }, i) => {
        card.bindData(huCard, !isFirstHuPai);
        lay(card, i, wins.length);
      },
    );
  }

  playHuEffect({ value, node }: Card): void {
    const { listenerMgr, configHelper } = appContext;
    const { CAMERA_ANI, PLAY_GAME_2D_EFFECT_WITH_POS } = GameListenerEnum;
    const movesCamera =
      value === CardIndexEnum.HONG_ZHONG && configHelper.getPlayEnterRoom() !== SceneEnum.ROOM_2D;
    if (movesCamera) listenerMgr.trigger(CAMERA_ANI, node.worldPosition);
    else listenerMgr.trigger(PLAY_GAME_2D_EFFECT_WITH_POS, TableEffectTypeEnum.HU_EFFECT, node.worldPosition);
  }
}

/** From the middle of the tray. */
export const columnX = (column: number): number => LAYER.pitch * (column - (LAYER.columns - 1) / 2);

function lay({ node }: Card, index: number, count: number): void {
  const { thickness } = tileSize;
  const layer = Math.floor(index / LAYER.columns);
  const top = Math.floor((count - 1) / LAYER.columns);
  const pressed = FOOT / Math.max(top, 1);
  const height = layer < top ? pressed : thickness - top * pressed;
  node.position = { x: columnX(index % LAYER.columns), y: layer * pressed + (height - thickness) / 2 };
  node.scale = { y: height / thickness };
}

function drop({ node }: Card): void {
  const place = { ...node.position };
  tween(node)
    .set({ position: { y: place.y + DROP }, scale: vec3(1.6, 1.6, 1.6) })
    .to(0.35, { position: place, scale: vec3(1, 1, 1) }, { easing: 'cubicOut' })
    .start();
}

/** The player's own winning tile is held up to be seen, and struck onto the tray. */
function slam({ node }: Card, onHit: () => void): void {
  const place = { ...node.position };
  const raised = {
    position: { x: 2, y: place.y + DROP },
    scale: vec3(2.3, 2.3, 2.3),
    eulerAngles: { x: 40 },
  };
  tween(node)
    .to(0.18, raised, { easing: 'cubicOut' })
    .delay(0.35)
    .to(0.1, { position: place, scale: vec3(1, 1, 1), eulerAngles: { x: 0 } })
    .call(onHit)
    .start();
}
