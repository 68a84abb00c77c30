/** What the loading panel shows, and all that may lie above it. */
export const panelSheets = ['scenery', 'start', 'loading'];
/** What every view may count on. */
export const firstSheets = [...panelSheets, 'kit', 'icons'];
