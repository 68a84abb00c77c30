import type { LoginInfo } from './LoginInfo';
import { parse, WxStorageDataContainer } from './WxStorageDataContainer';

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

  /**
   * What another page has stored meanwhile stays: this page may only be slow to hear of its own login. Only a token
   * that the gate has renewed gives way to one of a later login.
   */
  protected override save(text: string): void {
    const stored = super.load();
    if (stored && stored !== this.#known && !isLaterLogin(text, stored)) return;
    this.#known = text;
    super.save(text);
  }
}

/** Whether both are the same player's, and the gate renewed the token of the first one last. */
function isLaterLogin(text: string, other: string): boolean {
  const [login, before] = [text, other].map((record) => parse<LoginInfo>(record) ?? {});
  return login.username === before.username && Number(login.renewed) >= Number(before.renewed);
}
