import { expect, test } from 'vitest';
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
