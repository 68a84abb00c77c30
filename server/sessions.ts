import type { Account } from './accounts';
import type { Feature } from './feature';
import { Refusal, type Who } from './requests';
import type { GameServer } from './server';

/** How a player gets the token for the gate. */
export const sessions: Feature = {
  services: {
    /** A player without a code is a guest: the one whom the browser remembers, or else a new one. */
    'auth/login': ({ server, cookie: { token }, body: { authCode, isNew } }) => {
      const { accounts, settings } = server;
      if (!authCode) {
        // Only the page itself says so: who follows a link to here is shown no token that matters.
        const known = isNew === false && token && accounts.ownerOf(token);
        return known ? answerOf(known, token) : guestSession(server);
      }
      if (!settings.debugIds || typeof authCode !== 'string') throw new Refusal('登录方式不支持');
      return session({ server, account: accounts.find(authCode) ?? accounts.register(authCode) });
    },

    /** A web page says who plays after each login, so that the cookie never runs out, and nobody after a logout. */
    'auth/remember': ({ server, cookie, body: { token } }) => {
      if (token !== '' && !server.accounts.ownerOf(token)) throw new Refusal('请重新登录');
      cookie.keep(String(token));
      return { result: 0, errorMsg: '' };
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
  const addToken = () => server.accounts.addToken(account);
  const isNew = account.tokenDigests.length === 0;
  return answerOf(account, isNew ? server.commit(account, addToken) : addToken());
}

const answerOf = ({ username }: Account, token: string) => ({
  result: 0,
  errorMsg: '',
  data: { token, openId: username, username },
});
