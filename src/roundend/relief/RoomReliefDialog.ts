/*
 * Runs a dialog that hands out a bonus within a thirty-second countdown. bindData fills in the
 * amount, the code and the button picture; clickReceive looks that code up and sends the claim,
 * and #receive finishes it. Closing or running out of time runs the close callback, a successful
 * claim the reward callback instead, so the opener can tell the two ends apart. OfferDialog steps
 * the countdown in update and asks the getters here whether time stands still.
 */
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Sprite, SpriteFrame } from '../../engine';
import type { BonusCmd } from '../../net/messages';
import type { RewardCmdData } from '../../rewards/claim/RewardCmdData';
import { OfferDialog } from '../revive/OfferDialog';

const SECONDS = 30;

/** On the button: how the beans are earned. */
const pictures: Partial<Record<number, number>> = {
  [BonusGetTypeEnum.VEDIO_AD]: 0,
  [BonusGetTypeEnum.SHARE]: 1,
};

/** Free beans for a player who has lost all of them, after a video or a share. Goes by itself after half a minute. */
export class RoomReliefDialog extends OfferDialog {
  // Linked by the prefab.
  jinDouLabel!: Label;
  countDownLabel!: Label;
  receiveButton!: Sprite;
  buttonSpriteFrame: Array<SpriteFrame | null> = [];

  bonusCode = 0;
  /** A video is playing. */
  pause = false;

  /**
   * Last claim command found in the queue, kept so that it is still known once it has left.
   */
  #claim: RewardCmdData | null = null;

  override onEnable(): void {
    // An upper limit: ReviveOffer.showUI restarts the countdown with less when the round has fewer
    // seconds left.
    this.startCountdown(SECONDS);
    const { listenerMgr } = appContext;
    const setPause = (isPaused: boolean) => () => {
      // Counts before the flag flips, so the time up to the start is taken off but the length of
      // the video isn't: with 12 seconds left, a 40-second video still leaves 12.
      this.countTime();
      this.pause = isPaused;
    };
    listenerMgr.add(ListenerEnum.WATCH_AD_START, this, setPause(true));
    for (const end of [ListenerEnum.WATCH_AD_END, ListenerEnum.WATCH_AD_CANCEL, ListenerEnum.WATCH_AD_FAIL]) {
      listenerMgr.add(end, this, setPause(false));
    }
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  override onShow(): void {
    report(RoundStatisticsEnum.ROOM_RELIEF_DIALOG_SHOW_SUCCESS, 'revive_video_display_round_');
    appContext.statisticsMgr.addQuibIndividualBehavior('room_relief_dialog_show');
  }

  bindData(point: BonusCmd.BonusInfo | null | undefined): void {
    if (!point) {
      LogUtil.log('no relief data');
      return;
    }
    const [award] = point.award;
    if (!award) return;
    this.jinDouLabel.string = StringExtension.getCnSimpleNumber(award.count);
    this.bonusCode = point.code;
    const picture = pictures[point.type];
    // Compared with undefined because 0 is a valid index. Other ways of earning leave the picture
    // as it is.
    if (picture !== undefined) this.receiveButton.frame = this.buttonSpriteFrame[picture];
  }

  override get isBusy(): boolean {
    // While this holds, ReviveOffer.update doesn't end an outdated offer, and update doesn't call
    // onTimeUp.
    return this.isPaused;
  }

  protected override get isPaused(): boolean {
    return this.pause || this.#isClaiming();
  }

  /** It never reads 0. */
  protected override get isTimeUp(): boolean {
    // With 0.9 seconds left the offer is already over, and showTime holds the label at 1 if a
    // claim or an unread message delays the end.
    return this.waitTime < 1;
  }

  protected showTime(seconds: number): void {
    this.countDownLabel.string = `剩余时间：${Math.max(1, seconds)}s`;
  }

  protected onTimeUp(): void {
    this.closeDialog();
    this.runCloseCallback();
  }

  clickReceive(): void {
    if (this.#isClaiming()) return;
    report(RoundStatisticsEnum.ROOM_RELIEF_DIALOG_CLICK_RECEIVE, 'revive_video_click_round_');
    appContext.statisticsMgr.addQuibIndividualBehavior('room_relief_dialog_click_receive');
    const { bonusInfoHelper } = appContext;
    if (!bonusInfoHelper.bonusInfoByCode(this.bonusCode)) {
      LogUtil.log('no relief to claim', this.bonusCode);
      return;
    }
    const onSuccess = (answer: BonusCmd.AcqBonusAwardResult) => this.#receive(answer);
    bonusInfoHelper.acquireBonusInfoAaward(this.bonusCode, onSuccess, null, false);
  }

  clickClose(): void {
    if (this.#isClaiming()) return;
    report(RoundStatisticsEnum.ROOM_RELIEF_DIALOG_CLICK_CLOSE, 'revive_video_close_round_');
    appContext.statisticsMgr.addQuibIndividualBehavior('room_relief_dialog_close');
    this.closeDialog();
    this.runCloseCallback();
  }

  closeDialog(): void {
    this.stopCountdown();
    appContext.uiMgr.hideUI(UIEnum.ROOM_RELIEF_DIALOG, this);
  }

  #receive({ unreceivedProps }: BonusCmd.AcqBonusAwardResult): void {
    if (!unreceivedProps) {
      appContext.uiMgr.showToast('缺少奖励数据~');
      return;
    }
    report(RoundStatisticsEnum.ROOM_RELIEF_DIALOG_GET_AWARD, 'revive_video_success_round_');
    // In the comeback queue this is the stop function. The close callback must not run here, as it
    // would move on to the next offer.
    this.rewardCallback?.();
    this.closeDialog();
  }

  /**
   * Whether a claim is under way. Until the player has the beans or has been refused, nothing else may be offered: who
   * is about to go on playing must not be asked to buy something, or to give up.
   */
  #isClaiming(): boolean {
    const { cmdArray } = appContext.rewardCmdHelper;
    // A command that is no longer queued still counts through the stored one, until its callBack
    // is gone.
    this.#claim = cmdArray.find(({ dataKey }) => dataKey === DataEnum.ACQ_BONUS_AWARD_RESULT) ?? this.#claim;
    return Boolean(this.#claim?.callBack);
  }
}

/** New players are told apart by their round. */
function report(event: string, newUserEvent: string): void {
  const { statisticsMgr, userHelper } = appContext;
  // A roundCount of 3 makes a click revive_video_click_round_3; an unknown count is sent as 0.
  statisticsMgr.addQuibNewUserEvent(`${newUserEvent}${userHelper.roundCount ?? 0}`);
  statisticsMgr.newUserEvent(event);
}

declare global {
  interface Views {
    RoomReliefDialog: RoomReliefDialog;
  }
}
