/*
 * Shows today's task of playing a required number of rounds, and lets its one button act by
 * status. The owner calls bindData with the server's numbers, which fills the labels and stores
 * the status that clickBtn later branches on. A claim goes to the server, and only after the prize
 * dialog reports back does the status move to GAINED. The pointing finger is steered apart from
 * the status, by bindData and by the check-in event.
 */
import { DataEnum } from '../../../core/enums/DataEnum';
import { ListenerEnum } from '../../../core/enums/ListenerEnum';
import { NewcomersLimitLuxuryRoundStatusEnum as Status } from '../../../core/enums/NewcomersLimitLuxuryRoundStatusEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, isValid, type Label, type Node, type Sprite, type SpriteFrame } from '../../../engine';
import { ask } from '../../../net/ask';
import type { HallCmd, UserCmd } from '../../../net/messages';
import { sendEvent } from '../../welfare/reports';

/** Beans for so many rounds a day. Its one button leads to a table, and afterwards to the beans. */
export class NewcomersLimitLuxuryGiftRound extends Component {
  countLabel!: Label;
  awardLabel!: Label;
  /** Says how many rounds are missing. */
  goPlayNode!: Node;
  goPlayLabel!: Label;
  buttonSprite!: Sprite;
  /** By status. */
  buttonFrames: Array<SpriteFrame | null> = [];
  finger!: Node;

  /**
   * Picks both the button's picture and what a tap does, so it is changed through #showStatus,
   * which keeps the two in step.
   */
  status: number = Status.CANNOT_GAIN;

  override onEnable(): void {
    appContext.listenerMgr.add(ListenerEnum.RECEIVE_NEW_COMER_CHECK_IN, this, this.showFinger);
  }

  override onDisable(): void {
    // Drops what onEnable registered under this owner, so that enabling again does not add a
    // second listener.
    appContext.listenerMgr.removeAll(this);
  }

  /** The finger waits until today's check-in is done. */
  bindData(
    played: number,
    required: number,
    award: UserCmd.Props | undefined,
    status: number,
    isDayDue: boolean,
  ): void {
    this.countLabel.string = String(required);
    const isBeans = award?.code === PropCodeEnum.GOLDEN_EGG;
    // An award of any other kind, or none at all, leaves the line blank.
    this.awardLabel.string = isBeans ? `奖励：${StringExtension.getCnSimpleNumber(award.count)}金豆` : '';
    this.#showStatus(status);
    this.finger.active = !isDayDue;
    this.goPlayNode.active = status === Status.CANNOT_GAIN;
    // With 10 rounds required and 7 played it reads 差3局可领奖. The text is set for every status, but
    // its node is visible only while the award cannot be gained yet.
    this.goPlayLabel.string = `差${required - played}局可领奖`;
  }

  showFinger(): void {
    this.finger.active = true;
  }

  /**
   * A tap after the award was taken does nothing, while a status outside the three known ones is
   * logged.
   */
  clickBtn(): void {
    if (this.status === Status.CANNOT_GAIN) {
      sendEvent('新手七日签到_点击去对局');
      RoomUtil.quickStart();
    } else if (this.status === Status.CAN_GAIN) this.#claim();
    else if (this.status !== Status.GAINED) LogUtil.error('错误新人对局奖励状态', this.status);
  }

  #claim(): void {
    sendEvent('新手七日签到_点击对局任务领取');
    ask<HallCmd.NewcomersAcqAccumulatedGamesAwardResult>(
      appContext.cmdBuilder.createNewcomersAcqAccumulatedGamesAward(),
      DataEnum.NEW_COMERS_ACQ_ACCUMULATED_GAMES_AWARD_RESULT,
      ({ unreceivedProps }) => {
        // Without props the status stays CAN_GAIN, so the player can tap again.
        if (unreceivedProps)
          appContext.queueDialogHelper.showAcqUnreceivedDialog(unreceivedProps, () => this.#onTaken());
        else appContext.uiMgr.showToast('奖励领取失败！');
      },
    );
  }

  #onTaken(): void {
    // The prize dialog may outlive this view, so the button is touched only while the view still
    // exists; the event is sent either way.
    if (isValid(this)) this.#showStatus(Status.GAINED);
    sendEvent('新手七日签到_对局任务_获得奖励');
  }

  #showStatus(status: number): void {
    this.status = status;
    // The status is the index into the frames, and one without a frame clears the picture.
    this.buttonSprite.frame = this.buttonFrames[status] ?? null;
  }
}
