import { host } from '../../engine';

/**
 * The client's logger: the console with the local time in front of each line.
 *
 * No token, login code or SMS code may be handed to it or to the console: on some hosts both end up in files.
 */
class Logger {
  /** Closed, it lets only errors through. */
  isOpen = true;

  log(...values: unknown[]): void {
    if (this.isOpen) print('log', values);
  }

  info(...values: unknown[]): void {
    if (this.isOpen) print('info', values);
  }

  warn(...values: unknown[]): void {
    if (this.isOpen) print('warn', values);
  }

  error(...values: unknown[]): void {
    print('error', values);
  }
}

/** Looks the console's function up at each call, so that a capture installed later gets these lines too. */
function print(level: 'log' | 'info' | 'warn' | 'error', values: unknown[]): void {
  const write = console[level] ?? host.console.log;
  write.call(console, timePrefix(new Date(host.now())), ...values);
}

function timePrefix(time: Date): string {
  const parts = [time.getHours(), time.getMinutes(), time.getSeconds()].map((part) => pad(part, 2));
  return `[${parts.join(':')}:${pad(time.getMilliseconds(), 3)}]`;
}

const pad = (value: number, digits: number): string => String(value).padStart(digits, '0');

export const LogUtil = new Logger();

globalThis.LogUtil = LogUtil;
