import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { Component, type Node } from '../../engine';
import { ask } from '../../net/ask';
import type { GameCmd } from '../../net/messages';

/** Says that a reward waits behind the VIP button. */
export class HallVipRedDot extends Component {
  vipRedDot!: Node;

  #info: News<GameCmd.GetVipInfoResult> | null = null;

  /** Where levels are off at this moment, nobody asks, and the dot stays as it is. */
  override onLoad(): void {
    if (!appContext.configHelper.getVipSwitch()) return;
    ask(appContext.cmdBuilder.createGetVipInfo(), DataEnum.GET_VIP_INFO_RESULT, () => {});
    this.#info = new News(DataEnum.GET_VIP_INFO_RESULT);
  }

  override update(): void {
    if (!this.#info || !appContext.configHelper.getVipSwitch() || !this.#info.arrived()) return;
    const info = this.#info.value;
    this.vipRedDot.active = Boolean(info?.canAcqLevels?.length || info?.isAcqDaily);
  }
}
