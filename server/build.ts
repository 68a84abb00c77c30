import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { build } from 'vite';
import { drawAvatars, drawSharePicture } from './pictures';
import { SERVER_TAGS } from './release';

const root = fileURLToPath(new URL('..', import.meta.url));

/** Where the built page lies. */
export const buildFolder = `${root}dist`;

/** Builds the page and, beside it, the pictures that the game fetches by address. */
export async function buildClient() {
  const built = build({ root, logLevel: 'warn' });
  const avatars = drawAvatars();
  const sharePicture = drawSharePicture();
  await built;
  await compressTexts(`${buildFolder}/assets`);

  mkdirSync(`${buildFolder}/avatars`, { recursive: true });
  avatars.forEach((picture, index) => {
    writeFileSync(`${buildFolder}/avatars/${index + 1}.jpg`, picture);
  });
  for (const tag of SERVER_TAGS) {
    mkdirSync(`${buildFolder}/${tag}/shareImages`, { recursive: true });
    writeFileSync(`${buildFolder}/${tag}/shareImages/normalShare.png`, sharePicture);
  }
}

/** Puts `NAME.br` beside each script and style. Brotli at its best saves a tenth, but is too slow for a request. */
async function compressTexts(folder: string): Promise<void> {
  const files = readdirSync(folder).filter((name) => /\.(js|css)$/.test(name));
  await Promise.all(
    files.map(async (name) => {
      const packed = await promisify(brotliCompress)(readFileSync(`${folder}/${name}`));
      writeFileSync(`${folder}/${name}.br`, packed);
    }),
  );
}
