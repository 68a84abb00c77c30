import type { Lexeme, Token } from '../Token';
import type { TokenType } from '../TokenType';
import { CodeObject } from './CodeObject';

/** A literal. */
export class CodeScriptObject extends CodeObject {
  constructor(
    readonly value: Lexeme,
    token: Token,
  ) {
    super(token);
  }
}

/** `++` and `--` on a variable or member. */
export const Calc = {
  NONE: 0,
  PRE_INCREMENT: 1,
  POST_INCREMENT: 2,
  PRE_DECREMENT: 3,
  POST_DECREMENT: 4,
} as const;
export type Calc = (typeof Calc)[keyof typeof Calc];

/** A name, or a member of something: `a`, `a.b`, `a[b]`. */
export class CodeMember extends CodeObject {
  calc: Calc = Calc.NONE;

  constructor(
    /** The name, or the expression between the brackets. */
    readonly value: string | CodeObject,
    readonly parent: CodeObject | undefined,
    token: Token,
  ) {
    super(token);
  }

  /** Neither a prefix nor `++` or `--`: it says where something is, and nothing to do with it. */
  get isPlain(): boolean {
    return this.calc === Calc.NONE && !this.prefix;
  }
}

export class CodeCallFunction extends CodeObject {
  /** The call is what follows `new`. */
  isNew = false;

  constructor(
    /** What is called. Only a function that is called where it stands lacks it. */
    readonly member: CodeObject | undefined,
    readonly parameters: readonly CodeObject[],
    token: Token,
  ) {
    super(token);
  }
}

export class CodeOperator extends CodeObject {
  /** The right operand comes first, as it is the first that the parser takes off its stack. */
  constructor(
    readonly right: CodeObject,
    readonly left: CodeObject,
    readonly operator: TokenType,
    token: Token,
  ) {
    super(token);
  }
}

export class CodeAssign extends CodeObject {
  constructor(
    readonly member: CodeMember,
    readonly value: CodeObject,
    readonly assignType: TokenType,
    token: Token,
  ) {
    super(token);
  }
}

/** `allow ? true : false` */
export class CodeTernary extends CodeObject {
  readonly true: CodeObject;
  readonly false: CodeObject;

  constructor(
    readonly allow: CodeObject,
    whenTrue: CodeObject,
    whenFalse: CodeObject,
  ) {
    super();
    this.true = whenTrue;
    this.false = whenFalse;
  }
}

export class CodeArray extends CodeObject {
  readonly elements: CodeObject[] = [];
}

/** Parentheses around an operand that has a prefix of its own and gets another: `-(-a)`. */
export class CodeParentheses extends CodeObject {
  constructor(readonly value: CodeObject) {
    super(value.token);
  }
}

export class CodeNew extends CodeObject {
  constructor(
    readonly newObject: CodeObject,
    token: Token,
  ) {
    super(token);
  }
}

export class CodeTypeof extends CodeObject {
  constructor(
    readonly value: CodeObject,
    token: Token,
  ) {
    super(token);
  }
}

export class CodeDelete extends CodeObject {
  constructor(
    readonly value: CodeObject,
    token: Token,
  ) {
    super(token);
  }
}
