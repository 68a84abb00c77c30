/*
 * Offers the winner of a round a further sum of beans, worked out from the win and a multiple. The
 * opener hands the server's offer to bindData, which fills the labels and passes the way of
 * earning on to the base class. What this class adds to RoundBonusDialog is the point, the
 * answer's key, the names for the reports, the packet of the claim and the handling of the grant.
 */
import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { BonusCode } from '../../../core/enums/BonusCode';
import { DataEnum } from '../../../core/enums/DataEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Animation, Label } from '../../../engine';
import type { Cmd, RoomCmd, UnreceivedCmd } from '../../../net/messages';
import { OfferedPoint } from '../../../rewards/earn/OfferedPoint';
import { type BonusReports, RoundBonusDialog } from '../RoundBonusDialog';

const reports: BonusReports = {
  show: {
    event: RoundStatisticsEnum.COMPLETE_VICTORY_DIALOG_SHOW_SUCCESS,
    behaviour: '对局双倍视频显示',
    rounds: [QuibNewUserEventCodeEnum.ROUND_DOUBLE_DISPLAY_ROUND_],
  },
  click: {
    event: RoundStatisticsEnum.COMPLETE_VICTORY_DIALOG_CLICK_RECEIVED,
    behaviour: '对局双倍视频点击',
    rounds: [QuibNewUserEventCodeEnum.ROUND_DOUBLE_CLICK_ROUND_],
  },
  reward: {
    event: RoundStatisticsEnum.COMPLETE_VICTORY_DIALOG_GET_AWARD,
    behaviour: '对局双倍获得奖励',
    rounds: [
      QuibNewUserEventCodeEnum.ROUND_DOUBLE_REWARD_ROUND_,
      QuibNewUserEventCodeEnum.ROUND_DOUBLE_SUCCESS_ROUND_,
    ],
  },
  close: {
    event: RoundStatisticsEnum.COMPLETE_VICTORY_DIALOG_CLICK_CLOSE,
    behaviour: '对局双倍点击关闭',
    rounds: [QuibNewUserEventCodeEnum.ROUND_DOUBLE_CLOSE_CLICK_ROUND_],
  },
};

/** After a won round: several times its beans once more, up to a limit. */
export class CompleteVictoryDialog extends RoundBonusDialog {
  protected readonly view = UIEnum.COMPLETE_VICTORY_DIALOG;
  readonly point = new OfferedPoint(BonusCode.COMPLETE_VICTORY);
  protected readonly answerKey = DataEnum.ACQ_GET_SWEEP_BOARD_INFO_RESULT;
  protected readonly reports = reports;

  // Linked by the prefab.
  animation!: Animation;
  /** The multiple, as a number and in words. */
  baoJiLabel!: Label;
  mutipleLabel!: Label;
  /** What the round has brought. */
  gainJinDouLabel!: Label;

  override onShow(): void {
    super.onShow();
    // The opening clip is followed by the button's clip. The check of the name keeps the end of
    // 'buttonAnimation' from starting it once more.
    this.animation.onFinished((clip) => clip === 'animation' && this.animation.play('buttonAnimation'));
    this.animation.play('animation');
  }

  /**
   * Without an offer only a log line is written: the labels keep their texts and the base class is
   * told of no way to earn.
   */
  bindData(offer: RoomCmd.GetSweepBoardInfoResult | null | undefined): void {
    if (!offer) {
      LogUtil.log('[CompleteVictoryDialog] bonusInfo of null');
      return;
    }
    const { multiple, gameWinMoney, ableAcqAwardMax, acqType } = offer;
    this.baoJiLabel.string = String(multiple);
    this.mutipleLabel.string = `${multiple}倍`;
    this.gainJinDouLabel.string = `本局赢豆:${StringExtension.getCnSimpleNumber(gameWinMoney)}`;
    // The limit caps the product: a multiple of 3 and a win of 2000 make 6000, but with a limit of
    // 5000 the label shows 5000. An award of 0 leaves the label untouched.
    const award = Math.min(multiple * gameWinMoney, ableAcqAwardMax);
    if (award) this.jinDouLabel.string = StringExtension.getCnSimpleNumber(award);
    this.offer({ type: acqType });
  }

  /**
   * Neither the multiple nor the sum goes into the packet, so what bindData works out serves the
   * display alone.
   */
  protected createClaim(): Cmd.Packet {
    return appContext.cmdBuilder.createAcqSweepBoardAwards();
  }

  protected receive(grant: UnreceivedCmd.UnreceivedProps): void {
    // The report of the reward is handed over as a callback, while rewardCallback runs as soon as
    // this call returns.
    appContext.queueDialogHelper.showAcqUnreceivedDialog(grant, () => this.report('reward'));
    this.rewardCallback?.();
  }
}

declare global {
  interface Views {
    CompleteVictoryDialog: CompleteVictoryDialog;
  }
}
