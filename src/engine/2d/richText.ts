import { Container, Sprite as PlainSprite, type TextStyle } from 'pixi.js';
import type { Size } from '../host';
import { type Color, color } from '../math';
import { discard } from './discard';
import { frames, type SpriteFrame } from './spriteFrame';
import { breakLines, type Part, splitText, styleOf, widthOf } from './textMetrics';
import { TextPicture } from './textPicture';

/** A part of a line in one colour, or a picture. */
interface Run extends Part {
  color: Color;
  picture?: SpriteFrame;
}

const markup = /<color=(#[0-9a-f]{6})>|(<\/color>)|<img src='([^'<>]+)'\/>/gi;

/**
 * The game's own texts with colours and small pictures:
 * `<color=#f67400>每天最多</color>可领<img src='bean'/>`. Every other "<" is shown as it is.
 *
 * What players or servers write goes into a `Label`.
 */
export class RichText extends TextPicture {
  #lines: Run[][] = [];
  readonly #view = new Container();

  protected layOut(): Size {
    const limit = this.wrapWidth;
    this.#lines = breakLines(this.#runs(limit), limit, this.letterSpacing).map((line) => this.#join(line));
    const widths = this.#lines.map((line) => line.reduce((sum, run) => sum + run.width, 0));
    return { width: Math.max(0, ...widths), height: this.#lines.length * this.lineAdvance };
  }

  protected apply(): void {
    const { width } = this.measure();
    for (const old of this.#view.removeChildren()) discard(old);
    this.#lines.forEach((line, row) => {
      const lineWidth = line.reduce((sum, run) => sum + run.width, 0);
      let x = (width - lineWidth) * { left: 0, center: 0.5, right: 1 }[this.align];
      for (const run of line) {
        const view = run.picture ? this.#draw(run.picture) : this.write(null, run.text, run.color);
        view.position.set(x, row * this.lineAdvance);
        this.#view.addChild(view);
        x += run.width;
      }
    });
    this.place(this.#view);
  }

  #style(fill: Color): TextStyle {
    return styleOf(this, fill, this.lineAdvance, this.align);
  }

  /** As high as the letters, in the middle of its line. */
  #draw(picture: SpriteFrame): PlainSprite {
    const view = new PlainSprite(picture.texture);
    view.scale.set(this.fontSize / picture.height);
    view.pivot.y = -((this.lineAdvance - this.fontSize) / 2) / view.scale.y;
    return view;
  }

  /** Pieces that stay on one line, in the order of the text. */
  #runs(limit: number): Run[] {
    const string = String(this.string ?? '');
    const runs: Run[] = [];
    const colors = [this.color];
    const add = (text: string) => {
      const fill = colors[colors.length - 1];
      for (const part of splitText(text, this.#style(fill), limit)) runs.push({ ...part, color: fill });
    };
    let from = 0;
    for (const tag of string.matchAll(markup)) {
      const [all, opened, closed, name] = tag;
      const picture = name ? frames.get(name) : undefined;
      // A closing tag without an opening one, and a picture that nobody knows, are text.
      if ((closed && colors.length === 1) || (name && !picture)) continue;
      add(string.slice(from, tag.index));
      from = tag.index + all.length;
      if (opened) colors.push(color(opened));
      else if (closed) colors.pop();
      else if (picture) {
        const width = (picture.width / picture.height) * this.fontSize;
        runs.push({ text: name, width, color: this.color, picture });
      }
    }
    add(string.slice(from));
    return runs;
  }

  /** Neighbours of one colour become one text. */
  #join(line: Run[]): Run[] {
    const joined: Run[] = [];
    for (const run of line) {
      const last = joined[joined.length - 1];
      if (last && !last.picture && !run.picture && last.color === run.color) {
        last.text += run.text;
      } else joined.push({ ...run });
    }
    for (const run of joined) if (!run.picture) run.width = widthOf(run.text, this.#style(run.color));
    return joined;
  }
}
