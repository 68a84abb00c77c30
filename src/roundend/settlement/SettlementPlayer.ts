import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { type Face, showFace } from '../../core/ui/showFace';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';

/** Who sat at the seat, and how they left the round. */
export class SettlementPlayer extends Component implements Face {
  // Linked by the prefab.
  avatar!: Sprite;
  defaultAvatar: SpriteFrame | null = null;
  nickname!: Label;
  bankerSign!: Node;
  /** Went broke and gave up. */
  bankruptcySign!: Node;
  /** Has to pay for all. */
  baopaiSign!: Node;
  isMineTexture!: Node;
  /** The way to the round's events, where there is one. */
  detailBtn: Node | null = null;

  seatNum = 0;
  avatarUrl: string | null = null;

  bindData(seat: SeatDataWrapper): void {
    if (seat.user) {
      this.nickname.string = StringExtension.getSubStrString(seat.user.nickname, 5);
      showFace(this, seat.user.headIcon);
    }
    this.seatNum = seat.num;
    this.bankerSign.active = seat.isBanker;
    this.bankruptcySign.active = seat.seatState.includes(SeatStateEnum.GIVE_UP);
    this.baopaiSign.active = seat.isQuanBao;
    this.isMineTexture.active = seat.isMine;
    if (this.detailBtn) this.detailBtn.active = seat.isMine;
  }
}
