/*
 * Puts the picture and the amount of one prize on its field; the list chooses the picture.
 */
import { Component, type Label, type Sprite, type SpriteFrame } from '../../engine';
import type { HallCmd } from '../../net/messages';

/** The prize on one field of the wheel. */
export class HallLuckyTurntableItem extends Component {
  propImg!: Sprite;
  propCount!: Label;

  bindData({ props }: HallCmd.LuckyTurntableAward, picture: SpriteFrame | null): void {
    this.propImg.frame = picture;
    // A prize without props gets a blank text, while a count of 0 is still shown.
    this.propCount.string = String(props?.count ?? '');
  }
}
