/** The faces of the interface as files that the drawing tools can read. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { brushWords } from '../../art/words';
import { cached, cachedContent, root } from './cache';
import { asciiCharacters, panelCharacters, textCharacters } from './characters';

export const faceFiles = {
  title: ['zcool-kuaile', 400],
  text: ['noto-sans-sc', 500],
  bold: ['noto-sans-sc', 700],
  black: ['noto-sans-sc', 900],
  brush: ['ma-shan-zheng', 400],
} as const;
export type FaceFile = keyof typeof faceFiles;

/** The font file of a face with every Chinese character it has. */
export function faceSource(face: FaceFile): string {
  const [name, weight] = faceFiles[face];
  return `${root}node_modules/@fontsource/${name}/files/${name}-chinese-simplified-${weight}-normal.woff2`;
}

const without = (characters: string, others: string) =>
  [...characters].filter((character) => !others.includes(character)).join('');

/** Cuts the given characters out of a face. */
export async function cutFace(face: FaceFile, characters: string, format: 'sfnt' | 'woff2'): Promise<Buffer> {
  return subsetFont(readFileSync(faceSource(face)), characters, { targetFormat: format });
}

/** Files with the characters that the drawings write, for the SVG renderer. */
export function drawingFonts(characters: string): Promise<string[]> {
  const faces = Object.keys(faceFiles) as FaceFile[];
  return Promise.all(
    faces.map((face) =>
      cached(`${faceSource(face)} ${characters}`, 'ttf', () => cutFace(face, characters, 'sfnt')),
    ),
  );
}

/**
 * Cuts the characters of the game's own texts into one small file for each face, and lists them. Players' names may
 * hold any character: their font comes in many small files that the browser fetches as it needs them.
 */
export async function makeFonts() {
  const text = textCharacters();
  // Players' names are written in the text face.
  const titles = textCharacters('NickNameData');
  const loading = panelCharacters();
  const letters = `${asciiCharacters}×·￥`;
  const folder = `${root}src/generated/fonts/`;
  mkdirSync(folder, { recursive: true });
  const files: [name: string, face: FaceFile, characters: string][] = [
    // The title face has no Latin letters and digits that fit; heavy ones of the text face stand in.
    ['title', 'title', without(titles, letters)],
    ['letters', 'black', letters],
    ['loading', 'text', loading],
    ['text', 'text', without(text, loading)],
    ['brush', 'brush', [...new Set(asciiCharacters + brushWords)].sort().join('')],
  ];
  await Promise.all(
    files.map(async ([name, face, characters]) => {
      const key = `${faceSource(face)} ${characters}`;
      const font = await cachedContent(key, 'woff2', () => cutFace(face, characters, 'woff2'));
      writeFileSync(`${folder}${name}.woff2`, font);
    }),
  );
  writeFileSync(`${folder}characters.json`, JSON.stringify(text));
}
