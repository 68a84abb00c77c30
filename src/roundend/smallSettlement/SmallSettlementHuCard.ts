/*
 * Shows one seat's melds and hand tiles as two rows. For each row bindData brings the list to the
 * needed length with fillRow, binds the entries by index and refreshes the layout last.
 */
import { Component, type Layout, type Node, type Prefab } from '../../engine';
import { Card2D } from '../../table/cards/Card2D';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { fillRow } from '../settlement/fillRow';
import { SettlementPengGang } from '../settlement/SettlementPengGang';

/** The player's own tiles as they lay when the round was given up. */
export class SmallSettlementHuCard extends Component {
  // Linked by the prefab.
  pengGangPrefab!: Prefab<SettlementPengGang>;
  handPrefab!: Prefab<Card2D>;
  pengGangParent!: Node;
  handParent!: Node;
  pengGangLayout!: Layout;
  handLayout!: Layout;

  // Made when first needed, and kept.
  readonly curPengGangList: SettlementPengGang[] = [];
  readonly curHandCardList: Card2D[] = [];

  bindData(seat: SeatDataWrapper | null | undefined): void {
    // Without a seat the rows keep what they showed before; they are not emptied.
    if (!seat) return;
    const { pengGangList: melds, handCards: tiles } = seat;
    this.pengGangParent.active = melds.length > 0;
    // This has to come before the loop, which reaches into the list by index: two melds need
    // entries 0 and 1 to exist.
    fillRow(this.curPengGangList, melds.length, this.pengGangPrefab, this.pengGangParent, SettlementPengGang);
    for (const [i, meld] of melds.entries()) this.curPengGangList[i].bindData(meld);
    this.pengGangLayout.refresh();

    // A hand without tiles switches its whole row off, just as an empty list of melds does above.
    this.handParent.active = tiles.length > 0;
    fillRow(this.curHandCardList, tiles.length, this.handPrefab, this.handParent, Card2D);
    for (const [i, tile] of tiles.entries()) this.curHandCardList[i].bindData(tile);
    this.handLayout.refresh();
  }
}
