import { contain } from '../../engine';
import { Delegate, type Listener } from './Delegate';

/**
 * The event bus, for everything that is no server data: an effect to play, a dialog that closed. Listeners run
 * at once, within `trigger`.
 *
 *     onEnable()  { appContext.listenerMgr.add(ListenerEnum.BROADCAST, this, this.scroll); }
 *     onDisable() { appContext.listenerMgr.removeAll(this); }
 */
export class ListenerManager {
  /** Owners of one event stand in the order in which they came to it. Empty lists are never kept. */
  readonly #events = new Map<string, Map<object, Delegate[]>>();

  add<Owner extends object>(
    event: string,
    owner: Owner,
    listener: Listener<Owner>,
    ...bound: unknown[]
  ): void {
    this.#add(event, owner, listener, bound, false);
  }

  /** Registers for the next trigger only. */
  addOnce<Owner extends object>(
    event: string,
    owner: Owner,
    listener: Listener<Owner>,
    ...bound: unknown[]
  ): void {
    this.#add(event, owner, listener, bound, true);
  }

  has<Owner extends object>(event: string, owner: Owner, listener: Listener<Owner>): boolean {
    return isComplete(event, owner, listener) && this.#find(event, owner, listener) !== undefined;
  }

  /** Removes what matches; an argument left out matches everything. */
  remove(event?: string | null, owner?: object | null, listener?: Listener | null, onlyOnce = false): void {
    const matches = (delegate: Delegate) =>
      (!listener || delegate.listener === listener) && (!onlyOnce || delegate.isOnce);

    for (const [name, owners] of event ? this.#eventNamed(event) : [...this.#events]) {
      for (const [key, delegates] of [...owners]) {
        if (owner && key !== owner) continue;
        this.#keep(
          name,
          key,
          delegates.filter((delegate) => !matches(delegate)),
        );
      }
    }
  }

  removeAll(owner: object): void {
    if (owner) this.remove(null, owner);
  }

  /** Whether anybody was listening. */
  trigger(event: string, ...args: unknown[]): boolean {
    if (!event) {
      console.error('Listener type is null!');
      return false;
    }
    // A snapshot: listeners may add, remove and trigger as they like without changing who is called now.
    const calls: Array<[object, Delegate]> = [];
    for (const [owner, delegates] of [...(this.#events.get(event) ?? [])]) {
      for (const delegate of delegates) calls.push([owner, delegate]);
      this.#keep(
        event,
        owner,
        delegates.filter((delegate) => !delegate.isOnce),
      );
    }
    for (const [owner, { listener, argArray }] of calls) {
      contain(`listener of "${event}"`, () => listener.call(owner, ...argArray, ...args));
    }
    return calls.length > 0;
  }

  #add(event: string, owner: object, listener: Listener, bound: unknown[], isOnce: boolean): void {
    if (!isComplete(event, owner, listener)) return;
    const present = this.#find(event, owner, listener);
    if (present) {
      present.isOnce = isOnce;
      console.error('Listener is already exist!');
      return;
    }
    const others = this.#events.get(event)?.get(owner) ?? [];
    this.#keep(event, owner, [...others, new Delegate(listener, bound, isOnce)]);
  }

  #find(event: string, owner: object, listener: Listener): Delegate | undefined {
    return this.#events
      .get(event)
      ?.get(owner)
      ?.find((delegate) => delegate.listener === listener);
  }

  #eventNamed(event: string): Array<[string, Map<object, Delegate[]>]> {
    const owners = this.#events.get(event);
    return owners ? [[event, owners]] : [];
  }

  #keep(event: string, owner: object, delegates: Delegate[]): void {
    const owners = this.#events.get(event) ?? new Map<object, Delegate[]>();
    if (delegates.length > 0) owners.set(owner, delegates);
    else owners.delete(owner);
    if (owners.size > 0) this.#events.set(event, owners);
    else this.#events.delete(event);
  }
}

function isComplete(event: string, owner: object, listener: Listener): boolean {
  const missing = (!event && 'Listener type') || (!owner && 'Caller type') || (!listener && 'Listener');
  if (missing) console.error(`${missing} is null!`);
  return !missing;
}
