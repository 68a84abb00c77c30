import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { build, type Rolldown } from 'vite';
import { filesIn } from './files';
import { drawAvatars, drawSharePicture } from './pictures';
import { SERVER_TAGS } from './release';

const root = fileURLToPath(new URL('..', import.meta.url));

/** Where the built page lies. */
export const buildFolder = join(root, 'dist');

/**
 * Builds the page and, beside it, the pictures that the game fetches by address. Gives what it has written, by whole
 * paths: by then, somebody else may have built something there.
 */
export async function buildClient(folder = buildFolder): Promise<Map<string, Uint8Array>> {
  const building = build({ root, logLevel: 'warn', build: { write: false } });
  const avatars = drawAvatars();
  const sharePicture = drawSharePicture();
  const { output } = (await building) as Rolldown.RolldownOutput;

  const files = new Map<string, Uint8Array>();
  const add = (name: string, content: string | Uint8Array) =>
    files.set(join(folder, name), Buffer.from(content));
  for (const file of output) add(file.fileName, file.type === 'chunk' ? file.code : file.source);
  await compressTexts(files);
  const others = join(root, 'public');
  for (const file of filesIn(others)) add(relative(others, file), readFileSync(file));
  avatars.forEach((picture, index) => {
    add(`avatars/${index + 1}.jpg`, picture);
  });
  for (const tag of SERVER_TAGS) add(`${tag}/shareImages/normalShare.png`, sharePicture);
  write(files, folder);
  return files;
}

/** Puts `NAME.br` beside each script and style. Brotli at its best saves a tenth, but is too slow for a request. */
async function compressTexts(files: Map<string, Uint8Array>): Promise<void> {
  const texts = [...files].filter(([file]) => /\.(js|css)$/.test(file));
  await Promise.all(
    texts.map(async ([file, content]) => files.set(`${file}.br`, await promisify(brotliCompress)(content))),
  );
}

/**
 * Leaves a whole page in the folder at any moment, however many do this at once and wherever one is cut short. The files
 * of the last build that was another one stay too: pages may be open that need them after the next start.
 */
function write(files: Map<string, Uint8Array>, folder: string): void {
  const writtenAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs;
  // In this order, `index.html` comes behind the assets that it names.
  const paths = [...files.keys()].sort();
  const buildBefore = writtenAt(paths[0]) ?? 0;
  const page = join(folder, 'index.html');
  const isNew = !existsSync(page) || !readFileSync(page).equals(files.get(page) as Uint8Array);
  for (const path of paths) {
    mkdirSync(dirname(path), { recursive: true });
    const draft = `${path}.${process.pid}`;
    writeFileSync(draft, files.get(path) as Uint8Array);
    renameSync(draft, path);
  }
  if (!isNew) return;
  for (const path of filesIn(folder)) {
    if (!files.has(path) && (writtenAt(path) ?? buildBefore) < buildBefore) rmSync(path, { force: true });
  }
}
