import { contain } from '../errors';
import { callHandlers, type Handlers } from '../handler';
import { stopTweens, tween } from '../tween';
import { Body2D } from './body2d';
import { type Touch2D, TouchTarget } from './touch';

type Press = (touch: Touch2D) => void;

/**
 * Fires when a touch starts and ends on it.
 *
 * `<Button width={200} height={80} onPress={on(view, 'clickClose')}>…</Button>`
 */
export class Button extends TouchTarget {
  /** Handlers get the touch and their own text. */
  onPress: Handlers = null;
  /** One that is not still keeps touches from what lies below. */
  interactable = true;
  /** How large it is while pressed. */
  pressScale = 0.95;
  override readonly meetsFinger = true;
  #added: Array<{ run: Press; owner: unknown }> = [];

  addPress(run: Press, owner?: unknown): void {
    this.#added.push({ run, owner });
  }

  removePress(run: Press, owner?: unknown): void {
    this.#added = this.#added.filter((press) => press.run !== run || press.owner !== owner);
  }

  override onTouchStart(_touch: Touch2D): void {
    if (this.interactable) this.#easeTo(this.pressScale, 0.06);
  }

  override onTouchEnd(touch: Touch2D): void {
    this.#easeTo(1, 0.1);
    if (this.interactable) this.press(touch);
  }

  override onTouchCancel(_touch: Touch2D): void {
    this.#easeTo(1, 0.1);
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this);
    this.zoom = 1;
  }

  /** The size of the picture beside the node's own scale. */
  get zoom(): number {
    return this.node.body instanceof Body2D ? this.node.body.zoom : 1;
  }

  set zoom(zoom: number) {
    if (this.node.body instanceof Body2D) this.node.body.zoom = zoom;
  }

  protected press(touch: Touch2D): void {
    callHandlers(this.onPress, touch);
    for (const { run, owner } of [...this.#added]) contain('press', () => run.call(owner, touch));
  }

  #easeTo(zoom: number, seconds: number): void {
    // A tap may start and end between two frames: then the way down has not moved anything yet.
    stopTweens(this);
    if (this.zoom === zoom) return;
    tween<Button>(this).to(seconds, { zoom }, { easing: 'sineOut' }).start();
  }
}
