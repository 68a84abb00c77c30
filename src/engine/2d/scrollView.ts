import { Graphics } from 'pixi.js';
import { clamp, type Vec2 } from '../math';
import { Node } from '../node';
import { screen } from '../screen';
import { stopTweens, tween } from '../tween';
import { Body2D } from './body2d';
import { type Size2D, sizeOf } from './size2d';
import { type Touch2D, TouchTarget } from './touch';

/** Share of its speed that the content keeps after a second. */
const GLIDE = 0.03;
/** How quickly content that was pulled too far comes back. */
const RETURN = 12;
/** How quickly the content follows the wheel of a mouse. */
const FOLLOW = 15;
/** Design units a second at which the content seems to stand. */
const STILL = 60;

/**
 * A window onto content that can be larger than it. The first child is the content:
 *
 * `<ScrollView width={600} height={400}><Layout direction="column">…</Layout></ScrollView>`
 *
 * The origin of the content becomes its top left corner, so its children lie at negative y. Its own y is 0 at
 * the top and grows as later rows come up; its x falls below 0 as what lies to the right comes in.
 */
export class ScrollView extends TouchTarget {
  direction: 'down' | 'across' | 'both' = 'down';
  override readonly clips = true;

  protected size!: Size2D;
  #content: Node | null = null;
  readonly #window = new Node('window');
  #isHeld = false;
  /** Design units a second. */
  #speed: Vec2 = { x: 0, y: 0 };
  #moved: Vec2 = { x: 0, y: 0 };
  /** How far the wheel has turned and the content has yet to go. */
  #wheeled: Vec2 = { x: 0, y: 0 };
  /** Where the wheel left the content in the last frame: only what moves by itself has to be stopped. */
  #last: Vec2 = { x: 0, y: 0 };

  get content(): Node {
    return this.#content ?? this.node.children[0];
  }

  override onAttach(): void {
    this.size = sizeOf(this.node);
  }

  override onLoad(): void {
    const content = this.node.children[0];
    if (!content) throw new Error('a scroll view needs a child to scroll');
    this.#content = content;
    // The content wakes in its turn, after this component.
    this.#window.isAwake = content.isAwake;
    this.#window.moveSilently(this.node);
    this.#window.siblingIndex = 0;
    content.moveSilently(this.#window);
    const contentSize = sizeOf(content);
    contentSize.setAnchor(0, 1);
    if (this.direction === 'down' && contentSize.givenWidth === null) contentSize.width = this.size.width;
    content.setPosition(0, 0);
    this.#clip();
  }

  /** How far the content can move to the left and upwards. */
  get range(): Vec2 {
    const { width, height } = sizeOf(this.content);
    return {
      x: this.direction === 'down' ? 0 : Math.max(0, width - this.size.width),
      y: this.direction === 'across' ? 0 : Math.max(0, height - this.size.height),
    };
  }

  /** Brings a point of the content, counted from its top left corner, to that of the window, as far as it goes. */
  scrollTo({ x, y }: Partial<Vec2>, seconds = 0): void {
    const { range, content } = this;
    const to = { x: -clamp(x ?? -content.x, 0, range.x), y: clamp(y ?? content.y, 0, range.y) };
    this.#rest();
    if (seconds > 0) tween(content).to(seconds, to, { easing: 'cubicOut' }).start();
    else content.setPosition(to.x, to.y);
  }

  toStart(): void {
    this.scrollTo({ x: 0, y: 0 });
  }

  override get answers(): boolean {
    return false;
  }

  override takesOver(movedX: number, movedY: number): boolean {
    const { range } = this;
    return Math.abs(movedX) > Math.abs(movedY) ? range.x > 0 : range.y > 0;
  }

  override onTouchStart(_touch: Touch2D): void {
    this.#rest();
    this.#isHeld = true;
  }

  override onTouchMove({ delta }: Touch2D): void {
    const { content, range } = this;
    const x = range.x > 0 ? delta.x / screen.scale : 0;
    const y = range.y > 0 ? delta.y / screen.scale : 0;
    // Content beyond its end follows the finger half as far.
    const isPulledX = content.x > 0 || content.x < -range.x;
    const isPulledY = content.y < 0 || content.y > range.y;
    content.setPosition(content.x + (isPulledX ? x / 2 : x), content.y + (isPulledY ? y / 2 : y));
    this.#moved = { x: this.#moved.x + x, y: this.#moved.y + y };
  }

  override onTouchEnd(_touch: Touch2D): void {
    this.#isHeld = false;
  }

  override onTouchCancel(touch: Touch2D): void {
    this.onTouchEnd(touch);
  }

  override onWheel(right: number, down: number): void {
    if (this.#isHeld) return;
    const { content, range } = this;
    const x = clamp(content.x + this.#wheeled.x - right, -range.x, 0);
    const y = clamp(content.y + this.#wheeled.y + down, 0, range.y);
    this.#rest();
    this.#wheeled = { x: x - content.x, y: y - content.y };
  }

  override onDisable(): void {
    super.onDisable();
    this.#isHeld = false;
    this.#rest();
  }

  override update(dt: number): void {
    const { content, range } = this;
    this.isMoving = Math.hypot(content.x - this.#last.x, content.y - this.#last.y) > STILL * dt;
    const { x, y } = this.#wheeled;
    const share = Math.min(1, FOLLOW * dt);
    content.setPosition(content.x + x * share, content.y + y * share);
    this.#wheeled = { x: x * (1 - share), y: y * (1 - share) };
    this.#last = { x: content.x, y: content.y };
    if (this.#isHeld) {
      const blend = (old: number, moved: number) => old * 0.4 + (moved / (dt || 1)) * 0.6;
      this.#speed = { x: blend(this.#speed.x, this.#moved.x), y: blend(this.#speed.y, this.#moved.y) };
      this.#moved = { x: 0, y: 0 };
      return;
    }
    const speed = this.#speed;
    const glide = (at: number, v: number, low: number, high: number) => {
      const end = clamp(at, low, high);
      if (end === at) return at + v * dt;
      return Math.abs(end - at) < 0.5 ? end : at + (end - at) * Math.min(1, RETURN * dt);
    };
    content.setPosition(glide(content.x, speed.x, -range.x, 0), glide(content.y, speed.y, 0, range.y));
    const slow = (v: number, isPulled: boolean) => (isPulled || Math.abs(v) < 5 ? 0 : v * GLIDE ** dt);
    this.#speed = {
      x: slow(speed.x, content.x > 0 || content.x < -range.x),
      y: slow(speed.y, content.y < 0 || content.y > range.y),
    };
  }

  #rest(): void {
    stopTweens(this.content);
    this.#speed = { x: 0, y: 0 };
    this.#moved = { x: 0, y: 0 };
    this.#wheeled = { x: 0, y: 0 };
  }

  /** A rectangle in the stencil costs two small draws, whatever lies in the window. */
  #clip(): void {
    const { body } = this.#window;
    if (!(body instanceof Body2D)) return;
    const mask = new Graphics();
    body.replaceVisual(null, mask);
    body.view.mask = mask;
    const cover = () => {
      const { left, top, width, height } = this.size;
      this.#window.setPosition(left, top);
      mask.clear().rect(0, 0, width, height).fill(0xffffff);
    };
    this.size.onChange(cover);
    cover();
  }
}
