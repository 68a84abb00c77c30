import type { LoginInfo } from './LoginInfo';
import { WxStorageDataContainer } from './WxStorageDataContainer';

/**
 * The login record. All open pages of the game share the stored one, and each keeps its own player until its login
 * starts anew: then the stored player counts, so that none is lost.
 */
export class LoginInfoContainer extends WxStorageDataContainer<LoginInfo> {
  /** The stored text as this page knows it. */
  #known = '';

  /** For each start of the login. When somebody has emptied the storage, the page keeps its player. */
  recall(): void {
    const stored = super.load();
    if (stored && stored !== this.#known) this.forget();
  }

  protected override load(): string {
    this.#known = super.load();
    return this.#known;
  }

  /** What another page has stored meanwhile stays: this page may only be slow to hear of its own login. */
  protected override save(text: string): void {
    const stored = super.load();
    if (stored && stored !== this.#known) return;
    this.#known = text;
    super.save(text);
  }
}
