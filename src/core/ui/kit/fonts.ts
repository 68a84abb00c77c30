import { addFont, noteGlyphs, textDefaults } from '../../../engine/2d/textMetrics';
import brush from '../../../generated/fonts/brush.woff2?url';
import characters from '../../../generated/fonts/characters.json';
import letters from '../../../generated/fonts/letters.woff2?url';
import loading from '../../../generated/fonts/loading.woff2?url';
import text from '../../../generated/fonts/text.woff2?url';
import title from '../../../generated/fonts/title.woff2?url';
import { fonts } from './type';

/** Makes the characters of the loading panel ready and the text face the standard one. */
export async function loadPanelFonts(): Promise<void> {
  textDefaults.fontFamily = fonts.text;
  await addFonts({ GameLetters: letters, GameText: loading });
  // From here on only characters that the game itself never writes are asked for. They stand in players' names.
  for (const family of Object.values(fonts)) noteGlyphs(family, `${characters}\n`);
}

/** All others that the game writes. */
export const loadFonts = () => addFonts({ GameTitle: title, GameSigns: text });

const addFonts = (files: Record<string, string>) =>
  Promise.all(Object.entries(files).map(([family, url]) => addFont(family, url)));

let hasBrush = false;

/** For the table: the brush has few words, but large ones. */
export async function loadBrush(): Promise<void> {
  if (!hasBrush) await addFont('GameBrush', brush);
  hasBrush = true;
}
