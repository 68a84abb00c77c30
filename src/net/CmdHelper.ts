/*
 * Sorts a code by looking it up in three lists given at construction.
 */
import { ServerType } from './ServerType';

/** Tells which server a result comes from. */
export class CmdHelper {
  constructor(
    private readonly gateCodes: readonly number[],
    private readonly hallCodes: readonly number[],
    private readonly roomCodes: readonly number[],
  ) {}

  getServerType(code: number): ServerType {
    // The first match wins: a code in both the gate and hall lists counts as Gate, and one in no
    // list as All.
    if (this.gateCodes.includes(code)) return ServerType.Gate;
    if (this.hallCodes.includes(code)) return ServerType.Hall;
    if (this.roomCodes.includes(code)) return ServerType.Room;
    return ServerType.All;
  }
}
