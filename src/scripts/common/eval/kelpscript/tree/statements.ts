import { CodeObject } from './CodeObject';
import type { Executable } from './Executable';

/** A block that runs if its condition holds. An `else` has no condition. */
export interface TempCondition {
  readonly allow?: CodeObject;
  readonly executable: Executable;
}

/** A block that runs if one of its values fits. The default has no values. */
export interface TempCase {
  readonly allow?: readonly CodeObject[];
  readonly executable: Executable;
}

export class CodeIf extends CodeObject {
  readonly elseIf: TempCondition[] = [];
  Else?: TempCondition;

  constructor(readonly If: TempCondition) {
    super();
  }

  addElseIf(condition: TempCondition): void {
    this.elseIf.push(condition);
  }
}

export class CodeWhile extends CodeObject {
  readonly while: TempCondition;

  constructor(condition: TempCondition) {
    super();
    this.while = condition;
  }
}

/** `for (var i = 0; i < 3; i++)` */
export class CodeFor extends CodeObject {
  beginExecutable?: Executable;
  condition?: CodeObject;
  loopExecutable?: Executable;
  blockExecutable!: Executable;

  setContextExecutable(block: Executable): void {
    this.blockExecutable = block;
  }
}

/** `for (i = 0, 2)`: counts from the first value to the last, which is included. */
export class CodeForSimple extends CodeObject {
  step?: CodeObject;
  blockExecutable!: Executable;

  constructor(
    readonly identifier: string,
    readonly begin: CodeObject,
    readonly finished: CodeObject,
  ) {
    super();
  }

  setContextExecutable(block: Executable): void {
    this.blockExecutable = block;
  }
}

/** `for (var key in object)` */
export class CodeForIn extends CodeObject {
  constructor(
    readonly identifier: string,
    readonly loopObject: CodeObject,
    readonly executable: Executable,
  ) {
    super();
  }
}

export class CodeSwitch extends CodeObject {
  readonly cases: TempCase[] = [];
  default?: TempCase;

  constructor(readonly condition: CodeObject) {
    super();
  }

  addCase(one: TempCase): void {
    this.cases.push(one);
  }
}

export class CodeTry extends CodeObject {
  constructor(
    readonly tryExecutable: Executable,
    /** The name under which the catch block finds the error. */
    readonly identifier: string,
    readonly catchExecutable: Executable,
  ) {
    super();
  }
}

export class CodeThrow extends CodeObject {
  constructor(readonly obj: CodeObject) {
    super();
  }
}
