/** Files that the drawing tools keep between runs, named by what they were made from. */
import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));
const folder = `${root}node_modules/.cache/art/`;

export function hash(...parts: (string | Buffer)[]): string {
  const sum = createHash('sha256');
  for (const part of parts) sum.update(part).update('\0');
  return sum.digest('hex').slice(0, 16);
}

/** The content of a file of the project, or of all files in a folder. */
export function sources(path: string): Buffer[] {
  if (statSync(root + path).isFile()) return [readFileSync(root + path)];
  return readdirSync(root + path)
    .sort()
    .flatMap((name) => sources(`${path}/${name}`));
}

/** Gives the folder's whole path, with a slash at its end. */
export function emptyFolder(path: string): string {
  rmSync(root + path, { recursive: true, force: true });
  mkdirSync(root + path, { recursive: true });
  return `${root}${path}/`;
}

/** The path of a file made from `key`; `make` runs only when there is none yet. */
export async function cached(key: string, extension: string, make: () => Promise<Buffer>): Promise<string> {
  const path = `${folder}${hash(key)}.${extension}`;
  if (!existsSync(path)) {
    const content = await make();
    mkdirSync(folder, { recursive: true });
    // Two runs at once must never see half a file.
    const draft = `${path}.${process.pid}`;
    writeFileSync(draft, content);
    renameSync(draft, path);
  }
  return path;
}

export async function cachedContent(
  key: string,
  extension: string,
  make: () => Promise<Buffer>,
): Promise<Buffer> {
  return readFileSync(await cached(key, extension, make));
}
