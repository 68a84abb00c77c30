/*
 * Walks the token list by recursive descent: the first token of a statement picks the method that
 * reads the rest, and the result lands as instructions in the Executable handed down. Compound
 * statements collect their bodies in child Executables and then add one instruction to the
 * enclosing block, so a body's own instructions stay out of that block. Conditions, values and
 * calls come from the inherited getObject. The methods share one position in the tokens, `index`,
 * which parseVar and parseFor set back to read the same stretch again in another way.
 */
import { ParserError } from '../ScriptError';
import type { Token } from '../Token';
import { TokenType } from '../TokenType';
import {
  BlockType,
  Calc,
  CodeAssign,
  CodeCallFunction,
  CodeFor,
  CodeForIn,
  CodeForSimple,
  CodeIf,
  CodeMember,
  CodeObject,
  CodeOperator,
  CodeSwitch,
  CodeThrow,
  CodeTry,
  CodeWhile,
  Executable,
  Instruction,
  Opcode,
  type TempCondition,
} from '../tree';
import { ExpressionParser } from './ExpressionParser';

/** Reads the statements of function bodies into blocks of instructions. */
export abstract class StatementParser extends ExpressionParser {
  /** Reads statements up to the end token, which is consumed. Running out of tokens is left to the caller. */
  parseStatementBlock(block: Executable, readBrace = true, endType: TokenType = TokenType.RightBrace): void {
    // Pass false if the opening token is already consumed or if there is none, as with the clauses
    // of a `for` or the body of a case.
    if (readBrace) this.readLeftBrace();
    // The end token is tested before each statement, so `{}` gives an empty block. Nested blocks
    // consume their own end tokens, which keeps an inner `}` from closing the outer block.
    while (this.hasMoreTokens() && !this.accept(endType)) this.parseStatement(block);
  }

  parseStatement(block: Executable): void {
    // Bodies come back through this method, so the nesting entered here stays open until the
    // statement with everything inside it has been read.
    this.enterNesting();
    this.#parseStatement(block);
    this.leaveNesting();
  }

  #parseStatement(block: Executable) {
    // The first token is consumed here, so the methods called below start behind their keyword.
    // parseExpression needs that token as part of the expression and steps back over it.
    const token = this.readToken();
    switch (token.type) {
      case TokenType.Public:
      case TokenType.Protected:
      case TokenType.Private:
        throw new ParserError(token, `方法内的声明不支持${token.lexeme} `);
      case TokenType.Var:
        return this.parseVar(block);
      case TokenType.If:
        return this.parseIf(block);
      case TokenType.For:
        return this.parseFor(block);
      case TokenType.While:
        return this.parseWhile(block);
      case TokenType.Switch:
        return this.parseSwtich(block);
      case TokenType.Try:
        return this.parseTry(block);
      case TokenType.Throw:
        return this.parseThrow(block);
      case TokenType.Return:
        return this.parseReturn(block);
      case TokenType.Identifier:
      case TokenType.Increment:
      case TokenType.Decrement:
        return this.parseExpression(block, token);
      case TokenType.New:
        this.getNew(block);
        return;
      case TokenType.Typeof:
        this.getTypeof(block);
        return;
      case TokenType.Delete:
        this.getDelete(block);
        return;
      case TokenType.Break:
        // A `break` directly in a case body doesn't get here, because #parseCaseBody takes it as
        // its end token. One inside a nested block, such as an `if` within the case, does become
        // an instruction.
        return this.#add(block, Opcode.BREAK, new CodeObject(token), token);
      case TokenType.Continue:
        return this.#add(block, Opcode.CONTINUE, new CodeObject(token), token);
      case TokenType.Function: {
        // Without a call it would have no effect.
        const code = this.parseFunction();
        if (code.autoCall) this.#add(block, Opcode.CALL_FUNCTION, code, token);
        return;
      }
      // Statements leave their closing semicolon unread, so in `a(); b();` each semicolon arrives
      // here as an empty statement.
      case TokenType.SemiColon:
        return;
      case TokenType.LeftPar:
        // The content is read as statements into the same block, so `(a = 1)` adds the same
        // instruction as `a = 1`.
        return this.parseStatementBlock(block, false, TokenType.RightPar);
      case TokenType.As:
        // The type of a cast has no effect; the expression before it is a statement of its own.
        this.getObject();
        return;
      default:
        throw new ParserError(token, '不支持的语法 ');
    }
  }

  /** Most instructions keep the token behind the statement. */
  #add(
    block: Executable,
    opcode: Opcode,
    value: CodeObject | string | undefined,
    token = this.peekToken(),
  ): void {
    // The default for token is evaluated after the value argument, so where that argument does the
    // parsing, peekToken already looks past what was parsed.
    block.addInstruction(new Instruction(opcode, value, token));
  }

  parseVar(block: Executable): void {
    do {
      const start = this.index;
      // VAR has to come before the assignment, so that the name is declared when the value is
      // stored. `var x = 1, y` adds VAR x, RESOLVE x = 1 and VAR y.
      this.#add(block, Opcode.VAR, this.readIdentifier());
      if (this.accept(TokenType.Colon)) this.readToken();
      if (this.peekToken().type === TokenType.Assign) {
        // The first value is an assignment like any other, so it is read again as one.
        this.index = start;
        this.parseStatement(block);
      }
    } while (this.accept(TokenType.Comma));
  }

  parseIf(block: Executable): void {
    const code = new CodeIf(this.parseCondition(block, BlockType.If));
    // Two tokens of lookahead tell `else if` from a final `else`, which must stay unread for the
    // line behind the loop. The whole chain ends up in one CodeIf and one instruction.
    while (this.typeAhead(0) === TokenType.Else && this.typeAhead(1) === TokenType.If) {
      this.index += 2;
      code.addElseIf(this.parseCondition(block, BlockType.If));
    }
    if (this.accept(TokenType.Else)) code.Else = { executable: this.#parseBody(block, BlockType.If) };
    this.#add(block, Opcode.CALL_IF, code);
  }

  parseCondition(block: Executable, type: BlockType): TempCondition {
    // The condition stands before the body in the text, so it must be parsed first.
    const allow = this.#parseParenthesised();
    return { allow, executable: this.#parseBody(block, type) };
  }

  #parseParenthesised(): CodeObject {
    this.readLeftParenthesis();
    const node = this.getObject();
    this.readRightParenthesis();
    return node;
  }

  #parseBody(parent: Executable, type: BlockType): Executable {
    const body = new Executable(type, parent);
    // The braces are read even around a single statement; a body without them isn't accepted.
    this.parseStatementBlock(body);
    return body;
  }

  parseWhile(block: Executable): void {
    this.#add(block, Opcode.CALL_WHILE, new CodeWhile(this.parseCondition(block, BlockType.While)));
  }

  parseFor(block: Executable) {
    // This test looks ahead from the left parenthesis, so it must run before that token is
    // consumed.
    if (this.#isForeach()) return this.parseForeach(block);
    this.readLeftParenthesis();
    const start = this.index;
    if (this.typeAhead(0) === TokenType.Identifier && this.typeAhead(1) === TokenType.Assign) {
      const identifier = this.readIdentifier();
      this.readToken();
      const from = this.index;
      const begin = this.getObject();
      // A comma behind the first value decides for the counting loop: `for (i = 0, 10)` goes this
      // way, `for (i = 0; i < 10; i++)` doesn't.
      if (this.accept(TokenType.Comma)) return this.parseFor_Simple(block, identifier, begin);
      // parseFor_impl reads the clause again from its start, so the value just parsed is kept with
      // its range: `from` is the index of its first token, `to` the one behind its last.
      this.triedValue = { from, to: this.index, value: begin };
    }
    this.index = start;
    this.parseFor_impl(block);
  }

  /** `(var key in` or `(var key: string in` */
  #isForeach(): boolean {
    // Counted from the left parenthesis as 0, `var` is 1 and the key 2, so `in` is 3. A type adds
    // a colon at 3 and a name at 4, which moves `in` to 5.
    const fourth = this.typeAhead(3);
    return fourth === TokenType.In || (fourth === TokenType.Colon && this.typeAhead(5) === TokenType.In);
  }

  /** The counting loop, from behind the comma after its first value. */
  parseFor_Simple(block: Executable, identifier: string, begin: CodeObject): void {
    // `for (i = 0, 10, 2)` gives 0 as the beginning, 10 as the limit and 2 as the step. Without a
    // third value, step keeps what CodeForSimple set.
    const code = new CodeForSimple(identifier, begin, this.getObject());
    if (this.accept(TokenType.Comma)) code.step = this.getObject();
    this.readRightParenthesis();
    code.setContextExecutable(this.#parseBody(block, BlockType.For));
    this.#add(block, Opcode.CALL_FORSIMPLE, code);
  }

  /** The loop of three clauses, from behind its left parenthesis. */
  parseFor_impl(block: Executable): void {
    const code = new CodeFor();
    // Each clause may be empty, and then its separator is consumed by the test itself. For `for
    // (;;)` the beginning, the condition and the loop clause all stay unset.
    if (!this.accept(TokenType.SemiColon)) {
      code.beginExecutable = new Executable(BlockType.ForBegin, block);
      this.parseStatementBlock(code.beginExecutable, false, TokenType.SemiColon);
    }
    if (!this.accept(TokenType.SemiColon)) {
      code.condition = this.getObject();
      this.readSemiColon();
    }
    if (!this.accept(TokenType.RightPar)) {
      code.loopExecutable = new Executable(BlockType.ForLoop, block);
      this.parseStatementBlock(code.loopExecutable, false, TokenType.RightPar);
    }
    // The body, the beginning and the loop clause all get the surrounding block as parent, not one
    // another.
    code.setContextExecutable(this.#parseBody(block, BlockType.For));
    this.#add(block, Opcode.CALL_FOR, code);
  }

  parseForeach(block: Executable): void {
    this.readLeftParenthesis();
    this.readVar();
    const identifier = this.readIdentifier();
    // The type of the key is read and dropped.
    if (this.accept(TokenType.Colon)) this.readIdentifier();
    this.readIn();
    const loopObject = this.getObject();
    this.readRightParenthesis();
    this.#add(
      block,
      Opcode.CALL_FORIN,
      new CodeForIn(identifier, loopObject, this.#parseBody(block, BlockType.Forin)),
    );
  }

  parseSwtich(block: Executable): void {
    const code = new CodeSwitch(this.#parseParenthesised());
    this.readLeftBrace();
    // A case body ends at its `break`, so the semicolon behind that is left over and is skipped
    // here between cases. Any other token ends the list and must be the closing brace.
    for (;;) {
      if (this.accept(TokenType.Case)) {
        // The order of the two properties matters: parseCase must consume the labels before the
        // body is read.
        code.addCase({ allow: this.parseCase(), executable: this.#parseCaseBody(block) });
      } else if (this.accept(TokenType.Default)) {
        this.readColon();
        code.default = { executable: this.#parseCaseBody(block) };
      } else if (!this.accept(TokenType.SemiColon)) {
        break;
      }
    }
    this.readRightBrace();
    this.#add(block, Opcode.CALL_SWITCH, code);
  }

  /** The values of stacked labels: `case 1: case 2:` */
  parseCase(): CodeObject[] {
    // `case 1: case 2: f(); break;` gives the values 1 and 2 with one shared body.
    const values: CodeObject[] = [];
    do {
      values.push(this.getObject(false));
      this.readColon();
    } while (this.accept(TokenType.Case));
    return values;
  }

  /** The `break` that ends a case belongs to it and is no statement. */
  #parseCaseBody(parent: Executable): Executable {
    const body = new Executable(BlockType.Switch, parent);
    // A body lasts until its `break`. A `case` or `}` that comes earlier is no statement and
    // raises a ParserError.
    this.parseStatementBlock(body, false, TokenType.Break);
    return body;
  }

  parseTry(block: Executable): void {
    const tryExecutable = this.#parseBody(block, BlockType.Function);
    this.readCatch();
    this.readLeftParenthesis();
    const identifier = this.readIdentifier();
    // The type of the caught value is a single token and is dropped.
    if (this.accept(TokenType.Colon)) this.readToken();
    this.readRightParenthesis();
    const catchExecutable = this.#parseBody(block, BlockType.Function);
    this.#add(block, Opcode.CALL_TRY, new CodeTry(tryExecutable, identifier, catchExecutable));
  }

  parseThrow(block: Executable): void {
    this.#add(block, Opcode.THROW, new CodeThrow(this.getObject()));
  }

  parseReturn(block: Executable): void {
    const { type } = this.peekToken();
    // The token is only peeked at: `}` still has to close the block, and `;` is read later as an
    // empty statement.
    const isBare = type === TokenType.RightBrace || type === TokenType.SemiColon;
    this.#add(block, Opcode.RET, isBare ? undefined : this.getObject());
  }

  /** A call, an assignment or an operation. A mere name has no effect and is dropped. */
  parseExpression(block: Executable, first: Token): void {
    this.undoToken();
    const node = this.getObject();
    if (node instanceof CodeCallFunction) {
      this.#add(block, Opcode.CALL_FUNCTION, node, first);
    } else if (node instanceof CodeAssign || node instanceof CodeOperator) {
      // An operation is kept because its operands may act, as in `ready && start()`.
      this.#add(block, Opcode.RESOLVE, node, first);
    } else if (node instanceof CodeMember) {
      // `i++` and `++i` arrive as a CodeMember whose calc is set, which is what tells them from a
      // mere name.
      if (node.calc !== Calc.NONE) this.#add(block, Opcode.RESOLVE, node, first);
    } else {
      throw new ParserError(first, `语法不支持起始符号为 ${first.lexeme}`);
    }
  }
}
