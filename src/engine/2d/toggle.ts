import { Component } from '../component';
import { callHandlers, type Handlers } from '../handler';
import type { Node } from '../node';
import { Button } from './button';
import type { Touch2D } from './touch';

/**
 * A button that is on or off.
 *
 * `<Toggle isChecked whenOn={<Sprite … />} whenOff={<Sprite … />} onCheck={on(view, 'switchSound')} />`
 *
 * Assigning `isChecked` tells nobody. Only a press, or `check()`, calls handlers.
 */
export class Toggle extends Button {
  /** Called with the toggle, for each one that a press has changed; the one switched off comes first. */
  onCheck: Handlers = null;
  #isChecked = false;
  #whenOn: Node | null = null;
  #whenOff: Node | null = null;

  get isChecked(): boolean {
    return this.#isChecked;
  }

  set isChecked(isChecked: boolean) {
    this.#change(isChecked);
  }

  /** Switches it on as a press would. */
  check(): void {
    for (const toggle of this.#change(true)) callHandlers(toggle.onCheck, toggle);
  }

  /** Shown only while it is on. */
  get whenOn(): Node | null {
    return this.#whenOn;
  }

  set whenOn(node: Node | null) {
    this.#whenOn = node;
    this.#show();
  }

  /** Shown only while it is off. */
  get whenOff(): Node | null {
    return this.#whenOff;
  }

  set whenOff(node: Node | null) {
    this.#whenOff = node;
    this.#show();
  }

  override onAttach(): void {
    this.#show();
  }

  protected override press(touch: Touch2D): void {
    const changed = this.#change(!this.#isChecked);
    for (const toggle of changed) callHandlers(toggle.onCheck, toggle);
    super.press(touch);
  }

  /** Gives the toggles that are different now. */
  #change(isChecked: boolean): Toggle[] {
    const group = this.#group;
    // The one that is on leaves only when another one takes its place.
    if (group && !isChecked) return [];
    const changed = (group?.items ?? []).filter((toggle) => toggle !== this && toggle.#isChecked);
    if (isChecked !== this.#isChecked) changed.push(this);
    for (const toggle of changed) {
      toggle.#isChecked = toggle === this && isChecked;
      toggle.#show();
    }
    return changed;
  }

  get #group(): ToggleGroup | null {
    for (let node = this.node?.parent; node; node = node.parent) {
      const group = node.getComponent(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  #show(): void {
    if (!this.node) return;
    for (const [node, isShown] of [
      [this.#whenOn, this.#isChecked],
      [this.#whenOff, !this.#isChecked],
    ] as const) {
      if (!node) continue;
      node.active = isShown;
      if (!node.parent) this.node.addChild(node);
    }
  }
}

/** Of the toggles below it, exactly one is on: `<ToggleGroup><Toggle … /><Toggle … /></ToggleGroup>`. */
export class ToggleGroup extends Component {
  get items(): Toggle[] {
    return this.node.getComponentsInChildren(Toggle);
  }

  override onLoad(): void {
    const { items } = this;
    const chosen = items.find((toggle) => toggle.isChecked) ?? items[0];
    if (chosen) chosen.isChecked = true;
  }
}
