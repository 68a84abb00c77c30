import { addFont, noteGlyphs, textDefaults } from '../../../engine/2d/textMetrics';
import brush from '../../../generated/fonts/brush.woff2?url';
import characters from '../../../generated/fonts/characters.json';
import letters from '../../../generated/fonts/letters.woff2?url';
import text from '../../../generated/fonts/text.woff2?url';
import title from '../../../generated/fonts/title.woff2?url';
import { fonts } from './type';

/** Before the first text is drawn. */
const early = { GameTitle: title, GameLetters: letters, GameText: text };

/** Makes the game's own characters ready and the text face the standard one. */
export async function loadFonts(): Promise<void> {
  textDefaults.fontFamily = fonts.text;
  await Promise.all(Object.entries(early).map(([family, url]) => addFont(family, url)));
  // From here on only characters that the game itself never writes are asked for. They stand in players' names.
  for (const family of Object.values(fonts)) noteGlyphs(family, `${characters}\n`);
}

let hasBrush = false;

/** For the table: the brush has few words, but large ones. */
export async function loadBrush(): Promise<void> {
  if (!hasBrush) await addFont('GameBrush', brush);
  hasBrush = true;
}
