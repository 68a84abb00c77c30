/*
 * Each frame hides the VIP button while the switch is off, and otherwise shows it with the level
 * from the user record once that has news.
 */
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { Component, type Label, type Node } from '../../engine';
import type { UserCmd } from '../../net/messages';

/** The player's VIP level, while there are such levels at all. */
export class HallVipShow extends Component {
  vipCurLevel!: Label;
  vipNode!: Node;

  readonly #user = new News<UserCmd.User>(DataEnum.USER);

  override update(): void {
    if (!appContext.configHelper.getVipSwitch()) {
      this.vipNode.active = false;
      return;
    }
    const user = this.#user.arrived() && this.#user.value;
    // Without news or a record, button and level stay as they are.
    if (!user) return;
    this.vipNode.active = true;
    this.vipCurLevel.string = String(user.vipCurLevel);
  }
}
