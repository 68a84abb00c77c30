import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import type { Node } from '../../../engine';
import { Component, stopTweens, tween } from '../../../engine';

const DEPTH = 20;

/** The wall rises out of a table that can open. */
export class MoPaiStartAnimation extends Component {
  // Linked by the scene: the four sides.
  bottom!: Node;
  right!: Node;
  top!: Node;
  left!: Node;

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.PLAY_START_ROUND_ANIMATION, this, this.play);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  play(): void {
    for (const side of [this.bottom, this.right, this.top, this.left]) {
      stopTweens(side);
      tween(side)
        .set({ position: { y: -DEPTH } })
        .to(0.6, { position: { y: 0 } }, { easing: 'sineIn' })
        .start();
    }
  }
}
