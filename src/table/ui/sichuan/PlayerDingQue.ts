import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Sprite, type SpriteFrame, stopTweens, tween, type Vec3 } from '../../../engine';
import { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { shownSuits } from './suits';

type Pictures = readonly (SpriteFrame | null)[];

/** The sign on a player's picture that says which suit they do without. It shows once play has begun. */
export class PlayerDingQue extends Component {
  // Linked by the prefab: the small signs and the large pictures, in the order of `shownSuits`.
  sprite!: Sprite;
  dingQueFrame: Pictures = [];
  dingQueShow: Pictures = [];

  /** The sign is flying in. */
  isShow = false;

  #suit: CardTypeEnum = CardTypeEnum.DEFAULT;

  updateSelf(seat: SeatDataWrapper | null | undefined, state: number | null | undefined): void {
    if (this.isShow) return;
    const suit = seat && (state ?? 0) > ServerGameState.DING_QUE ? seat.queType : CardTypeEnum.DEFAULT;
    if (suit && suit === this.#suit) return;
    this.#suit = suit;
    this.#show(this.dingQueFrame, suit);
  }

  setShowImg({ queType }: SeatDataWrapper): void {
    this.#show(this.dingQueShow, queType);
  }

  setSignImg({ queType }: SeatDataWrapper): void {
    if (!queType) this.#suit = CardTypeEnum.DEFAULT;
    this.#show(this.dingQueFrame, queType);
  }

  /** The suit shows large, and shrinks to the sign on its way. */
  flyIn(seat: SeatDataWrapper, from: Vec3, to: Vec3): void {
    this.isShow = true;
    this.setShowImg(seat);
    stopTweens(this.node);
    tween(this.node)
      .set({ position: from, scale: { x: 1, y: 1 } })
      .delay(0.5)
      .to(0.3, { position: to, scale: { x: 0.2, y: 0.2 } })
      .set({ scale: { x: 1, y: 1 } })
      .call(() => {
        this.setSignImg(seat);
        this.isShow = false;
      })
      .start();
  }

  #show(pictures: Pictures, suit: number): void {
    const picture = pictures[shownSuits.indexOf(suit)] ?? null;
    if (this.sprite.frame !== picture) this.sprite.frame = picture;
  }
}
