import { BonusGetTypeEnum } from '../../../core/enums/BonusGetTypeEnum';
import { ListenerEnum } from '../../../core/enums/ListenerEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import type { Effect, Label, Toggle } from '../../../engine';
import type { UnreceivedCmd } from '../../../net/messages';
import type { AwardItem } from '../../../rewards/claim/AwardItem';
import { celebrate } from '../../../rewards/claim/celebrate';
import { claimGrant } from '../../../rewards/claim/claimGrant';
import { isEarnedAtOnce } from '../../../rewards/earn/earnSigns';
import { TaskAwardDialog, TaskClaim } from './TaskAwardDialog';

/** One button, and a check box for the multiplied prize. Shown unless `newAcqRoundTaskAwardSwitch` is on. */
export class AcqRoundTaskAwardDialogOld extends TaskAwardDialog {
  protected readonly view = UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG_OLD;

  // Linked by the prefab.
  rewardItem!: AwardItem;
  /** Plays once, and then the other one for as long as the dialog is open. */
  popupAni1!: Effect;
  popupAni2!: Effect;
  fiveFoldToggle!: Toggle;
  videoOrShareLabel!: Label;

  override bindData(...task: Parameters<TaskAwardDialog['bindData']>): void {
    super.bindData(...task);
    if (this.info) celebrate(this);
  }

  clickToggle(): void {
    const count = this.beans * (this.fiveFoldToggle.isChecked ? this.multiple : 1);
    if (count > 0) this.rewardItem.bindData({ code: PropCodeEnum.GOLDEN_EGG, count, leftTime: 0 });
  }

  onButtonConfirm(): void {
    this.claim(this.fiveFoldToggle.isChecked ? TaskClaim.MULTIPLIED : TaskClaim.PLAIN);
  }

  protected showPrize(): void {
    if (isEarnedAtOnce()) this.videoOrShareLabel.string = '';
    else if (this.acqType === BonusGetTypeEnum.VEDIO_AD) this.videoOrShareLabel.string = '视频';
    else if (this.acqType === BonusGetTypeEnum.SHARE) this.videoOrShareLabel.string = '分享';
    this.multipleLabel.string = String(this.multiple);
    this.clickToggle();
  }

  /** The plain prize has been shown here already, and its beans fly from here. */
  protected override receive(grant: UnreceivedCmd.UnreceivedProps, choice: TaskClaim): void {
    if (choice === TaskClaim.PLAIN) {
      appContext.listenerMgr.trigger(ListenerEnum.GOLDEN_EGG_FLY);
      claimGrant(grant, () => this.onConfirmCallback?.());
    } else super.receive(grant, choice);
  }
}

declare global {
  interface Views {
    AcqRoundTaskAwardDialogOld: AcqRoundTaskAwardDialogOld;
  }
}
