import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { buildClient } from '../../server/build';

declare module 'vitest' {
  interface ProvidedContext {
    /** The browser's program file. */
    chromium: string;
  }
}

/** Builds the page and finds a browser, once for all browser tests. */
export default async function setup({ provide }: TestProject): Promise<void> {
  provide('chromium', findChromium() ?? installChromium());
  await buildClient();
}

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const files = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env.CHROMIUM, ...files].find((file) => file && existsSync(file));
}

function installChromium(): string {
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log('Installing Chromium for the browser tests …');
    try {
      execFileSync('apt-get', ['update', '-qq'], { stdio: 'ignore' });
      execFileSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: 'ignore' });
    } catch {
      // Without a network the message below says what to do.
    }
  }
  const file = findChromium();
  if (file) return file;
  throw new Error('The browser tests need Chromium: install it, or set CHROMIUM to its program file.');
}
