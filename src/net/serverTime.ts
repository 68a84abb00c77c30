import { host } from '../engine';

/** Milliseconds that the device has slept, as far as the servers' messages have told. */
let slept = 0;

/**
 * Milliseconds for all that a server gives a deadline. They are the host's `elapsed`, which may stand still while the
 * device sleeps, and the time that is missing there: just so much too early the next message seems to come.
 */
export const serverTime = (): number => host.elapsed() + slept;

/**
 * Turns the stamps on the messages of one socket into such times: the one that came soonest shows what the server's clock
 * says. No two clocks run alike, so each may come a millisecond later than the ones before it. What has no stamp is new.
 */
export function stampClock(): (sentAt?: number) => number {
  /** When the server's clock showed 0. */
  let start: number | undefined;
  return (sentAt) => {
    if (sentAt === undefined) return serverTime();
    start ??= serverTime() - sentAt;
    slept += Math.max(0, start + sentAt - serverTime());
    start = Math.min(start + 1, serverTime() - sentAt);
    return start + sentAt;
  };
}
