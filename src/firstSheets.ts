/** What the loading panel shows, and all that may lie above it. */
export const panelSheets = ['scenery', 'start', 'loading'];
export const kitSheets = ['kit', 'icons'];
/** What every view may count on. */
export const firstSheets = [...panelSheets, ...kitSheets];
