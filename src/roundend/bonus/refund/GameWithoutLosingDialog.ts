/*
 * Offers a player beans back after a round, to be earned first. `bindData` shows the sum and
 * registers the offer, and the base class takes the press from there: it reports, has the reward
 * earned, sends the claim built here and passes the grant to `receive`. The reward counts as
 * reported only when the dialog with the goods calls back.
 */
import { QuibNewUserEventCodeEnum, QuibVideoDataEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { BonusCode } from '../../../core/enums/BonusCode';
import { DataEnum } from '../../../core/enums/DataEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { showVipExperience } from '../../../core/ui/showVipExperience';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Label, Node } from '../../../engine';
import type { Cmd, RoomCmd, UnreceivedCmd } from '../../../net/messages';
import { BannerManager } from '../../../rewards/ads/BannerManager';
import { beansIn } from '../../../rewards/claim/beansIn';
import { OfferedPoint } from '../../../rewards/earn/OfferedPoint';
import { type BonusReports, RoundBonusDialog } from '../RoundBonusDialog';

/**
 * Read by `report` of the base class at the four moments. `reward` has no `behaviour`, so that
 * report is left out for it.
 */
const reports: BonusReports = {
  show: {
    event: RoundStatisticsEnum.GAME_WITHOUT_LOSING_DIALOG_SHOW_SUCCESS,
    behaviour: 'gameWithoutLosing_dialog_show',
    rounds: [QuibNewUserEventCodeEnum.AVOID_LOSE_VIDEO_DISPLAY_ROUND_],
    videos: [QuibVideoDataEnum.AVOID_LOSE_VIDEO_DISPLAY],
  },
  click: {
    event: RoundStatisticsEnum.GAME_WITHOUT_LOSING_DIALOG_CLICK_RECEIVED,
    behaviour: 'gameWithoutLosing_dialog_click_receive',
    rounds: [QuibNewUserEventCodeEnum.AVOID_LOSE_VIDEO_CLICK_RECEIVE_ROUND_],
    videos: [QuibVideoDataEnum.AVOID_LOSE_VIDEO_CLICK_RECEIVE],
  },
  reward: {
    event: RoundStatisticsEnum.GAME_WITHOUT_LOSING_DIALOG_GET_AWARD,
    rounds: [QuibNewUserEventCodeEnum.AVOID_LOSE_VIDEO_SUCCESS_ROUND_],
    videos: [QuibVideoDataEnum.AVOID_LOSE_VIDEO_SUCCESS],
  },
  close: {
    event: RoundStatisticsEnum.GAME_WITHOUT_LOSING_DIALOG_CLICK_CLOSE,
    behaviour: 'gameWithoutLosing_dialog_close',
    rounds: [QuibNewUserEventCodeEnum.AVOID_LOSE_VIDEO_CLICK_CLOSE_ROUND_],
    videos: [QuibVideoDataEnum.AVOID_LOSE_VIDEO_CLICK_CLOSE],
  },
};

/** After a lost round: some of its beans back. */
export class GameWithoutLosingDialog extends RoundBonusDialog {
  protected readonly view = UIEnum.GAME_WITHOUT_LOSING_DIALOG;
  readonly point = new OfferedPoint(BonusCode.GAME_WITHOUT_LOSING);
  /**
   * Under this key the base class awaits the answer to the claim from `createClaim`, so the two
   * have to belong together.
   */
  protected readonly answerKey = DataEnum.ACQ_GAME_FREE_INFO_RESULT;
  protected readonly reports = reports;

  // Linked by the prefab.
  vipExpNode!: Node;
  vipExpLabel!: Label;

  override onDisable(): void {
    BannerManager.hideBannerAd();
  }

  /**
   * An offer that is missing is logged and changes nothing: the label keeps its text, and no offer
   * is registered.
   */
  bindData(offer: RoomCmd.GetGameFreeInfoResult | null | undefined): void {
    if (!offer) {
      LogUtil.log('[GameWithoutLosingDialog] bonusInfo of null');
      return;
    }
    const { nonceCode, type, award, leftCount, totalCount } = offer;
    // The award is a list of props, from which `beansIn` takes the sum to show. An empty list
    // leaves the label alone rather than showing a zero.
    if (award.length > 0) this.jinDouLabel.string = StringExtension.getCnSimpleNumber(beansIn(award));
    // Registers the offer before the button gets its sign, because the sign depends on `acqType`,
    // which is read from the registered point.
    this.offer({ nonceCode, type, award, leftCount, totalCount });
    // The same list serves the VIP line, so it is passed whole and not just as a sum.
    showVipExperience(this.vipExpNode, this.vipExpLabel, award);
  }

  /**
   * Unlike the lucky crit, this claim carries the nonce code that `point.earn` hands over, so it
   * cannot be built before the reward is earned.
   */
  protected createClaim(nonceCode: string): Cmd.Packet {
    return appContext.cmdBuilder.createAcqGameFreeInfo(nonceCode);
  }

  /**
   * This dialog is closed by the base class as soon as the call returns. The report and `goOn`
   * wait for the callback of the dialog with the goods, and `goOn` is the one taken at the press.
   */
  protected receive(grant: UnreceivedCmd.UnreceivedProps, goOn: (() => void) | null): void {
    appContext.queueDialogHelper.showAcqUnreceivedDialog(grant, () => {
      this.report('reward');
      goOn?.();
    });
  }
}

declare global {
  interface Views {
    GameWithoutLosingDialog: GameWithoutLosingDialog;
  }
}
