/*
 * Ties a Pixi view to the box of a node. Subclasses measure and build the view, `show` swaps it
 * into the node's 2D body, and `enabled` and `destroy` act on the view last shown.
 */
import type { Container } from 'pixi.js';
import type { Size } from '../host';
import type { Color } from '../math';
import { Body2D } from './body2d';
import { Deferred } from './deferred';
import { discard } from './discard';
import { type Size2D, sizeOf } from './size2d';

/** A component that shows something in the box of its node, below the node's children. */
export abstract class Picture extends Deferred {
  protected size!: Size2D;
  #view: Container | null = null;

  /** The size that the picture has by itself. */
  abstract measure(): Size;

  override onAttach(): void {
    this.size = sizeOf(this.node);
    this.size.contents = this;
    this.size.onChange(() => this.touch());
    super.onAttach();
  }

  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(enabled: boolean) {
    super.enabled = enabled;
    if (this.#view) this.#view.visible = enabled;
  }

  protected show(view: Container | null): void {
    if (view === this.#view || !(this.node.body instanceof Body2D)) return;
    this.node.body.replaceVisual(this.#view, view);
    this.#view = view;
    // A view swapped in while the component is disabled stays hidden.
    if (view) view.visible = this.enabled;
  }

  override destroy(): void {
    super.destroy();
    // Kept here because `show(null)` clears `#view`.
    const view = this.#view;
    this.show(null);
    if (view && !view.destroyed) discard(view);
  }

  override copyFrom(original: this): void {
    this.copyFields(original);
  }
}

/**
 * Packs the channels as 0xRRGGBB: 255, 217, 138 gives 0xffd98a. Channels must lie within 0 to 255,
 * or they spill into their neighbours.
 */
export const toTint = ({ r, g, b }: Color): number =>
  (Math.round(r) << 16) | (Math.round(g) << 8) | Math.round(b);
