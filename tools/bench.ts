/** Prints how fast the heavy parts are and how well thumbs hit, beside what we aim for. Figures only: it never fails by time. */
import '../src/engine/headless/globals';

export interface Figure {
  name: string;
  value: number;
  unit: string;
  aim?: number;
}

type Bench = () => Figure[] | Promise<Figure[]>;

/** Fetched one by one, so that one that can't run here doesn't keep the others from it. */
const benches: Record<string, () => Promise<Bench>> = {
  rules: async () => (await import('./bench/rules')).benchRules,
  scripts: async () => (await import('./bench/scripts')).benchScripts,
  network: async () => (await import('./bench/network')).benchNetwork,
  room: async () => (await import('./bench/room')).benchRoom,
  logins: async () => (await import('./bench/logins')).benchLogins,
  core: async () => (await import('./bench/core')).benchCore,
  weight: async () => (await import('./bench/weight')).benchWeight,
  waits: async () => (await import('./bench/waits')).benchWaits,
  memory: async () => (await import('./bench/memory')).benchMemory,
  table3d: async () => (await import('./bench/table3d')).benchTable3D,
  thumbs: async () => (await import('./bench/thumbs')).benchThumbs,
};

const wanted = process.argv.slice(2);
for (const [name, load] of Object.entries(benches)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  console.log(`\n${name}`);
  try {
    const run = await load();
    for (const { name: what, value, unit, aim } of await run()) {
      const shown = `${Number(value.toPrecision(value < 1000 ? 3 : 4))} ${unit}`.trim();
      console.log(
        `  ${what.padEnd(60)} ${shown.padStart(12)}${aim === undefined ? '' : `   aim ${aim} ${unit}`}`,
      );
    }
  } catch (error) {
    console.log(`  could not run: ${error instanceof Error ? error.message : error}`);
  }
}
process.exit(0);
