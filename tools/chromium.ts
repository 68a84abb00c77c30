import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The browser's program file: that of the setting CHROMIUM, one on the PATH, or a newly installed one. */
export function chromiumFile(): string {
  const file = find() ?? install();
  if (file) return file;
  throw new Error('This needs Chromium: install it, or set CHROMIUM to its program file.');
}

/** Starts it without a window, drawing in software, so that it works on machines without a graphics card. */
export function launchChromium(executablePath = chromiumFile()): Promise<Browser> {
  const args = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  // As other browsers do, it shall remember a module that failed to come.
  args.push('--disable-features=ModuleMapDoNotCacheFailedFetch');
  // Chromium refuses to run as root inside its sandbox.
  if (process.getuid?.() === 0) args.push('--no-sandbox');
  return chromium.launch({ executablePath, args });
}

function find(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const files = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env.CHROMIUM, ...files].find((file) => file && existsSync(file));
}

function install(): string | undefined {
  if (!existsSync('/etc/debian_version') || process.getuid?.() !== 0) return undefined;
  console.log('Installing Chromium …');
  try {
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: 'ignore' });
  } catch {
    // Without a network the caller says what to do.
  }
  return find();
}
