import type { DirectionEnum } from '../../core/enums/DirectionEnum';
import { type BeanFlight, spawnCircleJinDou } from '../../core/ui/effect/beanFlight';
import type { SpriteFrame, Vec3 } from '../../engine';
import { BaseTableEffect } from './BaseTableEffect';

/** Golden beans that fly over the table. Its time-out ends it, long after the last bean has landed. */
export class JinDouFeiEffect extends BaseTableEffect {
  // Linked by the prefab.
  hongbaoFrame: SpriteFrame | null = null;

  _flight: BeanFlight | null = null;

  override init(
    count: number,
    directions: readonly DirectionEnum[],
    starts: readonly Vec3[],
    ends: readonly Vec3[],
    onArrival?: () => void,
  ): void {
    super.init();
    // Below the amounts, which are there to be read while the beans fly.
    this.node.siblingIndex = 0;
    this._flight = { frame: this.hongbaoFrame, count, directions, starts, ends, onArrival };
    this.play();
  }

  override play(): void {
    super.play();
    this.spawnCircleJinDou();
  }

  spawnCircleJinDou(): void {
    if (this._flight) spawnCircleJinDou(this.node, this._flight);
  }

  /** A flight whose layer was hidden does not start over. */
  override onDisable(): void {
    this.node.destroyChildren();
    this._flight = null;
  }
}
