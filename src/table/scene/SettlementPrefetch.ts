import { prefetchView } from '../../core/ui/prefetchView';
import { uiHelper } from '../../core/ui/uiHelper';
import { Component, isValid } from '../../engine';

/** Seconds. What the deal and the first turn show goes first. */
const DELAY = 8;

/** Fetches the settlements while the round is played: without them the table has no result, and no way on. */
export class SettlementPrefetch extends Component {
  override start(): void {
    this.scheduleOnce(() => {
      for (const view of [uiHelper.settlement, uiHelper.smallSettlement]) {
        prefetchView(view, () => isValid(this));
      }
    }, DELAY);
  }
}
