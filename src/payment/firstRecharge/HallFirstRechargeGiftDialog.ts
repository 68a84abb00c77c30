/*
 * Shows the gifts for a first purchase, opens a box of extra props on request, and reports what
 * was offered. bindData hands the gifts to the list, then derives the box's props and two lists of
 * prices from the sorted gifts; the clicks and the reports read these later. Until it has run with
 * at least one gift those fields stay empty, so a tap on the box opens nothing and hiding the
 * dialog reports no offer.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { QuibEventEnum, QuibGiftTypeEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import type { HallCmd, UserCmd } from '../../net/messages';
import { reportOffer } from '../offers/offerReports';
import { yuanOf } from '../offers/yuanOf';
import type { HallFirstRechargeGiftBox } from './HallFirstRechargeGiftBox';
import type { HallFirstRechargeGiftList } from './HallFirstRechargeGiftList';

/** The gifts for a first purchase. One of them comes with a treasure box. */
export class HallFirstRechargeGiftDialog extends BaseUI {
  // Linked by the prefab.
  giftList!: HallFirstRechargeGiftList;
  giftBox!: HallFirstRechargeGiftBox;

  boxProps: UserCmd.Props[] = [];
  /** In yuan: of the gifts before the one with the box, and of these and that one. */
  boxPrices: number[] = [];
  allPrices: number[] = [];

  override onShow(): void {
    const { statisticsMgr } = appContext;
    this.giftBox.node.active = false;
    statisticsMgr.addQuibIndividualBehavior('hall_first_recharge_gift_show');
    statisticsMgr.sendEvent(HallStatisticEnum.HALL_FIRST_RECHARGE_GIFT_SHOW);
    statisticsMgr.addQuibEvent(`${QuibGiftTypeEnum.HALL_FIRST_RECHARGE}_${QuibEventEnum.RECHARGE_DISPLAY}`);
  }

  override onDisable(): void {
    this.#reportAll(UserBehaviorTypeEnum.HIDE);
  }

  bindData(data: HallCmd.GetFirstRechargeGiftDataResult | null | undefined): void {
    const gifts = data?.recharge;
    if (!gifts?.length) {
      LogUtil.error('缺少首充礼包数据', data);
      return;
    }
    // The list sorts this very array by code, so it must come before findIndex and slice, which
    // count positions in the sorted order.
    this.giftList.bindData(gifts);
    const withBox = gifts.findIndex(({ extra }) => extra.length > 0);
    const prices = gifts.map(yuanOf);
    // If no gift has extras, findIndex gives -1 and gifts[-1] is undefined, so the box stays empty
    // and both lists hold all the prices. With prices 6, 30 and 98 and the box at the second gift,
    // boxPrices is [6] and allPrices is [6, 30].
    this.boxProps = gifts[withBox]?.extra ?? [];
    this.boxPrices = withBox < 0 ? prices : prices.slice(0, withBox);
    this.allPrices = withBox < 0 ? prices : prices.slice(0, withBox + 1);
    this.#reportAll(UserBehaviorTypeEnum.SHOW);
  }

  clickBoxGift(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_first_recharge_click_box');
    // The tap is counted even when there is no box to open.
    if (this.boxProps.length === 0) return;
    this.giftBox.bindData(this.boxProps, this.boxPrices);
    this.giftBox.node.active = true;
  }

  clickClose(): void {
    const { statisticsMgr, uiMgr } = appContext;
    statisticsMgr.sendEvent(HallStatisticEnum.HALL_FIRST_RECHARGE_GIFT_CLOSE);
    this.runCloseCallback();
    uiMgr.hideUI(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG);
    statisticsMgr.addQuibIndividualBehavior('hall_first_recharge_gift_close');
  }

  #reportAll(what: UserBehaviorTypeEnum): void {
    for (const yuan of this.allPrices) reportOffer(UserBehaviorCodeEnum.FIRST_RECHARGE, yuan, what);
  }
}

declare global {
  interface Views {
    HallFirstRechargeGiftDialog: HallFirstRechargeGiftDialog;
  }
}
