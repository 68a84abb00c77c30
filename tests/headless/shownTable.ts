/*
 * Writes down what lies on the table as text, from three sources: the nodes of the client, the
 * round of the game server and the round of the offline server. Each result starts with a line for
 * the wall, followed by one line per seat from the player's own on, built by the shared describe.
 * shownTable is meant to equal heldTable, and shownOffline, which drops the mark, to equal
 * heldOffline. Since whole lines are compared, the order within the lists counts too.
 */
import { isFlower } from '../../server/room/round/tiles';
import type { GameServer } from '../../server/server';
import { type Component, type ComponentClass, scenes } from '../../src/engine';
import type { Card } from '../../src/table/cards/Card';
import { HuaCardList } from '../../src/table/tiles/flowers/HuaCardList';
import { HuCardList } from '../../src/table/tiles/flowers/HuCardList';
import { OtherHandCardList } from '../../src/table/tiles/hands/OtherHandCardList';
import { PengGangCards } from '../../src/table/tiles/melds/PengGangCards';
import { LastCardArrow } from '../../src/table/tiles/ponds/LastCardArrow';
import { PlayedCardList } from '../../src/table/tiles/ponds/PlayedCardList';
import { MoPaiCards } from '../../src/table/tiles/wall/MoPaiCards';

/** A view of the table, by the place where it stands. */
function view<T extends Component>(place: string, type: ComponentClass<T>): T {
  // Any gap on the way, from the scene to the component, ends in the one error below, which names
  // the missing type.
  const found = scenes.node?.find(`GameScene/Table/${place}`)?.getComponent(type);
  if (!found) throw new Error(`the table has no ${type.name}`);
  return found;
}

/**
 * A list may keep cards whose node is switched off; they do not lie on the table and are skipped.
 */
const tiles = (cards: readonly Card[]) => cards.filter(({ node }) => node.active).map(({ value }) => value);

/** What lies on the client's table: the wall, then each seat from the player's own on. */
export function shownTable(): string[] {
  // The views of the different areas share their order: index i is the same seat in ponds, melds,
  // flowers, hands and piles, and 0 is the own one.
  const [ponds, melds] = [view('Ponds', PlayedCardList).views, view('Melds', PengGangCards).views];
  const [flowers, hands] = [view('Flowers', HuaCardList).views, view('Hands', OtherHandCardList).views];
  const piles = view('Flowers', HuCardList).views;
  const wall = view('Wall', MoPaiCards).refreshCardList.filter(({ active }) => active);
  const groups = melds.map(({ curPengGangList }) => curPengGangList.filter(({ node }) => node.active));
  const mark = view('Ponds/LastCard', LastCardArrow).node.worldPosition;
  // The arrow holds no reference to its tile here, so the tile is found by its place: all
  // coordinates must agree exactly. Hidden cards do not count.
  const isMarked = ({ node }: Card) =>
    node.active && String(Object.values(node.worldPosition)) === String(Object.values(mark));
  // findIndex gives -1 if no tile is marked, which becomes 0. A mark in the second pond becomes 2.
  return [
    `wall ${wall.length}, marked ${ponds.findIndex(({ cardList }) => cardList.some(isMarked)) + 1}`,
    ...ponds.map((pond, i) =>
      describe(
        tiles(hands[i].handCards).length,
        groups[i].map(({ cards, type }) => `${cards[0].value}/${type}`),
        tiles(flowers[i].cardList),
        tiles(pond.cardList),
        tiles(piles[i].cardList),
      ),
    ),
  ];
}

/** The same as the server holds it; empty while there is no round. */
export function heldTable(server: GameServer): string[] {
  const account = server.accounts.find(appContext.userHelper.myUserName ?? '');
  const round = account && server.rooms.tableOf(account)?.round;
  if (!round) return [];
  const [own] = round.people;
  // Turns the list so that the own seat comes first: for seat 3 the order is 3, 4, 1, 2.
  const seats = [...round.seats.slice(own - 1), ...round.seats.slice(0, own - 1)];
  // The mark belongs to the seat whose discard can still be claimed, counted from the own seat as
  // 1; it is 0 when nothing can be claimed.
  return [
    `wall ${round.wall.filter((tile) => !isFlower(tile)).length}, marked ${round.claimable ? seats.indexOf(round.claimable.from) + 1 : 0}`,
    ...seats.map((seat) =>
      describe(
        seat.hand.length,
        seat.melds.map(({ card, type }) => `${card}/${type}`),
        seat.flowers,
        seat.discards,
        seat.won.map(({ tile }) => tile),
      ),
    ),
  ];
}

/** The same as the offline server holds it. It forgets the last discard at any win, so the mark is left out. */
export function heldOffline(): string[] {
  const { cards, seats, ownSeat } = localServer.stateData.round;
  // Without an own seat the view is that of seat 1.
  const own = ownSeat?.num ?? 1;
  return [
    `wall ${cards.length}`,
    ...[...seats.slice(own - 1), ...seats.slice(0, own - 1)].map((seat) =>
      describe(
        seat.handCards.length,
        seat.pengGangList.map(({ card, type }) => `${card}/${type}`),
        [],
        seat.playedCards,
        seat.huCardData.map(({ huCard }) => huCard),
      ),
    ),
  ];
}

/**
 * The number of the mark is between 0 and 4, so a single digit is enough for the pattern.
 */
export const shownOffline = (): string[] => shownTable().map((line) => line.replace(/, marked \d/, ''));

/**
 * Lists are joined by commas when they enter the text, and an empty one leaves nothing behind its
 * word. The three lists of tiles come last, in the order flowers, discards, won.
 */
const describe = (hand: number, melds: string[], ...[flowers, discards, won]: (readonly number[])[]) =>
  `hand ${hand}, melds ${melds}, flowers ${flowers}, discards ${discards}, won ${won}`;
