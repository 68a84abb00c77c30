import { DirectionEnum } from '../../core/enums/DirectionEnum';
import { Component, type Label } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { PengGangType } from '../../rules/enums/PengGangType';
import type { Card2D } from '../../table/cards/Card2D';

/** No tile, but the back of one. */
const HIDDEN = 80;

/** A pung or kong with the player who fed it. */
export class SettlementPengGang extends Component {
  /** The three tiles below. */
  cards: Card2D[] = [];
  /** The fourth, which lies on top. */
  upCard!: Card2D;
  sourceLabel: Label | null = null;

  bindData({ type, card, source }: RoomCmd.PengGangData, owner?: number): void {
    const isConcealed = type === PengGangType.GANG_AN;
    if (this.sourceLabel) this.sourceLabel.string = source === owner || isConcealed ? '' : nameOf(source);
    this.upCard.node.active = type !== PengGangType.PENG;
    this.upCard.bindData(card);
    for (const below of this.cards) below.bindData(isConcealed ? HIDDEN : card);
  }
}

/** As the player calls the seat, whoever owns the meld. */
function nameOf(seatNumber: number): string {
  const { gameDataHelper } = gameContext;
  const direction = gameDataHelper.getDirBySeatNum(seatNumber) ?? DirectionEnum.NONE;
  return gameDataHelper.getDirName(direction) ?? '';
}
