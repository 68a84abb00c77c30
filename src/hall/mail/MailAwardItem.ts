/*
 * Shows one award of a mail: a picture chosen by its code, the name from the prop config, and the
 * count, such as x5 for five.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { Component, type Label, type Sprite } from '../../engine';
import type { UserCmd } from '../../net/messages';

/**
 * Partial makes the type admit that a code may have no picture here.
 */
const pictures: Partial<Record<number, string>> = {
  [PropCodeEnum.GOLDEN_EGG]: 'mail_jin_dou',
  [PropCodeEnum.ZUAN_SHI]: 'mail_zuan_shi',
};

/** Something that comes with a mail. */
export class MailAwardItem extends Component {
  // Linked by the prefab.
  icon!: Sprite;
  nameLabel!: Label;
  countLabel!: Label;

  bindData({ code, count }: UserCmd.Props): void {
    const prop = appContext.configHelper.getPropConfigData(code);
    // A code without a config leaves the picture and both texts as they were.
    if (!prop) return;
    this.icon.frame = appContext.spriteManager.getSpriteFrameByName(this.getPropImgName(code));
    this.nameLabel.string = prop.name;
    this.countLabel.string = `x${count}`;
  }

  getPropImgName(code: number): string {
    return pictures[code] ?? '';
  }
}
