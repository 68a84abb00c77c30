/*
 * Turns the remote lists of dialog names into a queue that opens one dialog after another. hallPop
 * and roomReturnHallPop wait for the configuration, choose a list by the player's beans and hand
 * it to runPopUps, which comes back to getTask for each name. getTask finds the pop method in a
 * table and passes it goOn and stop. A pop method must see to it that one of them is called in the
 * end, at once or after its dialog, or the queue stands still.
 */
import {
  type BeanThresholds,
  type HallPanelPopUIData,
  UserPopConfigContainer,
} from '../../core/config/remote/UserPopConfigContainer';
import type { UserDailyData } from '../../core/data/UserDailyData';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { HallBankruptcyFeedbackCodeEnum } from '../../core/enums/HallBankruptcyFeedbackCodeEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { NewComerCheckStateEnum } from '../../core/enums/NewComerCheckStateEnum';
import { PopUIEnum } from '../../core/enums/PopUIEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { LogUtil } from '../../core/log/LogUtil';
import { isQuestionOpen } from '../../core/ui/onTop';
import { askIfDue, type GoOn, popUp, runPopUps, type Stop } from '../../core/ui/popUp';
import { uiHelper } from '../../core/ui/uiHelper';
import { isValid } from '../../engine';
import { ask } from '../../net/ask';
import type { CheckInCmd, GameCmd, HallCmd } from '../../net/messages';
import { isOk } from '../../net/ResultCode';
import { stored } from '../../net/store';
import { newcomerView } from '../../rewards/newcomer/newcomerViews';
import { showWelcomeGift } from '../../rewards/welcomeGift/showWelcomeGift';
import { popBenefit, popComeback } from '../../roundend/popUps/sharedPopUps';
import { HallEntries } from '../panel/HallEntries';
import { showRanking } from '../ranking/showRanking';

/**
 * Takes in the methods whose names begin with "pop", and the one exception, so a misspelt name in
 * the table below does not compile.
 */
type PopMethod = Extract<keyof HallPopUps, `pop${string}` | 'switchPopCheckIn'>;

/** What a store that reviews the game must not see. */
const FOR_SALE = true;

/**
 * The second element marks a dialog that getTask passes over while the gift check is on. A queue
 * of COMEBACK_DIALOG and CHECK_IN then goes straight to the check-in. A name from the
 * configuration needs a row here to open anything.
 */
const entries: Partial<Record<PopUIEnum, [PopMethod, boolean?]>> = {
  [PopUIEnum.NEW_COMER_GIFT]: ['popNewComerGiftDialog'],
  [PopUIEnum.COMEBACK_DIALOG]: ['popComeBackDialog', FOR_SALE],
  [PopUIEnum.CHECK_IN]: ['switchPopCheckIn'],
  [PopUIEnum.DAILY_GIFT_BAG_DIALOG]: ['popDailyGiftDialog', FOR_SALE],
  [PopUIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG]: ['popHallBankruptcyDialog'],
  [PopUIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG]: ['popHallFirstRechargeDialog', FOR_SALE],
  [PopUIEnum.LUCKY_TURNTABLE]: ['popHallLuckyTurntableDialog', FOR_SALE],
  [PopUIEnum.PIGGY_BANK]: ['popPiggyBank', FOR_SALE],
  [PopUIEnum.BACK_HALL_NAVIGATE]: ['popBackHallNavigate'],
  [PopUIEnum.MONTH_CARD]: ['popMonthCard', FOR_SALE],
  [PopUIEnum.BENEFIT_DIALOG]: ['popBenefitDialog'],
  [PopUIEnum.CUSTOMER_AWARD]: ['popCustomerAwardDialog', FOR_SALE],
  [PopUIEnum.SEASON_UPDATE]: ['popSeasonUpdate'],
  [PopUIEnum.VIP_DIALOG]: ['popVipDialog', FOR_SALE],
  [PopUIEnum.DAILY_WELFARE]: ['popDailyWelfareDialog'],
};

/**
 * Read at each call and not kept, so that a test made after a dialog sees what has changed while
 * it was open.
 */
const loginData = () => stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA);
const switches = () => appContext.configMgr.getRemoteGameConfigData();
/** Whoever has followed a friend's link has come for that friend: only the day's check-in is not to be missed. */
const isInvited = () => LoadStatics.isFriendUser || LoadStatics.isPoliteInviteUser;
/**
 * For askIfDue, where an answer is reason enough to open the dialog.
 */
const always = () => true;

/** Nothing pops up on the way to a table, or it would lie over the table. */
const isStaying = () =>
  appContext.loginManager.loginHallOk && !appContext.sdk.getPlatformTempData()?.inviteCode;

/** The dialogs that open by themselves in the hall, as the remote configuration lists them for the player's label. */
export class HallPopUps extends HallEntries {
  /** What pops up during this visit, and in which order. */
  uiArray: PopUIEnum[] = [];
  /**
   * The same for a return from a room, which has its own lists and its own daily count.
   */
  roomReturnHallUIArray: PopUIEnum[] = [];

  hallPop(): void {
    this.#whenListed(() => {
      const config = appContext.configMgr.getUserPopConfigData()?.hallPanelPopUIQueue;
      if (!config) return;
      // The first login of the day has lists of its own; the beans then choose between the rich
      // and the poor one.
      const lists = LoadStatics.isTodayFirstLogin ? config.firstLogin : config.noFirstLogin;
      this.uiArray.push(...listForBeans(config, lists));
      this.#run(this.uiArray);
    });
  }

  roomReturnHallPop(): void {
    LogUtil.log('房间返回大厅弹出');
    if (!isInvited()) LoadStatics.showWorthlessUserWxInterstitial();
    this.#whenListed(() => {
      const config = appContext.configMgr.getUserPopConfigData()?.roomReturnHallPopUIQueue;
      if (!config) return;
      // A missing or unreadable count becomes 0.
      const count = Number(appContext.sdk.getStorageSync(LocalStorageEnum.TODAY_ROOM_RETURN_HALL_COUNT)) || 0;
      LogUtil.log('今日房间返回大厅次数', count);
      // Without a popCount the count is compared with itself, so there is no limit. With a
      // popCount of 3, stored counts from 0 to 3 pass and 4 does not. Only a return that passes
      // raises the count.
      if (count > (config.popCount ?? count)) return;
      appContext.sdk.setStorageSync(LocalStorageEnum.TODAY_ROOM_RETURN_HALL_COUNT, count + 1);
      // Here one object holds both the thresholds and the lists, so it is given twice.
      this.roomReturnHallUIArray.push(...listForBeans(config, config));
      this.#run(this.roomReturnHallUIArray);
    });
  }

  /** A name that the hall does not know ends its queue. */
  getTask(name: PopUIEnum, goOn: GoOn, stop: Stop): void {
    // The names come from outside, so the types do not protect this lookup. hasOwn keeps a name
    // such as "toString" from finding something inherited; it ends up without a method, like any
    // unknown name.
    const [method, isForSale] = (Object.hasOwn(entries, name) && entries[name]) || [];
    if (!isValid(this.node)) stop();
    else if (!method) LogUtil.error(`${name} error!`);
    else if (isForSale && appContext.configHelper.getGiftCheck()) goOn();
    else this[method](goOn, stop);
  }

  /** The gift leads straight to a table, so nothing follows it. */
  popNewComerGiftDialog(goOn: GoOn): void {
    if (!showWelcomeGift()) goOn();
  }

  popComeBackDialog(goOn: GoOn): void {
    popComeback(goOn);
  }

  /**
   * The newcomers' gift takes the place of the daily check-in. While the gift check holds it back,
   * such a player gets neither and the queue goes on.
   */
  switchPopCheckIn(goOn: GoOn): void {
    if (loginData()?.hasNewcomersLimitLuxuryGift) this.popNewcomersLimitLuxuryGift(goOn);
    else this.popCheckIn(goOn);
  }

  popCheckIn(goOn: GoOn): void {
    const days = stored<CheckInCmd.GetUserCheckinInfoResult>(DataEnum.GET_USER_CHECK_IN_INFO_RESULT);
    // An answer without a single day opens the dialog too. Nothing is asked of the server here:
    // without a stored answer the queue goes on.
    if (days && (days.ableCheckin || days.oneDayCheckinInfo.length === 0))
      popUp(UIEnum.CHECK_IN_DIALOG, [days], goOn, { point: BonusCode.CHECK_IN });
    else goOn();
  }

  popNewcomersLimitLuxuryGift(goOn: GoOn): void {
    // CHECK_IN has no FOR_SALE mark in the table, so the gift check has to be made here. The login
    // flag is tested again for callers that do not come through switchPopCheckIn.
    if (appContext.configHelper.getGiftCheck() || !loginData()?.hasNewcomersLimitLuxuryGift) {
      goOn();
      return;
    }
    askIfDue<HallCmd.GetNewcomersLimitLuxuryGiftDataResult>(
      appContext.cmdBuilder.createGetNewcomersLimitLuxuryGiftData(),
      DataEnum.GET_NEW_COMERS_LIMIT_LUXURY_GIFT_DATA_RESULT,
      goOn,
      // A missed day can be made up for at any time, and would bring the week back after every round.
      (week) =>
        week.oneDayCheckinInfo.some(({ checkinStatus }) => checkinStatus === NewComerCheckStateEnum.NO_CHECK),
      (week) => popUp(newcomerView(), [week], goOn),
    );
  }

  popDailyGiftDialog(goOn: GoOn): void {
    const today = stored<UserDailyData>(DataEnum.USER_DAILY_DATA);
    const gift = stored<HallCmd.GetDailyGiftResult>(DataEnum.GET_DAILY_GIFT_RESULT);
    // Needs both records: the day's data to say that nothing was bought, and a good answer to
    // show. If either is missing, the dialog is left out.
    if (today && !today.hasBuyDailyRechargeGift && gift && isOk(gift))
      popUp(UIEnum.DAILY_GIFT_BAG_DIALOG, [gift], goOn);
    else goOn();
  }

  popHallBankruptcyDialog(goOn: GoOn): void {
    const relief = stored<HallCmd.GetReliefInfoResult>(DataEnum.GET_RELIEF_INFO_RESULT);
    // One award ready to be taken is enough. Without a stored answer the test gives undefined, and
    // the queue goes on.
    if (relief?.reliefAwards.some(({ status }) => status === HallBankruptcyFeedbackCodeEnum.CAN_RECEIVE))
      popUp(UIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG, [relief], goOn, {
        point: BonusCode.HALL_BANKRUPTCY_FEEDBACK,
      });
    else goOn();
  }

  /** The last answer may be the refusal of a player who has bought it, or older than the purchase. */
  popHallFirstRechargeDialog(goOn: GoOn): void {
    const gift = stored<HallCmd.GetFirstRechargeGiftDataResult>(DataEnum.GET_FIRST_RECHARGE_GIFT_DATA_RESULT);
    const isBought = () => loginData()?.isBoughtFirstGift ?? false;
    // isBought is asked twice: before opening, and again when the dialog hands back control. Only
    // a purchase made in between leads through countDraws; otherwise the queue goes on directly.
    if (gift && isOk(gift) && !isBought())
      popUp(UIEnum.HALL_FIRST_RECHARGE_GIFT_DIALOG, [gift], () => (isBought() ? countDraws(goOn) : goOn()));
    else goOn();
  }

  popHallLuckyTurntableDialog(goOn: GoOn): void {
    const prizes = stored<HallCmd.GetLuckyTurntableDataResult>(DataEnum.GET_LUCKY_TURNTABLE_DATA_RESULT);
    if (prizes)
      popUp(UIEnum.HALL_LUCKY_TURNTABLE_DIALOG, [prizes], goOn, { point: BonusCode.HALL_LUCK_TURN_TABLE });
    else goOn();
  }

  popPiggyBank(goOn: GoOn): void {
    askIfDue<HallCmd.GetPiggyBankInfoResult>(
      appContext.cmdBuilder.createGetPiggyBankInfo(),
      DataEnum.GET_PIGGY_BANK_INFO_RESULT,
      goOn,
      always,
      (savings) => popUp(UIEnum.PIGGY_BANK_DIALOG, [savings, false], goOn),
    );
  }

  popBackHallNavigate(goOn: GoOn): void {
    popUp(UIEnum.BACK_HALL_NAVIGATE_DIALOG, null, goOn);
  }

  popMonthCard(goOn: GoOn): void {
    // The answer only decides whether the dialog opens; it is not handed to it.
    askIfDue(
      appContext.cmdBuilder.createGetMonthCardPrivilegeInfo(),
      DataEnum.GET_MONTH_CARD_PRIVILEGE_INFO_RESULT,
      goOn,
      always,
      () => popUp(UIEnum.MONTH_CARD_DIALOG, null, goOn),
    );
  }

  popBenefitDialog(goOn: GoOn): void {
    popBenefit(goOn);
  }

  popCustomerAwardDialog(goOn: GoOn): void {
    askIfDue<HallCmd.GetCustomerAwardInfoResult>(
      appContext.cmdBuilder.createGetCustomerAwardInfo(),
      DataEnum.GET_CUSTOMER_AWARD_INFO_RESULT,
      goOn,
      ({ hasAcq }) => !hasAcq,
      () => popUp(UIEnum.CUSTOMER_AWARD_DIALOG, null, goOn),
    );
  }

  /** Once a season. */
  popSeasonUpdate(goOn: GoOn, stop: Stop): void {
    const ended = uiHelper.qOnline && loginData()?.rankingListAward;
    // Both sides become strings, because storage may give back "7" for a season stored as 7.
    if (!ended || String(appContext.sdk.getStorageSync(LocalStorageEnum.SEASON)) === String(ended.qNumber)) {
      goOn();
      return;
    }
    // Stored before the dialog opens, so that it does not come back for this season even if the
    // hall closes meanwhile.
    appContext.sdk.setStorageSync(LocalStorageEnum.SEASON, ended.qNumber);
    // The ranking takes over the screen, so the rest of the queue is dropped. With the switch off
    // or missing, the queue goes on instead.
    const toRanking = () => {
      showRanking();
      stop();
    };
    popUp(UIEnum.SEASON_UPDATE, null, switches()?.seasonUpdateEnterRankSwitch ? toRanking : goOn);
  }

  popVipDialog(goOn: GoOn): void {
    // Tested first, so that no request is sent while there are no VIP levels.
    if (!appContext.configHelper.getVipSwitch()) {
      goOn();
      return;
    }
    askIfDue<GameCmd.GetVipInfoResult>(
      appContext.cmdBuilder.createGetVipInfo(),
      DataEnum.GET_VIP_INFO_RESULT,
      goOn,
      always,
      (vip) => popUp(UIEnum.VIP_DIALOG, [vip], goOn),
    );
  }

  popDailyWelfareDialog(goOn: GoOn): void {
    // Counts as on when the configuration or the switch is missing.
    if (switches()?.newDailyWalfareSwitch ?? true) popUp(UIEnum.DAILY_WELFARE_DIALOG, null, goOn);
    else goOn();
  }

  /**
   * At once, or when an invitation has been refused and no question is open. On the way to a table it ends with this
   * hall, and the next one begins anew.
   */
  whenStaying(run: () => void): void {
    // Each try schedules the next with the same run, until both conditions hold at once.
    if (isStaying() && !isQuestionOpen()) run();
    else this.scheduleOnce(() => this.whenStaying(run));
  }

  /** On a bad line the lists come later than the hall. */
  #whenListed(pop: () => void): void {
    if (appContext.configMgr.getConfig(UserPopConfigContainer)?.getGameConfigData()) pop();
    else this.scheduleOnce(() => this.#whenListed(pop));
  }

  #run(names: readonly PopUIEnum[]): void {
    // For an invited player, VIP_DIALOG and CHECK_IN shrink to CHECK_IN alone. The filter makes a
    // new array, so the full list stays in its field.
    const welcome = isInvited() ? names.filter((name) => name === PopUIEnum.CHECK_IN) : names;
    // isStaying goes in as a function and not as its result, so it can be asked anew while the
    // queue runs.
    runPopUps(this, welcome, (name, goOn, stop) => this.getTask(name, goOn, stop), isStaying);
  }
}

/** The first gift holds draws for the wheel, which may be next in the queue. */
function countDraws(goOn: GoOn): void {
  const request = appContext.cmdBuilder.createGetLuckyTurntableData();
  // goOn stands in both callback places, so the queue moves on whichever of them is called.
  ask(request, DataEnum.GET_LUCKY_TURNTABLE_DATA_RESULT, goOn, goOn);
}

/** Whoever is neither rich nor poor gets none. */
function listForBeans(
  { hightJinDou, lowJinDou }: BeanThresholds,
  lists?: HallPanelPopUIData | null,
): PopUIEnum[] {
  // With thresholds of 1000 and 10000, 10001 beans get hightConfig, 999 get lowConfig, and 1000 to
  // 10000 get an empty list. A missing threshold is replaced by the beans themselves, which are
  // neither above nor below themselves, so that side never applies. Unknown money counts as 0.
  const beans = appContext.userHelper.money ?? 0;
  if (beans > (hightJinDou ?? beans)) return lists?.hightConfig ?? [];
  return beans < (lowJinDou ?? beans) ? (lists?.lowConfig ?? []) : [];
}
