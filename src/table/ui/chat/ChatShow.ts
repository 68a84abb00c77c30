/*
 * Shows a phrase, looked up by its code, in a bubble for two seconds and plays its sound according
 * to the player's sex. Showing sets the timer that the updates run down, so a new phrase during
 * that time replaces the old one and starts the time afresh.
 */
import type { SexEnum } from '../../../core/enums/SexEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { StringExtension } from '../../../core/util/StringExtension';
import { Component, type Label, type Size2D } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { chatConfig } from './chatConfig';

const SECONDS = 2;
/** What the bubble is wider than its text. */
const MARGIN = 35;

/** A player's speech bubble. */
export class ChatShow extends Component {
  // Linked by the prefab.
  background!: Size2D;
  textTran!: Size2D;
  text!: Label;

  /** Seconds left. */
  timer = 0;

  show({ textCode }: RoomCmd.BTextMsg, sex?: number): void {
    // An unknown code or an empty phrase is only logged; a bubble that is already open keeps its
    // text and its remaining time.
    const phrase = chatConfig()?.getTextByCode(textCode);
    if (!phrase || !StringExtension.validString(phrase.msg)) {
      LogUtil.error('聊天消息显示失败，code:', textCode);
      return;
    }
    this.text.string = phrase.msg;
    this.timer = SECONDS;
    this.node.active = true;
    // Has to follow the new text, whose width it uses: a text 100 wide gets a bubble of 135.
    this.background.width = this.textTran.width + MARGIN;
    appContext.audioManager.playAudioWithSex(phrase.audio, sex as SexEnum);
  }

  override update(dt: number): void {
    this.timer -= dt;
    // The timer starts at 0, so a bubble that is active without a phrase hides at its first
    // update.
    if (this.timer <= 0) this.hide();
  }

  hide(): void {
    this.node.active = false;
  }
}
