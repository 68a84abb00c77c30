import type { TestProject } from 'vitest/node';
import { buildClient } from '../../server/build';
import { chromiumFile } from '../../tools/chromium';

declare module 'vitest' {
  interface ProvidedContext {
    /** The browser's program file. */
    chromium: string;
  }
}

/** Builds the page and finds a browser, once for all browser tests. */
export default async function setup({ provide }: TestProject): Promise<void> {
  provide('chromium', chromiumFile());
  await buildClient();
}
