import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableView } from '../../GameLogic';
import { SeatViews } from '../SeatViews';
import type { ExchangeCardAnim } from './ExchangeCardAnim';
import type { ExchangeCards } from './ExchangeCards';

/** The tiles that all seats have set aside for the swap. They set out when the record names their direction. */
export class ExchangeCardList extends SeatViews<ExchangeCards> implements TableView {
  // Linked by the scene.
  anim!: ExchangeCardAnim;

  /** The direction that was played last. */
  exchangeType: number | undefined;

  bindData(round: GameDataWrapper): void {
    const { state, jiaoHuanPaiType } = round;
    const isSwap = state === ServerGameState.HUAN_SAN_ZHANG || state === ServerGameState.JIAO_HUAN_PAI;
    if (isSwap && jiaoHuanPaiType && jiaoHuanPaiType !== this.exchangeType) {
      this.exchangeType = jiaoHuanPaiType;
      this.anim.play(jiaoHuanPaiType);
    }
    this.seat(round, (group, seat) => {
      if (isSwap && seat) group.bindData(seat);
      else group.refresh([]);
    });
  }
}
