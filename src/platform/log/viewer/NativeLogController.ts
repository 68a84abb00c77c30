import { Component, type Node, screen, type Touch2D, touchAreaOf, type Vec2 } from '../../../engine';

/** A finger that has moved no farther has pressed. */
const PRESS_RANGE = 10;

/** A button that can be dragged out of the way, and shows or hides the log. */
export class NativeLogController extends Component {
  logUI!: Node;
  logBtn!: Node;
  startPos: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    appContext.nativeLogUtil.reWriteLog();
    const { listeners } = touchAreaOf(this.logBtn);
    listeners.on('start', ({ point }) => {
      this.startPos = { ...point };
    });
    listeners.on('move', (touch) => this.#drag(touch));
    listeners.on('end', (touch) => this.#release(touch));
    listeners.on('cancel', (touch) => this.#release(touch));
  }

  #drag({ delta }: Touch2D): void {
    this.logBtn.x += delta.x / screen.scale;
    this.logBtn.y += delta.y / screen.scale;
  }

  #release({ point }: Touch2D): void {
    const distance = Math.hypot(point.x - this.startPos.x, point.y - this.startPos.y);
    if (distance <= PRESS_RANGE) this.logUI.active = !this.logUI.active;
  }
}
