import { LogUtil } from '../core/log/LogUtil';
import { contain, host, type PendingReply } from '../engine';
import type { Answer } from './ISdk';

/** Milliseconds. */
const TIMEOUT = 5000;

/**
 * Sends a request and answers once, whatever happens. A reply that is no success counts as none: the caller hears of
 * it after five seconds, so that nobody asks a struggling server again at once. `patience` is for replies that must not
 * get lost on a slow line.
 */
export function sendRequest<T>(
  method: 'GET' | 'POST',
  address: string,
  body: object | null,
  answer?: Answer<T> | null,
  patience = TIMEOUT,
): void {
  const start = host.elapsed();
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

  const giveUp = () => {
    answerOnce(-1, null);
    request.abort();
  };
  const watchdog = host.setTimer(giveUp, patience);
  const receive = async () => {
    const { ok, status, text } = await request.reply;
    if (!ok) throw new Error(`status ${status}`);
    host.clearTimer(watchdog);
    const reply = parse<T>(text);
    if (reply === undefined) answerOnce(-1, null);
    else {
      LogUtil.log(method === 'POST' ? 'httpPost succ' : 'httpGet succ');
      answerOnce(0, reply);
    }
  };
  receive().catch((error) => {
    if (isAnswered) return;
    LogUtil.warn('no reply:', error);
    host.clearTimer(watchdog);
    host.setTimer(giveUp, Math.max(0, start + TIMEOUT - host.elapsed()));
  });
}

function parse<T>(text: string): T | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
