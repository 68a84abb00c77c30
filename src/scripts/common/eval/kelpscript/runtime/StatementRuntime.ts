/*
 * Runs parsed statements against a chain of frames. A function value leads into `activate`, which
 * runs the body through `executable`, and that hands each instruction to `exeInstruction`, whose
 * handlers open child frames and call `executable` again for nested blocks. `return`, `break` and
 * `continue` are not exceptions: they set flags on the frames from the current one outwards, and
 * the loops over instructions and passes read these flags to stop. The receiver, `currentThis`, is
 * shared by the whole runtime, so a call swaps it and must put it back.
 */
import { ExecutionError } from '../ScriptError';
import {
  BlockType,
  type CodeCallFunction,
  type CodeDelete,
  type CodeFor,
  type CodeForIn,
  type CodeForSimple,
  CodeFunction,
  type CodeIf,
  type CodeNew,
  type CodeObject,
  type CodeSwitch,
  type CodeThrow,
  type CodeTry,
  type CodeTypeof,
  type CodeWhile,
  type Executable,
  type Instruction,
  Opcode,
  type TempCondition,
} from '../tree';
import { ExpressionRuntime, explainOverflow } from './ExpressionRuntime';
import { ReturnData } from './ReturnData';
import { declareName, type NameHolder, Scope } from './Scope';
import { type Callable, looselyEqual } from './values';

/**
 * Switch is not among them, so a `break` inside a case marks the frames out to the surrounding
 * loop and ends that loop.
 */
const loops: readonly BlockType[] = [BlockType.For, BlockType.Forin, BlockType.While];

/** Runs blocks, statements and functions. */
export abstract class StatementRuntime extends ExpressionRuntime {
  /**
   * Makes a function value. It keeps its parameters and local names as its own properties, so they stay from
   * one call to the next, and a call within a call shares them.
   */
  parseExecutable(code: CodeFunction, frame: ReturnData): Callable {
    // Inside `run`, `this` is the receiver of the script's call, so the runtime needs a name of
    // its own.
    const runtime = this;
    // A method has no `prototype`, and no `arguments` or `caller` of its own, that names could run into.
    const { run } = {
      run(this: unknown, ...args: unknown[]): unknown {
        // `run` is passed as its own context: parameters and locals are declared on the function
        // object itself.
        return runtime.activate(code, run, frame, this, args);
      },
    };
    // Names are looked up among the function's own properties. Left in place, these two would
    // answer for a script's bare `name` or `length` before an outer frame, a field or a global
    // could.
    Reflect.deleteProperty(run, 'name');
    Reflect.deleteProperty(run, 'length');
    return run;
  }

  /** Runs a function's body, or what is left of it from a statement on. */
  protected activate(
    { paramNames, values, executable }: CodeFunction,
    context: NameHolder,
    definingFrame: ReturnData,
    receiver: unknown,
    args: readonly unknown[],
    from = 0,
  ): unknown {
    this.startSteps();
    this.enter();
    // Defaults are worked out after the switch of receiver, so `this` in them is the new one. They
    // run in the defining frame and do not see the other parameters as names of a frame.
    const callersThis = this.currentThis;
    this.currentThis = receiver;
    try {
      paramNames.forEach((name, position) => {
        // Scripts rely on it: 0, false and '' count as not given.
        declareName(context, name, args[position] || this.resolveOperand(values[position], definingFrame));
      });
      // The parent is the frame where the function was written, not that of its caller. This makes
      // outer names visible, and lets `super` find the class at the outermost frame.
      const frame = new ReturnData(BlockType.Function, definingFrame, context);
      this.executable(executable, frame, from);
      return frame.value;
    } catch (error) {
      throw explainOverflow(error);
    } finally {
      // Runs on errors too, so a `catch` in a calling script function goes on with its own `this`.
      this.leave();
      this.currentThis = callersThis;
    }
  }

  /** Runs a block's instructions until something ends the frame. */
  executable(block: Executable, frame: ReturnData, from = 0): void {
    const { instructionList } = block;
    // The flags are read before each instruction. A nested statement that ends something has
    // marked this frame as well, so the rest of the block is skipped without any result being
    // passed back.
    for (let position = from; position < instructionList.length && !frame.isStopped; position++) {
      this.exeInstruction(instructionList[position], frame);
    }
  }

  exeInstruction({ opcode, value, token }: Instruction, frame: ReturnData) {
    this.step(token);
    switch (opcode) {
      case Opcode.VAR:
        return this.processVar(value as string, frame);
      case Opcode.CALL_IF:
        return this.processCallIf(value as CodeIf, frame);
      case Opcode.CALL_FOR:
        return this.processCallFor(value as CodeFor, frame);
      case Opcode.CALL_FORSIMPLE:
        return this.processCallForSimple(value as CodeForSimple, frame);
      case Opcode.CALL_FORIN:
        return this.processCallForIn(value as CodeForIn, frame);
      case Opcode.CALL_WHILE:
        return this.processCallWhile(value as CodeWhile, frame);
      case Opcode.CALL_SWITCH:
        return this.processCallSwitch(value as CodeSwitch, frame);
      case Opcode.CALL_TRY:
        return this.processTry(value as CodeTry, frame);
      case Opcode.CALL_FUNCTION:
        return this.processCallFunction(value as CodeCallFunction | CodeFunction, frame);
      case Opcode.THROW:
        return this.processThrow(value as CodeThrow, frame);
      case Opcode.RESOLVE:
        return this.processResolve(value as CodeObject, frame);
      case Opcode.RET:
        return this.processReturn(value as CodeObject | undefined, frame);
      case Opcode.BREAK:
        return this.processBreak(value as CodeObject, frame);
      case Opcode.CONTINUE:
        return this.processContinue(value as CodeObject, frame);
      case Opcode.NEW:
        return this.processNew(value as CodeNew, frame);
      case Opcode.Typeof:
        return this.processTypeof(value as CodeTypeof, frame);
      case Opcode.Delete:
        return this.processDelete(value as CodeDelete, frame);
    }
  }

  processVar(name: string, frame: ReturnData): void {
    // Null rather than undefined matters: assignment passes over a name that holds undefined.
    // After `var x` in an inner block, `x = 2` stays there, and an outer `x` of 1 keeps its value.
    declareName(frame.context, name, null);
  }

  processCallIf(code: CodeIf, frame: ReturnData): void {
    if (this.processCondition(code.If, BlockType.If, frame)) return;
    // `some` stops at the first condition that holds, so later ones are not even evaluated.
    if (code.elseIf.some((condition) => this.processCondition(condition, BlockType.If, frame))) return;
    if (code.Else) this.executable(code.Else.executable, new ReturnData(BlockType.If, frame));
  }

  /**
   * The condition is resolved in the surrounding frame, the block in a new one. True means that
   * the branch was taken, even if a `return` or `break` cut it short.
   */
  processCondition({ allow, executable }: TempCondition, type: BlockType, frame: ReturnData): boolean {
    if (!this.resolveOperand(allow, frame)) return false;
    this.executable(executable, new ReturnData(type, frame));
    return true;
  }

  /** All passes share one frame, so a name declared in the body is the same one each time. */
  processCallFor(code: CodeFor, parent: ReturnData): void {
    const frame = new ReturnData(BlockType.For, parent);
    if (code.beginExecutable) this.executable(code.beginExecutable, frame);
    while (!code.condition || this.resolveOperand(code.condition, frame)) {
      this.step();
      this.executable(code.blockExecutable, frame);
      if (frame.isBreak || frame.isOver) return;
      // The frame serves the next pass too. With the flag still set, `executable` would skip the
      // loop step and every later body, and the counter would stand still.
      frame.isContinue = false;
      if (code.loopExecutable) this.executable(code.loopExecutable, frame);
    }
  }

  processCallForSimple(code: CodeForSimple, parent: ReturnData): void {
    const first = this.resolveOperand(code.begin, parent);
    const last = this.resolveOperand(code.finished, parent);
    const step = code.step ? this.resolveOperand(code.step, parent) : 1;
    if (typeof first !== 'number') throw new ExecutionError(undefined, 'forsimple 初始值必须是number');
    if (typeof last !== 'number') throw new ExecutionError(undefined, 'forsimple 最大值必须是number');
    if (typeof step !== 'number') throw new ExecutionError(undefined, 'forsimple Step必须是number');
    // It would never arrive.
    if (first <= last && !(step > 0)) throw new ExecutionError(undefined, 'forsimple Step必须大于0');

    // The end is included: 1 to 5 by 2 gives 1, 3, 5. Fractions add up inexactly: 0 to 0.3 by 0.1
    // stops after 0.2, since the next sum is slightly above 0.3. The script's variable is a copy,
    // so assigning to it does not move the counter.
    for (let counter = first; counter <= last; counter += step) {
      if (!this.#runPass(code.blockExecutable, BlockType.For, parent, code.identifier, counter)) return;
    }
  }

  processCallForIn(code: CodeForIn, parent: ReturnData): void {
    const object = this.resolveOperand(code.loopObject, parent);
    // `Object` turns null and undefined into an empty object, which gives no passes. Inherited
    // enumerable keys are listed too, among them the methods of script classes.
    for (const key in Object(object)) {
      if (!this.#runPass(code.executable, BlockType.Forin, parent, code.identifier, key)) return;
    }
  }

  /** One pass with a frame and a variable of its own. False when it has ended the loop. */
  #runPass(block: Executable, type: BlockType, parent: ReturnData, name: string, value: unknown): boolean {
    this.step();
    const context = new Scope();
    declareName(context, name, value);
    const frame = new ReturnData(type, parent, context);
    this.executable(block, frame);
    // `isContinue` needs no clearing here, because the frame is dropped after the pass.
    return !frame.isBreak && !frame.isOver;
  }

  processCallWhile({ while: { allow, executable } }: CodeWhile, parent: ReturnData): void {
    for (;;) {
      this.step();
      // The condition has a frame of its own around the body's, so a name first assigned in the
      // condition is found by the body. Both are new in each pass. A `break` marks frames up to
      // the body's, the nearest loop frame.
      const condition = new ReturnData(BlockType.While, parent);
      if (!this.resolveOperand(allow, condition)) return;
      const body = new ReturnData(BlockType.While, condition);
      this.executable(executable, body);
      if (body.isBreak || body.isOver) return;
    }
  }

  /** Every case with a fitting value runs, and none runs on into the next. */
  processCallSwitch(code: CodeSwitch, parent: ReturnData): void {
    const value = this.resolveOperand(code.condition, parent);
    const frame = new ReturnData(BlockType.Switch, parent);
    let hasRun = false;
    for (const { allow = [], executable } of code.cases) {
      if (!allow.some((one) => looselyEqual(this.resolveOperand(one, parent), value))) continue;
      hasRun = true;
      this.executable(executable, frame);
      // The cases share this frame. Once it is stopped, the values of later cases must not be
      // evaluated, as they may have effects.
      if (frame.isStopped) return;
    }
    if (!hasRun && code.default) this.executable(code.default.executable, frame);
  }

  processTry(code: CodeTry, parent: ReturnData): void {
    try {
      // A `return` or `break` in here only sets flags and so does not reach the `catch`. Errors of
      // the runtime itself do, just like values that a script throws.
      this.executable(code.tryExecutable, new ReturnData(BlockType.Block, parent));
    } catch (error) {
      const context = new Scope();
      declareName(context, code.identifier, error);
      this.executable(code.catchExecutable, new ReturnData(BlockType.Block, parent, context));
    }
  }

  processCallFunction(code: CodeCallFunction | CodeFunction, frame: ReturnData): void {
    const called = this.resolveOperand(code, frame);
    // For a plain call, resolving has already done the work. A function written in place resolves
    // to a function value, which is then called here with the global object as receiver.
    if (!(code instanceof CodeFunction)) return;
    const args = code.parameters.map((parameter) => this.resolveOperand(parameter, frame));
    Reflect.apply(called as Callable, this.g, args);
  }

  processThrow({ obj }: CodeThrow, frame: ReturnData): never {
    throw this.resolveOperand(obj, frame);
  }

  processResolve(code: CodeObject, frame: ReturnData): void {
    this.resolveOperand(code, frame);
  }

  processReturn(code: CodeObject | undefined, frame: ReturnData): void {
    // The value is resolved before any frame is marked, so an error in it leaves the flags
    // untouched.
    this.invokeReturnValue(this.resolveOperand(code, frame), frame);
  }

  processBreak(code: CodeObject, frame: ReturnData): void {
    this.invokeBreak(code, frame);
  }

  processContinue(code: CodeObject, frame: ReturnData): void {
    this.invokeContinue(code, frame);
  }

  processNew(code: CodeNew, frame: ReturnData): void {
    this.resolveOperand(code, frame);
  }

  processTypeof(code: CodeTypeof, frame: ReturnData): void {
    this.resolveOperand(code, frame);
  }

  processDelete(code: CodeDelete, frame: ReturnData): void {
    this.resolveOperand(code, frame);
  }

  invokeReturnValue(value: unknown, frame: ReturnData): void {
    let next = frame;
    // For a `return` in an `if` inside a `for`, the frames of both blocks are marked on the way,
    // then the function's, which also takes the value. The walk goes no further, so the code
    // around the function carries on.
    while (next.blockType !== BlockType.Function && next.parent) {
      next.isOver = true;
      next = next.parent;
    }
    next.isOver = true;
    next.value = value;
  }

  invokeBreak(code: CodeObject, frame: ReturnData): void {
    const frames = framesToLoop(frame, (type) => this.isSupportBreak(type));
    // The frames are collected first and marked afterwards, so without a loop the error leaves
    // none of them half stopped.
    if (!frames) throw new ExecutionError(code.token, 'this block is not support break');
    for (const one of frames) one.isBreak = true;
  }

  invokeContinue(code: CodeObject, frame: ReturnData): void {
    const frames = framesToLoop(frame, (type) => this.isSupportContinue(type));
    if (!frames) throw new ExecutionError(code.token, 'this block is not support continue');
    // Marking the blocks in between skips the rest of each of them, while the loop itself treats
    // the flag as the end of one pass.
    for (const one of frames) one.isContinue = true;
  }

  isSupportBreak(type: BlockType): boolean {
    return loops.includes(type);
  }

  isSupportContinue(type: BlockType): boolean {
    return loops.includes(type);
  }
}

/**
 * The frames from the current one out to the nearest loop. The way leads through functions to where they were
 * written, so a function that is handed to another can end the loop around it.
 */
function framesToLoop(frame: ReturnData, isLoop: (type: BlockType) => boolean): ReturnData[] | undefined {
  const frames: ReturnData[] = [];
  for (let next: ReturnData | undefined = frame; next; next = next.parent) {
    frames.push(next);
    // The loop's own frame is the last in the list, as the loop reads its flags there.
    if (isLoop(next.blockType)) return frames;
  }
  return undefined;
}
