import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { LogUtil } from '../../core/log/LogUtil';
import {
  Component,
  isValid,
  type Label,
  type Node,
  remote,
  type Sprite,
  type SpriteFrame,
} from '../../engine';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { shortName } from './shortName';

/** Who sat at the seat, and how they left the round. */
export class SettlementPlayer extends Component {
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
  /** The picture asked for last; empty for the fallback. */
  avatarUrl = '';

  bindData(seat: SeatDataWrapper): void {
    if (seat.user) {
      this.nickname.string = shortName(seat.user.nickname, 5);
      this.#showFace(seat.user.headIcon);
    }
    this.seatNum = seat.num;
    this.bankerSign.active = seat.isBanker;
    this.bankruptcySign.active = seat.seatState.includes(SeatStateEnum.GIVE_UP);
    this.baopaiSign.active = seat.isQuanBao;
    this.isMineTexture.active = seat.isMine;
    if (this.detailBtn) this.detailBtn.active = seat.isMine;
  }

  #showFace(url = ''): void {
    if (url && url === this.avatarUrl && this.avatar.frame) return;
    this.avatarUrl = url;
    this.avatar.frame = this.defaultAvatar;
    if (!url) return;
    remote.load<SpriteFrame>(url, { ext: '.jpg' }, (error, picture) => {
      if (error) LogUtil.error('加载头像失败', error);
      // Somebody else may be shown here by now.
      if (picture && url === this.avatarUrl && isValid(this.avatar)) this.avatar.frame = picture;
    });
  }
}
