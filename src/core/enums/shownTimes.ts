/** How long the players' tables take to show something, in ms. The server waits for it before it goes on. */
export const SHOWN = {
  start: 1600,
  dice: 1600,
  deal: 3000,
  dealt: 100,
  draw: 300,
  discard: 1000,
  win: 3000,
  kong: 2600,
  flowerKong: 3400,
  noWinner: 1500,
  end: 300,
};

/**
 * Broke players may look at the free relief for half a minute, for which the next offer counts only so many seconds:
 * the round waits for them so much longer than they are told.
 */
export const RELIEF_GRACE = 15;
