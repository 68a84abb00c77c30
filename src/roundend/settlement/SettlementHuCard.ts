import { RecordEnum } from '../../core/enums/RecordEnum';
import { StringExtension } from '../../core/util/StringExtension';
import {
  Component,
  instantiate,
  type Label,
  type Layout,
  type Node,
  type Prefab,
  type Sprite,
} from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { Card2D } from '../../table/cards/Card2D';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { fanLine, fanOf } from './fanLine';
import { SettlementPengGang } from './SettlementPengGang';

/** Kongs and fines: they bring beans, but no hand is won with them. */
const noWins: readonly number[] = [
  RecordEnum.GUA_FENG,
  RecordEnum.XIA_YU,
  RecordEnum.XIA_YU_MING_GANG,
  RecordEnum.LIAN_DA_FA_FEN,
  RecordEnum.ZHUI_DA_FA_FEN,
];

/** One seat's hand at the end of the round, and what it was worth. */
export class SettlementHuCard extends Component {
  // Linked by the prefab.
  pengGangPrefab!: Prefab<SettlementPengGang>;
  handPrefab!: Prefab<Card2D>;
  pengGangParent!: Node;
  pengGangLayout!: Layout;
  handParent!: Node;
  handLayout!: Layout;
  /** Both rows side by side; they shrink when many wins have made the hand long. */
  tiles: Layout | null = null;
  /** The room that the tiles have. */
  width = Number.POSITIVE_INFINITY;
  ownerLabel: Label | null = null;
  /** What is told of a win; without one, the tiles have its room. */
  winNode: Node | null = null;
  fanSprite!: Sprite;
  /** The best pattern. */
  fanTitleLabel!: Label;
  /** How the last win adds up. */
  fanDetailLabel: Label | null = null;

  // Made when first needed, and kept.
  readonly curPengGangList: SettlementPengGang[] = [];
  readonly curHandCardList: Card2D[] = [];

  bindData(seat: SeatDataWrapper | null | undefined): void {
    if (!seat) return;
    this.#showMelds(seat);
    this.#showHand(seat);
    this.#fit();
    if (this.winNode) this.winNode.active = seat.isHu;
    if (this.fanDetailLabel) this.fanDetailLabel.string = seat.isHu ? fanLine(seat.eventRecord.at(-1)) : '';
    if (this.ownerLabel)
      this.ownerLabel.string = StringExtension.getSubStrString(seat.user?.nickname ?? '', 5);
  }

  #showMelds({ num, pengGangList }: SeatDataWrapper): void {
    this.pengGangParent.active = pengGangList.length > 0;
    fill(
      this.curPengGangList,
      pengGangList.length,
      this.pengGangPrefab,
      this.pengGangParent,
      SettlementPengGang,
    );
    for (const [i, meld] of pengGangList.entries()) this.curPengGangList[i].bindData(meld, num);
    this.pengGangLayout.refresh();
  }

  #showHand({ handCards, eventRecord, isHu }: SeatDataWrapper): void {
    this.handParent.active = handCards.length > 0;
    if (handCards.length === 0) return;
    const win = isHu ? bestWin(eventRecord) : undefined;
    this.fanSprite.node.active = Boolean(win);
    if (win) this.fanTitleLabel.string = bestPattern(win.fan);
    fill(this.curHandCardList, handCards.length, this.handPrefab, this.handParent, Card2D);
    for (const [i, tile] of handCards.entries()) {
      const isWinning = Boolean(win) && i === handCards.length - 1;
      this.curHandCardList[i].bindData(tile, isWinning);
    }
    this.handLayout.refresh();
  }

  #fit(): void {
    if (!this.tiles) return;
    this.tiles.refresh();
    this.tiles.node.scale = Math.min(1, this.width / this.tiles.measure().width);
  }
}

/** Makes as many items as are needed, and hides those that are not. */
function fill<T extends Component>(
  items: T[],
  count: number,
  prefab: Prefab<T>,
  parent: Node,
  type: new () => T,
): void {
  while (items.length < count) {
    const item = instantiate(prefab)?.getComponent(type);
    if (!item) return;
    parent.addChild(item.node);
    items.push(item);
  }
  for (const [i, item] of items.entries()) item.node.active = i < count;
}

/** The first of the best ones. */
function bestWin(records: readonly RoomCmd.EventRecord[]): RoomCmd.EventRecord | undefined {
  return largest(
    records.filter(({ scoreType }) => !noWins.includes(scoreType)),
    ({ totalFan }) => totalFan,
  );
}

/** Empty for a plain win, in which no pattern counts. */
function bestPattern(codes: readonly number[]): string {
  const patterns = codes.flatMap((code) => fanOf(code) ?? []);
  return largest(patterns, ({ count }) => count)?.name ?? '';
}

/** The first entry with the largest value above 0. */
function largest<T>(entries: readonly T[], worthOf: (entry: T) => number): T | undefined {
  return entries.reduce<T | undefined>(
    (best, entry) => (worthOf(entry) > (best ? worthOf(best) : 0) ? entry : best),
    undefined,
  );
}
