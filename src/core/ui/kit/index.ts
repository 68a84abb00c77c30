/** The look of the game. Every view is put together from these pieces; `/?view=kit` shows them all. */
export * from './buttons';
export { colours } from './colours';
export { loadFirstLook } from './firstLook';
export { loadBrush } from './fonts';
export * from './panels';
export { loadSheets } from './sheets';
export { fonts, type } from './type';
export * from './widgets';
