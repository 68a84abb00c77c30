import { director } from './director';
import type { Node } from './node';

/**
 * Behaviour on a node. Every hook is optional; the engine calls it through the instance each time, so a
 * method replaced at run time counts at once.
 *
 * A component may also be built without a node; then it gets no hooks.
 */
export class Component {
  /** False in a class whose `update` somebody else calls. */
  static ticks = true;
  /** The kind of node that a JSX element of this class makes; the interface's when there is none. */
  static readonly nodeType?: new (
    name: string,
  ) => Node;

  node!: Node;

  /** Engine state: `onLoad` has run. */
  isLoaded = false;
  /** Engine state: between `onEnable` and `onDisable`. */
  isLive = false;
  /** Engine state: `start` has run. */
  isStarted = false;
  isDestroyed = false;

  #enabled = true;

  get enabled(): boolean {
    return this.#enabled;
  }

  set enabled(enabled: boolean) {
    if (enabled === this.#enabled || this.isDestroyed) return;
    this.#enabled = enabled;
    if (!this.node) return;
    if (enabled && this.node.isAwake) director.enable(this);
    else if (!enabled) director.disable(this);
  }

  /** For the engine's own components: the node is known, and none of its hooks has run. */
  onAttach?(): void;
  /** Once in life, when the node first becomes active. */
  onLoad?(): void;
  onEnable?(): void;
  /** Once, at the start of the frame after the first `onEnable`. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  /** Follows every `onEnable`, whatever ended the component's life. */
  onDisable?(): void;
  onDestroy?(): void;

  /** For copies of a live node: takes over the look of `_original`. */
  copyFrom?(_original: this): void;

  /** Calls back once after so many seconds of frame time, at the earliest in the next frame. */
  scheduleOnce(run: () => void, seconds = 0): void {
    director.timers.add(this, run, seconds, false);
  }

  /** Calls back every so many seconds of frame time. */
  schedule(run: () => void, seconds = 0): void {
    director.timers.add(this, run, seconds, true);
  }

  unschedule(run: () => void): void {
    director.timers.remove(this, run);
  }

  unscheduleAll(): void {
    director.timers.remove(this);
  }

  getComponent<T extends Component>(type: ComponentClass<T>): T | null {
    return this.node.getComponent(type);
  }

  destroy(): void {
    if (this.isDestroyed) return;
    this.node?.dropComponent(this);
    director.destroy(this);
  }
}

/** Also fits abstract classes and base classes whose constructors take arguments. */
// biome-ignore lint/suspicious/noExplicitAny: any constructor will do, only the instance type matters
export type ComponentClass<T extends Component> = abstract new (...args: any[]) => T;
