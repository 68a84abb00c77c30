import type { Token } from '../Token';
import type { TokenType } from '../TokenType';
import { CodeObject } from './CodeObject';
import type { Executable } from './Executable';

/** The classes and modules declared in one place, by name. */
export interface ClassPathMap {
  [name: string]: CodeClass | ClassPathMap | undefined;
}

/**
 * Tables of script names have no base, or a member named `constructor` would be found where there is none. They
 * are plain objects rather than `Map`s, because members run in the order that objects keep: whole numbers first.
 */
export function createNameTable<T extends object>(): T {
  return Object.create(null);
}

/** One name of a module's path. */
export class CodeModule extends CodeObject {
  constructor(
    readonly value: string,
    readonly parent: CodeModule | undefined,
    readonly classPathMap: ClassPathMap,
    token: Token,
  ) {
    super(token);
  }
}

/** How the name of a function tells an accessor from a method. */
export const GETTER_PREFIX = '.get.';
export const SETTER_PREFIX = '.set.';

/** How a method head begins. */
export const FunctionType = { Normal: 0, Get: 1, Set: 2 } as const;
export type FunctionType = (typeof FunctionType)[keyof typeof FunctionType];

/** A class, or an object literal, which has no name. */
export class CodeClass extends CodeObject {
  name?: string;
  isObject = false;
  isExport = false;
  isAbstract = false;
  /** The innermost module around the class. */
  owner?: CodeModule;
  /** The base: a class of the script, or whatever the application has under that name. */
  parent?: unknown;
  readonly variableMap = createNameTable<Record<string, CodeVariable>>();
  readonly variableMap_static = createNameTable<Record<string, CodeVariable>>();
  readonly functionMap = createNameTable<Record<string, CodeFunction>>();
  readonly functionMap_static = createNameTable<Record<string, CodeFunction>>();

  addVariable(variable: CodeVariable): void {
    const map = variable.isStatic ? this.variableMap_static : this.variableMap;
    map[variable.name] = variable;
  }

  addFunction(method: CodeFunction): void {
    const map = method.isStatic ? this.functionMap_static : this.functionMap;
    map[method.name ?? ''] = method;
  }

  getFunction(name: string, isStatic = false): CodeFunction | undefined {
    return (isStatic ? this.functionMap_static : this.functionMap)[name];
  }
}

/** A field of a class, or a member of an object literal. */
export class CodeVariable extends CodeObject {
  constructor(
    readonly name: string,
    /** Its first value. A member of an object literal that is only a name has that name as text. */
    readonly value: CodeObject | string | undefined,
    readonly modifier: TokenType,
    readonly isStatic: boolean,
    readonly type: CodeObject | undefined,
    token: Token,
  ) {
    super(token);
  }
}

/** Stands for the type of a field that holds a function, such as `(a) => void`. */
export class CodeFunctionType extends CodeObject {}

/** A method, an accessor, or a function without a name in an expression. */
export class CodeFunction extends CodeObject {
  /** An argument list followed the body at once. */
  autoCall = false;
  /** The arguments of that list. */
  parameters: readonly CodeObject[] = [];

  constructor(
    readonly name: string | undefined,
    readonly isStatic: boolean,
    readonly paramNames: readonly string[],
    readonly types: readonly (CodeObject | undefined)[],
    /** The default of each parameter. */
    readonly values: readonly (CodeObject | undefined)[],
    readonly executable: Executable,
    readonly isDynamicParams: boolean,
    token: Token,
  ) {
    super(token);
  }
}
