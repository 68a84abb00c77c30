import { LogUtil } from '../core/log/LogUtil';
import { contain, host, type PendingReply } from '../engine';
import type { Answer } from './ISdk';

/** Milliseconds. */
const TIMEOUT = 5000;

/**
 * Sends a request and answers once, whatever happens. A reply that is no success counts as none: the caller hears of
 * it when the time is up, so that nobody asks a struggling server again at once.
 */
export function sendRequest<T>(
  method: 'GET' | 'POST',
  address: string,
  body: object | null,
  answer?: Answer<T> | null,
): void {
  let isAnswered = false;
  const answerOnce: Answer<T> = (code, reply) => {
    if (isAnswered) return;
    isAnswered = true;
    if (answer) contain('answer to a request', () => answer(code, reply));
  };

  let request: PendingReply;
  try {
    const url = encodeURI(address);
    if (method === 'POST') LogUtil.log('post url:', url);
    const headers: Record<string, string> = {};
    if (host.isNative) headers['Accept-Encoding'] = 'gzip,deflate';
    if (method === 'POST') headers['Content-Type'] = 'application/json';
    request = host.request({ url, method, headers, body: body ? JSON.stringify(body) : undefined });
  } catch (error) {
    LogUtil.log('httpPost fail:', error);
    answerOnce(1, null);
    return;
  }

  const watchdog = host.setTimer(() => {
    answerOnce(-1, null);
    request.abort();
  }, TIMEOUT);
  const receive = async () => {
    const { ok, text } = await request.reply;
    if (!ok) return;
    host.clearTimer(watchdog);
    const reply = parse<T>(text);
    if (reply === undefined) answerOnce(-1, null);
    else {
      LogUtil.log(method === 'POST' ? 'httpPost succ' : 'httpGet succ');
      answerOnce(0, reply);
    }
  };
  // A broken connection is left to the watchdog, like any other reply that is none.
  receive().catch((error) => !isAnswered && LogUtil.warn('no reply:', error));
}

function parse<T>(text: string): T | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
