/*
 * Offers the plain and the multiplied prize as two separate buttons, so the button pressed is the
 * choice passed to `claim` in the base class. The base class calls `showPrize` once the task is
 * bound, and the amounts are worked out there.
 */
import { UIEnum } from '../../../core/enums/UIEnum';
import { StringExtension } from '../../../core/util/StringExtension';
import type { Label, Sprite } from '../../../engine';
import { showHowEarned, type VideoAndShare } from '../../../rewards/earn/OfferedPoint';
import { TaskAwardDialog, TaskClaim } from './TaskAwardDialog';

/** Both amounts side by side, each with its button. Shown only while `newAcqRoundTaskAwardSwitch` is on. */
export class AcqRoundTaskAwardDialog extends TaskAwardDialog {
  protected readonly view = UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG;

  // Linked by the prefab.
  rewardItemNormal!: Label;
  rewardItemVideo!: Label;
  videoOrShareSp!: Sprite;
  videoOrShareSpF: VideoAndShare = [];

  clickNormal(): void {
    this.claim(TaskClaim.PLAIN);
  }

  clickLimitVideo(): void {
    this.claim(TaskClaim.MULTIPLIED);
  }

  protected showPrize(): void {
    showHowEarned(this.videoOrShareSp, this.videoOrShareSpF, this.acqType);
    this.rewardItemNormal.string = `${StringExtension.getCnSimpleNumber(this.beans)}金豆`;
    // Beans of 100,000 with a multiple of 5 are shown here as 500,000, before formatting.
    this.rewardItemVideo.string = `${StringExtension.getCnSimpleNumber(this.beans * this.multiple)}金豆`;
    this.multipleLabel.string = `${this.multiple}倍`;
  }
}

/**
 * Ties the view's name to its class for typed lookups.
 */
declare global {
  interface Views {
    AcqRoundTaskAwardDialog: AcqRoundTaskAwardDialog;
  }
}
