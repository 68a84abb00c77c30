/*
 * Handlers that turn a press on one of the hall's entries into an open view. Some open their view
 * at once; others ask the server first and open it from the callback, so nothing shows before that
 * callback runs. Where the view needs the reply, the callback passes it on as an argument. A
 * handler that calls `count` does so as its first step, so the press is counted whatever the
 * request brings. The class keeps no fields of its own; the one thing it remembers is the daily
 * number of presses on the props entry.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { changeToday } from '../../core/data/changeToday';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { open } from '../../core/ui/views';
import { ask } from '../../net/ask';
import type { BonusCmd, GameCmd, HallCmd } from '../../net/messages';
import { contactSupport } from '../../payment/contactSupport';
import { askForDailyGift } from '../../payment/dailyGift/askForDailyGift';
import { countEntry as count, countIcon, WelfareEntries } from '../../rewards/welfare/WelfareEntries';
import { BackpackTypeEnum } from '../../shop/backpack/BackpackTypeEnum';
import { ShopStatisticsEnum } from '../../shop/store/ShopStatisticsEnum';
import { ShopTypeEnum } from '../../shop/store/ShopTypeEnum';
import { showMailbox } from '../mail/showMailbox';
import { showRanking } from '../ranking/showRanking';

/** The ways from the hall to everything but a table: what each of its small buttons does. */
export class HallEntries extends WelfareEntries {
  // What belongs to the player

  clickStore(): void {
    // Counted before the version check, so a press that ends in the toast below counts too.
    count('store');
    if (LoadStatics.isGreenVersion) {
      appContext.uiMgr.showToast('敬请期待~');
      return;
    }
    // Reached only outside the green version, so this event stands for real openings of the shop,
    // unlike the count above, which takes in each press.
    appContext.statisticsMgr.newUserEvent(ShopStatisticsEnum.SHOP_PANEL_LOAD);
    open(UIEnum.SHOP_PANEL, [ShopTypeEnum.DIAMOND]);
  }

  clickBackpackBtn(): void {
    // Both steps wait for the panel: the event is sent and the tab chosen once the manager hands
    // the panel over, not at the press itself.
    appContext.uiMgr.showUI(UIEnum.BACKPACK_PANEL, (panel) => {
      appContext.statisticsMgr.sendEvent('背包_点击_大厅');
      panel.bindData(BackpackTypeEnum.SHI_PIN);
    });
  }

  /** The red dot goes with the first press of the day, whatever the server answers. */
  clickProps(): void {
    // Written before the request goes out, so the mark does not depend on the reply. A day without
    // a count yet gives 0 + 1 = 1, the next press 2; HallPropsBtnRedPoint shows its dot only while
    // the number is 0 or less.
    changeToday((today) => {
      today.hallPropsBtnClickCount = (today.hallPropsBtnClickCount || 0) + 1;
    });
    // The reply serves as a signal here: the dialog opens without arguments, unlike the VIP
    // dialog, which is given its reply.
    ask(appContext.cmdBuilder.createGetPropStoreData(), DataEnum.GET_PROP_STORE_DATA_RESULT, () =>
      open(UIEnum.PROPS_DIALOG),
    );
  }

  clickVipButton(): void {
    appContext.statisticsMgr.sendEvent('大厅vip_点击');
    ask<GameCmd.GetVipInfoResult>(
      appContext.cmdBuilder.createGetVipInfo(),
      DataEnum.GET_VIP_INFO_RESULT,
      (vip) => open(UIEnum.VIP_DIALOG, [vip]),
    );
  }

  clickMonthCard(): void {
    const request = appContext.cmdBuilder.createGetMonthCardPrivilegeInfo();
    // As with the props, the callback ignores the reply and passes the dialog nothing.
    ask(request, DataEnum.GET_MONTH_CARD_PRIVILEGE_INFO_RESULT, () => open(UIEnum.MONTH_CARD_DIALOG));
  }

  clickRanking(): void {
    appContext.statisticsMgr.sendEvent('大厅点击排位赛');
    showRanking();
  }

  // The game itself

  clickSetting(): void {
    count('setting');
    open(UIEnum.SETTING_DIALOG);
  }

  clickNotice(): void {
    open(UIEnum.NOTICE_DIALOG);
  }

  onClickMail(): void {
    count('mail');
    showMailbox();
  }

  clickCustomerService(): void {
    count('service');
    contactSupport();
  }

  // Gifts and offers

  clickFuliCenterBtn(): void {
    open(UIEnum.DAILY_WELFARE_DIALOG);
  }

  clickHallFirstRechargeGiftDialog(): void {
    count('first_recharge_gift');
    countIcon(UserBehaviorCodeEnum.FIRST_RECHARGE);
    const request = appContext.cmdBuilder.createGetFirstRechargeGiftData();
    // The whole reply becomes the dialog's single argument, so its shape and what the dialog
    // expects have to change together.
    ask<HallCmd.GetFirstRechargeGiftDataResult>(
      request,
      DataEnum.GET_FIRST_RECHARGE_GIFT_DATA_RESULT,
      (gift) => open(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG, [gift]),
    );
  }

  clickDailyGift(): void {
    count('daily_gift');
    countIcon(UserBehaviorCodeEnum.DALIY);
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.DAILY_GIFT_DIALOG_HALL_CLICK);
    askForDailyGift((gift) => open(UIEnum.DAILY_GIFT_BAG_DIALOG, [gift]));
  }

  clickHallBankruptcyFeedback(): void {
    count('bankruptcy_feedback');
    countIcon(UserBehaviorCodeEnum.BANKRUPTCY_BACK);
    // The reply travels in the argument list, while the bonus code is a separate third parameter
    // of `open`; moving it into the list would give the dialog a second argument.
    ask<HallCmd.GetReliefInfoResult>(
      appContext.cmdBuilder.createGetReliefInfo(),
      DataEnum.GET_RELIEF_INFO_RESULT,
      (relief) => open(UIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG, [relief], BonusCode.HALL_BANKRUPTCY_FEEDBACK),
    );
  }

  /** Without a gift to offer, nothing opens. */
  clickComebackGift(): void {
    count('comeback_gift');
    countIcon(UserBehaviorCodeEnum.COME_BACK);
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.COME_BACK_GIFT_DIALOG_HALL_CLICK);
    ask<BonusCmd.GetComeBackGiftInfoResult>(
      appContext.cmdBuilder.createGetComeBackGiftInfo(),
      DataEnum.GET_COME_BACK_GIFT_INFO_RESULT,
      ({ directMoney, giftInfo }) => {
        // An empty list stops the dialog even if `directMoney` is filled. The press has been
        // counted and reported by then, so those numbers can exceed the times the dialog was seen.
        if (giftInfo.length > 0) open(UIEnum.COMEBACK_DIALOG, [directMoney, giftInfo]);
      },
    );
  }
}
