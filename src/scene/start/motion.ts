import { Component, stopTweens, tween } from '../../engine';

/** Runs the same movement for as long as the node is there. */
class Idle extends Component {
  play: (() => void) | null = null;

  override onEnable(): void {
    this.play?.();
  }

  override onDisable(): void {
    stopTweens(this.node);
  }
}

const swing = (t: number): number => (1 - Math.cos(t * Math.PI)) / 2;

/** Rises and sinks a little, as if it hung from the roof. */
export function floating(): Idle {
  const idle = new Idle();
  idle.play = () => {
    const { y } = idle.node;
    tween(idle.node)
      .to(2.2, { y: y + 7 }, { easing: swing })
      .to(2.2, { y }, { easing: swing })
      .forever()
      .start();
  };
  return idle;
}

/** A point of light that comes and goes. */
export function twinkle(delay: number): Idle {
  const idle = new Idle();
  idle.play = () => {
    const { x: size } = idle.node.scale;
    idle.node.scale = 0;
    tween(idle.node)
      .delay(delay)
      .to(0.4, { scale: { x: size, y: size }, angle: 45 }, { easing: swing })
      .to(0.4, { scale: { x: 0, y: 0 }, angle: 90 }, { easing: swing })
      .delay(2.4 - delay)
      .forever()
      .start();
  };
  return idle;
}
