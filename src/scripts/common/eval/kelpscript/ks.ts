import { Lexer } from './Lexer';
import { LexType } from './LexType';
import { Parser } from './parser/Parser';
import { TempOperator } from './parser/TempOperator';
import { ReturnData } from './runtime/ReturnData';
import { Runtime } from './runtime/Runtime';
import { ExecutionError, ParserError } from './ScriptError';
import { Stack } from './Stack';
import { Token } from './Token';
import { TokenType } from './TokenType';
import * as tree from './tree';
import { Utils } from './Utils';

/**
 * Runs a script on a global object, and gives an instance of its main class, or the class itself without
 * `autoNew`. No code is handed to the host's own compiler, so it works under a strict security policy.
 *
 *     class Main {
 *       constructor() {
 *         var helper = appContext.userHelper;
 *         helper.isRich = function(user: User) { return user.money > 1000000 };
 *       }
 *     }
 *
 * It looks like TypeScript, but has surprises that scripts in use rely on:
 * - A function keeps its parameters and variables from call to call, so recursion overwrites them.
 * - 0, false and '' as arguments count as not given.
 * - `x++` gives the new value. `new`, `typeof` and `delete` take the whole expression behind them.
 * - `&&`, `||` and the bitwise operators bind equally, from left to right.
 * - Fields are read by their bare names, but written only through `this`.
 * - A `break` ends each case of a `switch`, and every case that fits runs.
 * - `for (i = 0, 3)` counts from 0 to 3, both included.
 */
function run(code: string, mainClassPath: string, globalObject: object, autoNew = true): object {
  const runtime = new Runtime(globalObject);
  runtime.regedit(code);
  const mainClass = runtime.run(mainClassPath);
  return autoNew ? new mainClass() : mainClass;
}

const interpreter = {
  ...tree,
  ...{ Token, TokenType, LexType, Stack, Utils },
  ...{ Lexer, Parser, TempOperator, ParserError },
  ...{ run, Runtime, ReturnData, ExecutionError },
};

declare global {
  /** The interpreter, as the application and its scripts reach it. */
  var ks: typeof interpreter;
}

globalThis.ks = interpreter;
