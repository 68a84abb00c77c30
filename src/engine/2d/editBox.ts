import type { Color } from '../math';
import { Node } from '../node';
import { screen } from '../screen';
import { Label } from './label';
import { layOver } from './pageElement';
import { sizeOf } from './size2d';
import { textDefaults } from './textMetrics';
import { TouchTarget } from './touch';

/** Room between the edge of the box and its text. */
const INDENT = 12;

/**
 * A line of text that the player writes. A touch lays an input element of the page over it; without a page,
 * `string` is all there is.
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
  #element: HTMLInputElement | null = null;

  /** Exactly what was typed. */
  get string(): string {
    return this.#string;
  }

  set string(string: string) {
    this.#string = string;
    if (this.#element && this.#element.value !== string) this.#element.value = string;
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
    if (typeof document === 'undefined' || this.#element) return;
    const element = document.createElement('input');
    this.#element = element;
    element.value = this.#string;
    if (this.maxLength > 0) element.maxLength = this.maxLength;
    Object.assign(element.style, {
      boxSizing: 'border-box',
      padding: `0 ${INDENT * screen.scale}px`,
      font: `${this.fontSize * screen.scale}px ${textDefaults.fontFamily}`,
      border: 'none',
      outline: 'none',
      background: 'transparent',
      color: `rgb(${this.color.r} ${this.color.g} ${this.color.b})`,
    });
    element.addEventListener('input', () => {
      this.string = element.value;
    });
    element.addEventListener('keydown', ({ key }) => {
      if (key === 'Enter') element.blur();
    });
    element.addEventListener('blur', () => this.#close());
    layOver(element, this.node);
    document.body.append(element);
    element.focus();
    this.#show();
  }

  override update(): void {
    if (this.#element) layOver(this.#element, this.node);
  }

  override onDisable(): void {
    super.onDisable();
    this.#close();
  }

  #close(): void {
    const element = this.#element;
    this.#element = null;
    element?.remove();
    this.#show();
  }

  #show(): void {
    if (!this.#label) return;
    this.#label.string = this.#element ? '' : this.#string || this.placeholder;
    // A prefab may have written the colour as text, which the label understands.
    this.#label.color = this.color;
    if (!this.#string) this.#label.color = { ...this.#label.color, a: 128 };
  }
}
