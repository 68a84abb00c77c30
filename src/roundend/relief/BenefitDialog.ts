/*
 * Shows the relief fund and turns a press into one of two claims. bindData copies the pushed fund
 * into the texts and registers its nonce with bonusInfoHelper; both claims read the nonce from
 * there, so they depend on bindData having run. The plain claim goes out at once, the multiplied
 * one when shareAdHelper runs its callback. Both end in #claim, which closes the dialog on a grant
 * as well as on a refusal and lets the opener go on through rewardCallback.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import type { IDataContainer } from '../../core/data/IDataContainer';
import { BonusCode } from '../../core/enums/BonusCode';
import { DataEnum } from '../../core/enums/DataEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { BaseUI } from '../../core/ui/BaseUI';
import { showVipExperience } from '../../core/ui/showVipExperience';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label, Node, RichText } from '../../engine';
import { BonusCmd, type HallCmd, type UnreceivedCmd } from '../../net/messages';
import { BannerManager } from '../../rewards/ads/BannerManager';
import { beansIn } from '../../rewards/claim/beansIn';
import { askForGrant } from '../bonus/askForGrant';
import { canAffordAnyRoom } from '../revive/canAffordAnyRoom';

/** `acqType` of a claim. */
const Claim = { NORMAL: 0, MULTIPLIED: 1 } as const;
/**
 * Comes out as 0 | 1, so #claim accepts no other number.
 */
type Claim = (typeof Claim)[keyof typeof Claim];

/** How the claims are called in the reports. */
const reportsOf = {
  [Claim.NORMAL]: {
    click: HallStatisticEnum.BENEFIT_DIALOG_RECEIVE_CLICK_NORMAL,
    success: HallStatisticEnum.BENEFIT_DIALOG_GET_REWARD_NORMAL,
    name: 'normal',
  },
  [Claim.MULTIPLIED]: {
    click: HallStatisticEnum.BENEFIT_DIALOG_RECEIVE_CLICK_LIMIT,
    success: HallStatisticEnum.BENEFIT_DIALOG_GET_REWARD_LIMIT,
    name: 'video',
  },
};

/**
 * The relief fund: free beans for a player who is too poor for every room, a few times a day, and more of them for a
 * video or a share. Nobody leaves with nothing: closing it takes the plain amount.
 */
export class BenefitDialog extends BaseUI {
  // Linked by the prefab.
  jinDouLabel!: RichText;
  awardCountLabel!: Label;
  multipleLabel!: Label;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  /** What the server offers. */
  pushContainer: IDataContainer | null = null;
  moneyLowerLimit = 0;
  awardCount = 0;
  /**
   * Taken from the fund and sent back with the claim.
   */
  roomId = 0;
  totalCount = 0;
  usedCount = 0;
  /** How the larger amount is earned. */
  acqType = 0;

  override onLoad(): void {
    // The same key that popBenefit reads its fund from. The container is kept so that closeDialog
    // can clear it.
    this.pushContainer = appContext.dataRep.getContainer(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
  }

  /** The player may have got beans while the way to the dialog was under way. */
  override onShow(): void {
    reportRound('remedies_page_display_round_');
    appContext.statisticsMgr.addQuibIndividualBehavior('benefit_dialog_show');
    if (canAffordAnyRoom()) this.closeDialog();
  }

  override onClose(): void {
    reportRound('close_remedies_page_round_');
  }

  override onDisable(): void {
    BannerManager.hideBannerAd();
  }

  bindData(fund: HallCmd.PushHousingReliefFundInfo | null | undefined): void {
    // Without a fund nothing is registered, and fields and labels stay as they were.
    if (!fund) return;
    this.totalCount = fund.totalCount;
    this.moneyLowerLimit = fund.moneyLowerLimit;
    this.roomId = fund.roomId;
    // With a totalCount of 3 and a leftCount of 2 this is 1, and the text ends in 1/3.
    this.usedCount = fund.totalCount - fund.leftCount;
    this.awardCount = beansIn(fund.normalAward);
    this.awardCountLabel.string = StringExtension.getCnSimpleNumber(this.awardCount);
    this.multipleLabel.string = `${fund.multiple}倍领取`;
    this.jinDouLabel.string =
      `<color=#64686F>您的金豆已不足${this.moneyLowerLimit}，系统免费赠送您\n` +
      `${this.awardCount}金豆，今日领取</color><color=#e46b30>${this.usedCount}/${this.totalCount}</color>`;
    appContext.statisticsMgr.addQuibIndividualBehavior('benefit_dialog_click_toggle');

    const { limitType: type, nonceCode } = fund;
    const { bonusInfoHelper } = appContext;
    // #claim takes the nonce from the helper, and clickLimitVideo the whole point, so the fund has
    // to be registered there first. The type is then read back for #tellHost, which is why SHOW is
    // sent after it.
    bonusInfoHelper.addBonusInfo(BonusCmd.BonusInfo.create({ code: BonusCode.BENEFIT, type, nonceCode }));
    this.acqType = bonusInfoHelper.bonusInfoByCode(BonusCode.BENEFIT)?.type ?? 0;
    this.#tellHost(IncentiveOperateEnum.SHOW);
    showVipExperience(this.vipExpNode, this.vipExpLabel, fund.normalAward);
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.BENEFIT_DIALOG_SHOW_SUCCESS);
  }

  clickNormal(): void {
    this.#claim(Claim.NORMAL);
    reportClick(Claim.NORMAL);
  }

  clickLimitVideo(): void {
    this.#tellHost(IncentiveOperateEnum.CLICK);
    const point = appContext.bonusInfoHelper.bonusInfoByCode(BonusCode.BENEFIT);
    // The claim waits in the callback while the click is reported at once, so a press that never
    // leads to a claim is counted too.
    appContext.shareAdHelper.acquire(point, () => this.#claim(Claim.MULTIPLIED));
    reportClick(Claim.MULTIPLIED);
  }

  clickClose(): void {
    // Sends the plain claim together with its click reports. The dialog does not hide here but in
    // #claim, when the answer arrives.
    this.clickNormal();
    this.#tellHost(IncentiveOperateEnum.CLOSE);
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.BENEFIT_DIALOG_CLICK_CLOSE);
    appContext.statisticsMgr.addQuibIndividualBehavior('benefit_dialog_close');
  }

  /** The offer is good for one showing: the server makes it anew when it is needed again. */
  closeDialog(): void {
    this.pushContainer?.clear();
    appContext.uiMgr.hideUI(UIEnum.BENEFIT_DIALOG);
  }

  #claim(type: Claim): void {
    const { bonusInfoHelper, cmdBuilder, queueDialogHelper } = appContext;
    const nonceCode = bonusInfoHelper.bonusInfoByCode(BonusCode.BENEFIT)?.nonceCode ?? '';
    // Held before the request goes out, so the answer continues with the callback that was set at
    // the time of the press.
    const goOn = this.rewardCallback;
    const onGranted = (grant: UnreceivedCmd.UnreceivedProps) => {
      // The success report and the opener wait for the callback of the reward dialog. Calling goOn
      // directly would let the opener go on while the reward is still being shown.
      queueDialogHelper.showAcqUnreceivedDialog(grant, () => {
        reportSuccess(type);
        goOn?.();
      });
      this.closeDialog();
    };
    askForGrant(
      cmdBuilder.createAcqHousingReliefFundInfo(type, nonceCode, this.roomId),
      DataEnum.ACQ_HOUSING_RELIEF_FUND_INFO_RESULT,
      onGranted,
      () => {
        // No reward dialog follows a refusal, so the opener is called from here; without that, a
        // queue waiting for goOn would stop.
        this.closeDialog();
        goOn?.();
      },
    );
  }

  #tellHost(operation: IncentiveOperateEnum): void {
    // The acqType passed here tells how the larger amount is earned. It is not the 0 or 1 that a
    // claim sends.
    appContext.bonusInfoHelper.uploadTecentEvent(BonusCode.BENEFIT, this.acqType, operation);
  }
}

function reportClick(type: Claim): void {
  // With todayPlayedRound at 5, a press for the multiplied amount reports
  // `remedies_video_click_round_5` and a plain one `remedies_normal_click_round_5`.
  const { click, name } = reportsOf[type];
  appContext.statisticsMgr.addQuibIndividualBehavior('benefit_dialog_click_receive');
  appContext.statisticsMgr.sendEvent(click);
  reportRound(`remedies_${name}_click_round_`);
}

function reportSuccess(type: Claim): void {
  const { success, name } = reportsOf[type];
  reportRound(`remedies_${name}_success_round_`);
  appContext.statisticsMgr.sendEvent(success);
}

/** New players are told apart by their round of the day. */
const reportRound = (event: string): void =>
  appContext.statisticsMgr.addQuibNewUserEvent(`${event}${LoadStatics.todayPlayedRound}`);

declare global {
  interface Views {
    BenefitDialog: BenefitDialog;
  }
}
