import { StringExtension } from './StringExtension';

type Text = string | null | undefined;

/** Texts as they are drawn: a Chinese character or an emoji is as wide as two Latin ones. */
export const StringUtil = {
  areEqual: StringExtension.isEqual,

  isEmpty(value: unknown): boolean {
    return typeof value !== 'string' || value === '';
  },

  isNotEmpty(value: unknown): value is string {
    return !StringUtil.isEmpty(value);
  },

  isMeaningfulString: StringExtension.validString,

  removeText(text: Text, pattern: string | RegExp): string | null {
    return text ? text.replace(pattern, '') : null;
  },

  /** A text of nothing but blanks keeps them. */
  trimStartingSpace(text: string): string {
    return text.replace(/^ +(?=[^ ])/, '');
  },

  trimEndingSpace(text: string): string {
    return text.replace(/([^ ]) +$/, '$1');
  },

  isChinese(character: string): boolean {
    return character.charCodeAt(0) > 0xff;
  },

  isUpcase(character: string): boolean {
    return character >= 'A' && character <= 'Z';
  },

  renderLengthOf(text: string): number {
    let length = 0;
    for (const character of text) length += StringUtil.isChinese(character) ? 2 : 1;
    return length;
  },

  /** Cuts a text that is too wide; capitals count double where it is cut. */
  trimString(text: string, width = 10, trim = true): string {
    const whole = trim ? StringUtil.trimStartingSpace(StringUtil.trimEndingSpace(text)) : text;
    if (StringUtil.renderLengthOf(whole) <= width) return whole;
    let walked = 0;
    const characters = [...whole];
    for (const [i, character] of characters.entries()) {
      walked += StringUtil.isChinese(character) || StringUtil.isUpcase(character) ? 2 : 1;
      // The dots take the place of the last characters that would have fitted.
      if (walked > width + 2) return `${characters.slice(0, i - 1).join('')}...`;
    }
    return whole;
  },

  fullfillString(text: string, width: number): string {
    return text + ' '.repeat(Math.max(width - StringUtil.renderLengthOf(text), 0));
  },

  /** A player's name in the space of `characters` Chinese ones. */
  formatNickname<T extends Text>(name: T, characters = 4): T | string {
    if (!name) return name;
    const line = name
      .replace('\n', '')
      .replace('\r', '')
      .replace(/^ +| +$/g, '');
    return StringUtil.trimString(line, 2 * characters);
  },

  getRichTextImgAtlas(name: string): string {
    return `<img src='${name}'/>`;
  },

  /** The player's own assets: two decimals for 亿, none below 100,000. */
  getAssetText(amount: number): string {
    if (amount >= 1e8) return `${Math.floor(amount / 1e6) / 100}亿`;
    if (amount >= 1e5) return `${Math.floor(amount / 1e3) / 10}万`;
    return String(Math.max(amount, 0));
  },
};
