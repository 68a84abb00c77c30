/*
 * Listens for score changes while enabled and starts one flight of beans for each pair of payer
 * and winner. The effects manager must be set before the first change arrives.
 */
import type { DirectionEnum } from '../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { Component, vec3 } from '../../engine';
import { EffectPrefabPathEnum } from './EffectPrefabPathEnum';
import type { TableEffectManager } from './TableEffectManager';

/** Lets the beans that change hands fly from those who pay to those who gain. */
export class BeansToWinners extends Component {
  effects!: TableEffectManager;

  override onEnable(): void {
    appContext.listenerMgr.add(GameListenerEnum.ROOM_SCORE_CHANGE, this, this.flyBeans);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  flyBeans(count: number, gaining: readonly DirectionEnum[], paying: readonly DirectionEnum[]): void {
    // Friends play for points.
    if (gameContext.gameDataHelper.getPlayMode() === GameModeEnum.FRIEND) return;
    const path = EffectPrefabPathEnum.JIN_DOU_FEI_EFFECT;
    for (const winner of gaining) {
      const end = this.effects.pursePlace(winner);
      for (const payer of paying) {
        const start = this.effects.pursePlace(payer);
        // One winner and three payers make three flights, each with the full count. A pair is
        // skipped if either purse has no place. The arguments after the position go to the
        // effect's `init`, in its order.
        if (start && end) this.effects.playEffect(path, vec3(), count, [payer], [start], [end]);
      }
    }
  }
}
