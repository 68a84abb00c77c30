/*
 * Follows printed values from `logText` through the lines kept by `NativeLogUtil` to the files of
 * `NativeLogWriter`. Keeping lines replaces functions of the global console, so each test gets
 * them back at its end.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { startCore } from '../../core/testing';
import { Component, host } from '../../engine';
import { LogData, LogType } from './LogData';
import { logText } from './logText';
import { NativeLogUtil } from './NativeLogUtil';
import { NativeLogWriter } from './NativeLogWriter';

let core: ReturnType<typeof startCore>;

beforeEach(() => {
  // Months count from 0, so this is 2 March, 13:05:09 local time, as in the file's path below.
  core = startCore(new Date(2026, 2, 2, 13, 5, 9).getTime());
  const functions = { ...console };
  onTestFinished(() => void Object.assign(console, functions));
});

/**
 * Listed twice without any cycle, it still gives the circular text, since `logText` refuses an
 * object it has already seen.
 */
const twice = { x: 1 };

it.each<[unknown[], string]>([
  [['a', 1, { x: 1 }, null, undefined], 'a1{"x":1}nullundefined'],
  [[[twice, twice]], 'Circular reference detected, cannot convert to JSON'],
  [[{ view: new Component(), big: 5n }], '{"view":null,"big":"5"}'],
  [[new RangeError('too far')], 'RangeError: too far'],
])('writes %o as text', (values, text) => {
  // Contains rather than equals, because an error's text may bring its stack along.
  expect(logText(values)).toContain(text);
});

it('keeps each line once, and remembers the filter', () => {
  const log = new NativeLogUtil();
  const shown = vi.spyOn(core.host.console, 'warn');
  log.reWriteLog();
  // The replaced functions print to `host.console`, not to their predecessors, so a second round
  // does not double a line.
  log.reWriteLog();
  log.clearLog();
  // `info` is shown through the host's `warn`, which is why one spy sees both lines.
  console.info('a', 1);
  console.warn('b');
  expect(shown.mock.calls).toEqual([['a1'], ['b']]);
  expect(log.getLog()).toHaveLength(2);
  log.getLog(LogType.INFO);
  expect(log.getLog()).toEqual([new LogData(LogType.INFO, 'a1')]);
});

it('empties the lines into a dated file every 30 seconds', () => {
  // Without this the writer would empty the lines but write no file.
  Object.assign(host, { isNative: true });
  const writeLog = vi.fn();
  Object.assign(core.app, { nativeLogUtil: new NativeLogUtil() });
  Object.assign(core.app.sdk, { writeLog, deleteOutDateLog() {} });
  const writer = new NativeLogWriter();
  writer.start();
  console.log('one');
  // 29 seconds are too few, 1 more makes 30 and writes, and the next 30 write again. The clock
  // stands still, so the path is the same; the second text is empty because the first write took
  // the lines out.
  for (const dt of [29, 1, 30]) writer.update(dt);
  const path = `${writer.writeablePath}/tarnix_log/2026年03月02日/13-05-09.txt`;
  expect(writeLog.mock.calls).toEqual([
    [path, 'one\n'],
    [path, ''],
  ]);
});
