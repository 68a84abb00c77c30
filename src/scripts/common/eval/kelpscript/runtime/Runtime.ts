import { Lexer } from '../Lexer';
import { Parser } from '../parser/Parser';
import { ExecutionError } from '../ScriptError';
import {
  BlockType,
  type ClassPathMap,
  CodeClass,
  type CodeFunction,
  type CodeObject,
  createNameTable,
  GETTER_PREFIX,
  Opcode,
  SETTER_PREFIX,
} from '../tree';
import { getHostBase, getLiveClass, type LiveClass, register } from './LiveClass';
import { ReturnData } from './ReturnData';
import { declareName, Scope } from './Scope';
import { StatementRuntime } from './StatementRuntime';
import { type Callable, type Constructable, readProperty, writeProperty } from './values';

/** Brings the classes of a script to life on the global object, and makes their instances. */
export class Runtime extends StatementRuntime {
  /** What the script declares, by path. */
  readonly codeClassPathMap = createNameTable<ClassPathMap>();

  regedit(code: string): void {
    const { classPathMap, codeClassList } = new Parser(this.g, new Lexer(code).getTokens());
    Object.assign(this.codeClassPathMap, classPathMap);
    for (const codeClass of codeClassList) this.parseClass(codeClass);
  }

  /** Finds a class by its path. */
  run(mainClassPath: string): Constructable {
    const found = this.#find(mainClassPath.split('.'));
    // Thrown as a mere text: callers know it as such.
    if (!found) throw `不存在的类：${mainClassPath}，请检查类路径是否正确，并且是否已经载入`;
    return found as Constructable;
  }

  /** The live class that is bound at the moment. */
  getClass(node: CodeClass): unknown {
    return this.#find(this.getPathList(node));
  }

  #find(path: readonly string[]): unknown {
    return path.reduce<unknown>((found, name) => found && readProperty(found, name), this.g);
  }

  /** The names of the modules around a class, and its own. */
  getPathList(node: CodeClass): string[] {
    const path = [node.name as string];
    for (let module = node.owner; module; module = module.parent) path.unshift(module.value);
    return path;
  }

  getClassPath(node: CodeClass): string {
    return this.getPathList(node).join('.');
  }

  /**
   * Makes a live class and binds it under its name. A base is made anew for each of its subclasses, and the
   * name of the base leads to the newest.
   */
  parseClass(node: CodeClass): Constructable {
    this.codeClass = node;
    const owner = this.#openModules(node);
    const parent = this.#getParent(node);
    this.codeClass = node;

    const live = this.#createLiveClass(node, parent);
    const { value } = live;
    this.#defineFunctions(value.prototype, node.functionMap, live);
    for (const [name, field] of Object.entries(node.variableMap_static)) {
      declareName(value, name, this.#resolveField(field.value, new ReturnData(BlockType.Function)));
    }
    this.#defineFunctions(value, node.functionMap_static);
    bind(owner, node.name as string, value);
    return value;
  }

  /** The object to bind a class on. Modules that exist, as any object of the application may, are used as they are. */
  #openModules(node: CodeClass): object {
    let owner = this.g;
    for (const name of this.getPathList(node).slice(0, -1)) {
      if (!readProperty(owner, name)) bind(owner, name, {});
      owner = readProperty(owner, name) as object;
    }
    return owner;
  }

  #getParent({ parent }: CodeClass): Constructable | null {
    if (!(parent instanceof CodeClass)) return (parent as Constructable | undefined) ?? null;
    // A class may name itself as its base.
    this.enter();
    try {
      return this.parseClass(parent);
    } finally {
      this.leave();
    }
  }

  #createLiveClass(node: CodeClass, parent: Constructable | null): LiveClass {
    const runtime = this;
    const classPath = this.getClassPath(node);

    function value(this: object, ...args: unknown[]): object | undefined {
      if (new.target) return runtime.#construct(live, new.target as unknown as Constructable, args);
      // A subclass calls its base on the instance that it is making.
      if (!(this instanceof value)) throw new TypeError(`Class ${classPath} cannot be called without 'new'.`);
      live.build(this, args);
      return undefined;
    }
    // Static members may have these names, and one that was not declared must not be found.
    Reflect.deleteProperty(value, 'name');
    Reflect.deleteProperty(value, 'length');
    if (parent) {
      Object.setPrototypeOf(value, parent);
      Object.setPrototypeOf(value.prototype, parent.prototype);
    }

    const live: LiveClass = {
      node,
      classPath,
      parent,
      value: value as unknown as Constructable,
      build: (instance, args) => this.#build(live, instance, args),
    };
    register(live);
    return live;
  }

  /** Defines methods and accessors, which are listed among an object's members like fields. */
  #defineFunctions(
    target: object,
    functions: Readonly<Record<string, CodeFunction>>,
    home?: LiveClass,
  ): void {
    for (const [name, code] of Object.entries(functions)) {
      if (home && name === 'constructor') continue;
      const frame = new ReturnData(BlockType.Function, undefined, new Scope(), home);
      const run = this.parseExecutable(code, frame);
      Object.defineProperty(target, ...toProperty(name, run));
    }
  }

  #construct(live: LiveClass, target: Constructable, args: readonly unknown[]): object {
    // A class of the application can only build an object of its own making, so it comes first.
    const hostBase = getHostBase(live);
    const instance = hostBase ? Reflect.construct(hostBase, args, target) : Object.create(target.prototype);
    declareName(instance, '.classPath', live.classPath);
    declareName(instance, '.super', live.parent);
    live.build(instance, args);
    return instance;
  }

  #build(live: LiveClass, instance: object, args: readonly unknown[]): void {
    this.startSteps();
    this.enter();
    const callersThis = this.currentThis;
    this.currentThis = instance;
    try {
      const code = live.node.getFunction('constructor');
      if (code) this.callConstructor(live, code, instance, args);
      else {
        this.#buildParent(live, instance, args);
        this.#setFields(live, instance);
      }
    } finally {
      this.leave();
      this.currentThis = callersThis;
    }
  }

  /**
   * The base comes first, then the fields, then the statements. A leading `super(…)` only marks the place of the
   * base, which always gets the arguments of `new`.
   */
  callConstructor(live: LiveClass, code: CodeFunction, instance: object, args: readonly unknown[]): void {
    const first = code.executable.instructionList.at(0);
    const beginsWithSuper = first?.token.lexeme === 'super';
    if (live.parent && !beginsWithSuper) throw new ExecutionError(code.token, '构造函数里面缺少super');
    const hasSuperCall = beginsWithSuper && first?.opcode === Opcode.CALL_FUNCTION;
    if (hasSuperCall) this.#buildParent(live, instance, args);
    this.#setFields(live, instance);
    const frame = new ReturnData(BlockType.Function, undefined, new Scope(), live);
    this.activate(code, new Scope(), frame, instance, args, hasSuperCall ? 1 : 0);
  }

  #buildParent({ parent }: LiveClass, instance: object, args: readonly unknown[]): void {
    if (parent) getLiveClass(parent)?.build(instance, args);
  }

  /** An initialiser finds the fields before it by their bare names, as the instance is its scope. */
  #setFields(live: LiveClass, instance: object): void {
    for (const [name, field] of Object.entries(live.node.variableMap)) {
      const frame = new ReturnData(BlockType.Function, undefined, instance, live);
      writeProperty(instance, name, this.#resolveField(field.value, frame));
    }
  }

  #resolveField(value: CodeObject | string | undefined, frame: ReturnData): unknown {
    return typeof value === 'string' ? null : this.resolveOperand(value, frame);
  }
}

/** The property that a function defines. A getter and a setter of one name make one property. */
function toProperty(name: string, run: Callable): [string, PropertyDescriptor] {
  const common = { enumerable: true, configurable: true };
  if (name.startsWith(GETTER_PREFIX)) return [name.slice(GETTER_PREFIX.length), { ...common, get: run }];
  if (name.startsWith(SETTER_PREFIX)) return [name.slice(SETTER_PREFIX.length), { ...common, set: run }];
  return [name, { ...common, value: run, writable: true }];
}

/** Replaces what is there, accessors too; a property that can't be replaced is written. */
function bind(owner: object, name: string, value: unknown): void {
  const property = { value, writable: true, enumerable: true, configurable: true };
  if (!Reflect.defineProperty(owner, name, property)) writeProperty(owner, name, value);
}
