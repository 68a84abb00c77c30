/** Kinds of character. Only ASCII counts: names of scripts hold nothing else. */
export const Utils = {
  isLetter(char: string): boolean {
    return (char >= 'a' && char <= 'z') || (char >= 'A' && char <= 'Z');
  },

  // Expects one character. Texts are compared from their beginning, so `1x` would count as a digit
  // too.
  isDigit(char: string): boolean {
    return char >= '0' && char <= '9';
  },

  isLetterOrDigit(char: string): boolean {
    return Utils.isLetter(char) || Utils.isDigit(char);
  },

  isHexDigit(char: string): boolean {
    return Utils.isDigit(char) || (char >= 'a' && char <= 'f') || (char >= 'A' && char <= 'F');
  },

  isNullOrEmpty(text: string | null | undefined): boolean {
    return text === null || text === undefined || text === '';
  },
};
