import { changeToday } from '../../core/data/changeToday';
import { News } from '../../core/data/News';
import type { UserDailyData } from '../../core/data/UserDailyData';
import { DataEnum } from '../../core/enums/DataEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { BaseUI } from '../../core/ui/BaseUI';
import { Component, type Label, type Node } from '../../engine';
import { ask } from '../../net/ask';
import type { UserCmd } from '../../net/messages';

/** The cards that help in a round, in the order of their buttons. */
export const roomCards = [
  PropCodeEnum.CRIT_CARD,
  PropCodeEnum.SHIELD_CARD,
  PropCodeEnum.REVIVE_CARD,
  PropCodeEnum.CHAO_JI_JIA_BEI_KA,
] as const;

/** How many of each card the player has; a press leads to more of them. */
export class ChooseRoomPropsButton extends Component {
  /** As `roomCards`. */
  countLabels: Label[] = [];
  redPoints: Node[] = [];

  #user!: News<UserCmd.User>;
  #today!: News<UserDailyData>;

  override onLoad(): void {
    this.#user = new News(DataEnum.USER);
    this.#today = new News(DataEnum.USER_DAILY_DATA, -1);
  }

  /** Without a props centre there is nothing to press for. */
  override start(): void {
    this.node.active = appContext.configMgr.getRemoteGameConfigData()?.propCenterSwitch ?? false;
  }

  override update(): void {
    if (this.#user.arrived()) this.displayCard(this.#user.value?.propCards);
    if (!this.#today.arrived()) return;
    const presses = this.#today.value?.chooseRoomPropsBtnClickCount;
    const isNew = presses !== undefined && presses <= 0;
    for (const point of this.redPoints) point.active = isNew;
  }

  displayCard(cards: UserCmd.Props[] | undefined): void {
    if (!cards || cards.length === 0) return;
    this.getPropCard(cards).forEach((count, i) => {
      this.countLabels[i].string = String(count);
    });
  }

  /** A card that is listed twice has the later count. */
  getPropCard(cards: UserCmd.Props[]): number[] {
    return roomCards.map((code) => cards.filter((card) => card.code === code).at(-1)?.count ?? 0);
  }

  /** The text is the code of the button's card. The red dots go at once, whatever the server answers. */
  clickProps(_event: unknown, text: string): void {
    const code = Number(text);
    ask(appContext.cmdBuilder.createGetPropStoreData(), DataEnum.GET_PROP_STORE_DATA_RESULT, () =>
      appContext.uiMgr.showUI(UIEnum.PROPS_DIALOG, (dialog: BaseUI) => dialog.onShow(code)),
    );
    changeToday((today) => {
      today.chooseRoomPropsBtnClickCount = (today.chooseRoomPropsBtnClickCount || 0) + 1;
    });
  }
}
