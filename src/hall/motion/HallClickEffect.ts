import { Component, type Effect, type Touch2D, touchAreaOf } from '../../engine';

const TRACK = 100;
const ANIMATIONS = 4;

/** Scatters petals where the player touches. It hears every touch and keeps none. */
export class HallClickEffect extends Component {
  spineAnimation!: Effect;
  /** Of the next animation: they take turns. */
  count = 1;

  override onEnable(): void {
    const area = touchAreaOf(this.node);
    area.passThrough = true;
    area.listeners.on('start', this.#play, this);
  }

  override onDisable(): void {
    touchAreaOf(this.node).listeners.off('start', this.#play, this);
  }

  #play({ point }: Touch2D): void {
    this.spineAnimation.node.setPosition(point.x, point.y);
    this.spineAnimation.play(TRACK, `gxfc0${this.count}`);
    this.count = (this.count % ANIMATIONS) + 1;
  }
}
