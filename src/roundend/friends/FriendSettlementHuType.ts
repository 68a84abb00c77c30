import { Component, type Label } from '../../engine';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { fanLine } from '../settlement/fanLine';

/** How the best of the winners' last wins adds up, in the row of its seat. */
export class FriendSettlementHuType extends Component {
  /** One for each seat. */
  fanDetailLabelList: Label[] = [];

  bindData(seats: readonly SeatDataWrapper[]): void {
    const lastWin = (seat: SeatDataWrapper) => seat.eventRecord.at(-1);
    const [best] = seats
      .filter(({ isHu }) => isHu)
      .sort((a, b) => (lastWin(b)?.totalFan ?? 0) - (lastWin(a)?.totalFan ?? 0));
    this.fanDetailLabelList.forEach((label, i) => {
      const isBest = best && seats[i] === best;
      label.string = isBest ? fanLine(lastWin(best), gameContext.gameDataHelper.isBiXiaHu()) : '';
      label.node.active = label.string !== '';
    });
  }
}
