/*
 * Gives the shop a text for a decoration by the kind of its code, so different rings, for example,
 * share one; a kind without a text gives ''.
 */
import { GoodsEnum } from '../../src/core/enums/GoodsEnum';
import { kindOf } from '../rewards/lastingGoods';

/** Where a decoration is seen. */
const descriptions: Partial<Record<number, string>> = {
  [GoodsEnum.GLOVES]: '戴在出牌的手上，同桌都看得见',
  [GoodsEnum.SHOU_ZHUO]: '戴在出牌的手腕上，同桌都看得见',
  [GoodsEnum.RING]: '戴在出牌的手指上，同桌都看得见',
  [GoodsEnum.MEI_JIA]: '每次出牌，指尖都有好颜色',
  [GoodsEnum.TABLE_CLOTH]: '铺在你的每一张牌桌上',
  [GoodsEnum.CARD]: '你看到的每张牌都换上这款牌背',
  [GoodsEnum.AVATAR_FRAME]: '在大厅和牌桌上装点你的头像',
};

export const descriptionOf = (code: number): string => descriptions[kindOf(code) ?? 0] ?? '';
