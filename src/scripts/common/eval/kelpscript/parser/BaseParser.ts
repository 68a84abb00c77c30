/*
 * Keeps a cursor on a list of tokens, and gives the parsers built on it three ways to move: read
 * whatever comes, read a token if it fits, or demand one and fail. A wrong token gives a
 * `ParserError` that carries it; running past the end gives a plain `Error`, as there is no token
 * to point at.
 */
import { ParserError } from '../ScriptError';
import type { Token } from '../Token';
import { TokenType } from '../TokenType';

/** Walks the tokens, and insists on the ones that must come next. */
export abstract class BaseParser {
  /**
   * The next token to read; equal to the length of the list at the end. Subclasses also set it
   * directly, to skip tokens or to jump behind a value already read.
   */
  protected index = 0;

  constructor(protected readonly tokens: readonly Token[]) {}

  hasMoreTokens(): boolean {
    return this.index < this.tokens.length;
  }

  readToken(): Token {
    // Peeking first keeps the index in place when the end is reached, because the error comes
    // before the step.
    const token = this.peekToken();
    this.index++;
    return token;
  }

  peekToken(): Token {
    if (this.index >= this.tokens.length) throw new Error('Unexpected end of token stream.');
    return this.tokens[this.index];
  }

  undoToken(): void {
    if (this.index <= 0) throw new Error('No more tokens to undo.');
    this.index--;
  }

  /** The type of a later token, 0 being the next one; nothing past the end. */
  protected typeAhead(distance: number): TokenType | undefined {
    return this.tokens[this.index + distance]?.type;
  }

  /** Reads the next token if it is of this type. */
  protected accept(type: TokenType): boolean {
    // Even an optional token needs a next one: at the end of the list this throws instead of
    // giving false.
    if (this.peekToken().type !== type) return false;
    this.index++;
    return true;
  }

  /** A name. Any token will do, keywords too, so that members may be called `in` or `default`. */
  readIdentifier(): string {
    const token = this.readToken();
    // The lexeme of `null` is the value null, which `String` would turn into the name 'null'.
    // Numbers are values too, 2.50 being kept as 2.5, and do become text.
    if (token.lexeme === null) throw new ParserError(token, '不能用作名称 null');
    return String(token.lexeme);
  }

  getExport(): boolean {
    return this.accept(TokenType.Export);
  }

  getAbstract(): boolean {
    return this.accept(TokenType.Abstract);
  }

  readComma(): void {
    this.#expect(TokenType.Comma, "Comma ',' expected.");
  }

  readLeftBrace(): void {
    this.#expect(TokenType.LeftBrace, "Left brace '{' expected.");
  }

  readRightBrace(): void {
    this.#expect(TokenType.RightBrace, "Right brace '}' expected.");
  }

  readLeftBracket(): void {
    this.#expect(TokenType.LeftBracket, "Left bracket '[' expected for array indexing expression.");
  }

  readRightBracket(): void {
    this.#expect(TokenType.RightBracket, "Right bracket ']' expected for array indexing expression.");
  }

  readLeftParenthesis(): void {
    this.#expect(TokenType.LeftPar, "Left parenthesis '(' expected.");
  }

  readRightParenthesis(): void {
    this.#expect(TokenType.RightPar, "Right parenthesis ')' expected.");
  }

  readSemiColon(): void {
    this.#expect(TokenType.SemiColon, "SemiColon ';' expected.");
  }

  readVar(): void {
    this.#expect(TokenType.Var, "Var 'var' expected.");
  }

  readIn(): void {
    this.#expect(TokenType.In, "In 'in' expected.");
  }

  readColon(): void {
    this.#expect(TokenType.Colon, "Colon ':' expected.");
  }

  readModule(): void {
    this.#expect(TokenType.Module, "Module 'module' expected.");
  }

  readClass(): void {
    this.#expect(TokenType.Class, "Class 'class' expected.");
  }

  readCatch(): void {
    this.#expect(TokenType.Catch, "Catch 'catch' expected.");
  }

  readGreater(): void {
    this.#expect(TokenType.Greater, "Greater '>' expected.");
  }

  #expect(type: TokenType, text: string): void {
    // The token is already read when the check fails, so the index then stands behind the one the
    // error names.
    const token = this.readToken();
    if (token.type !== type) throw new ParserError(token, text);
  }
}
