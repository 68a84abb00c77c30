/** What each win counts before its patterns and flowers are added, in hua. */
export const HUA_OF_A_WIN = 20;

/** Flowers that a win without any pattern takes. */
export const FLOWERS_FOR_A_PLAIN_WIN = 4;
