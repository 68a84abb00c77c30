/** Which drawings go into which sheet. A sheet is loaded as a whole: keep together what is needed together. */
import { buttons } from './buttons';
import { cabinet, wares } from './cabinet';
import { calls, rareCalls } from './calls';
import { clothSheets, furnitureSheet } from './cloths';
import { avatarFrames, decorations } from './decorations';
import { numberFonts } from './digits';
import { cardOffers, comeback, comebackIcon, firstGifts, giftBags } from './giftBags';
import { hall, title } from './hall';
import { entries, props } from './icons';
import { festive, newcomerWeek, welcomeGift } from './newcomer';
import { offers } from './offers';
import { panels } from './panels';
import { piggyBank } from './piggyBank';
import { posters } from './posters';
import { largeRankSheets, rankDrawings } from './ranks';
import { revive } from './revive';
import { rewards } from './rewards';
import { petals, rooms, ways } from './rooms';
import { comebackPack, givenUp, goodStart, roundBonus } from './roundBonus';
import { roundTaskIcon, roundTasks } from './roundTasks';
import { scenery } from './scenery';
import { newSeason, season } from './season';
import { settlement } from './settlement';
import { type Drawings, drawing } from './sheet';
import { shop } from './shop';
import { social } from './social';
import { status } from './status';
import { swap } from './swap';
import { results, table } from './table';
import { floorSheet, rimSheet } from './tableRoom';
import { throws } from './throws';
import { tileCard, tileCodes, tileHeight, tileWidth } from './tiles';
import { tileBackSheets, tiles3d } from './tiles3d';
import { treasure } from './treasure';
import { turntable } from './turntable';
import { vip } from './vip';
import { shrine } from './wealthGod';
import { welfare, welfareHub } from './welfare';
import { glows, widgets } from './widgets';

/**
 * Sorts the drawings of the other art modules into named sheets and gives each sheet its scale and
 * WebP quality. It all happens once, when the module is loaded: the tiles are built from their
 * codes, the pieces of the kit are split in two by name, and the table at the end gathers
 * everything. That table reads the constants above it at once, so they must stay above it.
 * Drawings are merged by name, so of two with the same name in one sheet the later silently
 * replaces the earlier. Of the two optional marks, only glow is soft, and only loading and kit are
 * stretched.
 */
export interface Sheet {
  /** Pixels for each design unit. */
  scale: number;
  /** Of the WebP picture, 0 to 100. */
  quality: number;
  /** Holds lights that fade over a long way, in which steps of opacity would show. */
  isSoft?: boolean;
  /** Holds surfaces that are pulled wide, and with them any speckle: smoothness counts above sharp colours. */
  isStretched?: boolean;
  /**
   * Keyed by the drawing's full name, such as 'tile/80' or 'panel/prop'. Sizes in it are design
   * units, which scale turns into pixels: 'panel/prop' is 150 × 176, so in the kit sheet at scale
   * 2 it takes 300 × 352 pixels.
   */
  drawings: Drawings;
}

/** The tiles as the interface shows them, named by their code; 80 lies face down. */
const tiles: Drawings = Object.fromEntries(
  [...tileCodes, 80].map((code) => [
    `tile/${code}`,
    drawing(tileWidth, tileHeight, tileCard(code === 80 ? undefined : code)),
  ]),
);

/** The pieces of every view. Those of the loading panel, and of what may lie above it, come before the others. */
const kit = Object.entries({ ...panels, ...buttons, ...widgets, ...treasure });
/**
 * Anchored at both ends, so a name must match as a whole: 'panel/marquee-end' is early, while
 * 'panel/card' and 'panel/card-dark' are not. The sheets loading and kit filter the same list by
 * this test and by its opposite, so each piece lands in exactly one of them. A renamed piece that
 * no longer matches moves to kit without any error. The pattern must stay without the g flag: test
 * would then remember its last position between names and miss some.
 */
const early =
  /^(bar\/(track|fill|marker)|mark\/sparkle|busy\/.*|button\/round|panel\/(card-jade|marquee(-end)?))$/;
/**
 * Spread into both loading and kit, so that the two halves of one set of pieces stay equally sharp
 * wherever they meet on a view. Its quality of 90 is the highest in the table, as stretching
 * enlarges any flaw.
 */
const pieces = { scale: 2, quality: 90, isStretched: true };

/**
 * The key is the sheet's name. The spreads in between add one sheet for each key of
 * largeRankSheets, clothSheets and tileBackSheets, so a new key there becomes a sheet with no
 * change here. All keys share one object: an added name that equals a written one replaces it if
 * it comes later, and is replaced if it comes earlier. In 'numbers-more' five fonts are merged
 * into a fresh object, which leaves numberFonts itself unchanged. Object.assign passes over
 * undefined, so a name that numberFonts lacks would drop its digits without an error.
 */
export const sheets: Record<string, Sheet> = {
  loading: { ...pieces, drawings: Object.fromEntries(kit.filter(([name]) => early.test(name))) },
  kit: { ...pieces, drawings: Object.fromEntries(kit.filter(([name]) => !early.test(name))) },
  glow: { scale: 0.75, quality: 80, isSoft: true, drawings: glows },
  scenery: { scale: 1.2, quality: 84, drawings: { ...scenery, ...petals } },
  start: { scale: 1.6, quality: 80, drawings: title },
  hall: { scale: 1.6, quality: 80, drawings: { ...hall, ...ways } },
  rooms: { scale: 1.6, quality: 80, drawings: rooms },
  icons: { scale: 1.5, quality: 80, drawings: { ...entries, ...props, ...roundTaskIcon, ...comebackIcon } },
  numbers: { scale: 1.5, quality: 80, drawings: { ...numberFonts.win, ...numberFonts.lose } },
  table: { scale: 1.6, quality: 80, drawings: { ...table, ...status } },
  results: { scale: 1.6, quality: 80, drawings: results },
  'numbers-crit': { scale: 1.5, quality: 80, drawings: numberFonts.crit },
  settlement: { scale: 1.6, quality: 88, drawings: settlement },
  calls: { scale: 1.05, quality: 68, drawings: calls },
  'calls-rare': { scale: 1.05, quality: 68, drawings: rareCalls },
  swap: { scale: 1.3, quality: 86, drawings: swap },
  tiles: { scale: 1.5, quality: 80, drawings: tiles },
  ranks: { scale: 1.4, quality: 86, drawings: rankDrawings },
  ...Object.fromEntries(
    Object.entries(largeRankSheets).map(([name, drawings]) => [name, { scale: 2.4, quality: 86, drawings }]),
  ),
  season: { scale: 1.5, quality: 86, drawings: season },
  'new-season': { scale: 1.4, quality: 86, drawings: newSeason },
  social: { scale: 1.5, quality: 86, drawings: social },
  throws: { scale: 1.4, quality: 86, drawings: throws },
  rewards: { scale: 1.4, quality: 86, drawings: rewards },
  welfare: { scale: 1.8, quality: 86, drawings: { ...welfare, ...newcomerWeek } },
  'welfare-hub': { scale: 1.5, quality: 86, drawings: welfareHub },
  turntable: { scale: 1.4, quality: 86, drawings: turntable },
  'wealth-god': { scale: 1.4, quality: 86, drawings: shrine },
  'piggy-bank': { scale: 1.5, quality: 86, drawings: piggyBank },
  'welcome-gift': { scale: 1.4, quality: 84, drawings: welcomeGift },
  festive: { scale: 1.5, quality: 88, drawings: festive },
  posters: { scale: 1, quality: 86, drawings: posters },
  'round-tasks': { scale: 1.4, quality: 86, drawings: roundTasks },
  'round-bonus': { scale: 1.4, quality: 86, drawings: roundBonus },
  'given-up': { scale: 1.6, quality: 88, drawings: givenUp },
  'good-start': { scale: 1.4, quality: 86, drawings: goodStart },
  'comeback-pack': { scale: 1.4, quality: 86, drawings: comebackPack },
  comeback: { scale: 1.4, quality: 86, drawings: comeback },
  'gift-bags': { scale: 1.4, quality: 86, drawings: giftBags },
  'first-gifts': { scale: 1.4, quality: 86, drawings: firstGifts },
  'card-offers': { scale: 1.4, quality: 86, drawings: cardOffers },
  revive: { scale: 1.4, quality: 80, drawings: revive },
  shop: { scale: 1.8, quality: 80, drawings: shop },
  wares: { scale: 1.4, quality: 88, drawings: wares },
  cabinet: { scale: 1.5, quality: 88, drawings: cabinet },
  offers: { scale: 1.4, quality: 86, drawings: offers },
  vip: { scale: 1.6, quality: 86, drawings: vip },
  frames: { scale: 1.4, quality: 86, drawings: avatarFrames },
  decorations: { scale: 1.6, quality: 80, drawings: decorations },
  rim: { scale: 1, quality: 86, drawings: rimSheet },
  floor: { scale: 1, quality: 78, drawings: floorSheet },
  furniture: { scale: 1, quality: 80, drawings: furnitureSheet },
  ...Object.fromEntries(
    Object.entries(clothSheets).map(([name, drawings]) => [name, { scale: 1, quality: 86, drawings }]),
  ),
  tiles3d: { scale: 2, quality: 76, drawings: tiles3d },
  ...Object.fromEntries(
    Object.entries(tileBackSheets).map(([name, drawings]) => [name, { scale: 2, quality: 88, drawings }]),
  ),
  'numbers-more': {
    scale: 1.5,
    quality: 88,
    drawings: Object.assign(
      {},
      ...['reward', 'count', 'count-off', 'place', 'place-top'].map((name) => numberFonts[name]),
    ),
  },
};
