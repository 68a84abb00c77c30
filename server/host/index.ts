import { fileURLToPath } from 'node:url';
import type { Feature } from '../feature';
import { Files } from '../files';
import { Refusal } from '../requests';
import { session } from '../sessions';

/** `/host.html` holds the game as the host's page does, and takes its payments without any money. */
export const hostPage = new Files(fileURLToPath(new URL('page', import.meta.url)));

/** What that page asks: who plays, and to note a payment. The game logs in with the pair that the page gives it. */
export const host: Feature = {
  services: {
    'host/enter': ({ server, body }) => server.hostPlayers.enter(body.openId, body.openKey),

    'host/pay': ({ server, body }) => {
      const account = server.hostPlayers.find(body.openId, body.openKey);
      if (!account) throw new Refusal('请刷新页面后重试');
      server.orders.pay(account, Number(body.n));
      return { errorMsg: '' };
    },

    'auth/qq': ({ server, body }) => {
      const account = server.hostPlayers.admit(body.openId, body.openKey);
      if (!account) throw new Refusal('请重新登录');
      return session({ server, account });
    },
  },
};
