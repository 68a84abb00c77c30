import { callHandlers, type Handlers } from '../handler';
import type { Node } from '../node';
import { type Touch2D, TouchTarget } from './touch';
import { TouchListeners } from './touchListeners';

/**
 * Hears touches on its node's box and keeps them from what lies below.
 *
 * `<TouchArea width={80} height={80} onStart={on(view, 'showHint')} />`, or in code
 * `touchAreaOf(node).listeners.on('end', select)`.
 */
export class TouchArea extends TouchTarget {
  onStart: Handlers = null;
  onMove: Handlers = null;
  onEnd: Handlers = null;
  onCancel: Handlers = null;
  /** A touch right beside a button is meant for the button, though this would do something too. */
  yields = false;
  readonly listeners = new TouchListeners();

  override get answers(): boolean {
    const { onStart, onMove, onEnd, onCancel, listeners } = this;
    return !this.yields && (Boolean(onStart || onMove || onEnd || onCancel) || !listeners.isEmpty);
  }

  override onTouchStart(touch: Touch2D): void {
    callHandlers(this.onStart, touch);
    this.listeners.tell('start', touch);
  }

  override onTouchMove(touch: Touch2D): void {
    callHandlers(this.onMove, touch);
    this.listeners.tell('move', touch);
  }

  override onTouchEnd(touch: Touch2D): void {
    callHandlers(this.onEnd, touch);
    this.listeners.tell('end', touch);
  }

  override onTouchCancel(touch: Touch2D): void {
    callHandlers(this.onCancel, touch);
    this.listeners.tell('cancel', touch);
  }
}

/** The node's own touch area, for listeners that code adds. */
export function touchAreaOf(node: Node): TouchArea {
  return node.getComponent(TouchArea) ?? node.addComponent(TouchArea);
}
