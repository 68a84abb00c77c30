import { LogUtil } from '../../core/log/LogUtil';
import { type Effect, EffectData, isValid, opacityOf, resources, stopTweens, tween } from '../../engine';
import { BaseTableEffect } from './BaseTableEffect';

/** Fetches a drawing, plays one of its animations and ends with it. */
export class SpineEffect extends BaseTableEffect {
  // Linked by the prefab.
  spine!: Effect;

  _animationName = '';
  _isLoaded = false;

  override init(path: string, animationName: string, scale = 1): void {
    super.init();
    this.node.scale = scale;
    stopTweens(opacityOf(this.node));
    opacityOf(this.node).value = 255;
    this._animationName = animationName;
    this._isLoaded = false;
    this.spine.enabled = false;
    resources.load(path, EffectData, null, (error, data) => {
      if (!isValid(this)) return;
      if (data) this.#show(data);
      else {
        LogUtil.error(`未获取到对应spine${path}`, error);
        // Otherwise it would be asked to play for ever.
        this.done();
      }
    });
  }

  /** Its manager asks in every frame until the drawing is there. */
  override play(): void {
    if (!this._isLoaded) return;
    super.play();
    this.spine.enabled = true;
    this.spine.onComplete(() => this.done());
    this.spine.play(0, this._animationName);
  }

  /** Fades before its end, as another call comes in its place. */
  giveWay(): void {
    if (!this._isLoaded) return;
    tween(opacityOf(this.node))
      .to(0.15, { value: 0 })
      .call(() => this.done())
      .start();
  }

  override done(): void {
    super.done();
    this.spine.onComplete(null);
    this.spine.drop();
  }

  #show(data: EffectData): void {
    this.spine.drop();
    this._isLoaded = true;
    this.spine.data = data;
    this.play();
  }
}
