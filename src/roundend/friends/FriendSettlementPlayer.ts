import { type Face, showFace } from '../../core/ui/showFace';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { beansOf } from '../settlement/beans';

/** A friend, and the points that the round has brought them: wins, kongs and all. */
export class FriendSettlementPlayer extends Component implements Face {
  // Linked by the prefab.
  nickname!: Label;
  /** Has to pay for all. */
  baopaiSign!: Node;
  intergral!: Label;
  /** For a gain, and for a loss. */
  fontList = ['win', 'lose'];
  avatar!: Sprite;
  defaultAvatar: SpriteFrame | null = null;
  isMineTexture!: Node;

  avatarUrl: string | null = null;

  bindData(seat: SeatDataWrapper): void {
    if (seat.user) {
      this.nickname.string = seat.user.nickname;
      showFace(this, seat.user.headIcon);
    }
    this.isMineTexture.active = seat.isMine;
    this.baopaiSign.active = seat.isQuanBao;
    const points = beansOf(seat.eventRecord);
    this.intergral.font = this.fontList[points >= 0 ? 0 : 1];
    this.intergral.string = `${points >= 0 ? '+' : ''}${StringExtension.getCnSimpleNumber(points)}`;
  }
}
