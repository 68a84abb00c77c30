import { defineConfig, type Plugin } from 'vite';
import { notices } from './tools/notices.ts';

/** Every browser that can run the game reads the newer format, so the other half of the font files stays out. */
const onlyWoff2: Plugin = {
  name: 'only-woff2',
  enforce: 'pre',
  transform(code, id) {
    if (!/@fontsource.*\.css$/.test(id)) return null;
    return code.replaceAll(/, url\([^)]*\.woff\) format\('woff'\)/g, '');
  },
};

let written: object = {};

/** Hands the build's own helper for `import()` to `engine/browser/modules.ts`, which says why. */
const wholeImports: Plugin = {
  name: 'whole-imports',
  apply: 'build',
  // After the modules that are all style sheet have lost their empty scripts.
  enforce: 'post',
  generateBundle(_, files) {
    written = files;
  },
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        // The build would name no files for a module that imports nothing.
        resolveDependencies: (file, files, { hostType }) =>
          hostType === 'js' && !files.includes(file) && file in written ? [file, ...files] : files,
      },
    },
  }),
  transform(code, id) {
    if (!id.includes('vite/preload-helper')) return null;
    const helper = 'export const __vitePreload =';
    const wrapper = `${import.meta.dirname}/src/engine/browser/modules.ts`;
    if (!code.includes(helper)) this.error('The helper for import() has changed.');
    return `import { fetchingFirst } from ${JSON.stringify(wrapper)};
      ${code.replace(helper, 'const importer =')}
      ${helper} fetchingFirst(importer);`;
  },
};

/** `npm run dev` serves the page while `npm start` runs beside it as the game server. */
const gameServer = { target: 'http://127.0.0.1:8080', ws: true };

export default defineConfig({
  root: import.meta.dirname,
  plugins: [onlyWoff2, notices, wholeImports],
  server: {
    proxy: {
      '^/(configs|api|avatars)/': gameServer,
      '^/(gate|hall|room)(\\?|$)': gameServer,
      '^/privacy\\.html': gameServer,
      '^/host\\.(html|css|js)': gameServer,
    },
  },
  build: {
    outDir: 'dist',
    target: 'es2022',
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      output: {
        // Hot-fix scripts find classes and functions by their names, and logs tell which one failed.
        keepNames: true,
        // The libraries come side by side with the game, and stay in the browser's cache when the game changes.
        codeSplitting: {
          groups: [
            { name: 'libraries', test: /node_modules/, tags: ['$initial'] },
            { name: 'game', tags: ['$initial'] },
            // What the hall shares with other views would be thirty tiny files, each a request that may fail.
            { name: 'hall_panel.bundle', test: /hall_panel\.bundle/ },
          ],
        },
      },
    },
  },
});
