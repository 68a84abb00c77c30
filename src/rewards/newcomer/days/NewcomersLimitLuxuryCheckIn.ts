/*
 * Drives the week's check-in: it holds the days and the nonce, offers the buttons for the day that
 * is due, and sends the claim. The answer to a claim is not drawn by the claim's own callback. It
 * is picked up in update, which swaps in the new days and nonce and passes them to
 * setFirstAbleCheckInfo, the one place where list, buttons and point are brought in line. The
 * toggle goes through the same method, so a change of look and a change of data cannot drift
 * apart.
 */
import { News } from '../../../core/data/News';
import { BonusCode } from '../../../core/enums/BonusCode';
import { IncentiveOperateEnum } from '../../../core/enums/IncentiveOperateEnum';
import { NewComerCheckInType } from '../../../core/enums/NewComerCheckInType';
import { LogUtil } from '../../../core/log/LogUtil';
import { Component, type Label, type Node, type Sprite, type Toggle } from '../../../engine';
import { OfferedPoint, showHowEarned, type VideoAndShare } from '../../earn/OfferedPoint';
import { newUserEvent } from '../../welfare/reports';
import { hideNewcomerWeek } from '../newcomerViews';
import { ANSWERS, type Answer, claimDay, claimEarnedDay, reportEarning } from './claimDay';
import { type Day, isDue } from './day';
import type { NewComerCheckList } from './NewComerCheckList';

/** The seven days with the buttons that claim today, plain or multiplied. */
export class NewcomersLimitLuxuryCheckIn extends Component {
  // Linked by the prefab.
  checkList!: NewComerCheckList;
  /** Holds the toggle. */
  multipleNode!: Node;
  toggleButton!: Toggle;
  /** On the toggle and on the button. */
  multipleLabels: Label[] = [];
  limitButton!: Node;
  limitSprite!: Sprite;
  limitFrames: VideoAndShare = [];
  normalButton!: Node;

  days: Day[] = [];
  nonceCode = '';
  /**
   * The dayNo that the next claim names. It keeps its last value when no day is due, and the claim
   * buttons are hidden then.
   */
  firstAbleCheckDayNo = 0;

  readonly #point = new OfferedPoint(BonusCode.NEW_COMER_CHECK_IN);
  #answers: News<Answer> | null = null;

  /**
   * Reads and writes the type held by the point, so there is no second copy to keep in step.
   */
  get _limitType(): number {
    return this.#point.type;
  }

  set _limitType(type: number) {
    this.#point.type = type;
  }

  bindData(days: Day[] | null | undefined, nonceCode: string, multiple: number): void {
    if (!days || !nonceCode) return;
    // What an earlier claim brought is older than this: after midnight it would put yesterday back.
    this.#answers = new News(ANSWERS, appContext.dataRep.getContainer(ANSWERS)?.timestamp);
    // Nonce and days have to be in place before clickToggle, which draws from these fields.
    this.nonceCode = nonceCode;
    this.days = days;
    for (const label of this.multipleLabels) label.string = String(multiple);
    this.clickToggle();
    this.setFirstAbleCheckInfo(days);
  }

  /** A claimed day is celebrated once its reward has been taken, which lies over it. */
  override update(): void {
    // Leaving before the answer is asked for puts it off to a later frame, when the reward dialog
    // is gone.
    if (appContext.queueDialogHelper.isAwardDialogShow) return;
    const answer = this.#answers?.arrived() ? this.#answers.value : null;
    // The nonce is taken even from an answer without days, since the next claim has to carry the
    // newest one. An empty list leaves the days on screen as they are.
    if (answer?.nonceCode) this.nonceCode = answer.nonceCode;
    if (!answer?.newcomersOneDayCheckinInfo.length) return;
    this.days = answer.newcomersOneDayCheckinInfo;
    this.setFirstAbleCheckInfo(this.days);
  }

  setFirstAbleCheckInfo(days: Day[]): void {
    const point = this.#point;
    const today = days.find(isDue);
    const { isChecked } = this.toggleButton;
    if (today) this.firstAbleCheckDayNo = today.dayNo;
    // The list sorts this very array in place, so this.days is in order of dayNo afterwards.
    this.checkList.bindData(days, isChecked, this.nonceCode);
    point.register({ type: today?.acqType ?? point.type, nonceCode: this.nonceCode });
    this.multipleNode.active = today !== undefined;
    this.limitButton.active = today !== undefined && isChecked;
    this.normalButton.active = today !== undefined && !isChecked;
    showHowEarned(this.limitSprite, this.limitFrames, point.type);
    point.tellHost(IncentiveOperateEnum.SHOW);
  }

  canCheck(): boolean {
    return this.days.some(isDue);
  }

  clickToggle(): void {
    this.setFirstAbleCheckInfo(this.days);
  }

  /** `then` runs once the player has the reward, or the claim has failed. The button passes its touch instead. */
  clickNormal(then?: unknown): void {
    // A touch object is not a function, so a press of the button simply has nothing to go on with.
    const goOn = () => typeof then === 'function' && then();
    newUserEvent('新手七日签到_普通领取');
    const onOk = ({ unreceivedProps }: Answer) => {
      if (!unreceivedProps) LogUtil.error('[NewCheckInDialog] 接收奖励数据为空');
      appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () => {
        goOn();
        newUserEvent('新手七日签到_普通领取_获得奖励');
      });
    };
    // Success reaches goOn through the reward dialog and failure reaches it directly, so a waiting
    // caller is released either way.
    claimDay(this.#claimOfToday(NewComerCheckInType.NORMAL_TYPE), onOk, goOn);
  }

  clickLimitVideo(): void {
    reportEarning();
    this.#point.tellHost(IncentiveOperateEnum.CLICK);
    // The claim is built after the earning, from the nonce and day that hold by then, not those of
    // the press. If it fails, the week's dialog is hidden.
    this.#point.earn(() =>
      claimEarnedDay(this.#claimOfToday(NewComerCheckInType.VIDEO_TYPE), hideNewcomerWeek),
    );
  }

  #claimOfToday(type: NewComerCheckInType) {
    return { type, nonceCode: this.nonceCode, dayNo: this.firstAbleCheckDayNo };
  }
}
