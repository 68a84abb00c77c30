import { Lexer } from './Lexer';
import { Parser } from './parser/Parser';
import { Runtime } from './runtime/Runtime';
import { ExecutionError, ParserError } from './ScriptError';

/**
 * Runs a script on a global object, and gives an instance of its main class, or the class itself without
 * `autoNew`.
 */
function run(code: string, mainClassPath: string, globalObject: object, autoNew = true): object {
  const runtime = new Runtime(globalObject);
  runtime.regedit(code);
  const mainClass = runtime.run(mainClassPath);
  return autoNew ? new mainClass() : mainClass;
}

const interpreter = { run, Lexer, Parser, Runtime, ParserError, ExecutionError };

declare global {
  /** The interpreter, as the application and its scripts reach it. */
  var ks: typeof interpreter;
}

globalThis.ks = interpreter;
