import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { SceneEnum } from '../../../core/enums/SceneEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { Component, type Node, type Prefab, tween, type Vec3, vec3 } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import type { RoomCmd } from '../../../net/messages';
import { CardIndexEnum } from '../../../rules/enums/CardIndexEnum';
import { Card } from '../../cards/Card';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { tileSize } from '../../models/tile';
import { addView, showEach } from '../showEach';

/** One layer of a pile is a row: so many tiles, so far apart. */
export const LAYER = { columns: 5, pitch: 2.8 } as const;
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
  keepCurCount = 0;

  bindData({ huCardData, isMine }: SeatDataWrapper): void {
    const hasJustWon = huCardData.length === this.keepCurCount + 1;
    this.refresh(huCardData);
    if (!hasJustWon) return;
    const last = this.keepCurCount - 1;
    const card = this.cardList[last];
    if (isMine) slam(card, placeOf(last), () => this.playHuEffect(card));
    else drop(card, placeOf(last));
  }

  refresh(wins: readonly RoomCmd.HuCardData[] = []): void {
    this.keepCurCount = wins.length;
    this.tray.children.forEach((piece, i) => {
      piece.active = i < wins.length;
    });
    showEach(
      this.cardList,
      wins,
      () => this.#addCard(),
      // A discard that several seats won lies with the first of them; the others get a grey likeness.
      (card, { huCard, isFirstHuPai }) => card.bindData(huCard, !isFirstHuPai),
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

  #addCard(): Card {
    const card = addView(this.mjPrefab, Card, this.node);
    card.node.position = placeOf(this.cardList.length);
    return card;
  }
}

/** Around the middle of the tray, layer upon layer. */
export function placeOf(index: number): Vec3 {
  const { columns, pitch } = LAYER;
  return vec3(
    pitch * ((index % columns) - (columns - 1) / 2),
    tileSize.thickness * Math.floor(index / columns),
  );
}

function drop({ node }: Card, place: Vec3): void {
  tween(node)
    .set({ position: { y: place.y + DROP }, scale: vec3(1.6, 1.6, 1.6) })
    .to(0.35, { position: place, scale: vec3(1, 1, 1) }, { easing: 'cubicOut' })
    .start();
}

/** The player's own winning tile is held up to be seen, and struck onto the tray. */
function slam({ node }: Card, place: Vec3, onHit: () => void): void {
  const raised = { position: { y: place.y + DROP }, scale: vec3(2.3, 2.3, 2.3), eulerAngles: { x: 40 } };
  tween(node)
    .to(0.18, raised, { easing: 'cubicOut' })
    .delay(0.35)
    .to(0.1, { position: place, scale: vec3(1, 1, 1), eulerAngles: { x: 0 } })
    .call(onHit)
    .start();
}
