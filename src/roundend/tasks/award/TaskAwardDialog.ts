/*
 * Runs the claim of one task prize for the dialogs that extend it. `bindData` stores the task,
 * registers it with the offered point and has the subclass draw it through `showPrize`. A button
 * then calls `claim`, which sends the request at once or after the player has earned the
 * multiplied prize. The grant goes to `receive`, which a subclass may replace, and then the dialog
 * closes.
 */
import { AudioEnum } from '../../../core/enums/AudioEnum';
import { BonusCode } from '../../../core/enums/BonusCode';
import { DataEnum } from '../../../core/enums/DataEnum';
import { IncentiveOperateEnum } from '../../../core/enums/IncentiveOperateEnum';
import { ClosingDialog } from '../../../core/ui/ClosingDialog';
import { showVipExperience } from '../../../core/ui/showVipExperience';
import type { Label, Node } from '../../../engine';
import type { RoomCmd, UnreceivedCmd, UserCmd } from '../../../net/messages';
import { beansIn } from '../../../rewards/claim/beansIn';
import { OfferedPoint } from '../../../rewards/earn/OfferedPoint';
import { askForGrant } from '../../bonus/askForGrant';
import { countTaskStep } from '../countTaskStep';

type Grant = UnreceivedCmd.UnreceivedProps;

/** `acqType` of a claim: the player's choice, however it was earned. */
export const TaskClaim = { PLAIN: 0, MULTIPLIED: 1 } as const;
export type TaskClaim = (typeof TaskClaim)[keyof typeof TaskClaim];

/** Hands out the prize of a round task: as it is, or several times for a video or a share. */
export abstract class TaskAwardDialog extends ClosingDialog {
  readonly point = new OfferedPoint(BonusCode.ROUND_TASK);

  // Linked by the prefab.
  multipleLabel!: Label;
  vipExpNode!: Node;
  vipExpLabel!: Label;

  info: RoomCmd.RoundTaskInfo | null = null;
  /** Called when the player has the prize. */
  onConfirmCallback: (() => void) | null = null;
  /** The prize. */
  unreceivedProps: UserCmd.Props[] | null = null;
  nonceCode = '';
  /**
   * Stands only until `bindData` puts in the multiple of the task.
   */
  multiple = 5;
  stage = 0;

  protected abstract showPrize(): void;

  /** How this player earns the reward. */
  get acqType(): number {
    return this.point.type;
  }

  /**
   * The type lives in the point alone, so the dialog and the point cannot disagree about it.
   */
  set acqType(type: number) {
    this.point.type = type;
  }

  bindData(
    task: RoomCmd.RoundTaskInfo | null,
    nonceCode: string,
    onConfirm: (() => void) | null = null,
  ): void {
    if (!task) return;
    this.info = task;
    appContext.audioManager.setAudioWityEnum(AudioEnum.GOLD_BEAN);
    this.onConfirmCallback = onConfirm;
    const { acqAward, multiple, stage, acqType } = task;
    if (acqAward.length === 0) return;
    this.unreceivedProps = acqAward;
    this.nonceCode = nonceCode;
    this.multiple = multiple;
    this.stage = stage;
    // The fields above and the point are filled before `showPrize`, because the subclasses read
    // the beans, the multiple and `acqType` in it.
    this.point.register({ nonceCode, award: acqAward, type: acqType });
    this.showPrize();
    this.point.tellHost(IncentiveOperateEnum.SHOW);
    showVipExperience(this.vipExpNode, this.vipExpLabel, acqAward);
  }

  /** The prize waits for another time. */
  onClickClose(): void {
    this.decline();
  }

  override closeDialog(): void {
    // Read before the base class closes, so that a dialog already closing does not tell the host
    // again.
    if (!this.isClosing) this.point.tellHost(IncentiveOperateEnum.CLOSE);
    super.closeDialog();
  }

  protected get beans(): number {
    return beansIn(this.unreceivedProps ?? []);
  }

  protected claim(choice: TaskClaim): void {
    if (!this.unreceivedProps) this.decline();
    // A dialog on its way out sends no claim, which also stops a late second press.
    if (this.isClosing) return;
    this.point.tellHost(IncentiveOperateEnum.CLICK);
    this.#report('对局任务_点击领取');
    // The plain prize costs nothing and is asked for directly. The multiplied one is asked for
    // only from the callback of `earn`.
    if (choice === TaskClaim.PLAIN) this.#send(choice);
    else this.point.earn(() => this.#send(choice));
  }

  protected receive(grant: Grant, _choice: TaskClaim): void {
    appContext.queueDialogHelper.showAcqUnreceivedDialog(grant, this.onConfirmCallback);
  }

  #send(choice: TaskClaim): void {
    // The nonce and stage kept at binding tell which prize is meant, and the choice goes out as 0
    // or 1.
    const claim = appContext.cmdBuilder.createAcquireRoundTaskInfo(choice, this.nonceCode, this.stage);
    const onGranted = (grant: Grant) => {
      this.#report('对局任务_获得奖励');
      countTaskStep('success');
      this.receive(grant, choice);
      this.closeDialog();
    };
    // The last callback only closes: no prize is handed over and no success is counted.
    askForGrant(claim, DataEnum.ACQUIRE_ROUND_TASK_AWARD_RESULT, onGranted, () => this.closeDialog());
  }

  #report(event: string): void {
    appContext.statisticsMgr.sendEvent(event, { taskName: `${this.info?.gameTaskCount}局任务` });
  }
}
