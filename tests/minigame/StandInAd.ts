/*
 * Keeps the state of one simulated advertisement and tells its listeners when it loads, fails or
 * closes. The supply given to the constructor decides whether a load or a failure is queued
 * through `later`; with "late" nothing happens until arrive is called. load and show reject as
 * long as nothing has arrived.
 */
import { Listeners } from './strictly';

/** "late" loads when the test says so. */
export type Supply = 'loads' | 'fails' | 'late';

/** A video, banner or interstitial of the stand-in. */
export class StandInAd {
  isLoaded = false;
  isShown = false;
  isDestroyed = false;
  readonly #loads = new Listeners();
  readonly #errors = new Listeners<unknown>();
  readonly #closes = new Listeners<{ isEnded: boolean } | undefined>();
  readonly onLoad = this.#loads.add;
  readonly onError = this.#errors.add;
  readonly onClose = this.#closes.add;
  readonly onResize = new Listeners().add;

  constructor(
    readonly kind: 'video' | 'banner' | 'interstitial',
    readonly adUnitId: string,
    readonly style: object | undefined,
    supply: Supply,
    later: (run: () => void) => void,
  ) {
    // Going through `later` leaves the caller time to add its listeners, since Listeners doesn't
    // repeat an event to those who come afterwards.
    if (supply === 'loads') later(() => this.arrive());
    if (supply === 'fails') later(() => this.fail());
  }

  async load(): Promise<void> {
    if (!this.isLoaded) throw new Error('no advertisement');
  }

  async show(): Promise<void> {
    if (!this.isLoaded || this.isDestroyed) throw new Error('no advertisement');
    this.isShown = true;
  }

  async hide(): Promise<void> {
    this.isShown = false;
  }

  destroy(): void {
    this.isDestroyed = true;
    this.isShown = false;
  }

  // What the platform and the player do.

  arrive(): void {
    this.isLoaded = true;
    this.#loads.tell();
  }

  fail(): void {
    this.#errors.tell({ errCode: 1004 });
  }

  close(isEnded?: boolean): void {
    this.isShown = false;
    // close() hands the listeners undefined, whereas close(false) hands them { isEnded: false }.
    this.#closes.tell(isEnded === undefined ? undefined : { isEnded });
  }
}
