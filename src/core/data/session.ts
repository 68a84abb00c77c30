import { host } from '../../engine';
import { LoginDataKey } from '../enums/LoginDataKey';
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
