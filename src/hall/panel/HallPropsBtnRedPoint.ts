import { News } from '../../core/data/News';
import type { UserDailyData } from '../../core/data/UserDailyData';
import { DataEnum } from '../../core/enums/DataEnum';
import { Component, type Node } from '../../engine';

/** Marks the entry to the props until its first press of the day. Without a props centre there is no entry. */
export class HallPropsBtnRedPoint extends Component {
  redPoint!: Node;

  readonly #today = new News<UserDailyData>(DataEnum.USER_DAILY_DATA, -1);

  override start(): void {
    this.node.active = appContext.configMgr.getRemoteGameConfigData()?.propCenterSwitch ?? false;
  }

  override update(): void {
    if (!this.#today.arrived()) return;
    const presses = this.#today.value?.hallPropsBtnClickCount;
    this.redPoint.active = presses !== undefined && presses <= 0;
  }
}
