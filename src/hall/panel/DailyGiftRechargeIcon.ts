import { News } from '../../core/data/News';
import type { UserDailyData } from '../../core/data/UserDailyData';
import { DataEnum } from '../../core/enums/DataEnum';
import { Component } from '../../engine';

/** Takes the entry to the gift of the day away once that has been bought. */
export class DailyGiftRechargeIcon extends Component {
  readonly #today = new News<UserDailyData>(DataEnum.USER_DAILY_DATA);

  override onLoad(): void {
    this.#refresh();
  }

  override update(): void {
    if (this.#today.arrived) this.#refresh();
  }

  #refresh(): void {
    this.node.active = !this.#today.value?.hasBuyDailyRechargeGift;
  }
}
