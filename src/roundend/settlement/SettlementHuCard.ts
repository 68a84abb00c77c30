import { StringExtension } from '../../core/util/StringExtension';
import {
  Component,
  type Label,
  type Layout,
  type Node,
  type Prefab,
  type Size,
  type Sprite,
  sizeOf,
} from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { Card2D } from '../../table/cards/Card2D';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { fanLine, fanOf } from './fanLine';
import { fillRow } from './fillRow';
import { SettlementPengGang } from './SettlementPengGang';
import { bestWin } from './wins';

/** Won tiles are at most so large beside the hand's. */
const WON_SCALE = 0.85;

/** One seat's hand at the end of the round, and what it was worth. */
export class SettlementHuCard extends Component {
  // Linked by the prefab.
  pengGangPrefab!: Prefab<SettlementPengGang>;
  handPrefab!: Prefab<Card2D>;
  pengGangParent!: Node;
  pengGangLayout!: Layout;
  handParent!: Node;
  handLayout!: Layout;
  /** The won tiles lie apart from the hand, smaller, in as many rows as `wonRoom` holds best. */
  wonNode!: Node;
  wonLayout!: Layout;
  wonRoom: Size = { width: 0, height: 0 };
  ownerLabel: Label | null = null;
  /** What is told of a win; without one, the tiles have its room. */
  winNode: Node | null = null;
  fanSprite!: Sprite;
  /** The best pattern. */
  fanTitleLabel!: Label;
  /** How the win adds up. */
  fanDetailLabel: Label | null = null;

  // Made when first needed, and kept.
  readonly curPengGangList: SettlementPengGang[] = [];
  readonly curHandCardList: Card2D[] = [];

  bindData(seat: SeatDataWrapper | null | undefined): void {
    if (!seat) return;
    const win = bestWin(seat);
    this.#showMelds(seat);
    this.#showHand(seat, win);
    if (this.winNode) this.winNode.active = seat.isHu;
    if (this.fanDetailLabel) this.fanDetailLabel.string = inLines(fanLine(win));
    if (this.ownerLabel)
      this.ownerLabel.string = StringExtension.getSubStrString(seat.user?.nickname ?? '', 5);
  }

  #showMelds({ num, pengGangList }: SeatDataWrapper): void {
    this.pengGangParent.active = pengGangList.length > 0;
    fillRow(
      this.curPengGangList,
      pengGangList.length,
      this.pengGangPrefab,
      this.pengGangParent,
      SettlementPengGang,
    );
    for (const [i, meld] of pengGangList.entries()) this.curPengGangList[i].bindData(meld, num);
    this.pengGangLayout.refresh();
  }

  #showHand({ handCards, heldCards }: SeatDataWrapper, win: RoomCmd.EventRecord | undefined): void {
    this.handParent.active = handCards.length > 0;
    this.wonNode.active = handCards.length > heldCards.length;
    if (handCards.length === 0) return;
    this.fanSprite.node.active = Boolean(win);
    if (win) this.fanTitleLabel.string = bestPattern(win.fan);
    fillRow(this.curHandCardList, handCards.length, this.handPrefab, this.handParent, Card2D);
    // Of several won tiles, the one of the win that is told of. A server that doesn't name it means the last.
    const winning = win?.huCard ? handCards.lastIndexOf(win.huCard) : handCards.length - 1;
    for (const [i, tile] of handCards.entries()) {
      const card = this.curHandCardList[i];
      card.bindData(tile, Boolean(win) && i === winning);
      (i < heldCards.length ? this.handParent : this.wonLayout.node).addChild(card.node);
    }
    this.handLayout.refresh();
    this.#wrapWonTiles(handCards.length - heldCards.length);
  }

  #wrapWonTiles(count: number): void {
    if (count === 0) return;
    const { wonLayout, wonRoom } = this;
    const tile = sizeOf(this.curHandCardList[0].node);
    const scaleWith = (columns: number) =>
      Math.min(
        WON_SCALE,
        wonRoom.width / (columns * tile.width),
        wonRoom.height / (Math.ceil(count / columns) * tile.height),
      );
    const choices = Array.from({ length: count }, (_, i) => count - i);
    wonLayout.columns = largest(choices, scaleWith) ?? count;
    const scale = scaleWith(wonLayout.columns);
    wonLayout.node.scale = scale;
    sizeOf(this.wonNode).width = wonLayout.measure().width * scale;
  }
}

/** A long sum breaks between its terms, and not inside the name of a pattern. */
function inLines(sum: string): string {
  const middle = sum.indexOf(' ', sum.length / 2 - 3);
  return sum.length > 50 && middle > 0 ? `${sum.slice(0, middle)}\n${sum.slice(middle).trimStart()}` : sum;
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
