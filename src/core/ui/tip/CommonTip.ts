import { contain, type Label, type Node, sizeOf } from '../../../engine';
import { UIEnum } from '../../enums/UIEnum';
import { BaseUI } from '../BaseUI';

type Answer = (() => void) | null | undefined;

/** A question with one or two answers. Open it with `showConfirmTip` or `showConfirmCancelTip`. */
export class CommonTip extends BaseUI {
  static readonly Path = 'ui/tip/CommonTip';

  confirm!: Node;
  cancel!: Node;
  title: Label | null = null;
  /** Holds the title, and shows only with one. */
  ribbon!: Node;
  msg!: Label;

  _confirmCall: Answer = null;
  _cancelCall: Answer = null;
  #isAnswered = false;

  /** The second button is there only when it does something. */
  bindData(title: string, message: string, onConfirm?: Answer, onCancel?: Answer): void {
    this.cancel.active = Boolean(onCancel);
    this.msg.string = message ?? '';
    if (this.title) this.title.string = title ?? '';
    this.ribbon.active = Boolean(title);
    sizeOf(this.ribbon).width = Math.max(300, 170 + (title ?? '').length * 44);
    this._confirmCall = onConfirm;
    this._cancelCall = onCancel;
    this.#isAnswered = false;
  }

  clickConfirm(): void {
    this.#answer(this._confirmCall);
  }

  clickCancel(): void {
    this.#answer(this._cancelCall);
  }

  /** Several tips may be open at once, each with a load that waits for its answer: only this one closes. */
  closeModel(): void {
    appContext.uiMgr.hideUI(UIEnum.COMMON_TIP, this);
  }

  /** The tip may still stand there for a while, as its end waits in line; another press does nothing. */
  #answer(call: Answer): void {
    if (this.#isAnswered) return;
    this.#isAnswered = true;
    if (call) contain('CommonTip answer', call);
    this.closeModel();
  }
}

declare global {
  interface Views {
    CommonTip: CommonTip;
  }
}
