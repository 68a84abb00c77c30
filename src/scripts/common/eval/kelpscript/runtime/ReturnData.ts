import type { BlockType } from '../tree';
import type { LiveClass } from './LiveClass';
import { type NameHolder, Scope } from './Scope';

/** A frame: one running block, the names declared in it, and whether something has ended it early. */
export class ReturnData {
  /** What the function returns; only the frames of functions have it. */
  value: unknown;
  /** By `return`. */
  isOver = false;
  isContinue = false;
  isBreak = false;

  constructor(
    readonly blockType: BlockType,
    readonly parent?: ReturnData,
    readonly context: NameHolder = new Scope(),
    /** The class whose member this is the outermost frame of. */
    readonly home?: LiveClass,
  ) {}

  get isStopped(): boolean {
    return this.isOver || this.isBreak || this.isContinue;
  }
}
