import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import { type HuaCards, isOver } from './HuaCards';

/** The flowers of all seats. From the start of a round they are held back until the deal has shown the own hand. */
export class HuaCardList extends SeatViews<HuaCards> implements TableView {
  isShow = true;
  /** What came last while nothing was shown. */
  data: GameDataWrapper | null = null;

  #sawDeal = false;

  override onEnable(): void {
    const { listenerMgr } = appContext;
    listenerMgr.add(GameListenerEnum.START_ROUND_BU_CARDS_END, this, this.onBuCardsEnd);
    listenerMgr.add(GameListenerEnum.HUA_CARD_SHOW_LIST, this, this.bindSpecialData);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  bindData(round: GameDataWrapper): void {
    const { state } = round;
    if (state < ServerGameState.FA_PAI) {
      for (const row of this.views) row.refresh([]);
      this.isShow = false;
      this.data = null;
      this.#sawDeal = false;
      return;
    }
    this.#sawDeal ||= state === ServerGameState.FA_PAI;
    // Whoever was away during the deal has no deal to wait for.
    if (!this.isShow && state >= ServerGameState.ROUNDING && !this.#sawDeal) this.isShow = true;
    if (this.isShow) this.#show(round);
    else this.data = round;
  }

  /** The deal is over. */
  onBuCardsEnd(): void {
    if (this.isShow || !this.data) return;
    this.isShow = true;
    this.#show(this.data);
  }

  /** A hand that replaces flowers shows them one after the other. */
  bindSpecialData(shown: readonly [flowers: readonly number[], direction: DirectionEnum]): void {
    if (shown.length < 2 || isOver()) return;
    const [flowers, direction] = shown;
    this.at(direction)?.refresh(flowers);
  }

  #show(round: GameDataWrapper): void {
    this.seat(round, (row, seat) => {
      if (seat) row.bindData(seat);
      else row.refresh([]);
    });
  }
}
