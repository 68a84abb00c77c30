/*
 * Offers more beans after a round, to be earned by the player. `bindData` fills in the sum, the
 * piggy bank, the way of earning and the VIP line. From the press on, the base class leads: it
 * reports, lets the player earn the reward, sends the claim made here and passes the grant to
 * `receive`.
 */
import { QuibNewUserEventCodeEnum, QuibVideoDataEnum } from '../../../core/analytics/QuibEventEnum';
import { BonusCode } from '../../../core/enums/BonusCode';
import { DataEnum } from '../../../core/enums/DataEnum';
import { ListenerEnum } from '../../../core/enums/ListenerEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { showVipExperience } from '../../../core/ui/showVipExperience';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Animation, Label, Node } from '../../../engine';
import type { Cmd, RoomCmd, UnreceivedCmd, UserCmd } from '../../../net/messages';
import { BannerManager } from '../../../rewards/ads/BannerManager';
import { isEarnedAtOnce } from '../../../rewards/earn/earnSigns';
import { OfferedPoint } from '../../../rewards/earn/OfferedPoint';
import { openPiggyBank } from '../../../rewards/piggyBank/openPiggyBank';
import { type BonusReports, RoundBonusDialog } from '../RoundBonusDialog';

/**
 * One entry for each moment at which the base class calls `report`. A moment without `behaviour`,
 * such as `close`, skips that report.
 */
const reports: BonusReports = {
  show: {
    event: '幸运暴击_显示成功',
    behaviour: '幸运暴击显示',
    rounds: [QuibNewUserEventCodeEnum.LUCKY_CRIT_DISPLAY_ROUND_],
    videos: [QuibVideoDataEnum.LUCKY_CRIT_DISPLAY],
  },
  click: {
    event: '幸运暴击_点击领取',
    behaviour: '幸运暴击视频点击',
    rounds: [QuibNewUserEventCodeEnum.LUCKY_CRIT_CLICK_ROUND_],
    videos: [QuibVideoDataEnum.LUCKY_CRIT_CLICK],
  },
  reward: {
    event: '幸运暴击_获得奖励',
    behaviour: '幸运暴击获得奖励',
    rounds: [QuibNewUserEventCodeEnum.LUCKY_CRIT_SUCCESS_ROUND_],
    videos: [QuibVideoDataEnum.LUCKY_CRIT_SUCCESS, QuibVideoDataEnum.LUCKY_CRIT_CLOSE_CLICK],
  },
  close: {
    event: '幸运暴击_点击关闭',
    rounds: [QuibNewUserEventCodeEnum.LUCKY_CRIT_CLOSE_CLICK_ROUND_],
    videos: [QuibVideoDataEnum.LUCKY_CRIT_CLOSE_CLICK],
  },
};

/** After a won round: more beans now, and some in the piggy bank for tomorrow. It has two looks. */
export class LuckyCritDialog extends RoundBonusDialog {
  /**
   * Holds the state of the offer: `offer` registers it here, and `acqType` of the base class reads
   * and writes its type.
   */
  readonly point = new OfferedPoint(BonusCode.LUCKY_CRIT);
  protected readonly answerKey = DataEnum.ACQ_LUCKY_CRITICAL_HIT_INFO_RESULT;
  protected readonly reports = reports;
  /**
   * Chosen once, when the object is made. Without a remote config it is the older look.
   */
  protected readonly view = appContext.configMgr.getRemoteGameConfigData()?.newLuckyCritSwitch
    ? UIEnum.NEW_LUCKY_CRIT_DIALOG
    : UIEnum.LUCKY_CRIT_DIALOG;

  // Linked by the prefab.
  animation!: Animation;
  piggyBankLabel!: Label;
  piggyBankNode!: Node;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  override onShow(): void {
    super.onShow();
    // Set before the first clip starts, so that its end is sure to be noticed: the sum swells for
    // 0.6 seconds, then the button beckons.
    this.animation.onFinished(() => this.animation.play('buttonAnimation'));
    this.animation.play('animation');
  }

  override onHide(): void {
    BannerManager.hideBannerAd();
  }

  override onDisable(): void {
    BannerManager.hideBannerAd();
  }

  /**
   * Without an offer nothing is filled in or registered, and the host is not told of a show.
   */
  bindData(offer: RoomCmd.GetLuckyCriticalHitAwardResult | null | undefined): void {
    if (!offer) return;
    this.setAward(offer.gameAvailableLuckyMoney, offer.piggyBankReward);
    this.setBonusInfo(offer.acqType);
    this.displayVipExp(offer.extra);
  }

  /**
   * Zero beans end it at once, so the piggy bank is left as it was too. With beans but nothing
   * saved, the sum is shown and the piggy bank goes.
   */
  setAward(beans: number, saved: number): void {
    if (!beans) return;
    this.jinDouLabel.string = StringExtension.getCnSimpleNumber(beans);
    if (!saved) this.piggyBankNode.active = false;
    else {
      // The line names what the player has to do: just claim, or watch a video first.
      const how = isEarnedAtOnce() ? '领取' : '观看视频';
      this.piggyBankLabel.string = `${how}可存${StringExtension.getCnSimpleNumber(saved)}\n明日登录即可领取~`;
    }
  }

  /**
   * Besides registering the type, `offer` puts the matching sign on the button and tells the host
   * that the offer is shown.
   */
  setBonusInfo(type: number): void {
    this.offer({ type });
  }

  /**
   * The default covers only `undefined`; a `null` would be passed on.
   */
  displayVipExp(extra: readonly UserCmd.Props[] = []): void {
    showVipExperience(this.vipExpNode, this.vipExpLabel, extra);
  }

  clickPiggyBank(): void {
    openPiggyBank();
  }

  /**
   * The base class hands over a nonce code, but this claim is built without it.
   */
  protected createClaim(): Cmd.Packet {
    return appContext.cmdBuilder.createAcqLuckyCriticalHitAward();
  }

  /**
   * The base class closes this dialog right after this call, while the callback belongs to the
   * dialog with the goods. That is why `goOn` comes in as an argument, taken at the press, and is
   * not read from `rewardCallback` here. The reward is reported first, then `goOn` runs, and the
   * eggs are set off last.
   */
  protected receive(grant: UnreceivedCmd.UnreceivedProps, goOn: (() => void) | null): void {
    appContext.queueDialogHelper.showAcqUnreceivedDialog(grant, () => {
      this.report('reward');
      goOn?.();
      appContext.listenerMgr.trigger(ListenerEnum.LUCKY_CRIT_EGG_FLY);
    });
  }
}

declare global {
  // Both names stand for the one class, so whoever opens either look gets the same members.
  interface Views {
    LuckyCritDialog: LuckyCritDialog;
    NewLuckyCritDialog: LuckyCritDialog;
  }
}
