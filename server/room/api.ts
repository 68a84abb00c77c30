import type { PartialMessage } from '@protobuf-ts/runtime';
import type { RoomCmd } from '../../src/net/messages';
import type { Account } from '../accounts';
import type { PlayerLink } from '../links';
import type { Call, Requests } from '../requests';
import type { BotOrders } from './botOrders';
import type { ReviveOffer } from './revive/reviveOffer';
import type { ArrangedRound } from './round/deal';
import type { Player, Table } from './Table';

export interface Place {
  table: Table;
  player: Player;
}

/**
 * Where the hall hands a player over to the tables.
 *
 *     hall: chooseRoom  →  the client opens /room  →  login  →  requests …  →  leaving frees the seat
 *     a link that breaks: linkClosed  →  gate login asks seatOf  →  login without a room id, into the same seat
 *
 * The server has checked who asks before any of this is called: `call.account` is the player of the link.
 * The tables reach players through `call.link`. They are made with the server, whose `clock`, `random` and
 * `settings` they use, and whose `accounts.pay` moves beans.
 */
export interface Rooms {
  /** The room in which this player has a seat to come back to, or null. */
  seatOf(account: Account): number | null;

  /** The player may enter this room; the hall has compared the beans with its limits. */
  chooseRoom(account: Account, roomId: number): void;

  /** Seats the player and tells the table, or throws a `Refusal`. The same login sent again changes nothing. */
  login(call: Call, request: RoomCmd.RoomLogin): PartialMessage<RoomCmd.RoomLoginResult>;

  /** A logged-in room link has gone, whoever closed it. */
  linkClosed(link: PlayerLink): void;

  /** How a round ended that the player could not see to its end; told once. */
  takeResult(account: Account): string;

  /** Where the player sits, with the round in full. */
  placeOf(account: Account): Place | undefined;
  tableOf(account: Account): Table | undefined;

  /** The tables at which people sit. */
  readonly tables: ReadonlySet<Table>;

  /** Frees the player's seat, if there is one. The last person to go closes the table. */
  standUp(account: Account): void;

  /** For the tables themselves. */
  newTableId(): number;
  roundEnded(table: Table): void;

  /** What players ask at the table, leaving included. These codes are accepted on /room only. */
  requests: Requests;
}

/** Settings of the tables. */
export interface RoomSettings {
  /** How long a player may think. */
  turnSeconds?: number;
  /** How long broke players may look for new beans. */
  reviveSeconds?: number;
  /** What they are offered who have no revive card to use: "gifts" when left out. */
  revive?: ReviveOffer;
  /** Everybody is asked before a round whether to begin with a red dragon, not only the owners of a card. */
  goodStart?: boolean;
  /** How long a table waits for more people after the last one has sat down. */
  matchSeconds?: number;
  /** How the next round begins that any table starts. It is used once; set it anew for a later round. */
  round?: ArrangedRound;
  bots?: BotOrders;
  /** With false, friends wait until they are four; else bots take the seats that stay free. */
  friendBots?: boolean;
}
