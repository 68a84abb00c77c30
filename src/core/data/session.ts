import { host } from '../../engine';
import { LoginDataKey } from '../enums/LoginDataKey';
import { PlatformUtil } from '../util/PlatformUtil';
import { StringExtension } from '../util/StringExtension';
import type { LoginInfo } from './LoginInfo';
import { LoginInfoContainer } from './LoginInfoContainer';

/** Verdicts on the session of an earlier run. */
export const SESSION_VALID = 10000;
export const SESSION_INVALID = 10400;

export function loginInfoContainer() {
  return appContext.dataRep.getContainer<LoginInfo>(LoginDataKey.LOGIN_INFO);
}

/** The login record; one without fields before the first login. */
export function readLoginInfo(): LoginInfo {
  return loginInfoContainer()?.read() ?? {};
}

/** Changes fields of the login record and keeps it for the next run. Only the gate says when it renewed the token. */
export function updateLoginInfo(changes: LoginInfo): void {
  loginInfoContainer()?.write({ ...readLoginInfo(), renewed: undefined, ...changes }, host.now());
}

/** When this page's login last began. */
let loginStart = 0;

/** Keeps what the gate has answered. Some servers change the token with each login, and outdate the older one. */
export function keepGateLogin(username: string, token: string): void {
  const renewed = token === readLoginInfo().token ? undefined : loginStart;
  updateLoginInfo({ username, token, renewed });
}

/** Milliseconds for an answer that must not get lost, however little room a slow line has while the first files come. */
export const SLOW_LINE = 60_000;

let kept = Promise.resolve();

/**
 * Browsers empty the storage of a page that nobody opens for a week. What stays is a cookie that the server sets: here
 * it is asked to, or with an empty text to take the cookie away. One request waits for the other, or a late answer would
 * bring back a player who has logged out. A player whom the game's address names gets no cookie, for anybody can send
 * such an address.
 */
export function keepInCookie(token: string): void {
  const address = appContext.configHelper.getGameConfigData().pipData?.rememberUrl;
  if (!address || !host.isBrowser || PlatformUtil.isQQH5) return;
  const { sdk } = appContext;
  const ask = (done: () => void) => sdk.wxRequestPost(address, { token }, done, SLOW_LINE);
  kept = kept.then(() => new Promise(ask));
}

/** Each start of the login begins with this: another page may have logged in or out meanwhile. */
export function recallLogin(): void {
  loginStart = host.now();
  const container = loginInfoContainer();
  if (container instanceof LoginInfoContainer) container.recall();
}

export function hasSession(): boolean {
  const { username, token } = readLoginInfo();
  return StringExtension.validString(username) && StringExtension.validString(token);
}
