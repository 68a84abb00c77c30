import type { LoginCookie } from './LoginCookie';
import { Refusal } from './requests';
import type { GameServer } from './server';

const BODY_LIMIT = 64 * 1024;

export type Body = Record<string, unknown>;

/** One request under `/api/`. */
export interface ServiceCall {
  server: GameServer;
  /** What follows the service's own path. */
  rest: string;
  query: URLSearchParams;
  cookie: LoginCookie;
  /** The body as it came. */
  text: string;
  /** The body as a flat record; to read one that is none refuses the request. */
  readonly body: Body;
}

/** By path; one that ends with a slash takes all below it that has no service of its own. The result goes as JSON. */
export type Services = Record<string, (call: ServiceCall) => unknown>;

/**
 * Asks a service behind the addresses of the server list. The client takes any status but 200 for a time-out, so a
 * `Refusal` is said in the answer itself.
 */
export function askService(
  server: GameServer,
  services: Services,
  address: string,
  text: string,
  cookie: LoginCookie,
): unknown {
  const [path, query] = address.split('?');
  const [known] = Object.keys(services)
    .filter((key) => key === path || (key.endsWith('/') && path.startsWith(key)))
    .sort((a, b) => b.length - a.length);
  try {
    if (!known) throw new Refusal('功能暂未开放');
    return services[known]({
      server,
      rest: path.slice(known.length),
      query: new URLSearchParams(query),
      cookie,
      text,
      get body() {
        return parse(text);
      },
    });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { result: error.code, errorMsg: error.message };
  }
}

/** A flat record: no name, code or number is a record itself. */
function parse(text: string): Body {
  const isPlain = (value: unknown) => value === null || typeof value !== 'object';
  try {
    const value = text.length <= BODY_LIMIT ? JSON.parse(text || '{}') : null;
    if (!isPlain(value) && Object.values(value).every(isPlain)) return value;
  } catch {
    // Refused like every other body that is no such record.
  }
  throw new Refusal('请求无效');
}
