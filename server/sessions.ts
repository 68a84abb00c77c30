import type { Feature } from './feature';
import { Refusal, type Who } from './requests';

/** How a player gets the token for the gate. */
export const sessions: Feature = {
  services: {
    /** A player without a code is a new guest. */
    'auth/login': ({ server, body: { authCode } }) => {
      const { accounts, settings } = server;
      if (!authCode) return session({ server, account: accounts.register() });
      if (!settings.debugIds || typeof authCode !== 'string') throw new Refusal('登录方式不支持');
      return session({ server, account: accounts.find(authCode) ?? accounts.register(authCode) });
    },
  },
};

/** The answer of every service that has found out who the player is. */
export function session({ server, account }: Who) {
  const { username } = account;
  const token = server.accounts.renewToken(account);
  server.save();
  return { result: 0, errorMsg: '', data: { token, openId: username, username } };
}
