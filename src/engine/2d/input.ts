import { contain } from '../errors';
import { host } from '../host';
import type { Vec2 } from '../math';
import type { Node } from '../node';
import { screen } from '../screen';
import { type Body2D, stage } from './body2d';
import { Label } from './label';
import { sizeOf } from './size2d';
import { type Touch2D, type TouchPhase, TouchTarget } from './touch';
import { TouchListeners } from './touchListeners';

const methods = {
  start: 'onTouchStart',
  move: 'onTouchMove',
  end: 'onTouchEnd',
  cancel: 'onTouchCancel',
} as const satisfies Record<TouchPhase, keyof TouchTarget>;

/** How far a finger may wander, in design units, before a scrolling window takes its touch. */
const TAKE_OVER = 10;
/** Milliseconds. No touch waits longer for a frame to end: an older time is missing, or was read from another clock. */
const LONGEST_DELAY = 1000;
/** CSS pixels. */
const FINGERTIP = 44;

/**
 * Brings touches to nodes. The topmost node under the finger owns the touch; only when there is none do the
 * listeners for the whole screen hear it. Should the owner hide while it is touched, they hear the rest.
 *
 * Positions are CSS pixels from the bottom left. Everything is delivered within the call, because a browser
 * allows sound and clipboard only there.
 */
class Input extends TouchListeners {
  /** What began before this, by the host's `elapsed`, presses nothing but what `isUrgent`. */
  quietUntil = 0;
  /** The same for a finger that is lifted there. */
  quietSpot = { covers: (_point: Vec2) => false, until: 0 };
  /** While a node hears that a finger was lifted: when that was, and where the second tap of a double one would be. */
  press: { time: number; covers: (point: Vec2) => boolean } | null = null;
  #begun = 0;
  #touch: Touch2D | null = null;
  #owner: Node | null = null;
  /** Nodes that hear the touch and let it pass on. */
  #hearers: Node[] = [];
  #isTaken = false;

  /** A finger is on the screen. */
  get isTouched(): boolean {
    return this.#touch !== null;
  }

  /** With the time at which it happened, where the host tells that: a long frame keeps touches waiting. */
  touchStart(x: number, y: number, time = host.elapsed()): void {
    if (this.#touch) this.touchCancel();
    const touch = at(x, y, null);
    this.#touch = touch;
    this.#begun = Math.max(time, host.elapsed() - LONGEST_DELAY);
    this.#isTaken = false;
    const nodes = nodesTouchedAt(touch.point);
    const owner = nodes.findIndex((node) => !letsPass(node));
    this.#owner = nodes[owner] ?? null;
    this.#hearers = owner < 0 ? nodes : nodes.slice(0, owner);
    for (const node of this.#hearers) deliver(node, 'start', touch);
    if (this.#owner) deliver(this.#owner, 'start', touch);
    else this.tell('start', touch);
  }

  touchMove(x: number, y: number): void {
    if (!this.#touch) return;
    const touch = this.#next(x, y);
    for (const node of this.#hearers) deliver(node, 'move', touch);
    this.#takeOver(touch);
    this.#pass('move', touch);
  }

  touchEnd(x: number, y: number): void {
    if (!this.#touch) return;
    this.#finish('end', this.#next(x, y));
  }

  touchCancel(): void {
    if (this.#touch) this.#finish('cancel', this.#touch);
  }

  /** The next finger comes down. Only a key is pressed by that; all else stays with the first one, and this is false. */
  pressKey(): boolean {
    const isKey = this.#owner && targets(this.#owner).some((target) => target.isKey);
    if (!this.#touch || !isKey) return false;
    this.#finish('end', this.#touch);
    return true;
  }

  /** The wheel of a mouse moves the window that a finger would, by so many CSS pixels to the right and down. */
  wheel(x: number, y: number, right: number, down: number): void {
    const under = nodesUnder(screen.toDesign(x, y)).find((node) => !letsPass(node));
    windowAround(under, right, down)?.onWheel?.(right / screen.scale, down / screen.scale);
  }

  #next(x: number, y: number): Touch2D {
    const touch = at(x, y, this.#touch);
    this.#touch = touch;
    return touch;
  }

  #finish(phase: 'end' | 'cancel', touch: Touch2D): void {
    const { covers, until } = this.quietSpot;
    const quietUntil = Math.max(this.quietUntil, covers(touch.point) ? until : 0);
    const isHeard = (node: Node) => this.#begun >= quietUntil || isUrgent(node);
    const lifted = (node: Node) => (isHeard(node) && isReached(node, touch.point) ? phase : 'cancel');
    const hearers = this.#hearers;
    this.#hearers = [];
    this.#touch = null;
    for (const node of hearers) deliver(node, lifted(node), touch);
    this.press = this.#owner && { time: host.elapsed(), covers: placeOf(this.#owner, touch.point) };
    this.#pass(this.#owner?.isAwake ? lifted(this.#owner) : phase, touch);
    this.press = null;
    this.#owner = null;
  }

  #pass(phase: TouchPhase, touch: Touch2D): void {
    if (this.#owner?.isAwake) deliver(this.#owner, phase, touch);
    else this.tell(phase, touch);
  }

  /** A scrolling window around the owner gets the touch of a finger that wanders. */
  #takeOver(touch: Touch2D): void {
    if (this.#isTaken || !this.#owner?.isAwake) return;
    const moveX = (touch.location.x - touch.startLocation.x) / screen.scale;
    const moveY = (touch.location.y - touch.startLocation.y) / screen.scale;
    if (Math.hypot(moveX, moveY) < TAKE_OVER) return;
    const taker = windowAround(this.#owner, moveX, moveY)?.node;
    if (!taker) return;
    this.#isTaken = true;
    if (taker === this.#owner) return;
    deliver(this.#owner, 'cancel', touch);
    this.#owner = taker;
    deliver(taker, 'start', touch);
  }
}

export const input = new Input();

function at(x: number, y: number, last: Touch2D | null): Touch2D {
  const from = last?.location ?? { x, y };
  return {
    location: { x, y },
    startLocation: last?.startLocation ?? { x, y },
    delta: { x: x - from.x, y: y - from.y },
    uiLocation: { x: x / screen.scale, y: y / screen.scale },
    point: screen.toDesign(x, y),
  };
}

const targets = (node: Node): TouchTarget[] =>
  node.components.filter((part): part is TouchTarget => part instanceof TouchTarget && part.isLive);

const letsPass = (node: Node): boolean => targets(node).every((target) => target.passThrough);

/** The innermost scrolling window, from a node upwards, whose content can go that way. */
function windowAround(inner: Node | undefined, movedX: number, movedY: number): TouchTarget | undefined {
  for (let node: Node | null | undefined = inner; node; node = node.parent) {
    const taker = targets(node).find((target) => target.takesOver?.(movedX, movedY));
    if (taker) return taker;
  }
}

function deliver(node: Node, phase: TouchPhase, touch: Touch2D): void {
  for (const target of targets(node)) {
    contain(`${target.constructor.name}.${methods[phase]}`, () => target[methods[phase]]?.(touch));
  }
}

const isUrgent = (node: Node): boolean => targets(node).some((target) => target.isUrgent);

const meetsFinger = (node: Node): boolean => targets(node).some((target) => target.meetsFinger);

/** Whether the point lies in the node's box, or on a caption of its own that reaches out of it. */
function isHit(node: Node, point: Vec2): boolean {
  const size = sizeOf(node);
  if (size.contains(point)) return true;
  // A pressed button is drawn smaller, and its caption must not slip away from the finger.
  const { zoom } = node.body as Body2D;
  const { x, y } = size.toLocal(point);
  const atRest = size.toWorld({ x: x * zoom, y: y * zoom });
  return node.children.some(
    (child) => child.active && child.getComponent(Label) && sizeOf(child).contains(atRest),
  );
}

/** Whether the node is hit. A button's box is at least as large as a fingertip. */
function isReached(node: Node, point: Vec2): boolean {
  return isHit(node, point) || (meetsFinger(node) && reachOf(node)(point));
}

/** All of a button. Of anything else, which may be as large as the screen, a fingertip. */
function placeOf(node: Node, { x, y }: Vec2): (point: Vec2) => boolean {
  if (meetsFinger(node)) return reachOf(node);
  return (point) => Math.hypot(point.x - x, point.y - y) * screen.scale <= FINGERTIP;
}

/** The node's box as it is now, at least as large as a fingertip. */
function reachOf(node: Node): (point: Vec2) => boolean {
  const size = sizeOf(node);
  const from = size.toWorld({ x: size.left, y: size.bottom });
  const to = size.toWorld({ x: size.right, y: size.top });
  const isWithin = (axis: 'x' | 'y', point: Vec2) => {
    const length = Math.abs(to[axis] - from[axis]);
    const distance = Math.abs(point[axis] - (from[axis] + to[axis]) / 2);
    return length > 0 && distance <= Math.max(length, FINGERTIP / screen.scale) / 2;
  };
  return (point) => isWithin('x', point) && isWithin('y', point);
}

/** A button that is hit keeps its touch; only otherwise does a small one nearby get it. */
function nodesTouchedAt(point: Vec2): Node[] {
  const hit = nodesUnder(point);
  const owner = hit.find((node) => !letsPass(node));
  return owner && meetsFinger(owner) ? hit : nodesUnder(point, isReached);
}

/** Touchable nodes under the point, the topmost first. */
function nodesUnder(point: Vec2, covers = isHit): Node[] {
  const nodes = new Set<Node>();
  for (const { node } of TouchTarget.live) {
    if (!nodes.has(node) && covers(node, point) && isInWindow(node, point)) nodes.add(node);
  }
  const order = new Map([...nodes].map((node) => [node, drawingOrder(node)]));
  return [...nodes].sort((a, b) => compare(order.get(b) as number[], order.get(a) as number[]));
}

function isInWindow(node: Node, point: Vec2): boolean {
  for (let above = node.parent; above; above = above.parent) {
    if (targets(above).some((target) => target.clips) && !sizeOf(above).contains(point)) return false;
  }
  return true;
}

/** The node's places among its siblings, from the stage down. */
function drawingOrder(node: Node): number[] {
  const passes = [stage.backdrop, stage.scene, stage.persistent];
  const order: number[] = [];
  let { view } = node.body as Body2D;
  while (view.parent && !passes.includes(view)) {
    order.unshift(view.parent.getChildIndex(view));
    view = view.parent;
  }
  order.unshift(passes.indexOf(view));
  return order;
}

/** A child is drawn above its parent. */
function compare(a: number[], b: number[]): number {
  const differs = a.findIndex((place, i) => place !== b[i]);
  return differs < 0 ? a.length - b.length : a[differs] - (b[differs] ?? -1);
}
