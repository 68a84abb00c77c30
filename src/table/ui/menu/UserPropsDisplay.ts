/*
 * Shows the player's counts of four kinds of cards and fits the panel to the table. `start`
 * decides once whether the panel shows and whether it has two or four lines; after that `update`
 * rewrites the texts whenever `News` reports new user data. The texts of hidden lines are written
 * too.
 */
import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { Component, type Label, type Node, type Size2D } from '../../../engine';
import type { UserCmd } from '../../../net/messages';
import { hasPropCenter } from '../offers/critCards';

/** With only two cards to show. */
const LOW = 60;

/** How many cards the player has that act during a round. */
export class UserPropsDisplay extends Component {
  content!: Node;
  bgTran!: Size2D;
  critLabel!: Label;
  sheidleLabel!: Label;
  reviveLabel!: Label;
  jiaBeiLabel!: Label;
  userDataRefreshTime = 0;

  #users!: News<UserCmd.User>;

  override onLoad(): void {
    // The name must match the public field above, where the time of the last news is kept.
    this.#users = new News<UserCmd.User>(DataEnum.USER).keptIn(this, 'userDataRefreshTime');
  }

  override start(): void {
    const mode = gameContext.gameDataHelper.getPlayMode();
    // Without a play mode the panel stays as the layout made it, which is hidden.
    if (!mode) return;
    this.content.active = mode !== GameModeEnum.FRIEND;
    if (hasPropCenter()) return;
    this.bgTran.height = LOW;
    this.reviveLabel.node.active = false;
    this.jiaBeiLabel.node.active = false;
  }

  override update(): void {
    if (this.#users.arrived()) this.#refresh(this.#users.value);
  }

  #refresh(user: UserCmd.User | null): void {
    if (!user) return;
    // Entries of one kind are not added up, the last one counts: 2 and then 3 give 3. A kind
    // without an entry gives 0.
    const count = (prop: PropCodeEnum) =>
      user.propCards.filter(({ code }) => code === prop).at(-1)?.count ?? 0;
    this.critLabel.string = `暴击卡：${count(PropCodeEnum.CRIT_CARD)}`;
    this.sheidleLabel.string = `包赔卡：${count(PropCodeEnum.SHIELD_CARD)}`;
    this.reviveLabel.string = `复活卡：${count(PropCodeEnum.REVIVE_CARD)}`;
    this.jiaBeiLabel.string = `超级加倍卡：${count(PropCodeEnum.CHAO_JI_JIA_BEI_KA)}`;
  }
}
