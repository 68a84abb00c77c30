/*
 * Shows props as small cells with a picture, a text and sometimes a unit. showAwards walks the
 * props, lookOf picks the wording and picture for each, and the cell at the same index is filled
 * and switched on.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import type { ExplainTouchpad } from '../../core/ui/tip/ExplainTouchpad';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Sprite, type SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';

/** One reward of a gift, or of the treasure box. It stays unseen until it has something to show. */
export class HallFirstRechargeGiftAward extends Component {
  propImg!: Sprite;
  propLabel!: Label;
  unitLabel!: Label;
  explain!: ExplainTouchpad;

  bindData(text: string, image: SpriteFrame | null, unit = ''): void {
    // Both are needed: if either is missing, the old text and picture stay and the cell is not
    // switched on.
    if (text && image) {
      this.propLabel.string = text;
      this.propImg.frame = image;
      this.node.active = true;
    }
    this.unitLabel.string = unit;
    this.unitLabel.node.active = unit !== '';
  }

  bindExplain(code: number): void {
    this.explain.bindData(code);
  }
}

/** Gives each cell the prop at its place. */
export function showAwards(cells: HallFirstRechargeGiftAward[], props: UserCmd.Props[]): void {
  // Surplus props are dropped, and with two props for three cells the third is not touched. A prop
  // that lookOf does not know leaves a gap, since later props keep their own index.
  props.slice(0, cells.length).forEach((prop, i) => {
    const look = lookOf(prop);
    if (!look) return;
    const [text, image, unit] = look;
    cells[i].bindData(text, appContext.spriteManager.getSpriteFrameByName(image), unit);
    cells[i].bindExplain(prop.code);
  });
}

/**
 * Three diamonds read 3钻 and three wheel turns 每日3次; only beans carry a separate unit.
 */
function lookOf({ code, count }: UserCmd.Props): [text: string, image: string, unit?: string] | null {
  if (code === PropCodeEnum.ZUAN_SHI) return [`${count}钻`, 'zs'];
  if (code === PropCodeEnum.TURN_TABLE) return [`每日${count}次`, 'zp'];
  if (code !== PropCodeEnum.GOLDEN_EGG) return null;
  const [figure, unit] = StringExtension.getCnSimpleNumberSplice(count);
  return [`x${figure}`, 'jd', unit];
}
