import { BackpackCmdType } from '../src/net/BackpackCmdType';
import { CmdType } from '../src/net/CmdType';
import { LoginCmdType } from '../src/net/LoginCmdType';
import { MailCmdType } from '../src/net/MailCmdType';
import { type Cmd, HallCmd, SharedCmd } from '../src/net/messages';
import { ResultCode } from '../src/net/ResultCode';
import { ShopCmdType } from '../src/net/ShopCmdType';
import { versionLabel } from '../src/resources/config/game.json';
import { AccountFile, NotSaved } from './AccountFile';
import { type Account, Accounts } from './accounts';
import { takeOffExpired } from './backpack/wardrobe';
import { Clock, realScheduler } from './clock';
import type { Feature } from './feature';
import { features } from './features';
import { Files } from './files';
import { hostPage } from './host';
import { HostPlayers } from './host/players';
import { type HttpAnswer, isPlainHost, jsonAnswer, textAnswer } from './http';
import { LoginCookie } from './LoginCookie';
import { tellNewDay } from './labels';
import {
  decodePacket,
  encodeGroup,
  LINK_PATHS,
  type Link,
  type LinkHandlers,
  type LinkPath,
  type PlayerLink,
  packet,
} from './links';
import { privacyPage } from './privacyPage';
import { Random } from './random';
import { Orders } from './recharge/orders';
import { releaseFile } from './release';
import { Refusal, type Requests } from './requests';
import { DayCounts } from './rewards/dayCounts';
import { Grants } from './rewards/grants';
import { Nonces } from './rewards/nonces';
import { Rooms } from './room/Rooms';
import { askService } from './services';
import type { Probe, Settings } from './settings';

const BUSY = '服务器繁忙，请稍后再试';

/** The client never waits for these, so they are dropped when they do not fit the moment. */
const UNANSWERED: ReadonlySet<number> = new Set([
  CmdType.ONE_MORE_ROUND,
  CmdType.CANCEL_TEMP_LEAVE,
  CmdType.HUAN_SAN_ZHANG,
  CmdType.DING_QUE,
  CmdType.PLAY_CARD,
  CmdType.GIVE_UP,
  CmdType.OPERATE,
  CmdType.USE_CRIT_CARD,
]);

const LOGIN_LINKS: Record<number, LinkPath> = {
  [LoginCmdType.GATE_LOGIN]: '/gate',
  [LoginCmdType.HALL_LOGIN]: '/hall',
  [LoginCmdType.ROOM_LOGIN]: '/room',
};

/** Every request that has an answer; backpack and shop have codes of their own. */
const KNOWN: ReadonlySet<number> = new Set([
  ...[CmdType, LoginCmdType, MailCmdType, BackpackCmdType, ShopCmdType].flatMap((table) =>
    Object.entries(table).flatMap(([name, code]) => (`${name}_RESULT` in table ? [Number(code)] : [])),
  ),
]);

/**
 * The game server without a network: `connect` opens a link, `http` asks a service, both inside this process.
 * `listen` in `front.ts` puts it on a port.
 */
export class GameServer {
  readonly features: readonly Feature[];
  readonly clock: Clock;
  readonly random: Random;
  readonly accounts: Accounts;
  readonly grants: Grants;
  readonly orders: Orders;
  readonly hostPlayers: HostPlayers;
  readonly nonces = new Nonces();
  readonly dayCounts: DayCounts;
  readonly rooms: Rooms;

  readonly #links = new Set<ServerLink>();
  readonly #requests: Requests;
  readonly #files: Files | null;
  readonly #accountFile: AccountFile | null;

  constructor(readonly settings: Settings = {}) {
    const {
      scheduler = realScheduler((error) => this.print(`A timer failed: ${messageOf(error)}`)),
      data,
      seed,
      speed,
      now,
      files,
    } = settings;
    this.features = [...features, ...(settings.features ?? [])];
    this.clock = new Clock(scheduler, speed, now);
    this.random = new Random(seed);
    this.accounts = new Accounts(this.clock, this.random, settings);
    const all = () => this.accounts.all;
    this.#accountFile = data ? new AccountFile(data, scheduler, all, (line) => this.print(line)) : null;
    for (const account of this.#accountFile?.read() ?? []) this.accounts.restore(account);
    this.clock.onTimer = () => this.#accountFile?.writeSoon();
    this.orders = new Orders(this);
    this.hostPlayers = new HostPlayers(this.accounts);
    this.dayCounts = new DayCounts(this.clock);
    this.grants = new Grants(this);
    this.rooms = new Rooms(this);
    this.#requests = { ...this.merged((feature) => feature.requests), ...this.rooms.requests };
    this.#files = typeof files === 'string' ? new Files(files) : (files ?? null);
  }

  /**
   * Opens a link as a client does, to a path with or without a query. Frames reach the server at once; what the
   * server sends arrives later, as from a socket, never inside `send`.
   */
  connect(address: string, handlers: LinkHandlers, host = 'localhost', ip = ''): Link {
    const [path, query] = address.split('?');
    if (!isLinkPath(path)) throw new Error(`There is no link at ${path}`);
    const link = new ServerLink(path, host, handlers, this.clock, this.settings.probe);
    link.gateLogin = Number(new URLSearchParams(query).get('gateLogin'));
    link.onGone = () => {
      this.#links.delete(link);
      if (link.account && path === '/room') this.rooms.linkClosed(link);
    };
    link.ip = ip;
    this.#links.add(link);
    return {
      send: (frame) => link.open && this.#receive(link, frame),
      close: () => link.end(false),
    };
  }

  http(method: string, address: string, body = '', host = 'localhost', cookies = ''): HttpAnswer {
    if (!isPlainHost(host)) return textAnswer(400, 'Bad host');
    // An invitation is typed by hand: with a Chinese keyboard's question mark, with another sign for it, or without.
    const invitation = address.replace(/^\/(%EF%BC%9F|&|(?=inviteCode))/i, '/?');
    if (invitation !== address) return textAnswer(302, '', { location: invitation });
    const path = address.split('?')[0];
    if (path.startsWith('/api/')) {
      const cookie = new LoginCookie(host, cookies);
      return jsonAnswer(this.#askService(address.slice('/api/'.length), body, cookie), cookie.headers);
    }
    if (method !== 'GET' && method !== 'HEAD') return textAnswer(405, 'Not allowed', { allow: 'GET, HEAD' });
    if (path === '/privacy.html') return privacyPage;
    const configs = `/configs/${versionLabel}/`;
    const switches = { ...this.merged((feature) => feature.switches), ...this.settings.switches };
    const document = path.startsWith(configs)
      ? releaseFile(path.slice(configs.length), host, { ...this.settings, switches })
      : undefined;
    if (document !== undefined) return jsonAnswer(document);
    return this.#files?.serve(path, host) ?? hostPage.serve(path, host) ?? textAnswer(404, 'Not found');
  }

  /** Every change is saved soon by itself. This saves at once, or throws `NotSaved`. */
  save() {
    this.#accountFile?.write();
  }

  /**
   * Changes an account and saves it at once, or throws and leaves it as it was: for what a player must never be told
   * and then lose, which is a payment, and the first secret that opens the account.
   */
  commit<T>(account: Account, change: () => T): T {
    const before = structuredClone(account);
    try {
      const result = change();
      this.save();
      return result;
    } catch (error) {
      Object.assign(account, before);
      throw error;
    }
  }

  /** The records that the features give, as one. */
  merged<T extends object>(recordOf: (feature: Feature) => T | undefined): T {
    return Object.assign({}, ...this.features.map(recordOf));
  }

  /** Deletes a player who is in no round, with all that is known of them. Their links close after the answer. */
  deleteAccount(account: Account) {
    this.rooms.standUp(account);
    this.accounts.remove(account);
    this.clock.after(0, () => this.closeLinks(account, () => true));
  }

  /** Whether anybody else is here, in the hall or at a table. */
  hasOthersThan(people: readonly Account[]): boolean {
    return [...this.#links].some(
      ({ account, isSilent }) => account && !isSilent && !people.includes(account),
    );
  }

  /** Closes links of a player. */
  closeLinks(account: Account, which: (link: PlayerLink) => boolean) {
    for (const link of [...this.#links]) if (link.account === account && which(link)) link.close();
  }

  /** Breaks all links off, as when the server falls over. The accounts stay. */
  crash() {
    for (const link of [...this.#links]) link.end(true);
  }

  print(line: string) {
    this.settings.print?.(line);
  }

  /** Gives what the player is told. */
  #explain(what: string, error: unknown): string {
    if (error instanceof Refusal) return error.message;
    if (!(error instanceof NotSaved)) this.print(`${what} failed: ${messageOf(error)}`);
    return BUSY;
  }

  #askService(address: string, body: string, cookie: LoginCookie): unknown {
    this.#accountFile?.writeSoon();
    const services = this.merged((feature) => feature.services);
    try {
      return askService(this, services, address, body, cookie);
    } catch (error) {
      const errorMsg = this.#explain(`Service ${address.split('?')[0]}`, error);
      return { result: ResultCode.FAILED, resultCode: ResultCode.FAILED, errorMsg };
    }
  }

  #receive(link: ServerLink, frame: Uint8Array) {
    let request: Cmd.Packet;
    try {
      request = decodePacket(frame);
    } catch (error) {
      this.print(`Dropped a frame of ${frame.length} bytes on ${link.path}: ${messageOf(error)}`);
      return;
    }
    const { type: code, content = new Uint8Array() } = request;
    if (this.settings.probe?.('client', code, link)) return;
    if (link.path === '/room') this.rooms.hear(link);
    if (code === CmdType.HEARTBEAT_REQUEST)
      return link.send({ type: CmdType.HEARTBEAT_RESPONSE }, ...tellNewDay(this, link));

    const handler = this.#requests[code];
    if (!handler && UNANSWERED.has(code)) return;
    if (!handler && !KNOWN.has(code)) return this.#failAll(link, '未知请求');
    const obstacle = this.#obstacle(link, code);
    if (obstacle) return this.#refuse(link, code, obstacle);
    if (!handler) return this.#refuse(link, code, '功能暂未开放');

    const call = { server: this, link, account: link.account as Account, before: [], after: [] };
    this.#accountFile?.writeSoon();
    try {
      if (link.account) {
        this.dayCounts.turn(link.account);
        takeOffExpired(call);
      }
      const answer = handler(call, content);
      link.send(...call.before, ...(answer ? [answer] : []), ...call.after);
    } catch (error) {
      this.#failAll(link, this.#explain(`Request ${code} of ${link.account?.username}`, error));
    }
  }

  /** Each login belongs to its own link; all else needs one, and what is asked at a table the table's link. */
  #obstacle(link: ServerLink, code: number) {
    const login = LOGIN_LINKS[code];
    if (login) return login === link.path ? null : '请重新登录';
    if (!link.account || link.path === '/gate') return '请先登录';
    return link.path === '/hall' && code in this.rooms.requests ? '当前不在房间内' : null;
  }

  #refuse(link: ServerLink, code: number, msg: string) {
    if (!UNANSWERED.has(code)) link.send(refusal(code, ResultCode.FAILED, msg));
  }

  /** Ends everything that the client is waiting for. */
  #failAll(link: ServerLink, errorMsg: string) {
    link.send(packet(CmdType.HANDLE_CMD_FAIL, SharedCmd.HandleCmdFail, { errorMsg }));
  }
}

/** The result stands first in every answer, so this one serves for all of them. */
export function refusal(code: number, result: number, msg: string) {
  return packet(code + 1, HallCmd.LeavePlayModeResult, { result: { code: result, msg } });
}

/** See `Settings` for what can be set. */
export function createServer(settings?: Settings) {
  return new GameServer(settings);
}

export function isLinkPath(path: string): path is LinkPath {
  return LINK_PATHS.some((known) => known === path);
}

export class ServerLink implements PlayerLink {
  account: Account | null = null;
  gateLogin = 0;
  hallDay = 0;
  open = true;
  ip = '';
  onGone = () => {};
  readonly #sleptBefore: number;

  constructor(
    readonly path: LinkPath,
    readonly host: string,
    readonly handlers: LinkHandlers,
    readonly clock: Clock,
    readonly probe: Probe | undefined,
  ) {
    this.#sleptBefore = clock.slept;
  }

  get isSilent() {
    return this.handlers.isSilent?.() ?? false;
  }

  send(...packets: Cmd.Packet[]) {
    if (!this.open || packets.length === 0) return;
    for (const { type } of packets) this.probe?.('server', type, this);
    const frame = encodeGroup(packets, this.clock.elapsed());
    this.clock.after(0, () => this.handlers.onFrame(frame));
    // The clients' clocks went on while this machine slept: by this link, all would come late from now on.
    if (this.clock.slept > this.#sleptBefore + 1000) this.clock.after(0, () => this.close());
  }

  close() {
    this.end(false);
  }

  end(crashed: boolean) {
    if (!this.open) return;
    this.open = false;
    this.onGone();
    this.clock.after(0, () => this.handlers.onClose(crashed));
  }
}

function messageOf(error: unknown) {
  return error instanceof Error ? error.message : String(error);
}
