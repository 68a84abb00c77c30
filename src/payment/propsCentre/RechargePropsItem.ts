import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { RechargeCmd } from '../../net/messages';
import { yuanOf } from '../offers/yuanOf';
import { entryPoints, showCards } from './propCards';

/** A pack of cards for money. */
export class RechargePropsItem extends Component {
  propsSprite!: Sprite;
  propsLabel!: Label;
  priceLabel!: Label;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  recharge: RechargeCmd.Recharge | null = null;
  propsCode: number = PropCodeEnum.DEFAULT;

  bindData(pack: RechargeCmd.Recharge, image: SpriteFrame | null): void {
    this.recharge = pack;
    this.priceLabel.string = String(yuanOf(pack));
    const [cards] = pack.goods;
    if (cards) {
      this.propsCode = cards.code;
      showCards(this.propsLabel, cards);
    }
    this.propsSprite.frame = image;
    showVipExperience(this.vipExpNode, this.vipExpLabel, pack.goods);
  }

  clickGain(): void {
    const { paymentHelper, statisticsMgr, uiMgr } = appContext;
    const pack = this.recharge;
    if (!pack) {
      uiMgr.showToast('缺少礼包数据!');
      return;
    }
    const detail = `${RoomUtil.getCurrentRoomStr()}_${pack.name}_${yuanOf(pack)}元`;
    statisticsMgr.payEvent('道具中心_点击支付', detail);
    paymentHelper.pay(pack, entryPoints[this.propsCode], () =>
      statisticsMgr.payEvent('道具中心_获得奖励_充值', detail),
    );
  }
}
