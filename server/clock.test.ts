/*
 * Checks the clock through a whole server. The first test lets real time pass and collects the
 * printed lines. The second steps its time by hand and moves only the date, as a sleeping machine
 * does.
 */
import { expect, test } from 'vitest';
import { CmdType } from '../src/net/CmdType';
import { SharedCmd } from '../src/net/messages';
import { SteppedScheduler } from './clock';
import { createServer } from './server';
import { startServer, TestLink } from './testing';

test('a timer that throws is told, and the next one runs', async () => {
  const lines: string[] = [];
  const { clock } = createServer({ print: (line) => lines.push(line) });
  clock.pause(0, () => {
    throw new Error('no such tile');
  });
  // Set after the failing timer, so this one also shows that timers go on after the throw.
  await new Promise<void>((done) => clock.after(1, done));
  expect(lines).toEqual(['A timer failed: no such tile']);
});

test('after a sleep of the machine a client is answered, and has to connect anew', () => {
  let slept = 0;
  const time = new SteppedScheduler();
  const scheduler = {
    // Only the date jumps while `elapsed` stands still, so `Clock.slept` grows by the difference.
    now: () => time.now() + slept,
    elapsed: () => time.elapsed(),
    after: time.after.bind(time),
  };
  const { server } = startServer({ scheduler });
  const answersOf = (link: TestLink) => {
    link.send(CmdType.HEARTBEAT_REQUEST, SharedCmd.MsgResult);
    return [link.frames.length, link.closed];
  };
  const link = new TestLink(server, time, '/room');
  expect(answersOf(link)).toEqual([1, false]);
  slept = 12_000;
  expect(answersOf(link)).toEqual([2, true]);
  // `slept` is still 12,000 here, yet a link made after the jump stays open.
  expect(answersOf(new TestLink(server, time, '/room'))).toEqual([1, false]);
});
