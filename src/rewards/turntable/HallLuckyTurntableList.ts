/*
 * Spreads the server's prizes over the wheel's fields in the order they carry, and picks a picture
 * for each by its prop code.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { Component, type SpriteFrame } from '../../engine';
import type { HallCmd } from '../../net/messages';
import type { HallLuckyTurntableItem } from './HallLuckyTurntableItem';

/** The prizes of the wheel, clockwise from the pointer. */
export class HallLuckyTurntableList extends Component {
  /**
   * Position in this array is position on the wheel. Prizes beyond its length are skipped, and
   * fields without a prize keep what they showed.
   */
  itemList: HallLuckyTurntableItem[] = [];
  jinDouImg: SpriteFrame | null = null;
  zuanShiImg: SpriteFrame | null = null;

  /** Sorts the list that it is given. */
  bindData(prizes: HallCmd.LuckyTurntableAward[]): void {
    // Orders 3, 1, 2 become 1, 2, 3, and the prize of order 1 lands on the first field.
    prizes.sort((a, b) => a.order - b.order);
    prizes.forEach((prize, i) => {
      this.itemList[i]?.bindData(prize, this.#pictureOf(prize.props?.code));
    });
  }

  /**
   * Other codes, or a prize without props, get no picture.
   */
  #pictureOf(code: number | undefined): SpriteFrame | null {
    if (code === PropCodeEnum.GOLDEN_EGG) return this.jinDouImg;
    return code === PropCodeEnum.ZUAN_SHI ? this.zuanShiImg : null;
  }
}
