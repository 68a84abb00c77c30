/** Which characters the game writes. */
import { readdirSync, readFileSync } from 'node:fs';
import { root } from './cache';

/** Lines that no player reads. */
const commentsAndLogs = /^\s*(\/\/|\/?\*|LogUtil\.).*$/gm;

/** Texts that few players ever see. Their rare signs come from the font for names, so the start need not wait for them. */
const seldomRead = /(policy.texts\.ts|privacy\.json|analytics.wordings\.ts)$/;

/** What the loading panel writes, and the button that stands there when it leads nowhere. */
const loadingPanel = [
  'src/login/LoadPanel.ts',
  'src/login/age/ageButton.tsx',
  'src/scene/start/loadPanel.tsx',
  'src/core/config/launchFailure.ts',
];

function charactersOf(files: string[]): string {
  const texts = files.map((file) => readFileSync(`${root}${file}`, 'utf8').replace(commentsAndLogs, ''));
  return [...new Set(texts.join('').match(/[^\t-~]/gu))].sort().join('');
}

function charactersIn(folders: string[], leftOut?: string): string {
  const files = folders.flatMap((folder) =>
    readdirSync(`${root}${folder}`, { recursive: true, encoding: 'utf8' })
      .filter(
        (file) => /\.(tsx?|json)$/.test(file) && !file.startsWith('generated') && !file.includes('.test.'),
      )
      .filter((file) => !seldomRead.test(file) && !(leftOut && file.includes(leftOut)))
      .map((file) => `${folder}/${file}`),
  );
  return charactersOf(files);
}

export const asciiCharacters = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/** Of the texts of the client and of the local game server, but for files with `leftOut` in their name. */
export function textCharacters(leftOut?: string): string {
  return `${asciiCharacters}·…—“”‘’、。，！？：；（）《》【】￥×${charactersIn(['src', 'server'], leftOut)}`;
}

/** Of the loading panel, which waits for no others. */
export const panelCharacters = (): string => asciiCharacters + charactersOf(loadingPanel);

/** Of the drawings. */
export function drawnCharacters(): string {
  return asciiCharacters + charactersIn(['art']);
}
