import type { Token } from '../Token';
import type { CodeObject } from './CodeObject';

/** What a block belongs to. It decides where `return`, `break` and `continue` stop. */
export const BlockType = {
  None: 0,
  Block: 1,
  Function: 2,
  If: 3,
  ForBegin: 4,
  ForLoop: 5,
  For: 6,
  Forin: 7,
  While: 8,
  Switch: 9,
} as const;
export type BlockType = (typeof BlockType)[keyof typeof BlockType];

export const Opcode = {
  VAR: 0,
  CALL_IF: 1,
  CALL_FOR: 2,
  CALL_FORSIMPLE: 3,
  CALL_FORIN: 4,
  CALL_WHILE: 5,
  CALL_SWITCH: 6,
  CALL_TRY: 7,
  CALL_FUNCTION: 8,
  THROW: 9,
  RESOLVE: 10,
  RET: 11,
  BREAK: 12,
  CONTINUE: 13,
  NEW: 14,
  Typeof: 15,
  Delete: 16,
} as const;
export type Opcode = (typeof Opcode)[keyof typeof Opcode];

/** One statement. */
export class Instruction {
  constructor(
    readonly opcode: Opcode,
    /** The statement's node; for `VAR` the declared name, for a bare `return` nothing. */
    readonly value: CodeObject | string | undefined,
    readonly token: Token,
  ) {}
}

/** A block of statements. */
export class Executable {
  readonly instructionList: Instruction[] = [];

  constructor(
    readonly type: BlockType,
    /** The block it is written in; the body of a function has none. */
    readonly parent?: Executable,
  ) {}

  addInstruction(instruction: Instruction): void {
    this.instructionList.push(instruction);
  }
}
