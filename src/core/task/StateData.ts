/** What the states of one machine share. Machines extend it with their own fields. */
export class StateData {
  /** False makes the machine finish the state at its next update instead of updating it. */
  needUpdate = true;
  /** The current state is done. */
  finish = false;
  /** How the state ended, for its own `finish` to decide on. */
  result = -1;
  errMsg: string | null = null;

  /** Runs at every switch. */
  reset(): void {
    this.needUpdate = true;
    this.finish = false;
    this.result = -1;
    this.errMsg = null;
  }
}
