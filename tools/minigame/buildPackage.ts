import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import subsetFont from 'subset-font';
import { build, type Plugin } from 'vite';
import { brushWords } from '../../art/words';
import { root } from '../art/cache';
import { textCharacters } from '../art/characters';
import { notices } from '../notices';
import { subpackages } from './subpackages';

const MEGABYTE = 2 ** 20;
/** What the platform takes, in megabytes. */
export const limits = { main: 4, all: 30 };

/** The runtime reads TrueType files. */
const trueTypeFonts: Plugin = {
  name: 'true-type-fonts',
  enforce: 'pre',
  async load(id) {
    if (!id.endsWith('.woff2?url')) return null;
    const file = id.slice(0, -'?url'.length);
    const source = await subsetFont(readFileSync(file), textCharacters() + brushWords, {
      targetFormat: 'sfnt',
    });
    const reference = this.emitFile({ type: 'asset', name: `${basename(file, '.woff2')}.ttf`, source });
    return `export default "__VITE_ASSET__${reference}__"`;
  },
};

/** The build's own helper for `import()` would tell the page of a failure, and lose the error over it. */
const plainImports: Plugin = {
  name: 'plain-imports',
  transform: (code, id) =>
    id.includes('vite/preload-helper')
      ? code.replace(/function handlePreloadError\((\w+)\) \{/, '$& throw $1;')
      : null,
};

const onDisc = (sign: string) =>
  `<circle cx="23" cy="23" r="21.5" fill="#5a2c18" stroke="#e9b84f" stroke-width="2"/><g fill="#fff6dc">${sign}</g>`;

/** For the buttons that the runtime draws itself. */
const buttonPictures = {
  transparent: '',
  complain: onDisc('<rect x="20.5" y="11" width="5" height="16" rx="2.5"/><circle cx="23" cy="33" r="3"/>'),
  gameClub: onDisc('<ellipse cx="23" cy="21" rx="13" ry="10"/><path d="M15 27l-2 9 10-6z"/>'),
};

/** Makes the mini-game package from the `VITE_` settings. Gives its sizes in megabytes; throws when it is too large. */
export async function buildPackage(outDir: string, settings: Record<string, string | undefined>) {
  if (!/^https?:\/\/[^/]/.test(settings.VITE_RELEASE_ROOT ?? '')) {
    throw new Error(
      'VITE_RELEASE_ROOT must be the absolute address of the release files, such as https://example.com',
    );
  }
  const [entry, start] = ['game', 'start'].map((name) => `${root}src/minigame/${name}.ts`);
  const given = Object.entries(settings).filter(([name]) => name.startsWith('VITE_'));
  await build({
    root,
    configFile: false,
    mode: 'production',
    publicDir: false,
    logLevel: 'error',
    plugins: [trueTypeFonts, plainImports, notices, subpackages([entry, start])],
    define: Object.fromEntries(
      given.map(([name, value]) => [`import.meta.env.${name}`, JSON.stringify(value)]),
    ),
    // Files are named by their path in the package.
    experimental: { renderBuiltUrl: (file) => ({ runtime: JSON.stringify(file) }) },
    build: {
      outDir,
      emptyOutDir: true,
      target: 'es2020',
      assetsInlineLimit: 0,
      modulePreload: false,
      reportCompressedSize: false,
      rolldownOptions: { input: entry, output: { format: 'cjs', keepNames: true } },
    },
  });
  await describe(outDir, settings.VITE_APP_ID ?? '');
  return weigh(outDir);
}

/** What the runtime and its tools want beside the game's own files. */
async function describe(folder: string, appid: string): Promise<void> {
  const write = (path: string, content: string | Buffer) => {
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), content);
  };
  const parts = readdirSync(join(folder, 'parts')).map((name) => ({ name, root: `parts/${name}/` }));
  for (const part of parts) write(`${part.root}game.js`, '');
  write('game.json', JSON.stringify({ deviceOrientation: 'landscape', subpackages: parts }, null, 2));
  const setting = { es6: false, minified: false };
  write('project.config.json', JSON.stringify({ appid, compileType: 'game', setting }, null, 2));
  for (const [name, drawing] of Object.entries(buttonPictures)) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 46 46" width="92">${drawing}</svg>`;
    write(`img/${name}.png`, (await renderAsync(svg, { font: { loadSystemFonts: false } })).asPng());
  }
}

function weigh(folder: string): typeof limits {
  const sizes = { main: 0, all: 0 };
  for (const path of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    const file = statSync(join(folder, path));
    if (!file.isFile()) continue;
    sizes.all += file.size / MEGABYTE;
    if (!path.startsWith('parts')) sizes.main += file.size / MEGABYTE;
  }
  if (sizes.main > limits.main || sizes.all > limits.all)
    throw new Error(`Too large: ${describeSizes(sizes)}`);
  return sizes;
}

export const describeSizes = ({ main, all }: typeof limits): string =>
  `main package ${main.toFixed(2)} of ${limits.main} MB, in all ${all.toFixed(1)} of ${limits.all} MB`;
