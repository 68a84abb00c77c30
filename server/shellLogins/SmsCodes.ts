import { randomInt } from 'node:crypto';
import type { Clock } from '../clock';
import { Refusal } from '../requests';

const PAUSE_MS = 55_000;
const LIFE_MS = 5 * 60_000;
const TRIES = 5;

/** The codes that are on their way to phones. Each is good once, for a few minutes and a few tries. */
export class SmsCodes {
  readonly #sent = new Map<string, { code: string; time: number; triesLeft: number }>();
  readonly #clock: Clock;

  constructor(clock: Clock) {
    this.#clock = clock;
  }

  /** The pause is a little shorter than the client's countdown, which starts earlier. */
  issue(phoneNumber: string, code = String(randomInt(1_000_000)).padStart(6, '0')) {
    const time = this.#clock.now();
    for (const [number, old] of this.#sent) if (time - old.time > LIFE_MS) this.#sent.delete(number);
    const last = this.#sent.get(phoneNumber);
    if (last && time - last.time < PAUSE_MS) throw new Refusal('发送太频繁，请稍后再试');
    this.#sent.set(phoneNumber, { code, time, triesLeft: TRIES });
    return code;
  }

  use(phoneNumber: string, code: unknown) {
    const sent = this.#sent.get(phoneNumber);
    const isGood = sent && sent.triesLeft > 0 && this.#clock.now() - sent.time <= LIFE_MS;
    if (!isGood) throw new Refusal('验证码已失效，请重新获取');
    sent.triesLeft--;
    if (sent.code !== code) throw new Refusal('验证码错误');
    this.#sent.delete(phoneNumber);
  }
}
