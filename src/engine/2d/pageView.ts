import { callHandlers, type Handlers } from '../handler';
import { host } from '../host';
import { clamp } from '../math';
import { ScrollView } from './scrollView';
import { sizeOf } from './size2d';
import type { Touch2D } from './touch';

/** A swipe turns the page when it has gone this far, in window widths. */
const ENOUGH = 0.15;
/** Milliseconds without the wheel after which it turns the next page. */
const PAUSE = 300;

/**
 * Shows one child of its content at a time; a swipe or `turnTo` brings the next.
 *
 * `<PageView width={600} height={400} onTurn={on(view, 'showDots')}><node>{pages}</node></PageView>`
 */
export class PageView extends ScrollView {
  override direction: 'down' | 'across' | 'both' = 'across';
  /** Called with the page view after every turn, by finger or by code. */
  onTurn: Handlers = null;
  #index = 0;
  /** Where the content was when the finger came down. It may have been on its way to the next page. */
  #from = 0;
  #wheeledAt = -PAUSE;

  get index(): number {
    return this.#index;
  }

  override onLoad(): void {
    super.onLoad();
    const { width, height } = this.size;
    const pages = this.content.children;
    sizeOf(this.content).set(width * pages.length, height);
    pages.forEach((page, i) => {
      page.setPosition(width * (i + 0.5), -height / 2);
    });
  }

  turnTo(index: number, seconds = 0.25): void {
    const next = clamp(index, 0, this.content.children.length - 1);
    this.scrollTo({ x: next * this.size.width }, seconds);
    if (next === this.#index) return;
    this.#index = next;
    callHandlers(this.onTurn, this);
  }

  /** One page for each swipe: on a touchpad, that goes on by itself for a second. */
  override onWheel(right: number): void {
    const last = this.#wheeledAt;
    this.#wheeledAt = host.elapsed();
    if (this.#wheeledAt - last >= PAUSE) this.turnTo(this.#index + Math.sign(right));
  }

  override onTouchStart(touch: Touch2D): void {
    super.onTouchStart(touch);
    this.#from = this.content.x;
  }

  override onTouchEnd(touch: Touch2D): void {
    super.onTouchEnd(touch);
    const turned = (this.#from - this.content.x) / this.size.width;
    this.turnTo(this.#index + (Math.abs(turned) > ENOUGH ? Math.sign(turned) : 0));
  }
}
