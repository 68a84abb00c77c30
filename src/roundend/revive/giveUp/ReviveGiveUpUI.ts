/*
 * Lists the tiles that would still win and sums up their worth. The dialog calls it with the
 * seat's waits, and an empty list leaves the panel as it was.
 */
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import type { BaseItemList } from '../../../core/ui/list/BaseItemList';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, type Label } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { stored } from '../../../net/store';
import { CardIndexEnum } from '../../../rules/enums/CardIndexEnum';

/** What a player loses by giving up a hand that waits for a win. */
export class ReviveGiveUpUI extends Component {
  // Linked by the prefab.
  listView!: BaseItemList<RoomCmd.TingCard>;
  huXCountLabel!: Label;
  totalFanLabel!: Label;
  currentRoundMoney!: Label;

  bindData(waits: readonly RoomCmd.TingCard[]): void {
    if (waits.length === 0) return;
    const { gameDataHelper } = gameContext;
    // A copy, because `removeDragon` cuts from the array and the seat's own list must stay whole.
    const shown = [...waits];
    if (gameDataHelper.getPlayMode() === GameModeEnum.WU_HONG_ZHONG) removeDragon(shown);
    this.listView.refreshList(shown);
    const summary = gameDataHelper.getTingTotalFanAndTotalCount(shown);
    if (!summary) return;
    const [total, left] = summary;
    this.totalFanLabel.string = String(total);
    this.huXCountLabel.string = String(left);
    const room = stored<RoomCmd.RoomData>(DataEnum.ROOM_CONFIG_DATA);
    // A `bottomPoint` of 50 and a total of 85 give 4,250 beans. Without room data the label keeps
    // its text.
    if (room) this.currentRoundMoney.string = StringExtension.getCnSimpleNumber(room.bottomPoint * total);
  }
}

/** It is always listed, also where none is in the wall. */
function removeDragon(waits: RoomCmd.TingCard[]): void {
  // The index is checked because `splice(-1, 1)` would remove the last tile.
  const index = waits.findIndex(({ ting_Card }) => ting_Card === CardIndexEnum.HONG_ZHONG);
  if (index >= 0) waits.splice(index, 1);
}
