import type { WebGLRenderer } from 'pixi.js';

/**
 * The 3D picture between backdrop and interface. The 3D kit registers itself here when the table's code has
 * loaded; until then no frame knows of it.
 */
export interface Stage3D {
  /** Does a part of what the first picture takes, once a frame. True when it can be drawn. */
  getReady(renderer: WebGLRenderer): boolean;
  /** Draws backdrop and 3D picture into the interface renderer's own context. */
  render(renderer: WebGLRenderer, drawBackdrop: () => void): void;
  /** Whether something that can be touched is seen there, in CSS pixels from the bottom left. */
  isHit(x: number, y: number): boolean;
}

export let stage3D: Stage3D | null = null;

export function setStage3D(next: Stage3D | null): void {
  stage3D = next;
}
