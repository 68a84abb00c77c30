import type { Feature } from './feature';
import { Refusal, type Who } from './requests';
import type { GameServer } from './server';

/** How a player gets the token for the gate. */
export const sessions: Feature = {
  services: {
    /** A player without a code is a new guest. */
    'auth/login': ({ server, body: { authCode } }) => {
      const { accounts, settings } = server;
      if (!authCode) return guestSession(server);
      if (!settings.debugIds || typeof authCode !== 'string') throw new Refusal('登录方式不支持');
      return session({ server, account: accounts.find(authCode) ?? accounts.register(authCode) });
    },
  },
};

/** Nobody could ever come back to a guest who got no session. */
function guestSession(server: GameServer) {
  const account = server.accounts.register();
  try {
    return session({ server, account });
  } catch (error) {
    server.accounts.remove(account);
    throw error;
  }
}

/** The answer of every service that has found out who the player is. Only a new one could be lost with the token. */
export function session({ server, account }: Who) {
  const { username, tokenDigests } = account;
  const addToken = () => server.accounts.addToken(account);
  const token = tokenDigests.length === 0 ? server.commit(account, addToken) : addToken();
  return { result: 0, errorMsg: '', data: { token, openId: username, username } };
}
