import type { Account } from './accounts';
import { hostService } from './host';
import { recharge } from './recharge';
import type { GameServer } from './server';

const BODY_LIMIT = 64 * 1024;

/**
 * The services behind the addresses of the server list. The client takes any status but 200 for a time-out, so a
 * refusal is said in the answer itself.
 */
export function service(server: GameServer, path: string, body: string): unknown {
  // Answered before the body is looked at: reports are only acknowledged, or the client would keep them for ever.
  if (path.startsWith('quib/') || path === 'share/up') return { code: 0 };
  if (path.startsWith('subscribe')) return { data: false };
  if (path === 'real/event') return {};

  const request = body.length <= BODY_LIMIT ? parse(body) : null;
  if (!request) return refused('请求无效');
  if (path === 'auth/login') return login(server, request.authCode);
  if (path === 'auth/qq') return hostLogin(server, request);
  if (path.startsWith('recharge/')) return recharge(server, path.slice('recharge/'.length), request);
  if (path.startsWith('host/')) return hostService(server, path.slice('host/'.length), request);
  return refused('功能暂未开放');
}

/** A player without a code is a new guest. */
function login(server: GameServer, authCode: unknown) {
  if (!authCode) return session(server.accounts.register());
  if (!server.settings.debugIds || typeof authCode !== 'string') return refused('登录方式不支持');
  const known = server.accounts.find(authCode);
  if (known) server.accounts.renewToken(known);
  return session(known ?? server.accounts.register(authCode));
}

/** The page around the game names the player. */
function hostLogin(server: GameServer, { openId, openKey }: Record<string, unknown>) {
  const account = server.hostPlayers.find(openId, openKey);
  if (!account) return refused('请重新登录');
  server.accounts.renewToken(account);
  return session(account);
}

function session({ username, tokens }: Account) {
  return { result: 0, errorMsg: '', data: { token: tokens.at(-1), openId: username, username } };
}

function refused(errorMsg: string) {
  return { result: 400, errorMsg };
}

/** A flat record: no name, code or number is a record itself. */
function parse(body: string): Record<string, unknown> | null {
  const isPlain = (value: unknown) => value === null || typeof value !== 'object';
  try {
    const value = JSON.parse(body || '{}');
    return !isPlain(value) && Object.values(value).every(isPlain) ? value : null;
  } catch {
    return null;
  }
}
