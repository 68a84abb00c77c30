import type { Component } from './component';
import { contain, reportError } from './errors';
import type { Node } from './node';
import { ComponentTimers } from './timers';
import { Tweens } from './tween';

type Hook = 'onLoad' | 'onEnable' | 'start' | 'update' | 'lateUpdate' | 'onDisable' | 'onDestroy';

/**
 * Runs the hooks of every component in their order, one frame after the other.
 *
 * What is activated inside a frame gets its `start` and first `update` in the next one.
 */
export class Director {
  readonly timers = new ComponentTimers();
  readonly tweens = new Tweens();
  /** Clips and effects: they move after the tweens. */
  readonly motions: Array<(dt: number) => void> = [];
  /** Run at the end of each frame: layout, then drawing. */
  readonly afterFrame: Array<(dt: number) => void> = [];

  frame = 0;
  /** The last one that was drawn. */
  drawnFrame = 0;

  /** Live components in the order of activation; a gap is one that was switched off. */
  #live: Array<Component | null> = [];
  #gaps = 0;

  step(dt: number): void {
    this.frame++;
    this.timers.beginFrame(this.frame);
    this.tweens.beginFrame(this.frame);
    if (this.#gaps > 0) {
      this.#live = this.#live.filter((component) => component !== null);
      this.#gaps = 0;
    }
    const present = this.#live.length;
    this.#update(this.#live, present, dt);
    this.timers.advance(dt);
    this.tweens.advance(dt);
    for (const move of this.motions) move(dt);
    for (let i = 0; i < present; i++) {
      const component = this.#live[i];
      if (component?.lateUpdate) this.#call(component, 'lateUpdate', dt);
    }
    for (const run of this.afterFrame) contain('end of frame', () => run(dt));
  }

  /** For a view that opens within a frame: its `start` and first `update` come at once, so that it is never drawn blank. */
  begin(node: Node): void {
    const woken = [...node.walk()].flatMap(({ components }) =>
      components.filter(({ isLive, isStarted }) => isLive && !isStarted),
    );
    this.#update(woken, woken.length, 0);
  }

  #update(components: ReadonlyArray<Component | null>, count: number, dt: number): void {
    for (let i = 0; i < count; i++) {
      const component = components[i];
      if (!component?.isLive || component.isStarted) continue;
      component.isStarted = true;
      this.#call(component, 'start');
    }
    for (let i = 0; i < count; i++) {
      const component = components[i];
      if (component?.isLive && component.update && (component.constructor as typeof Component).ticks) {
        this.#call(component, 'update', dt);
      }
    }
  }

  /** Wakes a node whose parent is awake: first every `onLoad` below it, then every `onEnable`. */
  activate(node: Node): void {
    // The root of the game leaves its scene while it loads, so the second walk goes by what the first one woke.
    const woken: Node[] = [];
    this.#load(node, woken);
    for (const each of woken) this.#enableAll(each);
  }

  activateComponent(component: Component): void {
    this.#loadComponent(component);
    if (component.node.isAwake && component.enabled) this.enable(component);
  }

  /** All fall asleep before the first hook runs, so that nothing a hook adds or switches on below wakes again. */
  deactivate(node: Node): void {
    const asleep = [...node.walk()].filter((below) => below.isAwake);
    for (const below of asleep) below.isAwake = false;
    for (const below of asleep) {
      for (const component of [...below.components]) if (!below.isAwake) this.disable(component);
    }
  }

  enable(component: Component): void {
    if (component.isLive || component.isDestroyed) return;
    if (!component.isLoaded) this.#loadComponent(component);
    component.isLive = true;
    this.#live.push(component);
    this.#call(component, 'onEnable');
  }

  disable(component: Component): void {
    if (!component.isLive) return;
    component.isLive = false;
    const at = this.#live.indexOf(component);
    if (at >= 0) {
      this.#live[at] = null;
      this.#gaps++;
    }
    this.#call(component, 'onDisable');
  }

  destroy(component: Component): void {
    if (component.isDestroyed) return;
    this.disable(component);
    component.isDestroyed = true;
    this.timers.remove(component);
    if (component.isLoaded) this.#call(component, 'onDestroy');
  }

  get liveComponents(): number {
    return this.#live.length - this.#gaps;
  }

  #load(node: Node, woken: Node[]): void {
    if (node.isDestroyed || !node.active) return;
    node.isAwake = true;
    woken.push(node);
    for (const component of [...node.components]) {
      // An earlier component may have switched the node off: then nothing here or below it wakes.
      if (!node.isAwake) return;
      this.#loadComponent(component);
    }
    for (const child of [...node.children]) {
      if (!node.isAwake) return;
      if (!child.isAwake) this.#load(child, woken);
    }
  }

  #enableAll(node: Node): void {
    for (const component of [...node.components]) {
      if (!node.isAwake) return;
      if (component.enabled) this.enable(component);
    }
  }

  #loadComponent(component: Component): void {
    if (component.isLoaded || component.isDestroyed) return;
    component.isLoaded = true;
    this.#call(component, 'onLoad');
  }

  #call(component: Component, hook: Hook, dt?: number): void {
    try {
      (component[hook] as ((dt?: number) => void) | undefined)?.(dt);
    } catch (error) {
      reportError(`${component.constructor.name}.${hook}`, error);
    }
  }
}

export const director = new Director();
