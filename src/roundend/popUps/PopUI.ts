import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { FirstRechargeGiftType } from '../../core/enums/FirstRechargeGiftType';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { GiftBagTypeEnum } from '../../core/enums/GiftBagTypeEnum';
import { MagicCardStatusEnum } from '../../core/enums/MagicCardStatusEnum';
import { PopUIEnum } from '../../core/enums/PopUIEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { RoundTaskAwardStatusEnum } from '../../core/enums/RoundTaskAwardStatusEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomUtil } from '../../core/room/RoomUtil';
import type { PopUIManager } from '../../core/ui/list/PopUIManager';
import { isOnTop } from '../../core/ui/onTop';
import {
  askIfDue,
  type GoOn,
  popUp,
  runPopUpsAhead,
  type Stop,
  takeBackPopUp,
  whenWelcome,
} from '../../core/ui/popUp';
import { Component, isValid } from '../../engine';
import type { BonusCmd, Cmd, RoomCmd } from '../../net/messages';
import type { Reply } from '../../net/ResultCode';
import { stored } from '../../net/store';
import { beansOf } from '../settlement/beans';
import { isMagicCardDue, popCardOffer, popFirstRecharge } from './offers';
import { popBenefit, popComeback } from './sharedPopUps';

type Gate = () => boolean;
/** What an entry opens, and what must hold before it is even tried. */
export type Entries<Queue> = Partial<
  Record<PopUIEnum, [method: Extract<keyof Queue, `pop${string}`>, ...Gate[]]>
>;

const isMode = (mode: GameModeEnum) => gameContext.gameDataHelper.getPlayMode() === mode;
const sixDragons: Gate = () => isMode(GameModeEnum.LIU_GE_HONG_ZHONG);
const anyDragons: Gate = () => sixDragons() || isMode(GameModeEnum.XUE_LIU_CHENG_HE);
/** Of all that is for sale. */
export const notInReview: Gate = () => !appContext.configHelper.getGiftCheck();

/** Of both settlements. */
export const commonEntries: Entries<PopUI> = {
  [PopUIEnum.COMEBACK_DIALOG]: ['popComeBackDialog', notInReview],
  [PopUIEnum.BANKRUPTCY_GIFT_BAG_DIALOG]: ['popBankruptcyGiftBagDialog', notInReview],
  [PopUIEnum.ROOM_RELIEF_DIALOG]: ['popRoomRelief'],
  [PopUIEnum.BANKRUPTCY_SUBSIDY_DIALOG]: ['popBankruptcySubsidyDialog'],
  [PopUIEnum.GAME_WITHOUT_LOSING_DIALOG]: ['popGameWithoutLosingDialog'],
  [PopUIEnum.BENEFIT_DIALOG]: ['popBenefitDialog'],
  [PopUIEnum.ACQ_ROUND_TASK_AWARD_DIALOG]: ['popAcqRoundtaskAwardDialog', sixDragons],
  [PopUIEnum.MAGIC_CARD]: ['popMagicCard', anyDragons, notInReview],
};

const entries: Entries<PopUI> = {
  ...commonEntries,
  [PopUIEnum.COMPLETE_VICTORY_DIALOG]: ['popCompleteVictoryDialog', sixDragons],
  [PopUIEnum.LUCKY_CRIT_DIALOG]: ['popLuckyCritDialog', sixDragons],
  [PopUIEnum.SETTLEMENT_CIRT_CARD_DIALOG]: ['popCirtCardDialog', notInReview],
  [PopUIEnum.SETTLEMENT_SHIELD_CARD_DIALOG]: ['popShieldCardDialog', notInReview],
  [PopUIEnum.FIRST_RECHARGE_BEANS_DIALOG]: ['popFirstRechargeBeansDialog', notInReview],
  [PopUIEnum.FIRST_RECHARGE_PROPS_DIALOG]: ['popFirstRechargePropsDialog', notInReview],
};

/** Seconds for which a player who wants to go on waits for an entry that does not come. */
const PATIENCE = 2;

const switches = () => appContext.configMgr.getRemoteGameConfigData();
const hasUses = ({ leftCount }: { leftCount: number }) => leftCount > 0;

/** The rewards and offers that follow a round, as the remote configuration lists them. It sits on a settlement. */
export class PopUI extends Component {
  /** Which list of the configuration. */
  configName: 'settlement' | 'smallSettlement' | '' = '';
  uiArray: PopUIEnum[] = [];
  /** What the round has brought the player. */
  changeBeans = 0;
  /** Seconds in which the player can read who has won with what before anything covers it. */
  readingTime = 5;

  #queue: PopUIManager | null = null;
  /** Of the entry whose turn it is. */
  #goOn: GoOn | null = null;
  #isRead = false;
  /** Where the player has pressed to go. */
  #way: (() => void) | null = null;
  #patience = PATIENCE;

  get isLeaving(): boolean {
    return this.#way !== null;
  }

  /** The server is asked at once, so that a quick player need not wait for it. */
  override start(): void {
    this.clacMineChangeBeans();
    this.settlementPop();
    this.scheduleOnce(this.#setRead, this.readingTime);
  }

  readonly #setRead = (): void => {
    this.#isRead = true;
  };

  /** Goes on once the player has seen all that the round has earned, however quick the finger was. */
  leave(way: () => void): void {
    this.#way = way;
    this.update(0);
  }

  override update(dt: number): void {
    const { queue, isAwardDialogShow } = appContext.queueDialogHelper;
    // A reward that is on its way must not come up over the next table.
    if (!this.#way || !isOnTop(this.node) || isAwardDialogShow || queue.length > 0) return;
    this.#patience -= dt;
    if (this.#queue?.activeCount !== 0 && this.#patience > 0) return;
    const way = this.#way;
    this.#way = null;
    // What comes later must not open on the way out. It does at the next press, should the player still be here.
    this.unschedule(this.#setRead);
    this.#isRead = false;
    way();
  }

  /** A reward above the dialog may lead on to the next round, which must not begin covered. */
  override onDestroy(): void {
    if (this.#goOn) takeBackPopUp(this.#goOn);
  }

  clacMineChangeBeans(): void {
    this.changeBeans = this.getChangeCoin(gameContext.gameDataHelper.getMineSeatData()?.eventRecord ?? []);
  }

  getChangeCoin(records: readonly RoomCmd.EventRecord[]): number {
    return beansOf(records);
  }

  settlementPop(): void {
    const names = this.configName && appContext.configMgr.getUserPopConfigData()?.[this.configName];
    if (names) LogUtil.log('[结算弹出队列]', names);
    this.uiArray.push(...(names || []));
    const run = (name: PopUIEnum, goOn: GoOn, stop: Stop) => {
      this.#goOn = goOn;
      this.#patience = PATIENCE;
      this.getTask(name, goOn, stop);
    };
    this.#queue = runPopUpsAhead(this, this.uiArray, run, () => this.#isRead || this.isLeaving);
  }

  getTask(name: PopUIEnum, goOn: GoOn, stop: Stop): void {
    dispatch<PopUI>(this, entries, name, goOn, stop);
  }

  // For players without beans

  popComeBackDialog(goOn: GoOn): void {
    popComeback(goOn);
  }

  popBenefitDialog(goOn: GoOn): void {
    whenWelcome(goOn, () => popBenefit(goOn));
  }

  popBankruptcyGiftBagDialog(goOn: GoOn): void {
    const gift = stored<BonusCmd.PushLimitPropsGiftInfo>(DataEnum.PUSH_LIMIT_PROPS_GIFT_INFO_RESULT);
    if (gift?.giftType === GiftBagTypeEnum.BANKRUPTCY)
      popUp(UIEnum.BANKRUPTCY_GIFT_BAG_DIALOG, [gift], goOn, { rewards: true });
    else goOn();
  }

  /** A request that fails ends the queue. */
  popRoomRelief(goOn: GoOn, stop: Stop): void {
    const code = RoomUtil.getCurRoomConfig()?.reviveVideoBonusCode as BonusCode | undefined;
    const reliefIn = ({ bonusInfo }: BonusCmd.GetBonusInfoResult) =>
      bonusInfo.find((point) => point.code === code && hasUses(point));
    this.#ask(
      code && appContext.userHelper.checkIsPopGift() && appContext.cmdBuilder.createGetBonusInfo([code]),
      DataEnum.GET_BONUS_INFO_RESULT,
      goOn,
      reliefIn,
      (reply) => popUp(UIEnum.ROOM_RELIEF_DIALOG, [reliefIn(reply)], goOn, { rewards: true }),
      stop,
    );
  }

  popBankruptcySubsidyDialog(goOn: GoOn): void {
    this.#ask<RoomCmd.GetBankruptcyCompensationBonusResult>(
      gameContext.gameDataHelper.getCurSmallSettlementSwitch() &&
        appContext.cmdBuilder.createGetBankruptcyCompensationBonus(),
      DataEnum.GET_BANKRUPTCY_COMPENSATION_BONUS_RESULT,
      goOn,
      hasUses,
      (subsidy) => popUp(UIEnum.BANKRUPTCY_SUBSIDY_DIALOG, [subsidy], goOn, { rewards: true }),
    );
  }

  // Rewards

  popGameWithoutLosingDialog(goOn: GoOn): void {
    this.#ask<RoomCmd.GetGameFreeInfoResult>(
      this.changeBeans < 0 && appContext.cmdBuilder.createGetGameFreeInfo(),
      DataEnum.GET_GAME_FREE_INFO_RESULT,
      goOn,
      hasUses,
      (refund) =>
        popUp(UIEnum.GAME_WITHOUT_LOSING_DIALOG, [refund], goOn, {
          point: BonusCode.GAME_WITHOUT_LOSING,
          rewards: true,
        }),
    );
  }

  popCompleteVictoryDialog(goOn: GoOn): void {
    this.#ask<RoomCmd.GetSweepBoardInfoResult>(
      this.changeBeans > 0 && appContext.cmdBuilder.createGetSweepBoardInfo(),
      DataEnum.GET_SWEEP_BOARD_INFO_RESULT,
      goOn,
      hasUses,
      (victory) =>
        popUp(UIEnum.COMPLETE_VICTORY_DIALOG, [victory], goOn, {
          point: BonusCode.COMPLETE_VICTORY,
          rewards: true,
        }),
    );
  }

  popLuckyCritDialog(goOn: GoOn): void {
    const view = switches()?.newLuckyCritSwitch ? UIEnum.NEW_LUCKY_CRIT_DIALOG : UIEnum.LUCKY_CRIT_DIALOG;
    this.#ask<RoomCmd.GetLuckyCriticalHitAwardResult>(
      this.changeBeans > 0 && appContext.cmdBuilder.createGetLuckyCriticalHitAward(),
      DataEnum.GET_LUCKY_CRITICAL_HIT_INFO_RESULT,
      goOn,
      hasUses,
      (crit) => popUp(view, [crit], goOn, { point: BonusCode.LUCKY_CRIT, rewards: true }),
    );
  }

  popAcqRoundtaskAwardDialog(goOn: GoOn): void {
    const view = switches()?.newAcqRoundTaskAwardSwitch
      ? UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG
      : UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG_OLD;
    const reached = ({ taskInfo }: RoomCmd.GetRoundTaskInfoResult) =>
      taskInfo.find(({ status }) => status === RoundTaskAwardStatusEnum.AVALIABLE_NOT_GAIN) ?? null;
    this.#ask<RoomCmd.GetRoundTaskInfoResult>(
      switches()?.roundTaskSwitch && appContext.cmdBuilder.createGetRoundTaskInfo(),
      DataEnum.GET_ROUND_TASK_INFO_RESULT,
      goOn,
      reached,
      (tasks) =>
        popUp(view, [reached(tasks), tasks.nonceCode, goOn], goOn, {
          point: BonusCode.ROUND_TASK,
          rewards: true,
        }),
    );
  }

  // Offers

  popMagicCard(goOn: GoOn): void {
    const isForSale = ({ magicCardInfo }: RoomCmd.GetStartWithLaiZiInfoResult) => {
      if (!magicCardInfo) LogUtil.error('缺少神卡数据');
      return magicCardInfo?.status === MagicCardStatusEnum.NOT_BUY;
    };
    this.#ask(
      appContext.cmdBuilder.createGetStartWithLaiZiInfo(),
      DataEnum.GET_START_WITH_LAI_ZI_INFO_RESULT,
      goOn,
      isForSale,
      ({ magicCardInfo }) => {
        if (isMagicCardDue(this.changeBeans > 0)) popUp(UIEnum.MAGIC_CARD_DIALOG, [magicCardInfo], goOn);
        else goOn();
      },
    );
  }

  popCirtCardDialog(goOn: GoOn): void {
    if (this.changeBeans > 0) popCardOffer(PropCodeEnum.CRIT_CARD, goOn);
    else goOn();
  }

  popShieldCardDialog(goOn: GoOn): void {
    if (this.changeBeans <= 0) popCardOffer(PropCodeEnum.SHIELD_CARD, goOn);
    else goOn();
  }

  popFirstRechargeBeansDialog(goOn: GoOn): void {
    popFirstRecharge(FirstRechargeGiftType.BEANS, goOn);
  }

  popFirstRechargePropsDialog(goOn: GoOn): void {
    popFirstRecharge(FirstRechargeGiftType.PROPS, goOn);
  }

  /** Goes on without a request too. */
  #ask<T extends Reply>(
    request: Cmd.Packet | 0 | false | undefined,
    dataKey: string,
    goOn: GoOn,
    isDue: (reply: T) => unknown,
    show: (reply: T) => void,
    onFailure?: Stop,
  ): void {
    if (request) askIfDue<T>(request, dataKey, goOn, isDue, show, onFailure);
    else goOn();
  }
}

export function dispatch<Queue extends PopUI>(
  queue: Queue,
  known: Entries<Queue>,
  name: PopUIEnum,
  goOn: GoOn,
  stop: Stop,
): void {
  const [method, ...gates] = (Object.hasOwn(known, name) && known[name]) || [];
  if (!method) LogUtil.warn(`${name} not config!`);
  const pop = () => method && (queue[method] as (goOn: GoOn, stop: Stop) => void).call(queue, goOn, stop);
  const isForSale = (gates as Gate[]).includes(notInReview);
  if (!isValid(queue.node)) stop();
  else if (!method || !gates.every((isOpen) => isOpen())) goOn();
  // Who wants to go on is given what the round has earned, and is sold nothing.
  else if (isForSale) whenWelcome(goOn, () => (queue.isLeaving ? goOn() : pop()));
  else pop();
}
