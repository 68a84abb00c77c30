import { AudioNameEnum } from '../../core/enums/AudioNameEnum';
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { SexEnum } from '../../core/enums/SexEnum';
import { TableEffectTypeEnum as Effect } from '../../core/enums/TableEffectTypeEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { host, type Node, type Vec3, vec3 } from '../../engine';
import { EffectPrefabPathEnum as Path } from './EffectPrefabPathEnum';
import { EffectSeats } from './EffectSeats';
import { SpineEffect } from './SpineEffect';
import { skeletonOf } from './skeletons';

/** The flower that a flower kong is made of is announced with the kong. */
const FLOWER_SILENCE = 700;

/** What the others call is smaller than what the player does. */
const OTHERS_SCALE = 0.66;

/** From a player's face to the amounts that the player gains or pays: at the sides, below what is called there. */
const beside: Partial<Record<DirectionEnum, Vec3>> = {
  [DirectionEnum.BOTTOM]: vec3(190, 36),
  [DirectionEnum.RIGHT]: vec3(-200, -75),
  [DirectionEnum.TOP]: vec3(50, -70),
  [DirectionEnum.LEFT]: vec3(200, -75),
};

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
  /** The players' faces, in the order of their directions. Without them all happens at the seats. */
  faces: readonly Node[] = [];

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
    const place = kind === Effect.SCORE ? this.amountPlace(direction) : this.getPosByDir(direction);
    if (place) this.showEffect(kind, place, ...args);
    this._direction = -1;
  }

  /** Where a player's beans are kept. */
  pursePlace(direction: DirectionEnum): Vec3 | undefined {
    const face = this.faces[direction - 1];
    if (!face) return this.getPosByDir(direction);
    const [{ x, y }, origin] = [face.worldPosition, this.node.worldPosition];
    return vec3(x - origin.x, y - origin.y);
  }

  amountPlace(direction: DirectionEnum): Vec3 | undefined {
    const purse = this.pursePlace(direction);
    const step = this.faces.length > 0 ? beside[direction] : undefined;
    return purse && step ? vec3(purse.x + step.x, purse.y + step.y) : purse;
  }

  /** Over a place of the 3D table: only the light that strikes a won tile. */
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
      this.huagangShowTime = host.elapsed();
    }
    if (kind === Effect.ZHUI_DA_FA_FEN) LogUtil.log('调试： 追打罚分', position);
    if (kind === Effect.LIAN_DA_FA_FEN) LogUtil.log('调试： 连打罚分', position);
    const skeleton = skeletonOf(kind);
    if (!skeleton) return;
    if (this._direction === DirectionEnum.CENTER) this.#makeRoom(position);
    const path = kind === Effect.HU_EFFECT ? Path.HU_LIGHTNING_SPINE_EFFECT : Path.SPINE_EFFECT;
    this.playEffect(path, position, skeleton.path, skeleton.animation, this.#scaleFor(args[0]));
  }

  /** What runs goes on to its end. */
  resetEffectState(): void {
    this._effectPool.reset();
  }

  /** In the middle, one call at a time can be read. */
  #makeRoom({ x, y }: Vec3): void {
    for (const effect of this._effectList) {
      if (effect instanceof SpineEffect && effect.node.x === x && effect.node.y === y) effect.giveWay();
    }
  }

  /** A call in the middle of the table may come with the direction of its winner. */
  #scaleFor(winner: unknown): number {
    const { RIGHT, TOP, LEFT } = DirectionEnum;
    const caller = winner ?? this._direction;
    return caller === RIGHT || caller === TOP || caller === LEFT ? OTHERS_SCALE : 1;
  }

  /** False for the flower of a kong. */
  #callFlower(): boolean {
    if (host.elapsed() - this.huagangShowTime < FLOWER_SILENCE) {
      LogUtil.log('暂时停滞逻辑');
      return false;
    }
    const user = gameContext.gameDataHelper.getUserByDir(this._direction as DirectionEnum);
    appContext.audioManager.playAudioEffect(AudioNameEnum.BU_HUA, (user?.sex ?? SexEnum.NV) as SexEnum);
    return true;
  }
}
