const modules = import.meta.glob([
  '../../src/**/*.{bundle.ts,layout.tsx}',
  '../../src/{resources,scene,table/scene,table/decorations,table/effects/calls}/**/*.{ts,tsx,json}',
  '!**/*.{test,sample}.*',
]);

// To fetch a module takes real time, for which the game's does not wait. So whoever imports this has everything there.
await Promise.allSettled(Object.values(modules).map((load) => load()));
