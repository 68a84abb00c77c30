/*
 * Fills the dialog from the relief record and turns one press into one claim. `bindData` picks out
 * the claimable awards and switches between the live and the grey button. `clickReceive` goes
 * through the point's `earn`, whose callback sends the claim. The answer, the claim's other
 * callback and the close button all lead to `#close`, and the steps are reported along the way.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { HallBankruptcyFeedbackCodeEnum } from '../../core/enums/HallBankruptcyFeedbackCodeEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { isValid, type Label, type Node, type Sprite } from '../../engine';
import type { HallCmd } from '../../net/messages';
import { beansIn } from '../claim/beansIn';
import { reportBeans } from '../claim/reportBeans';
import { EarningDialog } from '../earn/EarningDialog';
import { OfferedPoint, showHowEarned, type VideoAndShare } from '../earn/OfferedPoint';
import { newUserEvent } from '../welfare/reports';
import type { HallBankruptcyFeedbackList } from './HallBankruptcyFeedbackList';

/** Beans for each time that the player has gone broke today. One button claims all that is due. */
export class HallBankruptcyFeedbackDialog extends EarningDialog {
  // Linked by the prefab.
  bankruptyList!: HallBankruptcyFeedbackList;
  receiveButton!: Node;
  receiveSprite!: Sprite;
  receiveImg: VideoAndShare = [];
  grayButtonSprite!: Sprite;
  grayImg: VideoAndShare = [];
  canReceiveNode!: Node;
  canReceiveLabel!: Label;

  readonly point = new OfferedPoint(BonusCode.HALL_BANKRUPTCY_FEEDBACK);
  protected readonly feature = UserBehaviorCodeEnum.BANKRUPTCY_BACK;

  override onShow(): void {
    super.onShow();
    newUserEvent(HallStatisticEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG_SHOW_SUCCESS);
  }

  /**
   * A missing record is logged; a missing record or one without awards leaves the dialog as the
   * prefab built it.
   */
  bindData(record: HallCmd.GetReliefInfoResult | null | undefined): void {
    if (!record) LogUtil.error('[HallBankruptcyFeedbackDialog] GetReliefInfoResult of null');
    if (!record?.reliefAwards.length) return;
    const { point } = this;
    // Comes before the pictures are chosen, since both calls below read `point.type`.
    point.register({ type: record.acqType });
    showHowEarned(this.receiveSprite, this.receiveImg, point.type);
    showHowEarned(this.grayButtonSprite, this.grayImg, point.type);

    // Only these awards count for the buttons and the sum; the list further down gets all of them.
    // With three awards of which one is claimable, `due.length` is 1, so the live button shows and
    // the grey one hides.
    const due = record.reliefAwards.filter(
      ({ status }) => status === HallBankruptcyFeedbackCodeEnum.CAN_RECEIVE,
    );
    this.receiveButton.active = due.length > 0;
    this.grayButtonSprite.node.active = due.length === 0;
    this.bankruptyList.bindData(record.reliefAwards);
    // An award without props adds nothing. The sum has its own test because due awards may hold no
    // beans: the button is then active while the row with the amount stays hidden.
    const beans = beansIn(due.flatMap(({ props }) => props ?? []));
    this.canReceiveNode.active = beans > 0;
    this.canReceiveLabel.string = String(beans);
    point.tellHost(IncentiveOperateEnum.SHOW);
  }

  clickReceive(): void {
    this.reportEarning();
    newUserEvent(HallStatisticEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG_CLICK_RECEIVE);
    // The claim is made inside the callback, so nothing is asked of the server until `earn` runs
    // it. The command names no single award.
    this.point.earn(() =>
      appContext.rewardCmdHelper.claim<HallCmd.AcqReliefAwardsResult>(
        appContext.cmdBuilder.createAcqReliefAwards(),
        DataEnum.ACQ_RELIEF_AWARDS_RESULT,
        (answer) => this.#onClaimed(answer),
        () => this.#close(),
      ),
    );
  }

  clickClose(): void {
    newUserEvent(HallStatisticEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG_CLICK_CLOSE);
    this.point.tellHost(IncentiveOperateEnum.CLOSE);
    this.#close();
  }

  /**
   * The dialog closes before the reward dialog is queued. The bean report and the award event wait
   * for that dialog's callback, which still reads `point` from this object after the close.
   */
  #onClaimed({ unreceivedProps }: HallCmd.AcqReliefAwardsResult): void {
    this.#close();
    this.report(UserBehaviorTypeEnum.RECEIVE);
    appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () => {
      reportBeans(this.point.code, unreceivedProps);
      newUserEvent(HallStatisticEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG_GET_AWARD);
    });
  }

  #close(): void {
    // A player can close the dialog while a claim is under way, and its answer then calls this
    // again. Without the check the close callback could run a second time for a dialog that is
    // gone.
    if (!isValid(this)) return;
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.HALL_BANKRUPTCY_FEEDBACK_DIALOG);
  }
}

declare global {
  interface Views {
    HallBankruptcyFeedbackDialog: HallBankruptcyFeedbackDialog;
  }
}
