import { Component } from '../component';
import type { Vec2 } from '../math';

/** One finger on the screen. Pixels are CSS pixels; everything counts from the bottom left. */
export interface Touch2D {
  /** Pixels. */
  readonly location: Vec2;
  readonly startLocation: Vec2;
  /** Pixels moved since the last event. */
  readonly delta: Vec2;
  /** Design units. */
  readonly uiLocation: Vec2;
  /** Design units from the centre of the screen, as nodes count. */
  readonly point: Vec2;
  /** When the finger came down, by the host's `elapsed`. */
  readonly begun: number;
  /** When it was lifted; `Infinity` until then. */
  readonly lifted: number;
}

export type TouchPhase = 'start' | 'move' | 'end' | 'cancel';

/**
 * A component that hears the touches of its node. While it is live, the node stops what lies below it from
 * hearing them, unless all such components of the node say `passThrough`.
 */
export abstract class TouchTarget extends Component {
  static readonly live = new Set<TouchTarget>();

  passThrough = false;
  /** For what the player must answer in time: it hears every touch, however soon after a change of the screen. */
  isUrgent = false;
  /** For what is typed with two thumbs: when the next one comes down, this one need not be lifted any more. */
  isKey = false;
  /** Whether what lies below the node can only be touched within its box. */
  readonly clips: boolean = false;
  /** What lies below the node glides, and the next touch there only stops it. */
  isMoving = false;
  /** Whether it is also touched a little beside its box. */
  readonly meetsFinger: boolean = false;

  /** Whether a tap on it does something. If not, a button right beside the finger gets it. */
  get answers(): boolean {
    return true;
  }

  onTouchStart?(_touch: Touch2D): void;
  onTouchMove?(_touch: Touch2D): void;
  /** Lifted within the node's box. */
  onTouchEnd?(_touch: Touch2D): void;
  /** Lifted elsewhere, taken over by somebody else, or too soon after a change of the screen. */
  onTouchCancel?(_touch: Touch2D): void;

  /** Whether a touch that started below this node, and has moved so far, is meant for this component. */
  takesOver?(_movedX: number, _movedY: number): boolean;
  /** The wheel of a mouse has turned over it, by so many design units to the right and down. */
  onWheel?(_right: number, _down: number): void;

  override onEnable(): void {
    TouchTarget.live.add(this);
  }

  override onDisable(): void {
    TouchTarget.live.delete(this);
  }
}
