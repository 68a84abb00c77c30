import { MathUtil } from '../../core/util/MathUtil';
import { Component, type Effect } from '../../engine';

/** Lets goods glitter, each from a moment of its own, so that neighbours do not blink in step. */
export class ShopSpineEffect extends Component {
  spine!: Effect;

  override start(): void {
    this.spine.queue(0, 'animation', true, MathUtil.randomRangeFloat(0, 1));
  }
}
