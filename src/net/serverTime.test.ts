/*
 * Runs two stamped sockets, one 2000 ms slower, through a device sleep on a simulated host.
 */
import { expect, it } from 'vitest';
import { setHost } from '../engine';
import { HeadlessHost } from '../engine/headless';
import { serverTime, stampClock } from './serverTime';

it('goes on while the device sleeps, however many sockets tell of it, and however slow they are', () => {
  const host = new HeadlessHost();
  setHost(host);
  const start = serverTime();
  const sockets = [0, 2000].map((delay) => ({ delay, timeOf: stampClock() }));
  const tell = () => {
    for (const { delay, timeOf } of sockets) timeOf(host.serverTime - 1e12 - delay);
    return serverTime() - start;
  };
  tell();
  host.pass(1000);
  expect(tell()).toBe(1000);
  host.pass(8000);
  host.slept += 8000;
  expect(serverTime() - start).toBe(1000);
  // The first socket finds its stamp 8000 ms ahead and adds that to the shared total; the second
  // then finds no gap, so 9000 comes out and not 17000.
  expect(tell()).toBe(9000);
  // A message without a stamp tells nothing.
  expect(sockets[0].timeOf()).toBe(serverTime());
});
