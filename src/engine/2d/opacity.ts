/*
 * Keeps an opacity value and writes it to the alpha of the node's 2D view, both when it changes
 * and when the component is attached.
 */
import { Component } from '../component';
import { clamp } from '../math';
import { Body2D } from './body2d';

/** Makes a node and all below it translucent: `tween(opacityOf(node)).to(0.3, { value: 0 }).start()`. */
export class Opacity extends Component {
  #value = 255;

  /** 0 to 255; fractions count. */
  get value(): number {
    return this.#value;
  }

  set value(value: number) {
    if (value === this.#value) return;
    this.#value = value;
    this.onAttach();
  }

  override onAttach(): void {
    // Only the alpha is clamped: a value of 300 stays 300 but shows as 1.
    if (this.node?.body instanceof Body2D) this.node.body.view.alpha = clamp(this.#value / 255, 0, 1);
  }

  override copyFrom(original: Opacity): void {
    this.value = original.value;
  }
}

export function opacityOf(node: Opacity['node']): Opacity {
  return node.getComponent(Opacity) ?? node.addComponent(Opacity);
}
