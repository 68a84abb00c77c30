import { fileURLToPath } from 'node:url';
import { Files } from '../files';
import { Refusal } from '../requests';
import type { GameServer } from '../server';

/** `/host.html` holds the game as the host's page does, and takes its payments without any money. */
export const hostPage = new Files(fileURLToPath(new URL('page', import.meta.url)));

/** What that page asks: who plays, and to note a payment. */
export function hostService(server: GameServer, path: string, body: Record<string, unknown>) {
  const { openId, openKey, n } = body;
  if (path === 'enter') return server.hostPlayers.enter(openId, openKey);
  const account = server.hostPlayers.find(openId, openKey);
  if (path !== 'pay' || !account) return { errorMsg: '请刷新页面后重试' };
  try {
    server.orders.pay(account, Number(n));
    return { errorMsg: '' };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { errorMsg: error.message };
  }
}
