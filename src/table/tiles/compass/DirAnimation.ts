import { Component, stopTweens, tween } from '../../../engine';
import type { Mesh } from '../../../engine/3d';

/** The lights of the compass blink. They share one material, so one of them stands for all. */
export class DirAnimation extends Component {
  // Linked by the scene.
  dirNode!: Mesh;

  readonly #color = { r: 255, g: 255, b: 255, a: 255 };

  override start(): void {
    const { material } = this.dirNode;
    if (!material) return;
    const show = () => {
      material.mainColor = this.#color;
    };
    tween(this.#color)
      .to(0.5, { a: 0.1 }, { onUpdate: show })
      .to(0.5, { a: 255 }, { onUpdate: show })
      .forever()
      .start();
  }

  /** A colour doesn't end with its scene. */
  override onDestroy(): void {
    stopTweens(this.#color);
  }
}
