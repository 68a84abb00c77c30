import { Component, type Node } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { PengGangType } from '../../../rules/enums/PengGangType';
import type { Card } from '../../cards/Card';

/** One meld: three tiles, for a kong a fourth on top, and an arrow to the seat that fed it. */
export class PengGangCard extends Component {
  // Linked by the prefab.
  cards: Card[] = [];
  upCard!: Card;
  upArrow!: Node;

  type: PengGangType = PengGangType.NONE;
  data: RoomCmd.PengGangData | null = null;

  bindData(meld: RoomCmd.PengGangData, owner: number): void {
    this.data = meld;
    this.type = meld.type as PengGangType;
    this.refreshArrow(meld, owner);
    const isConcealed = this.type === PengGangType.GANG_AN;
    for (const card of this.cards) {
      card.bindData(meld.card);
      card.node.eulerAngles = { x: isConcealed ? 180 : 0 };
    }
    this.upCard.setActive(this.type !== PengGangType.PENG);
    this.upCard.bindData(meld.card);
    this.upCard.node.position = { x: 0, y: 1.5, z: 0 };
  }

  refreshArrow({ type, source }: RoomCmd.PengGangData, owner: number): void {
    const { upArrow } = this;
    // The offline table doesn't say who fed a meld.
    upArrow.active = source > 0 && source !== owner;
    if (!upArrow.active) return;
    upArrow.position = { x: 0, y: type === PengGangType.PENG ? 1.2 : 2.7, z: 0 };
    const { gameDataHelper } = gameContext;
    upArrow.eulerAngles = gameDataHelper.getRotateVectByPengGangTargetSeatIdAndSelfSeatID(owner, source);
  }

  handleShowChoosen(code: number): void {
    for (const card of this.cards) card.refreshHighLight(code);
  }
}
