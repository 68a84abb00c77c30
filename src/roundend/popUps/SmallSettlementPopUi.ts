import { PopUIEnum } from '../../core/enums/PopUIEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import type { GoOn, Stop } from '../../core/ui/popUp';
import { isOwnSeatState } from '../revive/giveUp/giveUp';
import { popCardOffer } from './offers';
import { commonEntries, dispatch, type Entries, notInReview, PopUI } from './PopUI';

const entries: Entries<SmallSettlementPopUi> = {
  ...commonEntries,
  [PopUIEnum.SETTLEMENT_REVIVE_CARD_DIALOG]: ['popReviveCardDialog', notInReview],
};

/** The queue of a player who has given up: nothing in it is for winners. */
export class SmallSettlementPopUi extends PopUI {
  /** Who has just lost everything waits for the subsidy. */
  override readingTime = 2;

  /** While the table still waits for the seat, nothing is due yet, and a payment may bring the player back. */
  override start(): void {
    if (isOwnSeatState(SeatStateEnum.GIVE_UP)) super.start();
    else this.scheduleOnce(() => this.start());
  }

  /** Who turns away from a table that still waits gives up, and has earned what follows that. */
  override leave(way: () => void): void {
    const { networkManager, cmdBuilder } = appContext;
    if (isOwnSeatState(SeatStateEnum.WAIT_RECHARGE)) networkManager.send(cmdBuilder.createGiveUp());
    super.leave(way);
  }

  override getTask(name: PopUIEnum, goOn: GoOn, stop: Stop): void {
    dispatch<SmallSettlementPopUi>(this, entries, name, goOn, stop);
  }

  popReviveCardDialog(goOn: GoOn): void {
    popCardOffer(PropCodeEnum.REVIVE_CARD, goOn);
  }
}
