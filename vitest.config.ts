import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    projects: [
      {
        extends: './vite.config.ts',
        test: {
          name: 'unit',
          // Whole rounds are played here, and the machine may be busy.
          testTimeout: 120_000,
          hookTimeout: 120_000,
          setupFiles: ['src/engine/headless/globals.ts'],
          // Each file loads its modules anew: threads start faster than processes, and PixiJS comes as one file.
          pool: 'threads',
          deps: { optimizer: { ssr: { enabled: true, include: ['pixi.js'] } } },
          include: ['src/**/*.test.{ts,tsx}', 'server/**/*.test.ts', 'tests/headless/**/*.test.ts'],
        },
      },
      {
        extends: './vite.config.ts',
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: ['tests/browser/setup.ts'],
          testTimeout: 120_000,
          hookTimeout: 120_000,
          // Each draws in software, with some three cores.
          maxWorkers: Math.ceil(availableParallelism() / 3),
          // Projects that differ in their workers can't run at once: this one comes after the other.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
