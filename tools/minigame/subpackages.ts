/** Sorts the files of the build into subpackages, by what they are: nobody keeps a list. */
import { basename, extname } from 'node:path';
import type { Plugin, Rolldown } from 'vite';
import { firstSheets } from '../../src/firstSheets';

const part = (name: string) => `parts/${name}`;

function folderOfAsset(file: string): string {
  const name = basename(file, extname(file));
  if (file.endsWith('.mp3')) return part(/^(hall|game)_bgm$/.test(name) ? name : 'sounds');
  if (file.endsWith('.ttf')) return name === 'brush' ? part('table') : 'assets';
  return firstSheets.includes(name) ? 'assets' : part(`art-${name}`);
}

/** `first` names the modules that the start needs; they stay in the main package with all that they import. */
export function subpackages(first: string[]): Plugin {
  const early = new Set(first);

  function folderOfChunk({ moduleIds }: Rolldown.PreRenderedChunk): string {
    const own = moduleIds.filter((id) => !id.startsWith('\0'));
    if (own.some((id) => early.has(id)) || own.every((id) => id.endsWith('.json'))) return 'code';
    return part(own.some((id) => /\/(src\/table|node_modules\/three)\//.test(id)) ? 'table' : 'views');
  }

  return {
    name: 'subpackages',
    buildEnd() {
      for (const id of early)
        for (const imported of this.getModuleInfo(id)?.importedIds ?? []) early.add(imported);
    },
    outputOptions: (options) => ({
      ...options,
      entryFileNames: 'game.js',
      chunkFileNames: (chunk) => `${folderOfChunk(chunk)}/[name]-[hash].js`,
      assetFileNames: ({ names }) => `${folderOfAsset(names[0])}/[name]-[hash][extname]`,
    }),
    generateBundle: { order: 'post', handler: (_, bundle) => requireLazily(bundle) },
  };
}

/** The build has made each `import()` a `require` that waits for nothing. Now it waits for the subpackages that it needs. */
function requireLazily(bundle: Rolldown.OutputBundle): void {
  const chunks = new Map(
    Object.values(bundle).flatMap((file) =>
      file.type === 'chunk' ? [[basename(file.fileName), file] as const] : [],
    ),
  );
  const filesOf = (path: string) => {
    const files = new Set([chunks.get(basename(path))?.fileName ?? path]);
    for (const file of files)
      for (const imported of chunks.get(basename(file))?.imports ?? []) files.add(imported);
    // One file of each subpackage is enough to have it loaded.
    const apart = [...files].filter((file) => file.startsWith(part('')));
    return [...new Map(apart.map((file) => [file.split('/')[1], file])).values()];
  };
  for (const chunk of chunks.values()) {
    chunk.code = chunk.code.replaceAll(
      /Promise\.resolve\(\)(?=\.then\(\(\)=>[\w$.(]*require\(["`](\.[^"`]+))/g,
      (_, path: string) => `fetchFromPackage(${JSON.stringify(filesOf(path))})`,
    );
  }
}
