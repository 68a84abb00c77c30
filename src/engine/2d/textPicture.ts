import { CanvasTextMetrics, type Container, Text } from 'pixi.js';
import { host, type Size } from '../host';
import type { Color } from '../math';
import { root } from '../scenes';
import { screen } from '../screen';
import { Deferred } from './deferred';
import { Picture } from './picture';
import { graphicsCard } from './spriteFrame';
import {
  type Align,
  loadGlyphs,
  type Outline,
  onGlyphs,
  type Shadow,
  styleOf,
  type TypeFace,
} from './textMetrics';

/**
 * What `Label` and `RichText` share.
 *
 * A side of the node that has no size of its own takes that of the text, so a label with `fit="wrap"`, a width
 * and no height grows downwards.
 */
export abstract class TextPicture extends Picture implements TypeFace {
  declare string: string;
  /** "" is the standard font. */
  declare fontFamily: string;
  declare fontSize: number;
  declare bold: boolean;
  /** 0 is a comfortable one for the font size. */
  declare lineHeight: number;
  declare letterSpacing: number;
  declare color: Color;
  declare outline: Outline | null;
  declare shadow: Shadow | null;
  /** Where the text lies in a box that is larger. */
  declare align: Align;
  declare alignY: 'top' | 'center' | 'bottom';
  /** "wrap" breaks lines at the node's width; "shrink" makes the text smaller until it fits the node. */
  declare fit: 'none' | 'wrap' | 'shrink';

  static {
    Deferred.fields<TextPicture>(TextPicture, {
      string: '',
      fontFamily: '',
      fontSize: 24,
      bold: false,
      lineHeight: 0,
      letterSpacing: 0,
      color: { r: 255, g: 255, b: 255, a: 255 },
      outline: null,
      shadow: null,
      align: 'center',
      alignY: 'center',
      fit: 'none',
    });
  }

  #measured: Size | null = null;

  /** The size of the text as it is now, before any frame has drawn it. */
  measure(): Size {
    this.#measured ??= this.layOut();
    return this.#measured;
  }

  /** Forgets the measured size with every change. */
  override touch(): void {
    this.#measured = null;
    super.touch();
  }

  /** Breaks the text into lines and gives its size. */
  protected abstract layOut(): Size;

  protected get lineAdvance(): number {
    return this.lineHeight || Math.round(this.fontSize * 1.3);
  }

  /** Lines break here; infinite when they do not. */
  protected get wrapWidth(): number {
    return (this.fit === 'wrap' && this.size?.givenWidth) || Number.POSITIVE_INFINITY;
  }

  /** Writes a text so that its first line starts at the view's own place. */
  protected write(view: Text | null, text: string, fill: Color): Text {
    const style = styleOf(this, fill, this.lineAdvance, this.align);
    const written = view ?? new Text({ style });
    if (written.style !== style) written.style = style;
    written.text = text;
    const { fontProperties, width, height } = CanvasTextMetrics.measureText(text, style);
    // A text so long that the graphics card would refuse it gets coarser letters.
    const longest = Math.ceil(Math.max(width, height)) + 2 * style.padding;
    const resolution = Math.min(textResolution(), (graphicsCard.longest - 1) / longest);
    if (written.resolution !== resolution) written.resolution = resolution;
    // PixiJS leaves room for the outline, and for a font taller than its lines.
    const { fontSize } = fontProperties;
    const outline = this.outline?.width ?? 0;
    written.pivot.set(outline, outline + Math.max(0, fontSize - this.lineAdvance) / 2);
    loadGlyphs(this.fontFamily, text);
    return written;
  }

  /** Puts the drawn text, whose origin is its top left corner, where it belongs in the node's box. */
  protected place(view: Container): void {
    const { width, height } = this.measure();
    const { givenWidth, givenHeight, left, right, top, bottom } = this.size;
    const shrink =
      this.fit === 'shrink'
        ? Math.min(1, (givenWidth ?? width) / width, (givenHeight ?? height) / height)
        : 1;
    const spareX = right - left - width * shrink;
    const spareY = top - bottom - height * shrink;
    view.scale.set(shrink);
    view.position.set(
      left + spareX * { left: 0, center: 0.5, right: 1 }[this.align],
      -top + spareY * { top: 0, center: 0.5, bottom: 1 }[this.alignY],
    );
    view.alpha = this.color.a / 255;
    this.show(view);
  }
}

/** Pixels of a text's texture to a design unit. */
function textResolution(): number {
  return Math.min(host.pixelRatio, 2) * Math.max(screen.scale, 0.5);
}

function renewTexts(): void {
  for (const text of root.getComponentsInChildren(TextPicture)) text.touch();
}

onGlyphs(renewTexts);
screen.onResize(renewTexts);
