/*
 * Helpers for version strings, character codes and remote images. Each checks its text with
 * `validString` before using it.
 */
import { StringExtension } from '../core/util/StringExtension';
import { remote, type SpriteFrame } from '../engine';

export const GeneralUtil = {
  /** Of versions with dots: 1, -1 or 0. Undefined when one is missing; callers take that for equal. */
  compareVersion(a: string | null | undefined, b: string | null | undefined): 1 | -1 | 0 | undefined {
    if (!StringExtension.validString(a) || !StringExtension.validString(b)) return undefined;
    const [left, right] = [a.split('.'), b.split('.')];
    for (let i = 0; i < Math.max(left.length, right.length); i++) {
      // Parts compare as numbers and a missing one counts as 0: "1.10" beats "1.9" because 10 - 9
      // > 0, and "1.2" equals "1.2.0".
      const difference = Number.parseInt(left[i] ?? '0', 10) - Number.parseInt(right[i] ?? '0', 10);
      if (difference > 0) return 1;
      if (difference < 0) return -1;
    }
    return 0;
  },

  /** "abc" gives "97+98+99". */
  strToUnicodeWithPlus(text: string | null | undefined): string | undefined {
    if (!StringExtension.validString(text)) return undefined;
    // Goes by UTF-16 units, so an emoji outside the basic plane gives two numbers.
    return Array.from({ length: text.length }, (_, i) => text.charCodeAt(i)).join('+');
  },

  loadImage(address: string | null, done: (error: unknown, image: SpriteFrame | null) => void): void {
    // No address is no error: both arguments are null, so callers must check the image too.
    if (!StringExtension.validString(address)) {
      done(null, null);
      return;
    }
    remote.load<SpriteFrame>(address, { ext: '.jpg' }, (error, image) => {
      if (error) console.error(error);
      done(error, image);
    });
  },
};
