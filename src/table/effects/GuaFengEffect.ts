import { Node3D, type Particles } from '../../engine/3d';
import { BaseTableEffect } from './BaseTableEffect';

/** A gust over a seat of the table. */
export class GuaFengEffect extends BaseTableEffect {
  static override readonly nodeType = Node3D;

  // Linked by the prefab.
  animationComp!: Particles;

  override init(): void {
    super.init();
    this.animationComp.enabled = true;
    this.play();
  }

  override play(): void {
    super.play();
    this.animationComp.play();
  }

  override done(): void {
    this.animationComp.enabled = false;
    super.done();
  }
}
