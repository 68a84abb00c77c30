import type { Token } from './Token';

/** An error that says where in the script it happened, as far as that is known. */
abstract class ScriptError extends Error {
  constructor(name: string, token: Token | undefined, text: string) {
    super(token ? `${position(token)}\n\t${text}` : text);
    this.name = name;
  }
}

/** The script can't be understood. */
export class ParserError extends ScriptError {
  constructor(token: Token | undefined, text: string) {
    super('脚本解析错误', token, text);
  }
}

/** The script did something that can't be done. */
export class ExecutionError extends ScriptError {
  constructor(token: Token | undefined, text: string) {
    super('脚本执行错误', token, text);
  }
}

function position({ line, index, name, lexeme }: Token): string {
  return ` 行数:${line + 1}  列数:${index}  标记:${name}  关键字[${lexeme}]`;
}
