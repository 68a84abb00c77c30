/** What the start scene and every view may count on. */
export const firstSheets = ['scenery', 'start', 'kit', 'icons'];
