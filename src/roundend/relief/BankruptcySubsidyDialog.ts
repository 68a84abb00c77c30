/*
 * Shows the amount of a subsidy and claims it from the server at the press of the button. The
 * request carries no amount, so the figure that bindData shows has no part in the claim.
 * askForGrant answers through one of two callbacks, and both hide the dialog.
 */
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { StringExtension } from '../../core/util/StringExtension';
import type { Label } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { askForGrant } from '../bonus/askForGrant';

/** Some beans after a round in which the player has lost all of them. */
export class BankruptcySubsidyDialog extends BaseUI {
  // Linked by the prefab.
  jinDouLabel!: Label;

  override onShow(): void {
    report(RoundStatisticsEnum.BANKRUPTCY_SUBSIDY_DIALOG_SHOW_SUCCESS, 'bankruptcy_subsidy_dialog_show');
  }

  bindData(subsidy: RoomCmd.GetBankruptcyCompensationBonusResult | null | undefined): void {
    // Without data the label keeps its text, and the button can still send the claim.
    if (subsidy) this.jinDouLabel.string = StringExtension.getCnSimpleNumber(subsidy.money);
    else LogUtil.log('no subsidy data');
  }

  clickReceive(): void {
    const { BANKRUPTCY_SUBSIDY_DIALOG_CLICK_RECEIVED } = RoundStatisticsEnum;
    report(BANKRUPTCY_SUBSIDY_DIALOG_CLICK_RECEIVED, 'bankruptcy_subsidy_dialog_click_receive');
    askForGrant(
      appContext.cmdBuilder.createAcqBankruptcyCompensationBonus(),
      DataEnum.ACQ_BANKRUPTCY_COMPENSATION_BONUS_RESULT,
      (grant) => {
        // The grant is handed to the reward dialog first, then this one hides. The opener's
        // callback runs straight after that, without waiting for the reward dialog to be closed.
        appContext.queueDialogHelper.showAcqUnreceivedDialog(grant);
        this.#hide();
        this.rewardCallback?.();
      },
      () => this.#hide(),
    );
  }

  #hide(): void {
    appContext.uiMgr.hideUI(UIEnum.BANKRUPTCY_SUBSIDY_DIALOG);
  }
}

/**
 * Both reports of one moment go out together, so showing and claiming are counted alike in each.
 */
function report(event: string, behaviour: string): void {
  appContext.statisticsMgr.sendEvent(event);
  appContext.statisticsMgr.addQuibIndividualBehavior(behaviour);
}

declare global {
  interface Views {
    BankruptcySubsidyDialog: BankruptcySubsidyDialog;
  }
}
