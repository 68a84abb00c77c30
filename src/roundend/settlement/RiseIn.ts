import { Component, opacityOf, tween } from '../../engine';

/** Comes up from a little below its place when the view opens. */
export class RiseIn extends Component {
  /** Seconds. */
  delay = 0;

  override onLoad(): void {
    const { y } = this.node;
    const opacity = opacityOf(this.node);
    this.node.y = y - 40;
    opacity.value = 0;
    tween(this.node).delay(this.delay).to(0.35, { y }, { easing: 'cubicOut' }).start();
    tween(opacity).delay(this.delay).to(0.25, { value: 255 }).start();
  }
}
