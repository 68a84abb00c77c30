import { AnimationState } from '../../../core/enums/AnimationState';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Prefab } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import { Card } from '../../cards/Card';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { addView, showEach } from '../showEach';

const PITCH = 2.8;
/** So many flowers have room before the won tiles begin; more of them get smaller. */
const ROOM = 8;

/** A round that has ended waits for no replacement. */
export const isOver = (): boolean => gameContext.gameDataHelper.getGameState() >= ServerGameState.ROUND_END;

/** The flowers of one seat. While the seat replaces some, its hand tells which are to be seen. */
export class HuaCards extends Component {
  static override readonly nodeType = Node3D;

  // Linked by the scene.
  mjPrefab!: Prefab<Card>;

  readonly cardList: Card[] = [];
  keepCurCount = 0;

  bindData({ dir, flowers }: SeatDataWrapper): void {
    const held = dir === DirectionEnum.BOTTOM ? AnimationState.BU_HUA : AnimationState.OTHER_BU_HUA;
    if (gameContext.animationStateMgr.animationState !== held || isOver()) this.refresh(flowers);
  }

  refresh(flowers: readonly number[]): void {
    this.keepCurCount = flowers.length;
    this.node.scale = ROOM / Math.max(flowers.length, ROOM);
    showEach(
      this.cardList,
      flowers,
      () => addView(this.mjPrefab, Card, this.node),
      (card, flower, i) => {
        card.bindData(flower);
        card.node.position = { x: PITCH * i, y: 0, z: 0 };
      },
    );
  }
}
