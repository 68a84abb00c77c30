import { StringExtension } from '../../core/util/StringExtension';

/** A mail's subject on one line, which ends after so many characters. */
export const headline = (subject: string, most: number): string =>
  StringExtension.getSubStrString(subject.replace(/\s+/g, ' '), most);
