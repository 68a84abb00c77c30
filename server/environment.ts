/*
 * Turns environment variables into the server's settings, host and port. Each `Kind` pairs the
 * wording for an error with a reader, and `get` applies it to one variable. Unset variables stay
 * undefined unless a default is given here, and the first wrong one throws.
 */
import { SERVER_TAGS } from './release';
import type { Settings } from './settings';

/** What a variable takes, and how its text is read: to undefined when it is wrong. */
type Kind<T> = [takes: string, read: (text: string) => T | undefined];

const anyText: Kind<string> = ['a text', (text) => text];
/**
 * `0` reads as false, which is a value: only undefined means wrong.
 */
const onOrOff: Kind<boolean> = ['1 or 0', (text) => (/^[01]$/.test(text) ? text === '1' : undefined)];
const sixDigits: Kind<string> = ['six digits', (text) => (/^\d{6}$/.test(text) ? text : undefined)];
const userTag: Kind<string> = [SERVER_TAGS.join(' or '), (text) => SERVER_TAGS.find((tag) => tag === text)];

const REVIVE_OFFERS = ['gifts', 'single', 'comeback'] as const;
const reviveOffer: Kind<Settings['revive']> = [
  REVIVE_OFFERS.join(' or '),
  (text) => REVIVE_OFFERS.find((kind) => kind === text),
];

const jsonRecord: Kind<Record<string, unknown>> = [
  'a JSON object',
  (text) => {
    try {
      // The brace is checked first because arrays, numbers and `null` are valid JSON too.
      return text.startsWith('{') ? JSON.parse(text) : undefined;
    } catch {
      return undefined;
    }
  },
];

const within = (low: number, high: number): Kind<number> => [
  `a number from ${low} to ${high}`,
  (text) => (Number(text) >= low && Number(text) <= high ? Number(text) : undefined),
];

const upTo = (high: number): Kind<number> => [
  `a whole number from 0 to ${high}`,
  (text) => (/^\d+$/.test(text) && Number(text) <= high ? Number(text) : undefined),
];

/** The settings of `npm start`, as the README lists them. A wrong value throws the line that says so. */
export function readEnvironment(environment: Record<string, string | undefined>) {
  function get<T>(name: string, [takes, read]: Kind<T>): T | undefined {
    const text = environment[name]?.trim();
    // An empty or blank variable counts as unset.
    if (!text) return undefined;
    const value = read(text);
    if (value === undefined) throw new Error(`${name} must be ${takes}, not ${JSON.stringify(text)}`);
    return value;
  }

  // Read ahead because the default of `qOnline` depends on it: unset gives true, `1` gives false.
  const needGreenVersion = get('OFFLINE', onOrOff);
  const settings: Settings = {
    data: get('DATA_DIR', anyText) ?? 'data',
    needGreenVersion,
    // The server hears nothing of the rounds of the offline edition.
    qOnline: get('RANKED', onOrOff) ?? !needGreenVersion,
    serverTag: get('USER_TAG', userTag),
    switches: get('SWITCHES', jsonRecord),
    seed: get('SEED', upTo(2 ** 32 - 1)),
    speed: get('SPEED', within(0.1, 1000)),
    money: get('BEANS', upTo(1e12)),
    diamonds: get('DIAMONDS', upTo(1e9)),
    revive: get('REVIVE', reviveOffer),
    goodStart: get('GOOD_START', onOrOff),
    debugIds: get('DEBUG_IDS', onOrOff),
    smsCode: get('SMS_CODE', sixDigits),
  };
  // `??` keeps a port of 0, which `||` would turn into 8080. The default host is reachable from
  // this machine only.
  return { host: get('HOST', anyText) ?? '127.0.0.1', port: get('PORT', upTo(65_535)) ?? 8080, settings };
}
