import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import { SwapChoice } from '../../table/ui/sichuan/SwapChoice';

/** The choice of the tiles to swap. A record only ends it; what begins it is an event of the bus. */
export class GreenHuanSanZhangDisplay extends SwapChoice {
  updateSelf(round: GameDataWrapper): void {
    if (!this.isAsked(round)) this.hide();
  }
}
