/*
 * Passes one round on to the marks of the four seats, telling each mark which direction it stands
 * for. The fields start as null and are filled from outside, so `updateSelf` skips a seat whose
 * mark has not been linked yet.
 */
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { Component } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { SettleSeatShowItem } from './SettleSeatShowItem';

/** How the round has ended for each seat. */
export class SettleShowUI extends Component {
  upSeatSettleSeatItem: SettleSeatShowItem | null = null;
  leftSeatSettleSeatItem: SettleSeatShowItem | null = null;
  bottomSeatSettleSeatItem: SettleSeatShowItem | null = null;
  rightSeatSettleSeatItem: SettleSeatShowItem | null = null;

  updateSelf(round: GameDataWrapper | null): void {
    this.upSeatSettleSeatItem?.updateSelf(round, DirectionEnum.TOP);
    this.leftSeatSettleSeatItem?.updateSelf(round, DirectionEnum.LEFT);
    this.bottomSeatSettleSeatItem?.updateSelf(round, DirectionEnum.BOTTOM);
    this.rightSeatSettleSeatItem?.updateSelf(round, DirectionEnum.RIGHT);
  }
}
