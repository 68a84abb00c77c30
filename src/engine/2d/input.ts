import { contain } from '../errors';
import { host } from '../host';
import { clamp, type Vec2 } from '../math';
import type { Node } from '../node';
import { screen } from '../screen';
import { stage3D } from '../stage3d';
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

/** CSS pixels that a finger may wander before a scrolling window takes its touch. */
const TAKE_OVER = 10;
/** CSS pixels beside a button that are meant for it, when nothing else there answers or the finger has slipped off. */
const BESIDE = 12;
/** Milliseconds. No touch waits longer for a frame to end: an older time is missing, or was read from another clock. */
const LONGEST_DELAY = 1000;
/** CSS pixels. */
const FINGERTIP = 44;

/** One that is on the screen, or the mouse. */
interface Finger {
  readonly id: number;
  touch: Touch2D;
  owner: Node | null;
  /** What lies under it: the owner may stand right beside that. */
  readonly hit: Node | undefined;
  /** Whether a point lies on the button that it holds, or right beside: as that stood before it was pressed. */
  readonly holds: (point: Vec2) => boolean;
  /** Nodes that hear the touch and let it pass on. */
  readonly hearers: Node[];
  isTaken: boolean;
  /** Another one has pressed something meanwhile: from now on, this one can only drag. */
  isResting: boolean;
}

/**
 * Brings touches to nodes. The topmost node under the finger owns the touch; only when there is none do the
 * listeners for the whole screen hear it. Should the owner hide while it is touched, they hear the rest.
 *
 * Each finger has a touch of its own, so one that rests on the glass is in nobody's way. Of two buttons that are held
 * at once, though, only the one let go first is pressed, whoever scrolls a list has all of it, and the listeners for the
 * whole screen hear one finger at a time: the last, unless another one drags something.
 *
 * Positions are CSS pixels from the bottom left. Everything is delivered within the call, because a browser
 * allows sound and clipboard only there.
 */
class Input extends TouchListeners {
  /** What began before this, by the host's `elapsed`, presses nothing but what `isUrgent`. */
  quietUntil = 0;
  /** The same for the second half of a double tap, lifted there. The listeners for the whole screen hear no end of it. */
  quietSpot = { covers: (_point: Vec2) => false, until: 0 };
  /** While a node hears that a finger was lifted: when that was, and where the second tap of a double one would be. */
  press: { time: number; covers: (point: Vec2) => boolean } | null = null;
  readonly #fingers = new Map<number, Finger>();
  /** The one that the listeners for the whole screen hear. */
  #told: Finger | null = null;

  /** A finger is on the screen. */
  get isTouched(): boolean {
    return this.#fingers.size > 0;
  }

  /** With the time at which it happened, where the host tells that: a long frame keeps touches waiting. */
  touchStart(x: number, y: number, time = host.elapsed(), id = 0): void {
    this.touchCancel(id);
    for (const finger of this.#fingers.values()) if (isKey(finger.owner)) this.#finish('end', finger);
    const touch = at(x, y, notLongAgo(time));
    const found = findOwner(touch.point);
    const { owner, hearers } = found;
    if (!owner && this.#told) {
      if (isDrag(this.#told.touch)) return;
      this.touchCancel(this.#told.id);
    }
    const way = owner && isButton(owner) ? wayTo(owner) : () => Infinity;
    const holds = (point: Vec2) => way(point) <= BESIDE;
    const finger: Finger = { id, touch, ...found, holds, isTaken: false, isResting: false };
    this.#fingers.set(id, finger);
    for (const node of hearers) deliver(node, 'start', touch);
    if (owner) deliver(owner, 'start', touch);
    else this.tell('start', touch);
    if (!owner?.isAwake) this.#told = finger;
  }

  touchMove(x: number, y: number, id = 0): void {
    const finger = this.#fingers.get(id);
    if (!finger) return;
    finger.touch = at(x, y, finger.touch.begun, finger.touch);
    for (const node of finger.hearers) deliver(node, 'move', finger.touch);
    this.#takeOver(finger);
    this.#pass('move', finger);
  }

  touchEnd(x: number, y: number, time = host.elapsed(), id = 0): void {
    const finger = this.#fingers.get(id);
    if (!finger) return;
    finger.touch = { ...at(x, y, finger.touch.begun, finger.touch), lifted: notLongAgo(time) };
    this.#finish('end', finger);
  }

  /** Of one finger, or of all. */
  touchCancel(id?: number): void {
    for (const finger of this.#fingers.values()) {
      if (id === undefined || id === finger.id) this.#finish('cancel', finger);
    }
  }

  /** The wheel of a mouse moves the window that a finger would, by so many CSS pixels to the right and down. */
  wheel(x: number, y: number, right: number, down: number): void {
    const under = ownerAt(screen.toDesign(x, y));
    windowAround(under, right, down)?.onWheel?.(right / screen.scale, down / screen.scale);
  }

  #finish(phase: 'end' | 'cancel', finger: Finger): void {
    const { owner, touch, holds } = finger;
    const { point } = touch;
    const { covers, until } = this.quietSpot;
    const isSecondTap = covers(point) && touch.begun < until && !isDrag(touch);
    const isNoTap = isSecondTap || (finger.isResting && !isDrag(touch));
    const isHeard = (node: Node) => (!isSecondTap && touch.begun >= this.quietUntil) || isUrgent(node);
    const isReached = (node: Node) => isHit(node, point) || (node === owner && holds(point));
    const lifted = (node: Node) => (isHeard(node) && isReached(node) ? phase : 'cancel');
    this.#fingers.delete(finger.id);
    for (const node of finger.hearers) deliver(node, lifted(node), touch);
    const told = owner?.isAwake ? lifted(owner) : isNoTap ? 'cancel' : phase;
    const isPress = owner !== null && isButton(owner);
    // A tap on the table presses too, but may end while another finger is about to press a button.
    if (told === 'end' && (isPress || !owner)) this.#letOthersGo(isPress ? Infinity : touch.begun);
    // What is no button may be as large as the screen.
    const isThere = (next: Vec2) => (isPress ? holds(next) : pixels(next, point) <= FINGERTIP);
    this.press = owner && { time: host.elapsed(), covers: isThere };
    this.#pass(told, finger);
    this.press = null;
    if (this.#told === finger) this.#told = null;
  }

  /** What another finger rests on is not pressed as well, unless the player must answer in time. */
  #letOthersGo(before: number): void {
    for (const finger of this.#fingers.values()) {
      const { owner, touch } = finger;
      const isKept = touch.begun >= before || isDrag(touch) || (owner && isUrgent(owner));
      if (isKept) continue;
      if (owner?.isAwake) this.#finish('cancel', finger);
      else finger.isResting = true;
    }
  }

  #pass(phase: TouchPhase, finger: Finger): void {
    if (finger.owner?.isAwake) {
      deliver(finger.owner, phase, finger.touch);
      return;
    }
    this.#told ??= finger;
    if (this.#told === finger) this.tell(phase, finger.touch);
  }

  /** A scrolling window under the finger gets the touch when that wanders. */
  #takeOver(finger: Finger): void {
    const { owner, touch } = finger;
    if (finger.isTaken || !owner?.isAwake || wayOf(touch) < TAKE_OVER) return;
    const { location, startLocation } = touch;
    const window = windowAround(finger.hit, location.x - startLocation.x, location.y - startLocation.y);
    if (!window) return;
    finger.isTaken = true;
    for (const other of this.#fingers.values()) {
      const isInside = other !== finger && findAbove(other.owner, (target) => target === window);
      if (isInside) this.#finish('cancel', other);
    }
    deliver(owner, 'cancel', touch);
    finger.owner = window.node;
    deliver(window.node, 'start', touch);
  }
}

export const input = new Input();

const notLongAgo = (time: number): number => Math.max(time, host.elapsed() - LONGEST_DELAY);

function at(x: number, y: number, begun: number, last?: Touch2D): Touch2D {
  const from = last?.location ?? { x, y };
  return {
    begun,
    lifted: Infinity,
    location: { x, y },
    startLocation: last?.startLocation ?? { x, y },
    delta: { x: x - from.x, y: y - from.y },
    uiLocation: { x: x / screen.scale, y: y / screen.scale },
    point: screen.toDesign(x, y),
  };
}

/** CSS pixels from where the finger came down to where it is. */
const wayOf = ({ location, startLocation }: Touch2D): number =>
  Math.hypot(location.x - startLocation.x, location.y - startLocation.y);

/** Fingers that rest wander too. */
const isDrag = (touch: Touch2D): boolean => wayOf(touch) > FINGERTIP;

const targets = (node: Node): TouchTarget[] =>
  node.components.filter((part): part is TouchTarget => part instanceof TouchTarget && part.isLive);

const letsPass = (node: Node): boolean => targets(node).every((target) => target.passThrough);
const isUrgent = (node: Node): boolean => targets(node).some((target) => target.isUrgent);
const isKey = (node: Node | null): boolean => node !== null && targets(node).some((target) => target.isKey);
const isButton = (node: Node): boolean => targets(node).some((target) => target.meetsFinger);

/** The innermost part of this kind, from a node upwards. */
function findAbove(
  inner: Node | null | undefined,
  isWanted: (part: TouchTarget) => boolean,
): TouchTarget | undefined {
  for (let node = inner; node; node = node.parent) {
    const found = targets(node).find(isWanted);
    if (found) return found;
  }
}

/** The scrolling window whose content can go that way. */
const windowAround = (inner: Node | undefined, movedX: number, movedY: number): TouchTarget | undefined =>
  findAbove(inner, (target) => target.takesOver?.(movedX, movedY) ?? false);

function deliver(node: Node, phase: TouchPhase, touch: Touch2D): void {
  for (const target of targets(node)) {
    contain(`${target.constructor.name}.${methods[phase]}`, () => target[methods[phase]]?.(touch));
  }
}

const captionsOf = (node: Node): Node[] =>
  node.children.filter((child) => child.active && child.getComponent(Label));

/** Whether the point lies in the node's box, or on a caption of its own that reaches out of it. */
const isHit = (node: Node, point: Vec2): boolean =>
  [node, ...captionsOf(node)].some((part) => sizeOf(part).contains(point));

/** How many CSS pixels beside a button or its captions, as they are now, a point lies. A small one counts as a fingertip. */
function wayTo(button: Node): (point: Vec2) => number {
  const boxes = [boxOf(button, FINGERTIP / screen.scale), ...captionsOf(button).map((it) => boxOf(it))];
  return (point) => Math.min(...boxes.map((box) => pixels(nearestIn(box, point), point)));
}

interface Box {
  from: Vec2;
  to: Vec2;
}

/** Where a node stands now, in design units, and at least so large. */
function boxOf(node: Node, least = 0): Box {
  const size = sizeOf(node);
  const a = size.toWorld({ x: size.left, y: size.bottom });
  const b = size.toWorld({ x: size.right, y: size.top });
  const side = (axis: 'x' | 'y', sign: number) =>
    (a[axis] + b[axis] + sign * Math.max(least, Math.abs(a[axis] - b[axis]))) / 2;
  return { from: { x: side('x', -1), y: side('y', -1) }, to: { x: side('x', 1), y: side('y', 1) } };
}

const nearestIn = ({ from, to }: Box, { x, y }: Vec2): Vec2 => ({
  x: clamp(x, from.x, to.x),
  y: clamp(y, from.y, to.y),
});

const pixels = (a: Vec2, b: Vec2): number => Math.hypot(a.x - b.x, a.y - b.y) * screen.scale;

/** What is hit has the touch. When that does nothing by itself, the nearest button right beside the finger gets it. */
function findOwner(point: Vec2): Pick<Finger, 'owner' | 'hit' | 'hearers'> {
  const nodes = nodesUnder(point);
  const place = nodes.findIndex((node) => !letsPass(node));
  const hit = nodes[place];
  const hearers = place < 0 ? nodes : nodes.slice(0, place);
  const answers = hit ? targets(hit).some((target) => target.answers) : isTableHit(point);
  const gliding = findAbove(hit, (target) => target.isMoving)?.node;
  const owner = gliding ?? (answers ? hit : buttonBeside(point, hit)) ?? hit ?? null;
  return { owner, hit, hearers };
}

const isTableHit = (point: Vec2): boolean => {
  const { x, y } = screen.toPixels(point);
  return stage3D?.isHit(x, y) ?? false;
};

/** It has to be seen there: above what the finger has hit, and not under anything else. */
function buttonBeside(point: Vec2, hit: Node | undefined): Node | undefined {
  const isSeen = (button: Node) => {
    const edge = nearestIn(boxOf(button), point);
    const inside = { x: edge.x + (edge.x - point.x) / 9, y: edge.y + (edge.y - point.y) / 9 };
    return ownerAt(inside) === button && (!hit || isAbove(button, hit));
  };
  const buttons = [...new Set([...TouchTarget.live].map(({ node }) => node))].filter(isButton);
  return buttons
    .map((button) => ({ button, way: wayTo(button)(point) }))
    .filter(({ way }) => way <= BESIDE)
    .sort((a, b) => a.way - b.way)
    .find(({ button }) => isSeen(button))?.button;
}

const ownerAt = (point: Vec2): Node | undefined => nodesUnder(point).find((node) => !letsPass(node));

/** Touchable nodes under the point, the topmost first. */
function nodesUnder(point: Vec2): Node[] {
  const nodes = new Set<Node>();
  for (const { node } of TouchTarget.live) {
    if (!nodes.has(node) && isHit(node, point) && isInWindow(node, point)) nodes.add(node);
  }
  const order = new Map([...nodes].map((node) => [node, drawingOrder(node)]));
  return [...nodes].sort((a, b) => compare(order.get(b) as number[], order.get(a) as number[]));
}

const isAbove = (a: Node, b: Node): boolean => compare(drawingOrder(a), drawingOrder(b)) > 0;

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
