/** How the player logged in last. */
export const LastLoginType = {
  NONE: -1,
  PHONE: 1,
  WECHAT: 2,
  HUAWEI: 3,
} as const;
export type LastLoginType = (typeof LastLoginType)[keyof typeof LastLoginType];

/**
 * The login record, one per installation. It holds the session token: it stays in the app's own storage
 * and is never logged. A record read back from storage holds only the fields that were written to it.
 */
export class LoginInfo {
  /** The platform's login code, to exchange for a token. */
  authCode?: string | null = null;
  /** The account name that the game servers know. */
  username?: string | null = null;
  token?: string | null = null;
  /** When the login began in which the gate changed the token; absent for a token from elsewhere. */
  renewed?: number;
  /** The platform's user id, as the authentication service returns it. */
  openId?: string | null = null;
  lastLoginType?: LastLoginType = LastLoginType.NONE;
  /** When the last request for an SMS code was accepted, in milliseconds; 0 for never. */
  smsSendTime?: number = 0;
}
