import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseItem } from '../../core/ui/list/BaseItem';
import { clamp, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { FirstRechargeTagType } from './FirstRechargeTagType';

export interface Pack {
  name: string;
  goods: UserCmd.Props[];
  /** Its rank among its kind: the higher, the more its picture holds. */
  order: number;
}

/** The ranks whose goods glitter. */
const LOW = 5;
const HIGH = 6;

/** A pack of beans or diamonds on its shelf. */
export class BaseStoreItem<T extends Pack> extends BaseItem<T> {
  nameLabel!: Label;
  priceLabel!: Label;
  goodsIconSprite!: Sprite;
  firstRechargeTag!: Sprite;
  statusTag!: Sprite;
  firstRechargeDoubleTag!: Sprite;

  getPropIconSprite(code: number, rank: number): SpriteFrame | null {
    const { goldEggSpriteFramesContainer: beans, yinPiaoSpriteFramesContianer: diamonds } = shopModule;
    switch (code) {
      case PropCodeEnum.GOLDEN_EGG:
        return beans?.getSpriteFrameByName(`jd${clamp(rank, 0, 5)}`) ?? null;
      case PropCodeEnum.ZUAN_SHI:
        return diamonds?.getSpriteFrameByName(`zs${clamp(rank, 0, 6)}`) ?? null;
      case PropCodeEnum.DEFAULT:
        return beans?.getSpriteFrameByName('jd1') ?? null;
      default:
        LogUtil.error('not exit propCode:', code);
        return null;
    }
  }

  getFirstRechargeSpriteFrame(tag: number): SpriteFrame | null {
    if (tag === FirstRechargeTagType.NO_TAG) return null;
    return shopModule.firstRechargeTagSpriteFramesContainer?.getSpriteFrameByName(`fr${tag}`) ?? null;
  }

  /** The name, and the picture or one of the two animations that stand in for it. */
  protected showGoods({ name, goods, order }: T, low: Node, high: Node): void {
    this.nameLabel.string = name;
    low.active = order === LOW;
    high.active = order === HIGH;
    const icon = this.goodsIconSprite;
    icon.node.active = !low.active && !high.active;
    if (icon.node.active) icon.frame = this.getPropIconSprite(goods[0]?.code ?? PropCodeEnum.DEFAULT, order);
  }
}
