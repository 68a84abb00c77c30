import type { PartialMessage } from '@protobuf-ts/runtime';
import type { Cmd, HallCmd, RoomCmd, UnreceivedCmd } from '../src/net/messages';
import type { Offer } from './recharge/offers';
import type { Call, Requests, Who } from './requests';
import type { Goods } from './rewards/goods';
import type { Grant } from './rewards/grants';
import type { RewardPoint } from './rewards/points';
import type { CoinTable } from './room/CoinTable';
import type { SettledRound, Win, WinExtras } from './room/outcomes';
import type { Table } from './room/Table';
import type { Stakes } from './rooms';
import type { Services } from './services';

/** Packets that the player gets unasked, in the frame of whatever caused them. */
// biome-ignore lint/suspicious/noConfusingVoidType: a hook with nothing to tell needs no return
type Pushes = Cmd.Packet[] | void;

/**
 * What one feature adds to the server; all of it may be left out. It has a folder of its own and one line in
 * `features.ts`, and keeps what it knows of a player in an `accountState`. Hooks are never called for bots.
 */
export interface Feature {
  /** What the client may ask, in the hall and at a table alike. */
  requests?: Requests;
  /** What it may ask under `/api/`. */
  services?: Services;
  /** What is turned on in the client's remote configuration. */
  switches?: Record<string, unknown>;
  /** What is given a few times a day for a video or a share, by bonus code. */
  rewardPoints?: Partial<Record<number, RewardPoint>>;

  /** What this player may order for money now. The `limit` of each is checked besides. */
  offers?(who: Who): Offer[];
  /** The money for an offer of any feature has come. What is returned is granted with its goods. */
  onPaid?(who: Who, offer: Offer): Goods[] | undefined;
  /** More fields for the answer with which the player has taken a grant. */
  takenData?(who: Who, grant: Grant): PartialMessage<UnreceivedCmd.AcqUnreceivedPropsResult> | undefined;
  /** The feature shows this grant in a dialog of its own: it is left out of what waits at the entry to the hall. */
  presents?(who: Who, grant: Grant): boolean;

  /**
   * What the player has earned on the day that ends and not claimed, by the purpose of its claim: it waits in the hall
   * from then on, and `grants.claim` finds it. The player may have been away for long since the `end` of that day.
   */
  unclaimed?(who: Who, end: number): Record<string, Goods[]>;

  /** Fields of the hall login's extra data, and what follows the answer. */
  hallData?(who: Who): PartialMessage<HallCmd.HallLoginExtraData>;
  hallPushes?(who: Who): Pushes;
  /** Fields of the room login's extra data. */
  roomData?(who: Who): PartialMessage<RoomCmd.RoomLoginExtraData>;

  /**
   * Rooms with tables of their own kind, by room id: the table at which the login is to sit, or a `Refusal`.
   * `isChosen`: the player has just chosen this room in the hall.
   */
  tables?: Record<number, (call: Call, login: RoomCmd.RoomLogin, isChosen: boolean) => Table>;

  /** The player has too few beans for the room chosen in the hall, or for any next round after one in this room. */
  onRoomRefused?(who: Who, stakes: Stakes): Pushes;
  onNextRoundRefused?(who: Who, stakes: Stakes): Pushes;
  /** The player has chosen to leave a table where a round was played. */
  onLeft?(who: Who, stakes: Stakes): void;
  /** The player will get the next round that was asked for; `type` is a `OneMoreRoundTypeEnum`. */
  onNextRound?(who: Who, type: number): void;
  /** The player has sat down at a table for beans and has not been told yet: the moment to `hold` it. */
  onSeated?(who: Who, table: CoinTable): void;
  /** A round for beans begins: these tiles will be in the player's hand. */
  promisedTiles?(who: Who, stakes: Stakes): number[] | undefined;
  /** The player has been paid for a win in beans. The house pays the bonuses that are returned. */
  onWin?(who: Who, win: Win): WinExtras | undefined;
  /** Once for each player and round: with the final record, or with the one that shows the player giving up. */
  onSettled?(who: Who, round: SettledRound): Pushes;
}
