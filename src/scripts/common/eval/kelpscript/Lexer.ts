/*
 * Turns the text of a script into a list of tokens by a state machine. `getTokens` reads one
 * character after the other and hands it to `#act`, which chooses by the current state whether to
 * collect it, change the state or emit a token. The position, the word so far and the state are
 * fields that all steps share. A token whose end shows only in the next character is emitted
 * first, and that character is then stepped back over, so the following token begins with it.
 */
import { keywords } from './keywords';
import { LexType } from './LexType';
import { firstSigns, type OpenSign, openSigns, singleSigns } from './signs';
import { type Lexeme, Token } from './Token';
import { TokenType } from './TokenType';
import { Utils } from './Utils';

const escapes: Readonly<Record<string, string>> = { t: '\t', r: '\r', n: '\n' };

/**
 * Cuts a script into tokens, one character at a time. A character that ends a token without belonging to it is
 * given back and read again.
 */
export class Lexer {
  /** Each ends in a line feed, so a name or number at the very end of the text is ended like any other. */
  readonly #lines: readonly string[];
  /**
   * A new list for each run, so a list that was handed out is not changed later.
   */
  #tokens: Token[] = [];
  #line = 0;
  /**
   * The next character to read in the line. It stays below the line's length between two reads,
   * which `#giveBack` relies on.
   */
  #index = 0;
  #char = '';
  /**
   * What has been collected of the current name, number or text, without quotes and with escapes
   * already replaced.
   */
  #word = '';
  #lexType: LexType = LexType.None;

  /**
   * A carriage return without a line feed stays in its line: it counts as a space between tokens
   * and as an error within an ordinary text.
   */
  constructor(source: string) {
    this.#lines = source
      .replaceAll('\r\n', '\n')
      .split('\n')
      .map((line) => `${line}\n`);
  }

  getTokens(): Token[] {
    this.#tokens = [];
    this.#line = 0;
    this.#index = 0;
    this.#enter(LexType.None);
    // Nothing checks the state after the last line, so a block comment or verbatim text that is
    // never closed ends without a token and without an error.
    while (this.#line < this.#lines.length) {
      this.#readChar();
      this.#act();
    }
    return this.#tokens;
  }

  #act() {
    const char = this.#char;
    switch (this.#lexType) {
      case LexType.None:
        return this.#begin();
      case LexType.Params:
        if (char !== '.') this.#failOnChar();
        return this.#emit(TokenType.Params, '...');
      case LexType.LineComment:
        if (char === '\n') this.#enter(LexType.None);
        return;
      case LexType.BlockCommentStart:
        if (char === '*') this.#enter(LexType.BlockCommentEnd);
        return;
      case LexType.BlockCommentEnd:
        return this.#enter(char === '/' ? LexType.None : LexType.BlockCommentStart);
      case LexType.String:
        return this.#readString('"', LexType.StringEscape);
      case LexType.StringEscape:
        return this.#readEscape('"', LexType.String);
      case LexType.SingleString:
        return this.#readString("'", LexType.SingleStringEscape);
      case LexType.SingleStringEscape:
        return this.#readEscape("'", LexType.SingleString);
      case LexType.SimpleStringStart:
        if (char === '"') return this.#enter(LexType.SimpleString);
        if (char === "'") return this.#enter(LexType.SingleSimpleString);
        return this.#failOnChar();
      case LexType.SimpleString:
        return this.#readVerbatim('"', LexType.SimpleStringQuotationMarkOrOver);
      case LexType.SimpleStringQuotationMarkOrOver:
        return this.#endVerbatim('"', LexType.SimpleString);
      case LexType.SingleSimpleString:
        return this.#readVerbatim("'", LexType.SingleSimpleStringQuotationMarkOrOver);
      case LexType.SingleSimpleStringQuotationMarkOrOver:
        return this.#endVerbatim("'", LexType.SingleSimpleString);
      case LexType.NumberOrHexNumber:
        if (char === 'x') return this.#enter(LexType.HexNumber);
        // The zero was not collected when it was read, so it is put in now. The character after it
        // is read again as part of the number: `007` is collected whole and gives 7.
        this.#enter(LexType.Number, '0');
        return this.#giveBack();
      case LexType.Number:
        // Dots are collected without a check, so `5.name` takes the dot into the number and gives
        // 5 and then `name`.
        if (Utils.isDigit(char) || char === '.') return this.#append(char);
        // Takes the longest number at the beginning: 1.2.3 is 1.2.
        return this.#emitBefore(TokenType.Number, Number.parseFloat(this.#word));
      case LexType.HexNumber:
        if (Utils.isHexDigit(char)) return this.#append(char);
        // `0x` needs at least one digit after it.
        if (Utils.isNullOrEmpty(this.#word)) this.#failOnChar();
        return this.#emitBefore(TokenType.Number, Number(`0x${this.#word}`));
      case LexType.Identifier:
        if (isNameStart(char) || Utils.isDigit(char)) return this.#append(char);
        return this.#endName();
      default:
        // Each state without a case above must have an entry in `openSigns`, as the cast hides a
        // gap that would fail in `#continueSign`.
        return this.#continueSign(openSigns[this.#lexType] as OpenSign);
    }
  }

  #begin() {
    const char = this.#char;
    if (char === ' ' || char === '\t' || char === '\n' || char === '\r') return;
    if (isNameStart(char)) return this.#enter(LexType.Identifier, char);
    // Has to come before the test for digits, which would take the zero as a plain number and cut
    // `0x1F` into 0 and `x1F`.
    if (char === '0') return this.#enter(LexType.NumberOrHexNumber);
    if (Utils.isDigit(char)) return this.#enter(LexType.Number, char);
    const single = singleSigns[char];
    // Compared with undefined, so that a token type of 0 would count as well.
    if (single !== undefined) return this.#emit(single, char);
    const first = firstSigns[char];
    if (first === undefined) this.#failOnChar();
    this.#enter(first);
  }

  /**
   * Takes the longest sign there is. For `>>>=` the second `>` continues the first; the third fits
   * nothing, so `>>` is emitted and the third is read again, which `=` then completes to `>=`.
   */
  #continueSign(sign: OpenSign) {
    const token = sign.completedBy[this.#char];
    if (token !== undefined) return this.#emit(token, sign.text + this.#char);
    const next = sign.continuedBy[this.#char];
    if (next !== undefined) return this.#enter(next);
    this.#emitBefore(sign.alone, sign.text);
  }

  #readString(quote: string, inEscape: LexType) {
    const char = this.#char;
    if (char === quote) return this.#emit(TokenType.String, this.#word);
    if (char === '\\') {
      // Sets the state directly, since `#enter` would throw away the text collected so far.
      this.#lexType = inEscape;
      return;
    }
    if (char === '\n' || char === '\r') this.#failOnChar();
    this.#append(char);
  }

  #readEscape(quote: string, string: LexType): void {
    const char = this.#char;
    // Only the quote that encloses the text may be escaped: `\'` between double quotes is an
    // error.
    const meant = char === '\\' || char === quote ? char : escapes[char];
    if (meant === undefined) this.#failOnChar();
    this.#append(meant);
    this.#lexType = string;
  }

  /** Between `@"` and `"` everything counts as it stands, line breaks and backslashes too. */
  #readVerbatim(quote: string, quoteOrEnd: LexType): void {
    if (this.#char === quote) this.#lexType = quoteOrEnd;
    else this.#append(this.#char);
  }

  /** A second quote stands for one quote; anything else shows that the first one ended the text. */
  #endVerbatim(quote: string, string: LexType) {
    // In `@"say ""hi"""` each pair gives one quote. The last one is followed by the line feed,
    // which ends the text and is given back.
    if (this.#char !== quote) return this.#emitBefore(TokenType.String, this.#word);
    this.#append(quote);
    this.#lexType = string;
  }

  #endName(): void {
    const word = this.#word;
    let type = keywords.get(word) ?? TokenType.Identifier;
    let lexeme: Lexeme = word;
    if (type === TokenType.Boolean) lexeme = word === 'true';
    else if (type === TokenType.Null) lexeme = null;
    else if (type === TokenType.NaN) lexeme = Number.NaN;
    else if (this.#char === ' ' && word === 'get') type = TokenType.Get;
    else if (this.#char === ' ' && word === 'set') type = TokenType.Set;
    this.#emitBefore(type, lexeme);
  }

  #emit(type: TokenType, lexeme: Lexeme): void {
    this.#tokens.push(new Token(type, lexeme, this.#line, this.#index));
    this.#enter(LexType.None);
  }

  /** Emits the token that ended before the character just read. */
  #emitBefore(type: TokenType, lexeme: Lexeme): void {
    // Before giving back, so the token records the position after the character that ended it.
    this.#emit(type, lexeme);
    this.#giveBack();
  }

  /**
   * Clears the word unless given a new one, so a state that goes on collecting must not be entered
   * this way.
   */
  #enter(lexType: LexType, word = ''): void {
    this.#lexType = lexType;
    this.#word = word;
  }

  #append(char: string): void {
    this.#word += char;
  }

  #readChar(): void {
    const line = this.#lines[this.#line];
    this.#char = line[this.#index++];
    // Moves on right after the line feed. After the last line `#line` equals the number of lines,
    // which ends the loop in `getTokens`.
    if (this.#index < line.length) return;
    this.#line++;
    this.#index = 0;
  }

  /**
   * Moves the position alone; `#char` keeps its value until the next read. Index 0 means that the
   * character was the line feed of the line before.
   */
  #giveBack(): void {
    if (this.#index > 0) {
      this.#index--;
      return;
    }
    this.#line--;
    this.#index = this.#lines[this.#line].length - 1;
  }

  #failOnChar(): never {
    // After the very last line feed there is no line to show.
    const line = this.#lines[this.#line] ?? '';
    throw new Error(`无效的字符 [${this.#char}]  Line:${this.#line + 1} Column:${this.#index} [${line}]`);
  }
}

/**
 * Digits are left out, as they may only follow; `#act` allows them from the second character on.
 */
function isNameStart(char: string): boolean {
  return Utils.isLetter(char) || char === '_' || char === '$';
}
