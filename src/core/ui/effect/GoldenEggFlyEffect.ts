/*
 * Keeps the arguments of one flight and spawns its beans below its own node, from which their
 * positions count. Their landing does not end the effect: it stays PLAYING until `timeout`, and
 * then the manager takes the node back.
 */
import type { SpriteFrame, Vec3 } from '../../../engine';
import type { DirectionEnum } from '../../enums/DirectionEnum';
import { BaseEffect } from './BaseEffect';
import { spawnCircleJinDou } from './beanFlight';

/** Golden beans that fly from one point to another, over every scene. */
export class GoldenEggFlyEffect extends BaseEffect {
  hongbaoFrame: SpriteFrame | null = null;

  _count = 0;
  _startDirList: readonly DirectionEnum[] = [];
  _startPosList: readonly Vec3[] = [];
  _endPosList: readonly Vec3[] = [];
  _callback: (() => void) | null = null;

  override init(
    count: number,
    directions: readonly DirectionEnum[],
    starts: readonly Vec3[],
    ends: readonly Vec3[],
    callback?: () => void,
  ): void {
    super.init();
    this._count = count;
    this._startDirList = directions;
    this._startPosList = starts;
    this._endPosList = ends;
    this._callback = callback ?? null;
    // Starts at once instead of at the manager's next update. The state is PLAYING afterwards, so
    // `update` steps the effect and does not spawn the beans a second time.
    this.play();
  }

  override play(): void {
    super.play();
    spawnCircleJinDou(this.node, {
      frame: this.hongbaoFrame,
      count: this._count,
      directions: this._startDirList,
      starts: this._startPosList,
      ends: this._endPosList,
      onArrival: this._callback,
    });
  }

  /**
   * The node is used again, so no bean of this flight may remain below it.
   */
  override onDisable(): void {
    this.node.destroyChildren();
    this._callback = null;
  }
}
