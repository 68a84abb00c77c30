import { expect, test, vi } from 'vitest';
import { realScheduler } from './clock';
import { createServer } from './server';

test('a timer that throws is told, and the next one runs', async () => {
  const lines: string[] = [];
  const { clock } = createServer({ print: (line) => lines.push(line) });
  clock.pause(0, () => {
    throw new Error('no such tile');
  });
  await new Promise<void>((done) => clock.after(1, done));
  expect(lines).toEqual(['A timer failed: no such tile']);
});

test('the time at which messages are sent goes on while the machine sleeps, and when its date is set back', () => {
  const steady = vi.spyOn(performance, 'now').mockReturnValue(1000);
  const date = vi.spyOn(Date, 'now').mockReturnValue(1e12);
  const clock = realScheduler(() => {});
  const start = clock.elapsed();
  date.mockReturnValue(1e12 + 12_000);
  expect(clock.elapsed() - start).toBe(12_000);
  date.mockReturnValue(1e12 - 3_600_000);
  steady.mockReturnValue(2000);
  expect(clock.elapsed() - start).toBe(13_000);
  vi.restoreAllMocks();
});
