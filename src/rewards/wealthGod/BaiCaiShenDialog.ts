/*
 * Runs the dialog in which a player bows for beans. First data, a repeated request and an answered
 * bow all lead to #refresh, which stores the current point, its nonce and the end of the rest, and
 * redraws from them. From then on update compares that end with the host's clock and switches the
 * grey button, the countdown and the claim buttons. A press must pass #mayBow before it claims:
 * the double path goes through the offered point and sends the nonce, the single path sends an
 * empty one.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { open } from '../../core/ui/views';
import type { TimeLimit } from '../../core/ui/widget/TimeLimit';
import {
  host,
  isValid,
  type Label,
  type Node,
  type Sprite,
  type SpriteFrame,
  type Toggle,
} from '../../engine';
import { askUnseen } from '../../net/ask';
import type { BonusCmd, HallCmd } from '../../net/messages';
import { EarningDialog } from '../earn/EarningDialog';
import { OfferedPoint } from '../earn/OfferedPoint';
import { count, sendEvent } from '../welfare/reports';
import type { BaiCaiShenReward } from './BaiCaiShenReward';

type ShareAndVideo = Array<SpriteFrame | null>;

/** The god of wealth gives beans to whoever bows to him, a few times a day, and more to those who come often. */
export class BaiCaiShenDialog extends EarningDialog {
  // Linked by the prefab.
  levelLabel!: Label;
  progressSprite!: Sprite;
  progressLabel!: Label;
  /** Of this level and of the next. */
  rewardList: BaiCaiShenReward[] = [];
  toggleButton!: Toggle;
  multipleLabel!: Label;
  /** Holds both claim buttons, of which the toggle chooses one. */
  drawButton!: Node;
  doubleButton!: Node;
  singleButton!: Node;
  videoOrShareSign!: Sprite;
  /**
   * Index 0 serves a point of type SHARE and index 1 any other; grayBtnFrames keeps the same
   * order.
   */
  gainBtnFrames: ShareAndVideo = [];
  greyButton!: Sprite;
  grayBtnFrames: ShareAndVideo = [];
  nextGainNode!: Node;
  timeLimit!: TimeLimit;
  /** Says that there is no more today. */
  shangXianNode!: Node;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  readonly point = new OfferedPoint(BonusCode.BAI_CAI_SHEN);
  protected readonly feature = UserBehaviorCodeEnum.BAI_CAI_SHEN;

  curBonusInfo: BonusCmd.BonusInfo | null = null;
  /**
   * Taken from the latest answer that held a current point.
   */
  nonceCode = '';
  /** Milliseconds since 1970. */
  coolDownEnd = 0;

  override onEnable(): void {
    // Brings the two buttons into line with the toggle before it is first pressed.
    this.#showChoice();
  }

  override onShow(): void {
    super.onShow();
    sendEvent(HallStatisticEnum.BAI_CAI_SHEN_DIALOG_SHOW);
    count('baicaishen_dialog_show');
  }

  bindData(answer: HallCmd.GetBaiCaiShenInfoResult | null | undefined): void {
    this.#refresh(answer?.info);
  }

  override update(): void {
    // Read afresh on each update, so the claim buttons come back by themselves when the rest ends,
    // without a new answer. When the day's bows are used up, the claim buttons stay active
    // underneath and the grey one covers them.
    const isResting = this.#isResting;
    this.greyButton.node.active = isResting || this.isUsedUp;
    this.nextGainNode.active = isResting;
    this.drawButton.active = !isResting;
  }

  clickDouble(): void {
    // Until an answer has brought a point there is nothing to claim, and the press is not even
    // reported.
    if (!this.curBonusInfo) return;
    // Reported before the check, so a press that is then refused counts as well.
    this.reportEarning();
    if (!this.#mayBow()) return;
    sendEvent(HallStatisticEnum.BAI_CAI_SHEN_DIALOG_BAI_YI_BAI_DOUBLE);
    count('baicaishen_dialog_click_double');
    // The nonce is read when the point calls back, not at the press, so a refresh in between is
    // taken into account.
    this.point.earn(() => this.#bow(this.nonceCode));
  }

  clickSingle(): void {
    if (!this.curBonusInfo) return;
    this.report(UserBehaviorTypeEnum.CLICK);
    if (!this.#mayBow()) return;
    sendEvent(HallStatisticEnum.BAI_CAI_SHEN_DIALOG_BAI_YI_BAI);
    count('baicaishen_dialog_click_single');
    this.#bow('');
  }

  clickToggle(): void {
    this.#showChoice();
    count('baicaishen_dialog_click_toggle');
  }

  clickRule(): void {
    sendEvent(HallStatisticEnum.BAI_CAI_SHEN_DIALOG_CLICK_QUES);
    open(UIEnum.BAI_CAI_SHEN_RULE_DIALOG);
    count('baicaishen_dialog_click_rule');
  }

  clickClose(): void {
    sendEvent(HallStatisticEnum.BAI_CAI_SHEN_DIALOG_CLICK_CLOSE);
    this.point.tellHost(IncentiveOperateEnum.CLOSE);
    count('baicaishen_dialog_close');
    appContext.uiMgr.hideUI(UIEnum.BAI_CAI_SHEN_DIALOG);
    this.runCloseCallback();
  }

  protected override askAgain(askFor = askUnseen): void {
    // The dialog may be gone by the time the answer comes; isValid then keeps it from touching
    // dead nodes.
    askFor<HallCmd.GetBaiCaiShenInfoResult>(
      appContext.cmdBuilder.createGetBaiCaiShenInfoLevel(),
      DataEnum.GET_BAI_CAI_SHEN_INFO_RESULT,
      (answer) => isValid(this) && this.bindData(answer),
    );
  }

  get #isResting(): boolean {
    // At the very end of the rest this is already false, and with the initial 0 the god does not
    // rest.
    return host.now() < this.coolDownEnd;
  }

  protected override get isUsedUp(): boolean {
    // A missing point does not count as used up; clickDouble and clickSingle stop on it by
    // themselves.
    return this.curBonusInfo !== null && this.curBonusInfo.leftCount <= 0;
  }

  /** Tells the player why not. */
  #mayBow(): boolean {
    // The limit is tested first: when the god also rests, waiting would not help, so the player
    // hears of the limit.
    if (this.isUsedUp) appContext.uiMgr.showToast('已达今天领取次数上限~');
    else if (this.#isResting) appContext.uiMgr.showToast('时间还未到噢~');
    else return true;
    return false;
  }

  /** With a nonce for the multiplied reward. */
  #bow(nonceCode: string): void {
    const request = appContext.cmdBuilder.createBaiCaiShen(nonceCode);
    appContext.rewardCmdHelper.claim<HallCmd.BaiCaiShenResult>(
      request,
      DataEnum.BAI_CAI_SHEN_RESULT,
      ({ info, unreceivedProps }) => {
        // Only the redraw depends on the dialog. The report and the reward dialog follow even if
        // the player has closed it meanwhile.
        this.report(UserBehaviorTypeEnum.RECEIVE);
        if (isValid(this)) this.#refresh(info);
        appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps);
      },
    );
  }

  #refresh(info: HallCmd.BaiCaiShenInfo | undefined): void {
    // An answer without info leaves everything as it was.
    if (!info) return;
    this.point.register(info.curBonusInfo);
    // Read back from the point, so the dialog and the point work with the same object.
    this.curBonusInfo = this.point.info;
    // Without a current point the nonce and the notice of the limit keep their former state.
    if (info.curBonusInfo) {
      this.nonceCode = info.curBonusInfo.nonceCode;
      this.shangXianNode.active = this.isUsedUp;
    }
    // The answer gives a duration, which is turned into a moment on the host's clock: 270,000 ends
    // four and a half minutes from now.
    this.coolDownEnd = host.now() + info.coolDown;
    this.timeLimit.bindData(this.coolDownEnd);
    this.#showLevel(info);
    this.#showPoint();
    // Applies the new rest at once instead of waiting for the next frame.
    this.update();
    this.point.tellHost(IncentiveOperateEnum.SHOW);
  }

  #showLevel(info: HallCmd.BaiCaiShenInfo): void {
    const { level, progress, totalProgress, wealthMultiple } = info;
    this.levelLabel.string = String(level);
    this.progressLabel.string = `${progress}/${totalProgress}`;
    // 4 of 10 fills 0.4 of the bar. A total of 0 leaves it empty, where a division would give no
    // usable number.
    this.progressSprite.fill = totalProgress > 0 ? progress / totalProgress : 0;
    this.multipleLabel.string = `${wealthMultiple}倍奖励`;
    // Relies on the order in which the prefab pushed the entries.
    const [present, next] = this.rewardList;
    present.bindData(info.curBonusInfo, wealthMultiple);
    next.bindData(info.nextBonusInfo, wealthMultiple);
  }

  #showPoint(): void {
    const point = this.curBonusInfo;
    showVipExperience(this.vipExpNode, this.vipExpLabel, point?.award ?? []);
    // Here the line also shows when there is none.
    this.vipExpNode.active = point !== null && appContext.configHelper.getVipSwitch();
    if (!point) return;
    const picture = point.type === BonusGetTypeEnum.SHARE ? 0 : 1;
    this.videoOrShareSign.frame = this.gainBtnFrames[picture];
    this.greyButton.frame = this.grayBtnFrames[picture];
  }

  #showChoice(): void {
    const { isChecked } = this.toggleButton;
    this.videoOrShareSign.node.active = this.doubleButton.active = isChecked;
    this.singleButton.active = !isChecked;
  }
}

declare global {
  interface Views {
    BaiCaiShenDialog: BaiCaiShenDialog;
  }
}
