import type { Account } from './accounts';
import type { Scheduler } from './clock';
import type { Feature } from './feature';
import type { Files } from './files';
import type { RoomSettings } from './room/RoomSettings';
import type { ServerLink } from './server';

/** Is told of each packet on a link, and may take a request over by returning true. */
export type Probe = (from: 'client' | 'server', code: number, link: ServerLink) => boolean;

/** Everything that makes one server differ from another. All of it may be left out. */
export interface Settings extends RoomSettings {
  /** The built page, or its folder; without it only the services answer. */
  files?: Files | string;
  /** Folder in which the players are kept; without it they go with the process. */
  data?: string;
  /** Takes lines for the developer: dropped frames, handlers that failed, the seed. */
  print?: (line: string) => void;

  scheduler?: Scheduler;
  /** Repeats the draws of an earlier run. Players can find it out, and so all tiles: for tests and debugging only. */
  seed?: number;
  /** Divides all pauses and the bots' thinking. */
  speed?: number;
  /** The time at which the server's clock starts, ms since 1970. */
  now?: number;

  /** What a new account owns: beans, diamonds, prop cards by code. */
  money?: number;
  diamonds?: number;
  cards?: Record<number, number>;
  /** Sets fields of single accounts, by user name, when they are made. */
  account?: Record<string, Partial<Account>>;
  /** Takes the code of a login for the name of the account. For tests and debugging only. */
  debugIds?: boolean;
  /** Brings a login code to a phone. */
  sendSms?: (phoneNumber: string, code: string) => void;
  /** The one code for every phone, in place of random ones. For tests and debugging only. */
  smsCode?: string;

  /** What the gate login and the server list say. */
  activeLabel?: number;
  serverTag?: string;
  qOnline?: boolean;
  needGreenVersion?: boolean;
  check?: boolean;

  /** Values of the client's remote configuration, over those of the features: `{ vipSwitch: false }`. */
  switches?: Record<string, unknown>;
  /** Queues of what pops up by itself, for every player: `{ revivePopUIQueue: […] }`. */
  popUps?: Record<string, unknown>;
  /** Nothing else pops up in the hall or after a round. */
  isQuiet?: boolean;

  /** The other games to which the mini-game points, as the client's navigation document has them. */
  navigation?: object;

  /** Hot-fix scripts by name, as `tools/sign-script.ts` writes them. The client is told to run all of them. */
  scripts?: Record<string, unknown>;

  /** More features, for tests. */
  features?: Feature[];
  /** Watches the links, for tests. */
  probe?: Probe;
}
