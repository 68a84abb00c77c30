import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { Component, type Node } from '../../engine';
import type { GameCmd } from '../../net/messages';

/** Says that a reward waits behind the VIP button. */
export class HallVipRedDot extends Component {
  vipRedDot!: Node;

  readonly #info = new News<GameCmd.GetVipInfoResult>(DataEnum.GET_VIP_INFO_RESULT);
  /** Each level has gifts of its own, so a new one is asked for again. */
  #level = -1;

  override update(): void {
    if (!appContext.configHelper.getVipSwitch()) return;
    const level = appContext.userHelper.getCurVipLevel();
    if (level !== this.#level) appContext.networkManager.send(appContext.cmdBuilder.createGetVipInfo());
    this.#level = level;
    if (!this.#info.arrived()) return;
    const info = this.#info.value;
    this.vipRedDot.active = Boolean(info?.canAcqLevels?.length || info?.isAcqDaily);
  }
}
