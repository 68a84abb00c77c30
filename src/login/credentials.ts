import { readLoginInfo, updateLoginInfo } from '../core/data/session';

/** What a service answers when it has found out who the player is. */
export interface Credentials {
  token?: string;
  openId?: string;
  username?: string;
}

export function keepCredentials({ token, openId, username }: Credentials): void {
  const info = readLoginInfo();
  const id = openId || info.openId;
  updateLoginInfo({ token: token || info.token, openId: id, username: username || id });
}
