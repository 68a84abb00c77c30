import type { Token } from '../Token';

export type Prefix = '!' | '!!' | '-';

/**
 * The base of every node of the syntax tree.
 *
 * Its fields are set by assignment: defining them, as class fields are, costs more than the rest of the parse
 * once a dozen subclasses share the definition.
 */
export class CodeObject {
  /** What the operand was written with. It is applied to the value once that is known. */
  declare prefix: Prefix | undefined;
  /** Where errors of this node are reported. */
  declare readonly token: Token | undefined;

  constructor(token?: Token) {
    this.prefix = undefined;
    this.token = token;
  }

  get not(): boolean {
    return this.prefix === '!';
  }

  get doubleNot(): boolean {
    return this.prefix === '!!';
  }

  get negative(): boolean {
    return this.prefix === '-';
  }
}
