import { ParserError } from '../ScriptError';
import { Stack } from '../Stack';
import type { Token } from '../Token';
import { TokenType } from '../TokenType';
import {
  Calc,
  CodeArray,
  CodeAssign,
  CodeCallFunction,
  CodeClass,
  CodeDelete,
  type CodeFunction,
  CodeFunctionType,
  CodeMember,
  CodeNew,
  type CodeObject,
  CodeOperator,
  CodeParentheses,
  CodeScriptObject,
  CodeTernary,
  CodeTypeof,
  type Executable,
  Instruction,
  Opcode,
} from '../tree';
import { BaseParser } from './BaseParser';
import { TempOperator } from './TempOperator';

/** Nobody writes deeper than this, and the call stack, which the parser uses up as it goes in, bears more. */
const MAX_NESTING = 200;

const assignOperators: ReadonlySet<TokenType> = new Set([
  TokenType.Assign,
  TokenType.AssignPlus,
  TokenType.AssignMinus,
  TokenType.AssignMultiply,
  TokenType.AssignDivide,
  TokenType.AssignModulo,
  TokenType.AssignCombine,
  TokenType.AssignInclusiveOr,
  TokenType.AssignXOR,
  TokenType.AssignShr,
  TokenType.AssignShi,
]);

/** Reads expressions: operands with what hangs on them, and the operators between them. */
export abstract class ExpressionParser extends BaseParser {
  /**
   * A value that was read on trial, and where it stands. The second reading takes it from here: loops nested in
   * such values would otherwise be read twice as often on each level.
   */
  protected triedValue?: { from: number; to: number; value: CodeObject };
  #nesting = 0;

  /** Reads a function after the keyword `function`. */
  protected abstract parseFunction(): CodeFunction;

  /** Reads the members of an object literal, braces included. */
  protected abstract readMembers(codeClass: CodeClass): void;

  /**
   * Reads a whole expression. With the colon rule a name may be followed by a type, as in `a: number = 1`; it is
   * off where a colon means something else.
   */
  getObject(colonRule = true): CodeObject {
    this.enterNesting();
    const operators = new Stack<TempOperator>();
    const operands = new Stack<CodeObject>();
    do operands.push(this.getOneObject());
    while (this.parseOperator(operators, operands));
    const node = operands.pop();
    const result = this.#getAssign(node, colonRule) ?? this.getTernary(node);
    this.leaveNesting();
    return result;
  }

  /** Reads the operator after an operand, if there is one, and joins all operands that bind at least as tightly. */
  parseOperator(operators: Stack<TempOperator>, operands: Stack<CodeObject>): boolean {
    const operator = TempOperator.getOper(this.peekToken().type);
    if (operator) this.readToken();
    while (operators.length > 0 && operators.peek().level >= (operator?.level ?? 0)) {
      const { operator: type } = operators.pop();
      operands.push(new CodeOperator(operands.pop(), operands.pop(), type, this.peekToken()));
    }
    if (operator) operators.push(operator);
    return operator !== undefined;
  }

  #getAssign(member: CodeObject, colonRule: boolean): CodeAssign | undefined {
    if (!(member instanceof CodeMember) || member.calc !== Calc.NONE) return undefined;
    let token = this.readToken();
    if (colonRule && token.type === TokenType.Colon) {
      this.readToken();
      token = this.readToken();
    }
    if (assignOperators.has(token.type)) {
      return new CodeAssign(member, this.#getAssignedValue(), token.type, token);
    }
    this.undoToken();
    return undefined;
  }

  #getAssignedValue(): CodeObject {
    const known = this.triedValue;
    if (known?.from !== this.index) return this.getObject();
    this.index = known.to;
    return known.value;
  }

  getTernary(condition: CodeObject): CodeObject {
    if (!this.accept(TokenType.QuestionMark)) return condition;
    const whenTrue = this.getObject(false);
    this.readColon();
    return new CodeTernary(condition, whenTrue, this.getObject(false));
  }

  /** Reads one operand with its prefix, its members and calls, and `++` or `--`. */
  getOneObject(typeMode = false): CodeObject {
    const prefix = this.#readPrefix();
    const first = this.readToken();
    let node = this.getVariable(this.#getOperand(first, typeMode));

    if (prefix === '!' || prefix === '!!' || prefix === '-') {
      if (node.prefix) node = new CodeParentheses(node);
      node.prefix = prefix;
    }
    if (node instanceof CodeMember) {
      if (prefix === '++') node.calc = Calc.PRE_INCREMENT;
      else if (prefix === '--') node.calc = Calc.PRE_DECREMENT;
      else if (this.accept(TokenType.Increment)) node.calc = Calc.POST_INCREMENT;
      else if (this.accept(TokenType.Decrement)) node.calc = Calc.POST_DECREMENT;
    } else if (prefix === '++' || prefix === '--') {
      throw new ParserError(first, '++ 或者 -- 只支持变量的操作');
    }
    return node;
  }

  #readPrefix(): '!' | '!!' | '-' | '++' | '--' | undefined {
    if (this.accept(TokenType.Not)) return this.accept(TokenType.Not) ? '!!' : '!';
    if (this.accept(TokenType.Minus)) return '-';
    if (this.accept(TokenType.Increment)) return '++';
    if (this.accept(TokenType.Decrement)) return '--';
    return undefined;
  }

  #getOperand(token: Token, typeMode: boolean): CodeObject {
    switch (token.type) {
      case TokenType.Identifier:
        return new CodeMember(String(token.lexeme), undefined, token);
      case TokenType.LeftPar:
        return typeMode ? this.#getFunctionType(token) : this.#getParenthesised();
      case TokenType.Function:
        return this.parseFunction();
      case TokenType.LeftBracket:
        this.undoToken();
        return this.getArray();
      case TokenType.LeftBrace: {
        this.undoToken();
        const literal = new CodeClass();
        literal.isObject = true;
        this.readMembers(literal);
        return literal;
      }
      case TokenType.Void:
      case TokenType.Null:
      case TokenType.NaN:
      case TokenType.Boolean:
      case TokenType.Number:
      case TokenType.String:
        return new CodeScriptObject(token.lexeme, token);
      case TokenType.New:
        return this.getNew();
      case TokenType.Typeof:
        return this.getTypeof();
      case TokenType.Delete:
        return this.getDelete();
      default:
        throw new ParserError(token, 'Object起始关键字错误 ');
    }
  }

  #getParenthesised(): CodeObject {
    const node = this.getObject();
    this.readRightParenthesis();
    return node;
  }

  /** Skips `(…) => type`. The parameters are not looked at: only the arrow ends them. */
  #getFunctionType(leftParenthesis: Token): CodeFunctionType {
    let token = this.peekToken();
    while (token.type !== TokenType.Assign) token = this.readToken();
    this.readGreater();
    this.getOneObject();
    return new CodeFunctionType(leftParenthesis);
  }

  /** Reads the members and calls that hang on a node. */
  getVariable(start: CodeObject): CodeObject {
    let node = start;
    for (;;) {
      if (this.accept(TokenType.Period)) {
        const name = this.readIdentifier();
        node = new CodeMember(name, node, this.peekToken());
        // The brackets of an array type such as `game.Card[]`.
        if (this.typeAhead(0) === TokenType.LeftBracket && this.typeAhead(1) === TokenType.RightBracket) {
          this.index += 2;
          return node;
        }
      } else if (this.accept(TokenType.LeftBracket)) {
        const key = this.getObject();
        node = new CodeMember(key, node, this.peekToken());
        // Scripts in use lack some of these brackets.
        this.accept(TokenType.RightBracket);
      } else if (this.peekToken().type === TokenType.LeftPar) {
        node = this.getCallFunction(node);
      } else {
        return node;
      }
    }
  }

  /** Reads an argument list. */
  getCallFunction(member?: CodeObject): CodeCallFunction {
    const token = this.peekToken();
    const parameters: CodeObject[] = [];
    this.readLeftParenthesis();
    if (this.peekToken().type !== TokenType.RightPar) {
      do parameters.push(this.getObject());
      while (
        this.#readCommaBefore(
          TokenType.RightPar,
          "Comma ',' or right parenthesis ')' expected in function call.",
        )
      );
    }
    this.readRightParenthesis();
    return new CodeCallFunction(member, parameters, token);
  }

  /** Reads an array literal; a comma may follow the last element. */
  getArray(): CodeArray {
    const array = new CodeArray();
    this.readLeftBracket();
    while (this.peekToken().type !== TokenType.RightBracket) {
      array.elements.push(this.getObject());
      this.#readCommaBefore(
        TokenType.RightBracket,
        "Comma ',' or right parenthesis ']' expected in array object.",
      );
    }
    this.readRightBracket();
    return array;
  }

  /** True after a comma, false in front of the end of the list. */
  #readCommaBefore(end: TokenType, error: string): boolean {
    const token = this.peekToken();
    if (token.type === end) return false;
    if (token.type !== TokenType.Comma) throw new ParserError(token, error);
    this.readComma();
    return true;
  }

  // `new`, `typeof` and `delete` take the whole expression behind them, operators included. As statements they
  // also go into a block.

  getNew(block?: Executable): CodeNew {
    const node = new CodeNew(this.getObject(), this.peekToken());
    block?.addInstruction(new Instruction(Opcode.NEW, node, this.peekToken()));
    return node;
  }

  getTypeof(block?: Executable): CodeTypeof {
    const node = new CodeTypeof(this.getObject(), this.peekToken());
    block?.addInstruction(new Instruction(Opcode.Typeof, node, this.peekToken()));
    return node;
  }

  getDelete(block?: Executable): CodeDelete {
    const node = new CodeDelete(this.getObject(), this.peekToken());
    block?.addInstruction(new Instruction(Opcode.Delete, node, this.peekToken()));
    return node;
  }

  /** A failure ends the whole parse, so nothing needs to leave after one. */
  protected enterNesting(): void {
    if (++this.#nesting > MAX_NESTING) throw new ParserError(this.peekToken(), '嵌套层数过多 ');
  }

  protected leaveNesting(): void {
    this.#nesting--;
  }
}
