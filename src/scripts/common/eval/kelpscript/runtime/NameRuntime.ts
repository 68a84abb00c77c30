import { ExecutionError } from '../ScriptError';
import { Calc, type CodeClass, CodeMember, type CodeModule, type CodeObject } from '../tree';
import type { ReturnData } from './ReturnData';
import { declareName, hasName, readName } from './Scope';
import { type Constructable, readProperty, removeProperty, writeProperty } from './values';

/** Where a chain such as `a.b.c` has led. */
interface Place {
  value: unknown;
  /** The object that the last link was read from; it is `this` in a call of the chain. */
  holder: unknown;
  /** The last link that was read. */
  key: unknown;
  /** False if an earlier link had nothing to go on from. */
  isReached: boolean;
}

/** Finds and sets what names and chains of members stand for. */
export abstract class NameRuntime {
  /** What `this` means at the moment, in the whole runtime. */
  currentThis: unknown;
  /** The class that was built last. Its module is searched for names. */
  codeClass?: CodeClass;

  constructor(
    /** The application's global object. */
    readonly g: object,
  ) {}

  abstract resolveOperand(node: CodeObject | undefined, frame: ReturnData): unknown;

  /** A name is looked up in the frames, the current receiver, the module and the globals, in this order. */
  getContextValue(frame: ReturnData, name: string): unknown {
    for (let next: ReturnData | undefined = frame; next; next = next.parent) {
      if (hasName(next.context, name)) return readName(next.context, name);
    }
    const receiver = this.currentThis;
    if (receiver !== null && receiver !== undefined && hasName(receiver, name))
      return readProperty(receiver, name);
    return this.#getSharedValue(name);
  }

  #getSharedValue(name: string): unknown {
    const owner = this.codeClass?.owner;
    return (owner && readProperty(this.#getModule(owner), name)) || readProperty(this.g, name);
  }

  #getModule(module: CodeModule): unknown {
    return readProperty(module.parent ? this.#getModule(module.parent) : this.g, module.value);
  }

  getVariable(member: CodeMember, frame: ReturnData): unknown {
    const value = member.parent ? this.follow(member, frame).value : this.#getNamed(member, frame);
    if (member.calc === Calc.NONE) return value;

    if (typeof value !== 'number') throw new ExecutionError(member.token, '++或者--只能应用于Number类型');
    const isIncrement = member.calc === Calc.PRE_INCREMENT || member.calc === Calc.POST_INCREMENT;
    const next = isIncrement ? value + 1 : value - 1;
    this.setVariable(member, next, frame);
    // Scripts rely on it: `x++` gives the new value, like `++x`.
    return next;
  }

  #getNamed(member: CodeMember, frame: ReturnData): unknown {
    const name = member.value as string;
    const value = this.#getRoot(name, frame);
    // A name that was declared but holds nothing does not hide a global.
    return value === undefined && name !== 'this' ? this.#getSharedValue(name) : value;
  }

  #getRoot(name: string, frame: ReturnData): unknown {
    if (name === 'this') return this.currentThis;
    if (name === 'super') return this.getSuperClass(frame).prototype;
    return this.getContextValue(frame, name);
  }

  /**
   * The base of the class that declares the running code. The receiver's own `.super` would not do: in a chain
   * of three classes the middle one would find itself.
   */
  protected getSuperClass(frame: ReturnData): Constructable {
    let outermost = frame;
    while (outermost.parent) outermost = outermost.parent;
    const { home } = outermost;
    const receiver = this.currentThis;
    const isHome = home && receiver instanceof home.value;
    const found = isHome ? home.parent : readProperty(receiver ?? {}, '.super');
    if (!found) throw new TypeError("'super' needs a class with a base class.");
    return found as Constructable;
  }

  /** Walks a chain from its root. It ends at the first value that has nothing in it, without an error. */
  protected follow(member: CodeMember, frame: ReturnData): Place {
    const links = [member];
    let root = member.parent as CodeObject;
    while (root instanceof CodeMember && root.parent && root.isPlain) {
      links.push(root);
      root = root.parent;
    }
    const isName = root instanceof CodeMember && root.isPlain;
    let value = isName
      ? this.#getRoot((root as CodeMember).value as string, frame)
      : this.resolveOperand(root, frame);
    let holder: unknown;
    let key: unknown;
    while (value && links.length > 0) {
      holder = value;
      key = this.getMemberValue(links.pop() as CodeMember, frame);
      value = readProperty(holder, key);
    }
    return { value, holder, key, isReached: links.length === 0 };
  }

  /** The name of one link, or what the expression between its brackets gives. */
  getMemberValue(member: CodeMember, frame: ReturnData): unknown {
    return typeof member.value === 'string' ? member.value : this.resolveOperand(member.value, frame);
  }

  /** Assigns a value. A missing value removes a member, and the result tells whether it is gone. */
  setVariable(member: CodeMember, value: unknown, frame: ReturnData): unknown {
    if (!member.parent) return this.#setNamed(member.value as string, value, frame);
    const { holder, isReached } = this.follow(member, frame);
    if (!isReached) return undefined;
    // Scripts rely on it: a key expression runs once for the way and once more for the writing.
    const key = this.getMemberValue(member, frame);
    if (value === undefined) return removeProperty(holder, key);
    return writeProperty(holder, key, value);
  }

  /** A bare name never writes to a field or a global: where no frame knows it, it becomes a local. */
  #setNamed(name: string, value: unknown, frame: ReturnData): void {
    let target = frame;
    for (let next: ReturnData | undefined = frame; next; next = next.parent) {
      if (!hasName(next.context, name) || readName(next.context, name) === undefined) continue;
      target = next;
      break;
    }
    declareName(target.context, name, value);
  }
}
