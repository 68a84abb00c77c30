/*
 * Listens for PLAY_2D_EFFECT while it is enabled, gets a node for the effect's prefab from a pool
 * and hands the event's remaining arguments to the effect's `init`. From then on `update` drives
 * each effect by its state: an idle one is played, a playing one stepped, and a done one goes back
 * to the pool for a later request.
 */
import { Component, type Vec3 } from '../../../engine';
import { CommonPool } from '../../assets/CommonPool';
import { ListenerEnum } from '../../enums/ListenerEnum';
import { BaseEffect } from './BaseEffect';
import { EffectStateEnum } from './TimedEffect';

export const EffectTypeEnum = { JIN_DOU_FEI: 1 } as const;
export type EffectTypeEnum = (typeof EffectTypeEnum)[keyof typeof EffectTypeEnum];

export const EffectPrefabPathEnum = { JIN_DOU_FEI_EFFECT: 'ui/prefab/JinDouFeiEffect' } as const;
export type EffectPrefabPathEnum = (typeof EffectPrefabPathEnum)[keyof typeof EffectPrefabPathEnum];

/**
 * Plays effects over every scene. Six beans that fly to the player's purse:
 *
 *     listenerMgr.trigger(ListenerEnum.PLAY_2D_EFFECT, EffectTypeEnum.JIN_DOU_FEI, vec3(),
 *       6, [DirectionEnum.NONE], [vec3(0, 34)], [purse]);
 */
export class EffectManager extends Component {
  readonly _effectPool = new CommonPool();
  /** Those that run, in the order of their start. */
  _effectList: BaseEffect[] = [];

  override onEnable(): void {
    appContext.listenerMgr.add(ListenerEnum.PLAY_2D_EFFECT, this, this.showEffect);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  /**
   * A type without a branch here is ignored, and nothing is taken from the pool.
   */
  showEffect(type: EffectTypeEnum, position: Vec3, ...args: unknown[]): void {
    if (type === EffectTypeEnum.JIN_DOU_FEI) {
      this.playEffect(EffectPrefabPathEnum.JIN_DOU_FEI_EFFECT, position, ...args);
    }
  }

  /**
   * The node comes through a callback, so the effect joins the list there and not necessarily
   * before this method returns.
   */
  playEffect(path: string, position: Vec3, ...args: unknown[]): void {
    this._effectPool.getInstanceByUrl(path, (node) => {
      if (!node) return;
      node.position = position;
      this.node.addChild(node);
      const effect = node.getComponent(BaseEffect);
      if (!effect) return;
      effect.init(...args);
      this._effectList.push(effect);
    });
  }

  override update(dt: number): void {
    if (this._effectList.length === 0) return;
    const running = this._effectList;
    // The list is replaced before the loop, so that an effect added by a callback during the loop
    // waits for the next update. One that gets done in this pass is still kept, and goes to the
    // pool one update later.
    this._effectList = running.filter(({ state }) => state !== EffectStateEnum.DONE);
    for (const effect of running) {
      if (effect.state === EffectStateEnum.IDLE) effect.play();
      else if (effect.state === EffectStateEnum.PLAYING) effect.updateSelf(dt);
      else this._effectPool.putInstance(effect.node);
    }
  }

  /**
   * Touches the pool alone: effects that still run stay in the list.
   */
  resetEffectState(): void {
    this._effectPool.reset();
  }
}
