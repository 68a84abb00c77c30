import { Component, type Label } from '../../engine';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { fanLine } from '../settlement/fanLine';
import { bestWin } from '../settlement/wins';

/** How the largest win of each seat adds up. */
export class FriendSettlementHuType extends Component {
  /** One for each seat. */
  fanDetailLabelList: Label[] = [];

  bindData(seats: readonly SeatDataWrapper[]): void {
    this.fanDetailLabelList.forEach((label, i) => {
      label.string = seats[i] ? fanLine(bestWin(seats[i]), gameContext.gameDataHelper.isBiXiaHu()) : '';
      label.node.active = label.string !== '';
    });
  }
}
