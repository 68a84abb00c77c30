/*
 * Evaluates expression trees by recursion: resolveOperand is the entry for each node,
 * resolveOperand_impl picks the method for its kind, and that method resolves the operands through
 * resolveOperand again. Names are read and written through the inherited NameRuntime, with the
 * frame handed down unchanged. Functions and classes are turned into host values by the two
 * abstract methods, so calls can go through Reflect. Two counters limit a running script, one for
 * open calls and one for steps; subclasses keep them through enter, leave, step and startSteps.
 */
import { ExecutionError } from '../ScriptError';
import type { Token } from '../Token';
import { TokenType } from '../TokenType';
import {
  CodeArray,
  CodeAssign,
  CodeCallFunction,
  CodeClass,
  CodeDelete,
  CodeFunction,
  CodeMember,
  CodeNew,
  type CodeObject,
  CodeOperator,
  CodeParentheses,
  CodeScriptObject,
  CodeTernary,
  CodeTypeof,
} from '../tree';
import { NameRuntime } from './NameRuntime';
import type { ReturnData } from './ReturnData';
import { declareName } from './Scope';
import { type Callable, type Constructable, looselyEqual, readProperty } from './values';

/** Calls within each other. The host's own stack may end before that, which is told in the same words. */
const MAX_DEPTH = 1000;
/** About a second. A script runs at every start, so one that never ends would lock the player out for good. */
const MAX_STEPS = 5_000_000;

/** Computes the values of expressions. */
export abstract class ExpressionRuntime extends NameRuntime {
  /**
   * Calls open at this moment. It must be back at 0 when the script is left, or startSteps no
   * longer resets the steps.
   */
  #depth = 0;
  #steps = 0;

  abstract parseExecutable(code: CodeFunction, frame: ReturnData): Callable;
  abstract getClass(code: CodeClass): unknown;

  /** A node's value with its prefix applied. No node gives null. */
  resolveOperand(node: CodeObject | undefined, frame: ReturnData): unknown {
    if (!node) return null;
    try {
      const value = this.resolveOperand_impl(node, frame);
      // The prefix is applied here and not in the methods for the kinds of nodes, so whoever calls
      // resolveOperand_impl directly gets the value without it.
      return node.prefix ? applyPrefix(node, value) : value;
    } catch (error) {
      // The innermost node that can still handle a stack overflow gives it its token. The nodes
      // further out then see an ordinary ExecutionError and pass it on unchanged.
      throw explainOverflow(error, node.token);
    }
  }

  resolveOperand_impl(node: CodeObject, frame: ReturnData): unknown {
    if (node instanceof CodeMember) return this.getVariable(node, frame);
    if (node instanceof CodeScriptObject) return node.value;
    if (node instanceof CodeOperator) return this.parseOperate(node, frame);
    if (node instanceof CodeCallFunction) return this.parseCall(node, frame);
    if (node instanceof CodeAssign) return this.parseAssign(node, frame);
    if (node instanceof CodeTernary) return this.parseTernary(node, frame);
    if (node instanceof CodeFunction) return this.parseExecutable(node, frame);
    if (node instanceof CodeNew) return this.parseNew(node, frame);
    if (node instanceof CodeArray) return this.parseArray(node, frame);
    if (node instanceof CodeClass)
      return node.isObject ? this.#parseObject(node, frame) : this.getClass(node);
    if (node instanceof CodeTypeof) return typeof this.resolveOperand(node.value, frame);
    if (node instanceof CodeDelete) return this.parseDelete(node, frame);
    if (node instanceof CodeParentheses) return this.resolveOperand(node.value, frame);
    // A node of any other kind counts as null and raises no error.
    return null;
  }

  /** `a + b + c + …` nests to the left, as deep as it is long: a loop needs no stack for that. */
  parseOperate(node: CodeOperator, frame: ReturnData): unknown {
    const chain = [node];
    // A left operand with a prefix ends the chain, since its prefix is applied only by
    // resolveOperand; unrolled, `-(a + b) + c` would lose the sign.
    for (let { left } = node; left instanceof CodeOperator && !left.prefix; left = left.left)
      chain.push(left);
    // For `10 - 3 - 2` the chain holds the outer operation first and `10 - 3` last. The loop
    // starts with 10 and runs backwards: 10 - 3 is 7, then 7 - 2 is 5.
    let value = this.resolveOperand(chain[chain.length - 1].left, frame);
    for (let i = chain.length - 1; i >= 0; i--) value = this.#applyOperator(chain[i], value, frame);
    return value;
  }

  #applyOperator({ right, operator, token }: CodeOperator, a: unknown, frame: ReturnData): unknown {
    // Both logical operators give back an operand, not a boolean, and leave the right side
    // unresolved if the left one decides: `0 || 5` is 5, `0 && f()` is 0 without a call.
    if (operator === TokenType.And) return a && this.resolveOperand(right, frame);
    if (operator === TokenType.Or) return a || this.resolveOperand(right, frame);

    const isNumeric = numericOperators.has(operator);
    // The left side is checked before the right one is resolved, so calls on the right don't run
    // if the left value is no number.
    if (isNumeric && typeof a !== 'number') throw new ExecutionError(token, '运算符[左边]必须是number类型');
    const b = this.resolveOperand(right, frame);
    if (isNumeric && typeof b !== 'number') throw new ExecutionError(token, '运算符[右边]必须是number类型');
    return operate(operator, a, b);
  }

  parseTernary(node: CodeTernary, frame: ReturnData): unknown {
    // Only the chosen branch is resolved, so calls in the other one don't run.
    return this.resolveOperand(this.resolveOperand(node.allow, frame) ? node.true : node.false, frame);
  }

  parseArray(node: CodeArray, frame: ReturnData): unknown[] {
    return node.elements.map((element) => this.resolveOperand(element, frame));
  }

  /** A member that is only a name gives null, and methods are left out. */
  #parseObject(node: CodeClass, frame: ReturnData): object {
    const object = {};
    for (const [name, { value }] of Object.entries(node.variableMap)) {
      // A string stands for a bare name here. A string literal is a node of its own, so `{ a: 'x'
      // }` still gets its text.
      declareName(object, name, typeof value === 'string' ? null : this.resolveOperand(value, frame));
    }
    return object;
  }

  parseAssign(node: CodeAssign, frame: ReturnData): unknown {
    const isPlain = node.assignType === TokenType.Assign;
    // The value is computed before the target is handed to setVariable, and it is also the result,
    // which lets `a = b = 1` pass 1 along.
    const value = isPlain ? this.resolveOperand(node.value, frame) : this.#combine(node, frame);
    this.setVariable(node.member, value, frame);
    return value;
  }

  /** The value that `+=` and its like assign. */
  #combine({ member, value, assignType, token }: CodeAssign, frame: ReturnData): unknown {
    const current = this.getVariable(member, frame);
    if (typeof current === 'string') {
      // Whatever is added to a string is turned into text: 'a' with `+= 1` becomes 'a1', with `+=
      // null` 'anull'.
      if (assignType === TokenType.AssignPlus) return current + String(this.resolveOperand(value, frame));
      throw new ExecutionError(token, 'string类型只支持[+=]赋值操作');
    }
    if (typeof current !== 'number')
      throw new ExecutionError(token, '[+= -=...]左边值只能为number或者string');
    const operand = this.resolveOperand(value, frame);
    // This is stricter than `+`: for n = 1, `n + '2'` gives '12', while `n += '2'` raises an
    // error.
    if (typeof operand !== 'number') throw new ExecutionError(token, '[+= -=...]值只能为 number类型');
    const operator = combinedOperators.get(assignType);
    if (operator === undefined) throw new ExecutionError(token, `Double不支持的运算符 ${assignType}`);
    return operate(operator, current, operand);
  }

  /** Deleting is assigning the missing value. */
  parseDelete({ value }: CodeDelete, frame: ReturnData): unknown {
    // An operand that isn't a member isn't even resolved.
    return value instanceof CodeMember ? this.setVariable(value, undefined, frame) : undefined;
  }

  parseCall(call: CodeCallFunction, frame: ReturnData): unknown {
    // Arguments are resolved before the callee is looked up, so their calls run even if there
    // turns out to be nothing to call.
    const args = call.parameters.map((parameter) => this.resolveOperand(parameter, frame));
    const { member } = call;
    if (member instanceof CodeFunction) {
      // A function called where it is written gives undefined, whatever it returns.
      Reflect.apply(this.parseExecutable(member, frame), this.g, args);
      return undefined;
    }
    const { value, receiver, name } = this.#getCallee(member, frame);
    // The test is for any falsy value. A truthy value that can't be called gets past it and fails
    // in Reflect with the host's own error.
    if (!value) throw new ExecutionError(call.token, `Cannot read property '${name}' of undefined`);
    // parseNew sets the flag. The receiver plays no part then, because construction makes its own
    // object.
    if (call.isNew) return Reflect.construct(value as Constructable, args);
    return Reflect.apply(value as Callable, receiver, args);
  }

  /** What is called, on which object, and its name for the error if there is nothing to call. */
  #getCallee(
    member: CodeObject | undefined,
    frame: ReturnData,
  ): { value: unknown; receiver: unknown; name: unknown } {
    if (!(member instanceof CodeMember && member.isPlain)) {
      // This covers callees that are themselves results, as in `f()()`. They have no name to show
      // in the error.
      return { value: this.resolveOperand(member, frame), receiver: this.g, name: undefined };
    }
    if (member.parent) {
      const { value, holder, key } = this.follow(member, frame);
      const name = typeof member.value === 'string' ? member.value : key;
      // `super.f()` finds the method through super but runs it on the current object. Any other
      // `a.f()` runs on the holder that follow returns.
      return { value, receiver: isSuper(member.parent) ? this.currentThis : holder, name };
    }
    if (isSuper(member))
      return { value: this.getSuperClass(frame), receiver: this.currentThis, name: 'super' };
    return { value: this.getVariable(member, frame), receiver: this.g, name: member.value };
  }

  /** `new` applies to the last call of what follows it; without a call there are no arguments. */
  parseNew({ newObject, token }: CodeNew, frame: ReturnData): unknown {
    if (newObject instanceof CodeCallFunction) {
      // The mark stays on the node in the tree. Running the expression again sets the same value,
      // so repetition changes nothing.
      newObject.isNew = true;
      return this.resolveOperand(newObject, frame);
    }
    const value = this.resolveOperand(newObject, frame);
    // Only null and undefined are caught here; another value that is no constructor fails in
    // Reflect.construct.
    if (value === null || value === undefined)
      throw new ExecutionError(token, `要实例化的类[${value}]不存在`);
    return Reflect.construct(value as Constructable, []);
  }

  protected enter(token?: Token): void {
    if (++this.#depth > MAX_DEPTH) {
      // A refused call takes back its own count, so it must not be followed by leave. Each call
      // that was let in needs exactly one, also when it ends with an error.
      this.#depth--;
      throw new ExecutionError(token, '调用层数过多');
    }
  }

  protected leave(): void {
    this.#depth--;
  }

  /** Counts what the script does since the application last called into it. */
  protected step(token?: Token): void {
    // The count isn't reset by the error, so a script that catches it fails again at its next
    // step.
    if (++this.#steps > MAX_STEPS) throw new ExecutionError(token, '脚本运行时间过长');
  }

  /** A call from the application starts the count anew. */
  protected startSteps(): void {
    // When a host function calls back into the script while a script call is open, the depth is
    // above 0 and the count goes on. Otherwise such callbacks could keep a loop running without
    // end.
    if (this.#depth === 0) this.#steps = 0;
  }
}

/** Hosts have no common type for it. */
export function explainOverflow(error: unknown, token?: Token): unknown {
  // Hosts word it as "Maximum call stack size exceeded" or "too much recursion", so the message is
  // all there is to go by.
  const isOverflow = error instanceof Error && /call stack size|too much recursion/i.test(error.message);
  return isOverflow ? new ExecutionError(token, '调用层数过多') : error;
}

/**
 * Plus is absent because it also joins strings. Comparisons and `instanceof` are absent too and
 * take operands of any type.
 */
const numericOperators: ReadonlySet<TokenType> = new Set([
  TokenType.Minus,
  TokenType.Multiply,
  TokenType.Divide,
  TokenType.Modulo,
  TokenType.InclusiveOr,
  TokenType.Combine,
  TokenType.XOR,
  TokenType.Shi,
  TokenType.Shr,
]);

/** Bitwise assignments parse, but have never worked on numbers. */
const combinedOperators: ReadonlyMap<TokenType, TokenType> = new Map([
  [TokenType.AssignPlus, TokenType.Plus],
  [TokenType.AssignMinus, TokenType.Minus],
  [TokenType.AssignMultiply, TokenType.Multiply],
  [TokenType.AssignDivide, TokenType.Divide],
  [TokenType.AssignModulo, TokenType.Modulo],
]);

// biome-ignore lint/suspicious/noExplicitAny: the host's operators take values of any kind.
function operate(operator: TokenType, a: any, b: any): unknown {
  switch (operator) {
    case TokenType.Plus:
      return a + b;
    case TokenType.Minus:
      return a - b;
    case TokenType.Multiply:
      return a * b;
    case TokenType.Divide:
      // Division by zero raises no error: 1 / 0 is Infinity and 0 / 0 is NaN.
      return a / b;
    case TokenType.Modulo:
      // The result takes the sign of the left side: -7 % 3 is -1.
      return a % b;
    case TokenType.InclusiveOr:
      // The bitwise operators work on 32-bit integers and drop fractions: 5.7 | 0 is 5.
      return a | b;
    case TokenType.Combine:
      return a & b;
    case TokenType.XOR:
      return a ^ b;
    case TokenType.Shi:
      return a << b;
    case TokenType.Shr:
      // The shift keeps the sign: -5 >> 1 is -3.
      return a >> b;
    case TokenType.Equal:
      return looselyEqual(a, b);
    case TokenType.NotEqual:
      return !looselyEqual(a, b);
    case TokenType.Greater:
      return a > b;
    case TokenType.GreaterOrEqual:
      return a >= b;
    case TokenType.Less:
      return a < b;
    case TokenType.LessOrEqual:
      return a <= b;
    default:
      // This is the branch for `instanceof`. `&&` and `||` are settled in #applyOperator, but a
      // new operator without a case of its own would also end up here.
      return a instanceof b;
  }
}

function applyPrefix({ not, doubleNot, token }: CodeObject, value: unknown): unknown {
  if (not) return !value;
  if (doubleNot) return Boolean(value);
  // What is left is the minus sign, which only numbers accept; even -'5' is an error.
  if (typeof value === 'number') return -value;
  // null and undefined have no properties to read, so the message shows undefined as their type.
  const type = value === null || value === undefined ? undefined : readProperty(value, 'Type');
  throw new ExecutionError(token, `Script Object Type [${type}] is cannot use [-] sign`);
}

function isSuper(node: CodeObject): boolean {
  // The parent is checked because a member called super on some object, as in `a.super`, is an
  // ordinary name.
  return node instanceof CodeMember && !node.parent && node.value === 'super';
}
