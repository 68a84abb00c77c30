/*
 * Runs the daily check-in: it shows the seven days, claims today's plain or larger reward, and
 * redraws itself from the answer. `bindData` stores the server's record, and the first day still
 * unchecked decides which buttons show. Both claim buttons and closing go through `#claim`, which
 * sends the current `nonceCode`; the rewards are then shown by `queueDialogHelper`. After a claim
 * from a button the dialog stays open with the new state, while closing with a day unclaimed waits
 * until that reward is confirmed.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { CheckInTypeEnum } from '../../core/enums/CheckInTypeEnum';
import { CheckStateEnum } from '../../core/enums/CheckStateEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { RoomUtil } from '../../core/room/RoomUtil';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { isValid, type Label, type Node, type Sprite, type Toggle } from '../../engine';
import { askUnseen } from '../../net/ask';
import type { CheckInCmd } from '../../net/messages';
import { EarningDialog } from '../earn/EarningDialog';
import { isEarnedAtOnce } from '../earn/earnSigns';
import { OfferedPoint, showHowEarned, type VideoAndShare } from '../earn/OfferedPoint';
import { count, newUserEvent } from '../welfare/reports';
import type { CheckList } from './CheckList';

type Answer = CheckInCmd.AcqCheckinAwardResult;

/**
 * Seven days with a reward each, and a larger one for a video or a share. Nobody leaves with nothing: closing it takes
 * today's plain reward.
 */
export class CheckInDialog extends EarningDialog {
  // Linked by the prefab.
  rewardList!: CheckList;
  /** Chooses the larger rewards. */
  toggleButton!: Toggle;
  checkButtonNode!: Node;
  checkButton!: Sprite;
  buttonSpriteFrame: VideoAndShare = [];
  normalButton!: Node;
  quickStartButton!: Node;
  multiple!: Label;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  readonly point = new OfferedPoint(BonusCode.CHECK_IN);
  protected readonly feature = UserBehaviorCodeEnum.DAILY_CHECK;

  checkinAward: CheckInCmd.CheckinAward[] = [];
  /**
   * Matched by index with `checkinAward`: the same position in both means the same day.
   */
  oneDayCheckinInfo: CheckInCmd.OneDayCheckinInfo[] = [];
  /**
   * Goes out with each claim and is replaced by the one in the answer, so the next claim must not
   * use an older copy.
   */
  nonceCode = '';

  override onShow(): void {
    super.onShow();
    newUserEvent(HallStatisticEnum.HALL_CHECK_SHOW_SUCCESS);
    count('checkIn_dialog_show');
  }

  bindData(record: CheckInCmd.GetUserCheckinInfoResult | null | undefined): void {
    if (!record) return;
    this.checkinAward = record.checkinAward;
    this.oneDayCheckinInfo = record.oneDayCheckinInfo;
    this.nonceCode = record.nonceCode;
    // Draws the cards and buttons as if a day could be claimed; `#showToday` then corrects this
    // when none is left.
    this.clickToggle();
    if (this.oneDayCheckinInfo.length > 0) this.#showToday();
    if (this.#today) showVipExperience(this.vipExpNode, this.vipExpLabel, record.extra);
    this.#showMultiple();
  }

  clickToggle(): void {
    this.#showChoice(true);
    count('checkIn_dialog_click_toggle');
  }

  clickNormal(): void {
    this.report(UserBehaviorTypeEnum.CLICK);
    newUserEvent(HallStatisticEnum.HALL_CHECK_CLICK_NORMAL_CHECK);
    count('checkIn_dialog_normal_check');
    this.#claim(CheckInTypeEnum.NORMAL_TYPE, (answer) => this.#onClaimed(answer));
  }

  clickLimitVideo(): void {
    this.reportEarning();
    newUserEvent(HallStatisticEnum.HALL_CHECK_CLICK_VIDEO_CHECK);
    count('checkIn_dialog_limit_check');
    // The claim is only handed over here: it is sent when `earn` calls back, not when the button
    // is pressed.
    this.point.earn(() => this.#claim(CheckInTypeEnum.VIDEO_TYPE, (answer) => this.#onClaimed(answer)));
  }

  clickClose(): void {
    newUserEvent(HallStatisticEnum.HALL_CHECK_CLICK_CLOSE);
    count('checkIn_dialog_close');
    this.point.tellHost(IncentiveOperateEnum.CLOSE);
    // With no day left to claim there is nothing to ask the server for.
    if (!this.#today) {
      this.#close();
      return;
    }
    // Closes only once the player has confirmed the reward. If the claim fails, `#claim` closes
    // the dialog itself, so the player is not stuck in it.
    this.#claim(CheckInTypeEnum.NORMAL_TYPE, ({ unreceivedProps }) =>
      appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () => this.#close()),
    );
  }

  onClickQuickStartGame(): void {
    count('checkIn_dialog_click_quickstart');
    RoomUtil.quickStart(true);
  }

  protected override get isUsedUp(): boolean {
    return !this.#today;
  }

  protected override askAgain(askFor = askUnseen): void {
    askFor<CheckInCmd.GetUserCheckinInfoResult>(
      appContext.cmdBuilder.createGetUserCheckinInfo(),
      DataEnum.GET_USER_CHECK_IN_INFO_RESULT,
      (record) => isValid(this) && this.bindData(record),
    );
  }

  /** The day that waits to be claimed. */
  get #today(): CheckInCmd.OneDayCheckinInfo | undefined {
    // The first unchecked day in the list, worked out anew on each read, so it changes as soon as
    // `oneDayCheckinInfo` is replaced. Undefined means that nothing can be claimed.
    return this.oneDayCheckinInfo.find(({ checkinStatus }) => checkinStatus === CheckStateEnum.NO_CHECK);
  }

  #showToday(): void {
    const { point, toggleButton } = this;
    const today = this.#today;
    const hasVideos = appContext.sdk.bonusInfoSwitch;
    if (!hasVideos) {
      // Without videos the larger reward can't be chosen, so the choice falls back to the plain
      // one, and the toggle is hidden further down.
      toggleButton.isChecked = false;
      this.clickToggle();
    }
    // Comes before `showHowEarned`, which picks the button's picture by `point.type`. With no day
    // left the type stays as it is.
    point.register({ type: today?.limitAcqType ?? point.type, nonceCode: this.nonceCode });
    // Has to follow `clickToggle` above, which shows a claim button even when no day is left.
    this.#showChoice(today !== undefined);
    toggleButton.node.active = hasVideos && today !== undefined;
    this.quickStartButton.active = !today;
    showHowEarned(this.checkButton, this.buttonSpriteFrame, point.type);
    point.tellHost(IncentiveOperateEnum.SHOW);
  }

  /**
   * The toggle picks the video or the plain button, and `canClaim` false hides both. The cards are
   * redrawn either way, as their amounts depend on the toggle too.
   */
  #showChoice(canClaim: boolean): void {
    const { isChecked } = this.toggleButton;
    this.checkButtonNode.active = canClaim && isChecked;
    this.normalButton.active = canClaim && !isChecked;
    this.rewardList.bindData(this.checkinAward, this.oneDayCheckinInfo, isChecked);
  }

  #showMultiple(): void {
    const [firstDay] = this.checkinAward;
    const plain = firstDay?.normalProps[0]?.count;
    const larger = firstDay?.limitProps[0]?.count;
    // Plain 100,000 and larger 200,000 give 2, so the label reads "视频2倍领取", or "2倍领取" when the
    // reward is earned at once. A missing or zero count keeps the prefab's text and avoids
    // dividing by zero.
    if (plain && larger) this.multiple.string = `${isEarnedAtOnce() ? '' : '视频'}${larger / plain}倍领取`;
  }

  /**
   * `onOk` decides what happens to the dialog after a success; a failure closes it in every case.
   */
  #claim(type: CheckInTypeEnum, onOk: (answer: Answer) => void): void {
    const request = appContext.cmdBuilder.createAcqCheckinAward(type, this.nonceCode);
    appContext.rewardCmdHelper.claim(request, DataEnum.ACQ_CHECK_IN_AWARD_RESULT, onOk, () => {
      LogUtil.error('[CheckInDialog] AcqCheckinAwardResult null!');
      this.#close();
    });
  }

  #onClaimed({ unreceivedProps, nonceCode, oneDayCheckinInfo }: Answer): void {
    this.report(UserBehaviorTypeEnum.RECEIVE);
    appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps);
    this.nonceCode = nonceCode;
    // Reporting and queueing the reward above must happen even if the dialog is gone by now; only
    // the redraw needs it. An answer without days keeps the old ones.
    if (!isValid(this) || oneDayCheckinInfo.length === 0) return;
    this.oneDayCheckinInfo = oneDayCheckinInfo;
    this.#showToday();
  }

  #close(): void {
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.CHECK_IN_DIALOG);
  }
}

declare global {
  interface Views {
    CheckInDialog: CheckInDialog;
  }
}
