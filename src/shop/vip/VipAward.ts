import { PropPathEnum } from '../../core/enums/PropPathEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseItem } from '../../core/ui/list/BaseItem';
import { isValid, type RichText, type Sprite, type SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { propConfigOf } from '../decorations/showDecoration';

export interface VipAwardData {
  curVipLevel: number;
  spriteFrame: SpriteFrame | null;
  /** With colours. */
  text: string;
  /** Where the privilege is a decoration, which has a name and a picture of its own. */
  decorations?: UserCmd.DecorationsInfo;
}

/** From this code on decorations are frames, whose pictures reach farther out. */
const FRAMES = 5011;

/** One privilege of a level. */
export class VipAward extends BaseItem<VipAwardData> {
  awardSprite!: Sprite;
  awardText!: RichText;

  override bindData(data: VipAwardData | null): void {
    if (!data) {
      LogUtil.error('[VipAward] data of null');
      return;
    }
    super.bindData(data);
    this.awardSprite.frame = data.spriteFrame;
    this.awardSprite.node.scale = 1;
    this.awardText.string = data.text;
    if (data.decorations) this.#showDecoration(data, data.decorations.code);
  }

  #showDecoration(data: VipAwardData, code: number): void {
    const config = propConfigOf(code);
    if (!config) return;
    const isWanted = () => this.data === data && isValid(this);
    const show = (frame: SpriteFrame) => {
      if (isWanted()) this.awardSprite.frame = frame;
    };
    backpackModule.getSpriteFrameByUrl(
      `${PropPathEnum.SMALL_TEX}${config.image}/spriteFrame`,
      show,
      isWanted,
    );
    this.awardText.string = config.name;
    this.awardSprite.node.scale = code >= FRAMES ? 0.8 : 1;
  }
}
