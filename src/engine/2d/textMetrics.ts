import { CanvasTextMetrics, TextStyle } from 'pixi.js';
import { host } from '../host';
import { type Color, color } from '../math';
import { toTint } from './picture';

/** The letters of a text, without their place. */
export interface TypeFace {
  /** "" is the standard one. */
  fontFamily: string;
  fontSize: number;
  bold: boolean;
  letterSpacing: number;
  outline: Outline | null;
  shadow: Shadow | null;
}

export interface Outline {
  color: Color | string;
  /** How far it reaches beyond the letters. */
  width: number;
}

/** Falls straight down. */
export interface Shadow {
  color: Color | string;
  distance: number;
  blur?: number;
}

export type Align = 'left' | 'center' | 'right';

/** For texts that name no font. The game sets it before it shows any. */
export const textDefaults = { fontFamily: 'sans-serif' };

/** Changes when glyphs have arrived, so that everything is measured and drawn afresh. */
let glyphSet = 0;
const styles = new Map<string, TextStyle>();
/** What the host calls the fonts that were added. */
const hostFamilies = new Map<string, string>();

/** Equal looks share one style, and so equal texts share one texture. */
export function styleOf(face: TypeFace, fill: Color, lineHeight: number, align: Align): TextStyle {
  const { fontSize, bold, letterSpacing, outline, shadow } = face;
  const fontFamily = face.fontFamily || textDefaults.fontFamily;
  const tint = toTint(fill);
  const key = [fontFamily, fontSize, bold, letterSpacing, tint, lineHeight, align]
    .concat(outline ? ['outline', cssColor(outline.color), outline.width] : [])
    .concat(shadow ? ['shadow', cssColor(shadow.color), shadow.distance, shadow.blur ?? 0] : [])
    .join();
  let style = styles.get(key);
  if (!style) {
    style = new TextStyle({
      fontFamily: [
        ...fontFamily.split(/\s*,\s*/).map((family) => hostFamilies.get(family) ?? family),
        `glyphs-${glyphSet}`,
      ],
      fontSize,
      fontWeight: bold ? 'bold' : 'normal',
      letterSpacing,
      lineHeight,
      align,
      fill: tint,
      stroke: outline
        ? { color: cssColor(outline.color), width: outline.width * 2, join: 'round' }
        : undefined,
      dropShadow: shadow
        ? {
            color: cssColor(shadow.color),
            alpha: toColor(shadow.color).a / 255,
            distance: shadow.distance,
            blur: shadow.blur ?? 0,
            angle: Math.PI / 2,
          }
        : undefined,
      // Brush letters reach beyond the box that their Latin ones give the font.
      padding: Math.ceil(fontSize / 6 + (shadow?.blur ?? 0)),
    });
    styles.set(key, style);
  }
  return style;
}

const toColor = (value: Color | string): Color => (typeof value === 'string' ? color(value) : value);
const cssColor = (value: Color | string): number => toTint(toColor(value));

export function widthOf(text: string, style: TextStyle): number {
  return text === '' ? 0 : CanvasTextMetrics.measureText(text, style).maxLineWidth;
}

/** A piece of text, or a picture in it, that stays on one line. "\n" ends the line. */
export interface Part {
  text: string;
  width: number;
}

/** Chinese breaks between any two signs, but no line starts with a full stop or ends with an opening bracket. */
const unbreakable =
  /\n|[^\S\n]+|[“‘（《【]*[\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef][，。！？；：、”’）》】…]*|[^\s\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef]+/g;

/** A word wider than the limit may break anywhere. */
export function splitText(text: string, style: TextStyle, limit: number): Part[] {
  return (text.match(unbreakable) ?? []).flatMap((piece) => {
    const width = piece === '\n' ? 0 : widthOf(piece, style);
    if (width <= limit) return { text: piece, width };
    return [...piece].map((sign) => ({ text: sign, width: widthOf(sign, style) }));
  });
}

export function breakLines<T extends Part>(parts: T[], limit: number, letterSpacing: number): T[][] {
  let line: T[] = [];
  let width = 0;
  const lines = [line];
  for (const part of parts) {
    const isBreak = part.text === '\n';
    if (isBreak || (line.length > 0 && width + letterSpacing + part.width > limit + 0.01)) {
      line = [];
      width = 0;
      lines.push(line);
      // The space at which a line breaks is not shown.
      if (isBreak || part.text.trim() === '') continue;
    }
    width += part.width + (line.length > 0 ? letterSpacing : 0);
    line.push(part);
  }
  return lines;
}

const wanted = new Map<string, Set<string>>();

/** Notes the signs as ones that need no fetching, and gives those that were not noted before. */
export function noteGlyphs(family: string, text: string): string {
  const known = wanted.get(family) ?? new Set();
  wanted.set(family, known);
  const fresh = [...text].filter((sign) => !known.has(sign));
  for (const sign of fresh) known.add(sign);
  return fresh.join('');
}

/** Font files may hold part of the signs each; the host fetches one when somebody asks for its signs. */
export function loadGlyphs(fontFamily: string, text: string): void {
  if (!host.fonts.fetchGlyphs) return;
  const family = fontFamily || textDefaults.fontFamily;
  const fresh = noteGlyphs(family, text);
  if (fresh) host.fonts.fetchGlyphs(family, fresh);
}

/** Makes a font file the family of that name. */
export async function addFont(family: string, url: string): Promise<void> {
  const given = await host.fonts.add(family, url);
  if (given === family) return;
  hostFamilies.set(family, given);
  renewGlyphs();
}

const glyphListeners: Array<() => void> = [];

/** Calls back when texts must be measured and drawn again, because letters of their own font have come. */
export function onGlyphs(renew: () => void): void {
  glyphListeners.push(renew);
}

export function renewGlyphs(): void {
  glyphSet++;
  styles.clear();
  CanvasTextMetrics.clearMetrics();
  for (const renew of glyphListeners) renew();
}
