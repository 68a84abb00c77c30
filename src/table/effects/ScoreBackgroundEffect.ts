import { ScoreComposedTypeEnum } from '../../core/enums/ScoreComposedTypeEnum';
import { type Effect, type Label, type Node, type Opacity, stopTweens, tween } from '../../engine';
import { BaseTableEffect } from './BaseTableEffect';

/** Tells in the middle of the table that a crit or a shield card has acted. */
export class ScoreBackgroundEffect extends BaseTableEffect {
  override timeout = 2;

  // Linked by the prefab.
  baoJi!: Node;
  shiled!: Node;
  baoJiMultipleLabel!: Label;
  /** What pops up. */
  baoJiAnimationNode: Node | null = null;
  baoJiAnimationOpacity!: Opacity;
  baoJiSpine!: Effect;
  shiledSpine!: Effect;

  /** The values of the pop, for its tween. */
  get popOpacity(): number {
    return this.baoJiAnimationOpacity.value;
  }

  set popOpacity(value: number) {
    this.baoJiAnimationOpacity.value = value;
  }

  get popScale(): number {
    return this.baoJiAnimationNode?.scale.x ?? 1;
  }

  set popScale(scale: number) {
    this.baoJiAnimationNode?.setScale(scale);
  }

  override init(kind: ScoreComposedTypeEnum, multiple: number): void {
    super.init();
    // Below the amounts, which are there to be read.
    this.node.siblingIndex = 0;
    const isCrit = kind === ScoreComposedTypeEnum.CRIT;
    if (!isCrit && kind !== ScoreComposedTypeEnum.SHIELD) return;
    this.baoJi.active = isCrit;
    this.shiled.active = !isCrit;
    if (isCrit) this.baoJiMultipleLabel.string = `${multiple}`;
    (isCrit ? this.baoJiSpine : this.shiledSpine).play(0, 'animation');
    if (isCrit) this.play();
  }

  override play(): void {
    super.play();
    this.baoJiAnim();
  }

  baoJiAnim(): void {
    if (!this.baoJiAnimationNode) return;
    stopTweens(this);
    this.popScale = 2;
    this.popOpacity = 255;
    tween<ScoreBackgroundEffect>(this)
      .to(0.12, { popScale: 2 })
      .to(0.1, { popScale: 0.74 })
      .to(0.1, { popScale: 1 })
      .delay(0.3)
      .to(0.2, { popOpacity: 0.01 })
      .start();
  }

  override done(): void {
    super.done();
    this.baoJi.active = false;
    this.shiled.active = false;
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this);
  }
}
