import { News } from '../../core/data/News';
import type { UserDailyData } from '../../core/data/UserDailyData';
import { DataEnum } from '../../core/enums/DataEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { Component } from '../../engine';

/** Takes the entry to the gift of the day away once that has been bought, until the next day. */
export class DailyGiftRechargeIcon extends Component {
  readonly #today = new News<UserDailyData>(DataEnum.USER_DAILY_DATA);

  /** An entry that is hidden has no updates. */
  override onLoad(): void {
    this.#refresh();
    appContext.listenerMgr.add(ListenerEnum.NEW_DAY, this, () => this.#refresh());
  }

  override onDestroy(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override update(): void {
    if (this.#today.arrived()) this.#refresh();
  }

  #refresh(): void {
    this.node.active = !this.#today.value?.hasBuyDailyRechargeGift;
  }
}
