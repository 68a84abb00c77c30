/*
 * Shows one stage with its round count, prize and state, and leads from its button to the dialog
 * that hands the prize out. `bindData` keeps the stage and its nonce for a later `clickGain`, and
 * `clear` drops both, so that a click without data ends in a toast. The status alone decides
 * whether the button, the taken mark or the hint is on.
 */
import { RoundTaskAwardStatusEnum } from '../../core/enums/RoundTaskAwardStatusEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { StringExtension } from '../../core/util/StringExtension';
import { Component, type Label, type Node, type Sprite, type SpriteFrame } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { beansIn } from '../../rewards/claim/beansIn';
import { countTaskStep } from './countTaskStep';

/** One stage of the round tasks with its prize. */
export class RoundTaskInfoItem extends Component {
  // Linked by the prefab.
  round!: Label;
  award!: Label;
  /** The light behind a prize that has not been taken. */
  awardSpine!: Node;
  gainBtn!: Node;
  gainedNode!: Node;
  /** Stands in place of the button until the stage is reached. */
  hintNode!: Node;
  awardSprites: Sprite[] = [];
  /** What they show before the prize is taken, and afterwards. */
  avaliableFrames: Array<SpriteFrame | null> = [];
  unAvaliableFrames: Array<SpriteFrame | null> = [];

  info: RoomCmd.RoundTaskInfo | null = null;
  nonceCode = '';

  bindData(stage: RoomCmd.RoundTaskInfo, nonceCode: string): void {
    this.info = stage;
    this.nonceCode = nonceCode;
    const { gameTaskCount, acqAward, status } = stage;
    this.round.string = `${gameTaskCount}局`;
    // A stage with an empty prize leaves the label as it stands.
    if (acqAward.length > 0)
      this.award.string = `${StringExtension.getCnSimpleNumber(beansIn(acqAward))}金豆`;
    const isTaken = status === RoundTaskAwardStatusEnum.AVALIABLE_GAINED;
    this.gainBtn.active = status === RoundTaskAwardStatusEnum.AVALIABLE_NOT_GAIN;
    this.gainedNode.active = isTaken;
    this.hintNode.active = status === RoundTaskAwardStatusEnum.NOT_AVAILABLE;
    // The light is on for a stage not yet reached as well: only a taken prize puts it out.
    this.awardSpine.active = !isTaken;
    const pictures = isTaken ? this.unAvaliableFrames : this.avaliableFrames;
    // Frames are matched to sprites by index. A sprite without a frame is emptied, so that it does
    // not keep the picture of an earlier binding.
    for (const [i, sprite] of this.awardSprites.entries()) sprite.frame = pictures[i] ?? null;
  }

  clear(): void {
    this.info = null;
    this.nonceCode = '';
    this.round.string = '';
    this.award.string = '';
    this.gainBtn.active = false;
  }

  clickGain(): void {
    if (!this.info || !this.nonceCode) {
      appContext.uiMgr.showToast('缺少奖励信息');
      return;
    }
    countTaskStep('click_receive');
    // While there is no remote config the switch reads as undefined, which leads to the old
    // dialog.
    const isNew = appContext.configMgr.getRemoteGameConfigData()?.newAcqRoundTaskAwardSwitch;
    const view = isNew ? UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG : UIEnum.ACQ_ROUND_TASK_AWARD_DIALOG_OLD;
    open(view, [this.info, this.nonceCode]);
  }
}
