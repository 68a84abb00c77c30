import { CommonPool } from '../../core/assets/CommonPool';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { EffectStateEnum } from '../../core/ui/effect/TimedEffect';
import { Component, isValid, type Node, type Vec3 } from '../../engine';
import { BaseTableEffect } from './BaseTableEffect';

/** Plays effects at the places around the table: fetches them, steps them and takes them back. */
export abstract class EffectSeats extends Component {
  // Linked by the prefab.
  upSeat: Node | null = null;
  bottomSeat: Node | null = null;
  leftSeat: Node | null = null;
  rightSeat: Node | null = null;
  centerSeat: Node | null = null;

  readonly _effectPool = new CommonPool();
  /** Those that run, in the order of their start. */
  readonly _effectList: BaseTableEffect[] = [];

  /** Plays an effect of the kind at a position in this node's space. */
  abstract showEffect(kind: number, position: Vec3, ...args: unknown[]): void;

  /** A seat that somebody has just left has no direction any more; what was meant for it is not shown. */
  showEffectWithDir(kind: number, direction: DirectionEnum, ...args: unknown[]): void {
    const position = this.getPosByDir(direction);
    if (position) this.showEffect(kind, position, ...args);
  }

  getPosByDir(direction: DirectionEnum): Vec3 | undefined {
    switch (direction) {
      case DirectionEnum.BOTTOM:
        return this.bottomSeat?.position;
      case DirectionEnum.RIGHT:
        return this.rightSeat?.position;
      case DirectionEnum.TOP:
        return this.upSeat?.position;
      case DirectionEnum.LEFT:
        return this.leftSeat?.position;
      case DirectionEnum.CENTER:
        return this.centerSeat?.position;
      default:
        return undefined;
    }
  }

  playEffect(path: string, position: Vec3, ...args: unknown[]): void {
    if (appContext.cmdRouter.isCatchingUp) return;
    this._effectPool.getInstanceByUrl(path, (node) => {
      if (!node) return;
      if (!isValid(this)) {
        node.destroy();
        return;
      }
      node.position = position;
      this.node.addChild(node);
      const effect = node.getComponent(BaseTableEffect);
      if (!effect) return;
      effect.init(...args);
      this._effectList.push(effect);
    });
  }

  override update(dt: number): void {
    this.updateSelf(dt);
  }

  updateSelf(dt: number): void {
    const running = this._effectList;
    let left = 0;
    for (const effect of running) {
      if (effect.state === EffectStateEnum.DONE) {
        this.#takeBack(effect.node);
        continue;
      }
      if (effect.state === EffectStateEnum.IDLE) effect.play();
      else effect.updateSelf(dt);
      running[left++] = effect;
    }
    running.length = left;
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override onDestroy(): void {
    this._effectPool.reset();
  }

  /** A node that the pool has forgotten meanwhile would never be used again. */
  #takeBack(node: Node): void {
    if (this._effectPool.pool.has(node)) this._effectPool.putInstance(node);
    else node.destroy();
  }
}
