import { type TokenType, tokenTypeNames } from './TokenType';

/** What a token stands for: a text, or the value of a number, boolean or null literal. */
export type Lexeme = string | number | boolean | null;

/** One word, sign or literal of a script. */
export class Token {
  constructor(
    readonly type: TokenType,
    readonly lexeme: Lexeme,
    /** Counted from 0. */
    readonly line: number,
    /** How far the lexer had read in that line when it knew where the token ends. */
    readonly index: number,
  ) {}

  get name(): string {
    return tokenTypeNames[this.type];
  }
}
