import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { TableEffectTypeEnum } from '../../core/enums/TableEffectTypeEnum';
import type { Vec3 } from '../../engine';
import { Node3D } from '../../engine/3d';
import { EffectPrefabPathEnum } from './EffectPrefabPathEnum';
import { EffectSeats } from './EffectSeats';

/** Plays the effects that stand on the table itself. There is one; all others lie over it. */
export class TableEffect3DManager extends EffectSeats {
  static override readonly nodeType = Node3D;

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.PLAY_GAME_3D_EFFECT, this, this.showEffectWithDir);
  }

  override showEffect(kind: TableEffectTypeEnum, position: Vec3): void {
    if (kind === TableEffectTypeEnum.GUA_FENG) {
      this.playEffect(EffectPrefabPathEnum.GUA_FENG_3D_EFFECT, position);
    }
  }
}
