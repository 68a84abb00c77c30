import { Component } from '../component';
import { director } from '../director';
import { contain } from '../errors';

const live = new Set<Motion>();

/** A component that plays something over frame time, after the tweens. It stands still while inactive. */
export abstract class Motion extends Component {
  /** What starts within a frame gets its first time in the next one. */
  protected get frame(): number {
    return director.frame;
  }

  protected abstract advance(dt: number): void;

  override onEnable(): void {
    live.add(this);
  }

  override onDisable(): void {
    live.delete(this);
  }

  static {
    director.motions.push((dt) => {
      for (const motion of [...live]) {
        if (motion.isLive) contain(motion.constructor.name, () => motion.advance(dt));
      }
    });
  }
}
