import { StringExtension } from '../../core/util/StringExtension';

const MOST_CHARACTERS = 20;

/** A mail's subject on one line of limited length. */
export const headline = (subject: string): string =>
  StringExtension.getSubStrString(subject.replace(/\s+/g, ' '), MOST_CHARACTERS);
