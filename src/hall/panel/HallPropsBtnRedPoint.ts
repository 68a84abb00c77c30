import { News } from '../../core/data/News';
import type { UserDailyData } from '../../core/data/UserDailyData';
import { DataEnum } from '../../core/enums/DataEnum';
import { GlobalListenerEnum } from '../../core/enums/GlobalListenerEnum';
import { Component, type Node } from '../../engine';

/** Marks the entry to the props until its first press of the day. Without a props centre there is no entry. */
export class HallPropsBtnRedPoint extends Component {
  redPoint!: Node;

  readonly #today = new News<UserDailyData>(DataEnum.USER_DAILY_DATA, -1);

  /** The configuration may come later than the hall. */
  override onLoad(): void {
    appContext.listenerMgr.add(GlobalListenerEnum.REMOTE_DOWN_SUCCESS, this, this.start);
  }

  override onDestroy(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override start(): void {
    this.node.active = appContext.configMgr.getRemoteGameConfigData()?.propCenterSwitch ?? false;
  }

  override update(): void {
    if (!this.#today.arrived()) return;
    const presses = this.#today.value?.hallPropsBtnClickCount;
    this.redPoint.active = presses !== undefined && presses <= 0;
  }
}
