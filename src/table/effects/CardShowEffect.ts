import { stopTweens, tween, vec3 } from '../../engine';
import type { PlayCardEffect } from '../tiles/ponds/PlayCardEffect';
import { BaseTableEffect } from './BaseTableEffect';

/** The tile that somebody else has just discarded, large for a moment. */
export class CardShowEffect extends BaseTableEffect {
  // Linked by the prefab.
  card!: PlayCardEffect;

  override init(code: number): void {
    super.init();
    this.card.bindData(code);
    this.node.scale = vec3(0.1, 0.1, 1);
    this.play();
  }

  override play(): void {
    super.play();
    stopTweens(this.node);
    tween(this.node)
      .to(0.2, { scale: vec3(1.2, 1.2, 1) })
      .to(0.1, { scale: vec3(1, 1, 1) })
      .delay(0.8)
      .call(() => this.done())
      .start();
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.node);
  }
}
