/** A function that is called on its owner. The event says what it is called with. */
// biome-ignore lint/suspicious/noExplicitAny: the arguments are agreed between the event's sender and its listeners
export type Listener<Owner = any> = (this: Owner, ...args: any[]) => void;

/** One registration on the event bus. */
export class Delegate {
  constructor(
    readonly listener: Listener,
    /** Handed to the listener before the event's own arguments. */
    readonly argArray: readonly unknown[],
    /** Leaves the bus when its event is next triggered. */
    public isOnce: boolean,
  ) {}
}
