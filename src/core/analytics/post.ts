import type { AnalyticsAddress } from '../config/PipData';
import { LoadStatics } from '../LoadStatics';

/** Words for the log, which is searched for them as they stand. */
export interface Wording {
  /** Each is followed by what is sent. */
  before?: readonly string[];
  /** These are followed by the address. */
  target?: string;
  success: string | readonly string[];
  failure: string;
}

/** Empty before the server list has come, or when it names none. */
export const addressOf = (key: AnalyticsAddress): string =>
  appContext.configHelper?.getGameConfigData()?.pipData?.[key] ?? '';

export const userName = (): string | null => appContext.userHelper.myUserName ?? null;

/** The usual body: records, and whose they are. */
export const ofPlayer = (events: readonly object[]) => ({
  userId: userName(),
  events,
  ab: LoadStatics.userTag,
});

/** Nobody waits for a report. `onTaken` runs when the backend has acknowledged it. */
export function post(address: string, body: object, words: Wording, onTaken?: () => void): void {
  for (const line of words.before ?? []) console.log(line, body);
  if (words.target) console.log(words.target, address);
  const onAnswer = (code: number, result: unknown) => {
    if (code !== 0 || result === null || result === undefined) {
      console.warn(`${words.failure} url:`, address, 'code:', code, 'result:', result);
      return;
    }
    onTaken?.();
    for (const line of [words.success].flat()) console.log(line, address);
  };
  // An empty address would mean the page itself.
  if (address) appContext.sdk.wxRequestPost(address, body, onAnswer);
  else onAnswer(1, null);
}
