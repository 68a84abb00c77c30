import { host } from '../host';
import type { TextEditor } from '../hostOverlays';
import type { Color } from '../math';
import { Node } from '../node';
import { boxOnScreen } from './boxOnScreen';
import { Label } from './label';
import { sizeOf } from './size2d';
import { textDefaults } from './textMetrics';
import { TouchTarget } from './touch';

/** Room between the edge of the box and its text. */
const INDENT = 12;

/**
 * A line of text that the player writes. A touch asks the host for its means of typing.
 *
 * `<EditBox width={300} height={56} placeholder="请输入手机号" fontSize={26} color={colours.ink} />`
 */
export class EditBox extends TouchTarget {
  placeholder = '';
  fontSize = 24;
  color: Color = { r: 0, g: 0, b: 0, a: 255 };
  /** 0 is any. */
  maxLength = 0;

  #string = '';
  #label: Label | null = null;
  #editor: TextEditor | null = null;

  /** Exactly what was typed. */
  get string(): string {
    return this.#string;
  }

  set string(string: string) {
    this.#string = string;
    this.#editor?.setText(string);
    this.#show();
  }

  override onLoad(): void {
    const size = sizeOf(this.node);
    const text = new Node('text');
    text.setPosition(size.left + INDENT, (size.top + size.bottom) / 2);
    sizeOf(text).set(size.width - INDENT * 2, size.height);
    sizeOf(text).setAnchor(0, 0.5);
    this.#label = text.addComponent(Label);
    Object.assign(this.#label, { fontSize: this.fontSize, align: 'left', fit: 'shrink' });
    this.node.addChild(text);
    this.#show();
  }

  override onTouchEnd(): void {
    const { height } = sizeOf(this.node);
    this.#editor ??= host.editText({
      text: this.#string,
      maxLength: this.maxLength,
      fontFamily: textDefaults.fontFamily,
      fontSize: this.fontSize / height,
      indent: INDENT / height,
      color: this.#label?.color ?? this.color,
      onChange: (text) => {
        this.string = text;
      },
      onEnd: () => this.#close(),
    });
    this.update();
    this.#show();
  }

  override update(): void {
    this.#editor?.place(boxOnScreen(this.node));
  }

  override onDisable(): void {
    super.onDisable();
    this.#close();
  }

  #close(): void {
    const editor = this.#editor;
    this.#editor = null;
    editor?.close();
    this.#show();
  }

  #show(): void {
    if (!this.#label) return;
    this.#label.string = this.#editor?.fillsBox ? '' : this.#string || this.placeholder;
    // A prefab may have written the colour as text, which the label understands.
    this.#label.color = this.color;
    if (!this.#string) this.#label.color = { ...this.#label.color, a: 128 };
  }
}
