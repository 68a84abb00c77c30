/*
 * Draws a string either as one Pixi text or, when `font` is set, as a row of sprites with one for
 * each character. `layOut` works out the size and, for plain text, leaves the broken lines in
 * `#lines`. `apply` asks `measure` for the width first and then draws from those lines, keeping at
 * most one of the two views.
 */
import { CanvasTextMetrics, Container, Sprite as PlainSprite, type Text } from 'pixi.js';
import type { Size } from '../host';
import { Deferred } from './deferred';
import { discard } from './discard';
import { toTint } from './picture';
import { frame, type SpriteFrame } from './spriteFrame';
import { breakLines, splitText, styleOf } from './textMetrics';
import { TextPicture } from './textPicture';

/**
 * Plain text: `<Label string="开始" fontSize={28} color="#ffd98a" />`. Whatever players or servers write goes here,
 * never into a `RichText`.
 */
export class Label extends TextPicture {
  /** A font of pictures: "win" is drawn with the frames "font/win/0", "font/win/1" … */
  declare font: string;

  static {
    Deferred.fields<Label>(Label, { font: '' });
  }

  #lines: string[] = [];
  #text: Text | null = null;
  #signs: Container<PlainSprite> | null = null;

  protected layOut(): Size {
    // Null and undefined count as empty text, while the number 0 is written as "0".
    const text = String(this.string ?? '');
    if (this.font) return this.#measureSigns(text);
    const style = styleOf(this, this.color, this.lineAdvance, this.align);
    const limit = this.wrapWidth;
    this.#lines =
      limit === Number.POSITIVE_INFINITY
        ? text.split('\n')
        : breakLines(splitText(text, style, limit), limit, this.letterSpacing).map((parts) =>
            parts.map((part) => part.text).join(''),
          );
    // Empty text is measured as a space, and its width is then set to 0, which makes `apply` draw
    // nothing.
    const { maxLineWidth } = CanvasTextMetrics.measureText(this.#lines.join('\n') || ' ', style);
    return { width: text ? maxLineWidth : 0, height: this.#lines.length * this.lineAdvance };
  }

  protected apply(): void {
    const { width } = this.measure();
    const kind = width === 0 ? null : this.font ? 'signs' : 'text';
    if (kind !== 'signs') this.#signs = this.#drop(this.#signs);
    if (kind !== 'text') this.#text = this.#drop(this.#text);
    if (kind === 'signs') this.#drawSigns(String(this.string));
    if (kind !== 'text') return;
    this.#text = this.write(this.#text, this.#lines.join('\n'), this.color);
    this.place(this.#text);
  }

  /** Only what is on show goes with the node; styles and pictures would hold on to anything else. */
  #drop(view: Container | null): null {
    if (!view) return null;
    // The view has to leave the node's body before it is discarded, or the body would still hold a
    // discarded view.
    this.show(null);
    discard(view);
    return null;
  }

  #signFrames(text: string): Array<SpriteFrame | null> {
    // Spreading splits by code point, so a surrogate pair stays one sign. `#drawSigns` counts in
    // the same way.
    return [...text].map((sign) => (sign === ' ' ? null : frame(`font/${this.font}/${sign}`)));
  }

  /** Signs are as high as the font size; a space is half as wide. */
  #signSize(sign: SpriteFrame | null): Size {
    const { fontSize } = this;
    // A frame of 30 by 40 at font size 20 becomes 15 wide; a space becomes 10.
    return { width: sign ? (sign.width * fontSize) / sign.height : fontSize / 2, height: fontSize };
  }

  #measureSigns(text: string): Size {
    const signs = this.#signFrames(text);
    // Spacing is added after the last sign too and taken off again below: widths 15, 10 and 15
    // with spacing 2 give 46, then 44.
    const width = signs.reduce((sum, sign) => sum + this.#signSize(sign).width + this.letterSpacing, 0);
    return { width: Math.max(0, width - this.letterSpacing), height: this.fontSize };
  }

  #drawSigns(text: string): void {
    this.#signs ??= new Container();
    const signs = this.#signs;
    let x = 0;
    this.#signFrames(text).forEach((sign, i) => {
      // Sprites are reused by position, so a space keeps a hidden one to hold its index.
      const sprite = signs.children[i] ?? signs.addChild(new PlainSprite());
      sprite.visible = sign !== null;
      const { width } = this.#signSize(sign);
      if (sign) {
        sprite.texture = sign.texture;
        sprite.scale.set(width / sign.width);
        sprite.x = x;
        sprite.tint = toTint(this.color);
      }
      x += width + this.letterSpacing;
    });
    for (const surplus of signs.children.slice([...text].length)) discard(surplus);
    this.place(signs);
  }
}
