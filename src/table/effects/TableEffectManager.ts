import { AudioNameEnum } from '../../core/enums/AudioNameEnum';
import type { DirectionEnum } from '../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { SexEnum } from '../../core/enums/SexEnum';
import { TableEffectTypeEnum as Effect } from '../../core/enums/TableEffectTypeEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { host, type Vec3 } from '../../engine';
import { EffectPrefabPathEnum as Path } from './EffectPrefabPathEnum';
import { EffectSeats } from './EffectSeats';
import { skeletonOf } from './skeletons';

/** The flower that a flower kong is made of is announced with the kong. */
const FLOWER_SILENCE = 700;

/** Kinds that are drawn in a way of their own and take what the request brings. */
const prefabs = new Map<number, Path>([
  [Effect.SCORE, Path.SCORE_EFFECT],
  [Effect.SCORE_BACKGROUND_EFFECT, Path.SCORE_BACKGROUND_EFFECT],
  [Effect.JIN_DOU_FEI, Path.JIN_DOU_FEI_EFFECT],
  [Effect.CARD_SHOW_EFFECT, Path.CARD_SHOW_EFFECT],
]);

/**
 * Plays the effects that lie over the table. Nobody calls it; whoever wants one raises an event:
 *
 *     listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, TableEffectTypeEnum.PENG, DirectionEnum.LEFT);
 */
export class TableEffectManager extends EffectSeats {
  /** Of the request that is being handled; -1 outside of one. */
  _direction: DirectionEnum | -1 = -1;
  /** When the last flower kong was announced. */
  huagangShowTime = 0;

  override onEnable(): void {
    const { listenerMgr } = appContext;
    listenerMgr.add(GameListenerEnum.PLAY_GAME_2D_EFFECT, this, this.showEffectWithDir);
    listenerMgr.add(GameListenerEnum.PLAY_GAME_2D_EFFECT_WITH_POS, this, this.showEffectWithPos);
    listenerMgr.add(InputListenerEnum.CLEAR_ROOM_EFFECT, this, this.resetEffectState);
  }

  override showEffectWithDir(kind: Effect, direction: DirectionEnum, ...args: unknown[]): void {
    this._direction = direction;
    super.showEffectWithDir(kind, direction, ...args);
    this._direction = -1;
  }

  /** Over a place of the 3D table: only the lightning that strikes a won tile. */
  showEffectWithPos(kind: Effect, worldPosition: Vec3, ...args: unknown[]): void {
    if (LoadStatics.isGreenVersion || kind !== Effect.HU_EFFECT) return;
    this.showEffect(kind, gameContext.getScreenPos(worldPosition, this.node), ...args);
  }

  override showEffect(kind: Effect, position: Vec3, ...args: unknown[]): void {
    LogUtil.log('播放动画', kind);
    const prefab = prefabs.get(kind);
    if (prefab) {
      this.playEffect(prefab, position, ...args);
      return;
    }
    if (kind === Effect.BU_HUA && !this.#callFlower()) return;
    if (kind === Effect.HUA_GANG) {
      LogUtil.log('走入花杠正常播放逻辑');
      this.huagangShowTime = host.now();
    }
    if (kind === Effect.ZHUI_DA_FA_FEN) LogUtil.log('调试： 追打罚分', position);
    if (kind === Effect.LIAN_DA_FA_FEN) LogUtil.log('调试： 连打罚分', position);
    const skeleton = skeletonOf(kind);
    if (!skeleton) return;
    const path = kind === Effect.HU_EFFECT ? Path.HU_LIGHTNING_SPINE_EFFECT : Path.SPINE_EFFECT;
    this.playEffect(path, position, skeleton.path, skeleton.animation);
  }

  /** What runs goes on to its end. */
  resetEffectState(): void {
    this._effectPool.reset();
  }

  /** False for the flower of a kong. */
  #callFlower(): boolean {
    if (host.now() - this.huagangShowTime < FLOWER_SILENCE) {
      LogUtil.log('暂时停滞逻辑');
      return false;
    }
    const user = gameContext.gameDataHelper.getUserByDir(this._direction as DirectionEnum);
    appContext.audioManager.playAudioEffect(AudioNameEnum.BU_HUA, (user?.sex ?? SexEnum.NV) as SexEnum);
    return true;
  }
}
