/*
 * Shows one gift as a card and names the events for its purchase. The dialog calls bindData with
 * the gift and the state of the activity, and that fills the labels and picks the background.
 * Price and buying come from the parent class, to which this one supplies the kind of purchase and
 * the reports for click and payment.
 */
import { QuibEventEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { PayRechargeTypeEnum } from '../../../core/enums/PayRechargeTypeEnum';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Label, Node, Sprite, SpriteFrame } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { reportRevive } from '../reviveReports';
import { ReviveGiftItem } from './ReviveGiftItem';

/** The places in `extraBgSpriteFrameList`. */
const Background = { NORMAL: 0, ACTIVITY: 1, ACTIVITY_WITHOUT_SHIELD: 2 } as const;

/** One of several gifts. */
export class ResurgenceItem extends ReviveGiftItem {
  /**
   * Tells the parent's purchase code which dialog the gift was bought in.
   */
  protected readonly purchase = PayRechargeTypeEnum.RESURGENCE_DIALOG;
  protected readonly behaviour = 'resurgence_dialog';

  // Linked by the prefab.
  shieldNode!: Node;
  shieldCount!: Label;
  jinDouCount!: Label;
  extraBgSprite!: Sprite;
  extraBgSpriteFrameList: Array<SpriteFrame | null> = [];
  /** What an activity adds. */
  extraNode!: Node;
  extraJinDouLabel!: Label;

  /**
   * Has to be given the percentage even without an activity. It is then 0, and the extra sum is
   * written but stays hidden with its node.
   */
  bindData(gift: RoomCmd.ReviveGiftData, isNewYear: boolean, percent: number): void {
    const { shield, ableAcqGoldCoins } = gift;
    this.shieldCount.string = `x${shield}`;
    this.shieldNode.active = shield > 0;
    this.jinDouCount.string = `${StringExtension.getCnSimpleNumber(ableAcqGoldCoins)}金豆`;
    this.bindPrice(gift);
    // Without a list of frames the sprite keeps its own picture.
    if (this.extraBgSpriteFrameList.length > 0) {
      const plain = isNewYear ? Background.ACTIVITY_WITHOUT_SHIELD : Background.NORMAL;
      // During an activity a gift with 2 shields gets place 1 and one with 0 shields place 2.
      // Outside an activity it is place 0, whatever the shields.
      const look = isNewYear && shield > 0 ? Background.ACTIVITY : plain;
      this.extraBgSprite.frame = this.extraBgSpriteFrameList[look];
    }
    this.extraNode.active = isNewYear;
    // The bonus alone, not the total: 50000 beans at 20 percent give 50000 × 20 / 100 = 10000.
    this.extraJinDouLabel.string = StringExtension.getCnSimpleNumber((ableAcqGoldCoins * percent) / 100);
  }

  /**
   * Reports twice, once with the detail text and once with the recharge itself. reportPaid mirrors
   * it with the matching events, so clicks and payments can be compared.
   */
  protected reportClick(): void {
    appContext.statisticsMgr.payEvent(
      RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_CLICK_RECEIVE,
      this.payDetail,
    );
    reportRevive(QuibEventEnum.RECHARGE_CLICK, this.recharge);
  }

  protected reportPaid(): void {
    appContext.statisticsMgr.payEvent(RoundStatisticsEnum.ROOM_RESURGENCE_DIALOG_GET_AWARD, this.payDetail);
    reportRevive(QuibEventEnum.RECHARGE_RECEIVE, this.recharge);
  }
}
