/*
 * Runs the lucky wheel from the tap to the prize. bindData stores the record, fills the fields and
 * registers the remaining draws with the point. A tap goes through the point's earn, whose code is
 * sent to the server with the claim; the answer then turns the wheel and queues the prize dialog.
 * Two flags guard this: canDraw blocks a second draw until the prize is taken, and isSpinning
 * blocks closing and holds back the dialog queue.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { open } from '../../core/ui/views';
import { isValid, type Label, type Node } from '../../engine';
import { ask, askUnseen } from '../../net/ask';
import type { HallCmd, UnreceivedCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { reportBeans } from '../claim/reportBeans';
import { EarningDialog } from '../earn/EarningDialog';
import { OfferedPoint } from '../earn/OfferedPoint';
import { offerFirstRecharge } from '../welfare/offerFirstRecharge';
import { count, sendEvent } from '../welfare/reports';
import type { HallLuckyTurntableList } from './HallLuckyTurntableList';
import { orderOf, spin } from './spin';

/** The wheel of fortune. The server draws the prize, and the wheel then turns until it shows it. */
export class HallLuckyTurntableDialog extends EarningDialog {
  // Linked by the prefab.
  itemList!: HallLuckyTurntableList;
  dialNode!: Node;
  leftCountLabel!: Label;

  readonly point = new OfferedPoint(BonusCode.HALL_LUCK_TURN_TABLE);
  protected readonly feature = UserBehaviorCodeEnum.LUCKY_DRAW;

  /**
   * Its award list is needed again after a draw, to find the field of the prize; without a record
   * the prize is shown with no spin.
   */
  record: HallCmd.GetLuckyTurntableDataResult | null = null;
  nonceCode = '';
  leftCount = 0;
  /** False from the request for a draw until the player has taken its prize. */
  canDraw = true;
  isSpinning = false;
  /**
   * Decides what a tap on the used-up wheel does: offer the gift, or only say that today's draws
   * are gone.
   */
  isBoughtFirstGift = false;

  override onLoad(): void {
    this.#lookForFirstGift();
  }

  override onShow(): void {
    super.onShow();
    sendEvent(HallStatisticEnum.HALL_LUCKY_TURNTABLE_SHOW);
    count('hall_lucky_turntable_show');
  }

  bindData(record: HallCmd.GetLuckyTurntableDataResult | null | undefined): void {
    if (!record) {
      LogUtil.error('[HallLuckyTurntableDialog data of null ]');
      return;
    }
    this.record = record;
    // The answer to a draw comes without a type of its own, so #draw passes on the one that the
    // point holds.
    this.#showDraws(record, record.acqType);
    // The list sorts this very array, which this.record also holds, so #show later looks up the
    // prize in an array already in field order.
    if (record.award.length > 0) this.itemList.bindData(record.award);
    else LogUtil.error('[HallLuckyTurntableDialog] ILuckyTurnableAwardp[] of null');
    this.point.tellHost(IncentiveOperateEnum.SHOW);
  }

  clickFree(): void {
    count('hall_lucky_turntable_click_free');
    // The tap is counted even when it is ignored.
    if (!this.canDraw) return;
    this.reportEarning();
    if (this.isUsedUp) {
      if (this.isBoughtFirstGift) appContext.uiMgr.showToast('今日次数已用尽~');
      else offerFirstRecharge(() => this.#countBoughtDraws());
      return;
    }
    // Every spin starts from 0. WheelMotion takes a change to exactly 0 as a reset, so it neither
    // rattles nor lights up the prize.
    this.dialNode.angle = 0;
    sendEvent(HallStatisticEnum.HALL_LUCKY_TURNTABLE_CLICK_DRAW);
    this.point.earn((nonceCode) => this.#draw(nonceCode));
  }

  clickRule(): void {
    open(UIEnum.HALL_LUCKY_TURNTABLE_RULE_DIALOG);
    count('hall_lucky_turntable_click_rule');
  }

  clickClose(): void {
    // Only the turning wheel refuses to close. While a claim is still waiting for its answer the
    // dialog can go, hence the isValid checks further down.
    if (this.isSpinning) {
      appContext.uiMgr.showToast('您当前正在抽奖噢~');
      return;
    }
    this.point.tellHost(IncentiveOperateEnum.CLOSE);
    sendEvent(HallStatisticEnum.HALL_LUCKY_TURNTABLE_CLOSE);
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.HALL_LUCKY_TURNTABLE_DIALOG);
    count('hall_lucky_turntable_close');
  }

  protected override get isUsedUp(): boolean {
    // The count starts at 0, so the wheel counts as used up until bindData has run.
    return this.leftCount <= 0;
  }

  /**
   * Refreshes the whole dialog through bindData, unless it has gone in the meantime. The caller
   * may choose the way of asking.
   */
  protected override askAgain(askFor = askUnseen): void {
    askFor<HallCmd.GetLuckyTurntableDataResult>(
      appContext.cmdBuilder.createGetLuckyTurntableData(),
      DataEnum.GET_LUCKY_TURNTABLE_DATA_RESULT,
      (record) => isValid(this) && this.bindData(record),
    );
  }

  #lookForFirstGift(): void {
    const extra = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA);
    // Without stored login data the gift counts as not bought.
    this.isBoughtFirstGift = extra?.isBoughtFirstGift ?? false;
  }

  /** The gift that is offered at the empty wheel holds some. */
  #countBoughtDraws(): void {
    this.#lookForFirstGift();
    // Read afresh because the purchase may have changed it; if the gift was not bought there are
    // no new draws to fetch.
    if (this.isBoughtFirstGift) this.askAgain(ask);
  }

  #showDraws({ leftCount, nonceCode }: { leftCount: number; nonceCode: string }, type: number): void {
    this.leftCount = leftCount;
    this.nonceCode = nonceCode;
    this.leftCountLabel.string = String(leftCount);
    this.point.register({ type, leftCount, nonceCode });
  }

  #draw(nonceCode: string): void {
    // Three ways lead back to true: a failed claim, an answer without a prize, and the callback of
    // the prize dialog.
    this.canDraw = false;
    appContext.rewardCmdHelper.claim<HallCmd.AcqLuckyTurntableDataResult>(
      appContext.cmdBuilder.createAcqLuckyTurntableData(nonceCode),
      DataEnum.ACQ_LUCKY_TURNTABLE_DATA_RESULT,
      (answer) => {
        this.report(UserBehaviorTypeEnum.RECEIVE);
        // Reporting and showing the prize go on even if the dialog is gone; only the labels and
        // the point need a living view.
        this.#show(answer.unreceivedProps);
        // The answer brings the new count and the code for the next draw, so the label drops as
        // the wheel starts, not when it stops.
        if (isValid(this)) this.#showDraws(answer, this.point.type);
      },
      () => {
        this.canDraw = true;
      },
    );
  }

  /** The hall may hear of the prize too, and must not tell it before the wheel. */
  #show(grant: UnreceivedCmd.UnreceivedProps | undefined): void {
    // The first prop alone decides where the wheel stops, while the prize dialog receives the
    // whole grant.
    const won = grant?.props[0];
    if (!won) {
      this.canDraw = true;
      return;
    }
    const { queueDialogHelper } = appContext;
    if (this.record && isValid(this)) {
      this.isSpinning = true;
      // Must be in place before the prize is queued below, or its dialog could open over the
      // turning wheel. A destroyed view stops holding the queue, even if its spin never reached
      // the end.
      queueDialogHelper.isHeldBack = () => isValid(this) && this.isSpinning;
      spin(this.dialNode, orderOf(won, this.record.award), () => {
        this.isSpinning = false;
      });
    }
    queueDialogHelper.showAcqUnreceivedDialog(grant, () => {
      // Until this callback runs, further taps on the draw button are ignored.
      this.canDraw = true;
      sendEvent(HallStatisticEnum.HALL_LUCKY_TURNTABLE_GET_REWARD);
      reportBeans(this.point.code, grant);
    });
  }
}

declare global {
  interface Views {
    HallLuckyTurntableDialog: HallLuckyTurntableDialog;
  }
}
