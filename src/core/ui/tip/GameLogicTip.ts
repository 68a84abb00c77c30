/*
 * Shows a question whose text, buttons and ways of closing all come from one data object. A press
 * or the countdown picks the callback that belongs to it, and all of them end in the same private
 * close, which tells the caller and hides the tip.
 */
import { contain, type Label, type Node } from '../../../engine';
import { UIEnum } from '../../enums/UIEnum';
import { BaseUI } from '../BaseUI';
import type { GameLogicTipData } from './GameLogicTipData';

/**
 * A question of the game itself, such as whether to leave the table.
 *
 *     const data = new GameLogicTipData('是否解散牌桌并返回大厅？');
 *     data.confirmCallback = leaveTable;
 *     appContext.uiMgr.showUI(UIEnum.GAME_LOGIC_TIP, (tip) => tip.bindData(data));
 */
export class GameLogicTip extends BaseUI {
  blackBackGroud!: Node;
  backgroundClickBtn!: Node;
  closeBtn!: Node;
  confirmBtn!: Node;
  cancelBtn!: Node;
  content!: Label;

  /** Given up with the first answer, so that there is only one. */
  data: GameLogicTipData | null = null;

  bindData(data: GameLogicTipData): void {
    this.data = data;
    this.refreshView();
  }

  refreshView(): void {
    const { data } = this;
    if (!data) return;
    this.content.string = data.text;
    this.blackBackGroud.active = data.isBlackBackGroud;
    this.backgroundClickBtn.active = data.iscloseByClickBackGround;
    this.closeBtn.active = data.isShowCloseButton;
    // Both buttons share one flag; a tip has either two or none.
    this.confirmBtn.active = data.isShowButton;
    this.cancelBtn.active = data.isShowButton;
  }

  override update(dt: number): void {
    const { data } = this;
    if (!data?.isAutoClose) return;
    // The time left is kept in the caller's object. From 3, steps of 0.5 close the tip on the
    // sixth.
    data.closeTime -= dt;
    if (data.closeTime <= 0) this.#close(data.autoCloseCallback);
  }

  clickClose(): void {
    if (this.data) this.#close(this.data.closeCallback);
  }

  clickCancel(): void {
    if (this.data) this.#close(this.data.cancelCallback);
  }

  clickConfirm(): void {
    if (this.data) this.#close(this.data.confirmCallback);
  }

  #close(tell: (() => void) | null): void {
    // Cleared before the callback runs, so that presses and updates find nothing to answer even
    // while the tip still stands.
    this.data = null;
    if (tell) contain('GameLogicTip answer', tell);
    appContext.uiMgr.hideUI(UIEnum.GAME_LOGIC_TIP, this);
  }
}

declare global {
  interface Views {
    GameLogicTip: GameLogicTip;
  }
}
