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

/** Changes fields of the login record and keeps it for the next run. */
export function updateLoginInfo(changes: LoginInfo): void {
  loginInfoContainer()?.write({ ...readLoginInfo(), ...changes }, host.now());
}

/** Each start of the login begins with this: another page may have logged in or out meanwhile. */
export function recallLogin(): void {
  const container = loginInfoContainer();
  if (container instanceof LoginInfoContainer) container.recall();
}

export function hasSession(): boolean {
  const { username, token } = readLoginInfo();
  return StringExtension.validString(username) && StringExtension.validString(token);
}
