/** Which characters the game writes. */
import { readdirSync, readFileSync } from 'node:fs';
import { root } from './cache';

/** Lines that no player reads. */
const commentsAndLogs = /^\s*(\/\/|\/?\*|LogUtil\.).*$/gm;

/** Texts that few players ever see. Their rare signs come from the font for names, so the start need not wait for them. */
const seldomRead = /(policy.texts\.ts|privacy\.json|analytics.wordings\.ts)$/;

function charactersIn(folders: string[], leftOut?: string): string {
  const characters = new Set<string>();
  for (const folder of folders) {
    for (const file of readdirSync(`${root}${folder}`, { recursive: true, encoding: 'utf8' })) {
      if (!/\.(tsx?|json)$/.test(file) || file.startsWith('generated') || file.includes('.test.')) continue;
      if (seldomRead.test(file)) continue;
      if (leftOut && file.includes(leftOut)) continue;
      const text = readFileSync(`${root}${folder}/${file}`, 'utf8').replace(commentsAndLogs, '');
      for (const character of text.match(/[^\t-~]/gu) ?? []) characters.add(character);
    }
  }
  return [...characters].sort().join('');
}

export const asciiCharacters = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/** Of the texts of the client and of the local game server, but for files with `leftOut` in their name. */
export function textCharacters(leftOut?: string): string {
  return `${asciiCharacters}·…—“”‘’、。，！？：；（）《》【】￥×${charactersIn(['src', 'server'], leftOut)}`;
}

/** Of the drawings. */
export function drawnCharacters(): string {
  return asciiCharacters + charactersIn(['art']);
}
