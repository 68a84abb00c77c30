import type { PartialMessage } from '@protobuf-ts/runtime';
import { RoomIdEnum } from '../../src/core/enums/RoomIdEnum';
import { ServerGameState, ServerTableState } from '../../src/core/enums/ServerGameState';
import { RoomCmd } from '../../src/net/messages';
import type { Account } from '../accounts';
import type { PlayerLink } from '../links';
import type { Round } from '../room/round/Round';
import { type Player, Table } from '../room/Table';
import type { Stakes } from '../rooms';
import type { GameServer } from '../server';
import { ReturningGuests } from './ReturningGuests';
import { sendAway } from './sendAway';

/** One point for a hua, and nothing to pay or to own. */
const STAKES: Stakes = {
  roomId: RoomIdEnum.FRIEND_FIELD,
  lower: 0,
  upper: 0,
  bottomPoint: 1,
  roundTicket: 0,
};

/** In ms, once everybody is ready: how long free seats wait for friends, and how long a full table rests. */
const BOTS_COME = 5000;
const ALL_READY = 1000;
/** Lines fail without a word, so every so many ms the table looks who is still there. */
const LOOK = 5000;
/** For so many looks do the others wait for somebody who is out of reach: the date may jump meanwhile. */
const PATIENCE = 60_000 / LOOK;
/**
 * After so many departures while the host is ready, those who come sit down ready, and only the host calls the
 * start off: strangers could go on for ever.
 */
const DEPARTURES = 3;

export const SENT_AWAY = '您已被房主请出房间';

/** A private table. Friends play round after round for points, until the host leaves. */
export class FriendTable extends Table {
  readonly isForBeans = false;
  override readonly seatKept = 5 * 60_000;
  protected waitingState: ServerTableState = ServerTableState.WAITING;

  readonly guests = new ReturningGuests(this.server.accounts);
  /** They wait for a guest who has left. */
  readonly #points = new WeakMap<Account, number>();
  #nextBanker: number | undefined;
  #wasDrawn = false;
  /** Since the last round began, while the host was ready. */
  #departures = 0;
  /** Only the host can still call the start off. */
  #isBeginning = false;
  #cancelStart = () => {};
  /** Those who are out of reach, and for how many looks they have been. */
  #absences = new Map<Player, number>();
  /** Which links were silent at the last look: a new one has had no time to answer. */
  #silent = new Set<PlayerLink>();
  #stopLooking = () => {};

  constructor(
    server: GameServer,
    readonly inviteCode: number,
  ) {
    super(server, STAKES);
    this.#look();
  }

  /** Bots only keep a seat warm. */
  get takesGuests(): boolean {
    return !this.isPlaying && (this.hasFreeSeat || this.players.some(({ isBot }) => isBot));
  }

  pointsOf(player: Player | undefined): number {
    return (player && this.#points.get(player.account)) ?? 0;
  }

  override awaits(): boolean {
    return true;
  }

  override join(account: Account, link: PlayerLink): Player {
    const bot = this.players.find(({ isBot }) => isBot);
    if (bot && !this.hasFreeSeat) super.leave(bot);
    const player = super.join(account, link);
    this.guests.add(account, link);
    player.master = this.people.length === 1;
    player.ready = this.#isRestless;
    player.waitStart = true;
    this.#seatsChanged(player);
    return player;
  }

  /** One who can't be reached, or keeps the host waiting, only makes room, so that the others can begin. */
  turnAway(guest: Player, host: PlayerLink) {
    const { account, link, ready } = guest;
    const isAbsent = !link || link.isSilent || (this.#isHostReady && !ready);
    this.guests.turnAway(account, isAbsent, host);
    sendAway(this.server, guest, SENT_AWAY);
  }

  override leave(player: Player) {
    const isGone = !this.#isThere(player);
    super.leave(player);
    if (!player.isBot && this.#isHostReady) this.#departures++;
    // Bots don't wait with a host who is alone.
    if (this.people.length === 1) for (const bot of this.players) if (bot.isBot) super.leave(bot);
    if (player.master && !isGone) {
      for (const guest of this.people) sendAway(this.server, guest, '房主已解散牌桌');
    } else {
      if (player.master) this.#findHost();
      this.#seatsChanged();
    }
  }

  /** Each player turns from the last round to the next alone: the others may still look at its settlement. */
  setReady(player: Player, isReady: boolean) {
    Object.assign(player, { ready: isReady, waitStart: true, seesRound: false });
    if (player.master && !isReady) this.#isBeginning = false;
    this.#seatsChanged();
  }

  /** After its end, others may sit in the seats of a round. */
  override takeOver(player: Player) {
    if (this.isPlaying) super.takeOver(player);
  }

  override endStay(player: Player) {
    sendAway(this.server, player, '您离开太久，座位已不再保留');
  }

  override close() {
    this.#cancelStart();
    this.#stopLooking();
    super.close();
  }

  /** The client knows of points only from the seats of a round, so between two it gets one that has nothing else. */
  override recordFor(viewer: Player): PartialMessage<RoomCmd.Table> {
    const record = super.recordFor(viewer);
    const seat = this.players.map(({ number }) => ({ number }));
    const standing = this.round && RoomCmd.GameData.create({ state: ServerGameState.ERROR, seat });
    return {
      ...record,
      gameData: record.gameData ?? (standing ? this.#withPoints(standing, this.players) : undefined),
      tableData: RoomCmd.FriendTableData.toBinary({
        inviteCode: this.inviteCode,
        missingSeat: this.#missingSeats.filter((number) => number !== viewer.number),
      }),
    };
  }

  protected override encode(view: RoomCmd.GameData): Uint8Array {
    return this.#withPoints({ ...view, isBiXiaHu: this.round?.rules.isDoubled ?? false }, this.roundPlayers);
  }

  protected override onRoundEnd({ events, banker }: Round) {
    const firstWin = events.find(({ worth }) => worth);
    this.#nextBanker = firstWin?.seat ?? banker.number;
    this.#wasDrawn = !firstWin;
    for (const player of this.players) player.ready = player.isBot;
    // The rooms free no seat during a round, nor ever that of a page that is only hidden.
    for (const player of this.people)
      if (this.#looksWithout(player) * LOOK >= this.seatKept) this.endStay(player);
  }

  #withPoints(view: RoomCmd.GameData, players: readonly Player[]): Uint8Array {
    for (const seat of view.seat)
      seat.integral = this.pointsOf(players.find(({ number }) => number === seat.number));
    return super.encode(view);
  }

  #look() {
    this.#stopLooking = this.server.clock.after(LOOK, () => this.#look());
    const before = this.#missingSeats;
    const absent = this.people.filter((player) => !this.#isThere(player));
    this.#silent = new Set(this.people.flatMap(({ link }) => (link?.isSilent ? [link] : [])));
    this.#absences = new Map(absent.map((player) => [player, (this.#absences.get(player) ?? 0) + 1]));
    if (!this.isPlaying && String(this.#missingSeats) !== String(before)) this.#seatsChanged();
  }

  #isThere({ link }: Player) {
    return !!link && !(link.isSilent && this.#silent.has(link));
  }

  /** 0 also for who has come back since the last look. */
  #looksWithout(player: Player): number {
    return this.#isThere(player) ? 0 : (this.#absences.get(player) ?? 0);
  }

  /** For whom the next round waits. Two begin without those who have been gone for long, and the server plays for them. */
  get #awaited() {
    const { people } = this;
    const present = people.filter((player) => player.ready || this.#looksWithout(player) <= PATIENCE);
    return present.length < 2 ? people : present;
  }

  get #missingSeats() {
    const missing = this.#awaited.filter((player) => !player.ready && this.#absences.has(player));
    return missing.map(({ number }) => number);
  }

  /** After a host who is gone. */
  #findHost() {
    const { people } = this;
    const heir =
      people.find(({ master }) => master) ?? people.find((player) => this.#isThere(player)) ?? people[0];
    if (heir) heir.master = true;
  }

  /** A newcomer is told by the answer to the login. */
  #showChange(newcomer?: Player) {
    for (const player of this.people) {
      if (player === newcomer) continue;
      if (player.seesRound) this.showSeatsTo(player);
      else this.showTable(player);
    }
  }

  #seatsChanged(newcomer?: Player) {
    this.#showChange(newcomer);
    // A round against bots alone would keep out the friends who are on their way.
    const isAlone = this.people.length < 2;
    if (this.#isBeginning && !isAlone) return;
    this.#isBeginning = false;
    this.#cancelStart();
    if (isAlone || !this.#awaited.every(({ ready }) => ready)) return;
    this.#isBeginning = this.#isRestless;
    const { clock } = this.server;
    this.#cancelStart = this.hasFreeSeat
      ? clock.after(BOTS_COME, () => this.#start())
      : clock.pause(ALL_READY, () => this.#start());
  }

  get #isHostReady() {
    return this.people.some(({ master, ready }) => master && ready);
  }

  get #isRestless() {
    return this.#departures > DEPARTURES;
  }

  #start() {
    this.#cancelStart();
    const awaited = this.#awaited;
    // Somebody may just have come back, and may be gone again before the next look.
    if (!this.#isBeginning && !awaited.every(({ ready }) => ready)) {
      this.#cancelStart = this.server.clock.after(LOOK, () => this.#start());
      return;
    }
    const absent = this.people.filter((player) => !awaited.includes(player));
    for (const player of absent) player.master = false;
    this.#findHost();
    this.#departures = 0;
    this.guests.forgetAbsences();
    this.#isBeginning = false;
    while (this.hasFreeSeat) this.sitBot();
    const { players } = this;
    this.startRound(
      {
        // Points may go below 0, so nobody is ever short of them.
        moneyOf: () => Number.POSITIVE_INFINITY,
        pay: (seat, amount) =>
          this.#points.set(players[seat - 1].account, this.pointsOf(players[seat - 1]) + amount),
        useShield: () => false,
      },
      { banker: this.#nextBanker },
      { isDoubled: this.#wasDrawn },
    );
    for (const { number } of absent) if (this.round) this.round.seats[number - 1].isAway = true;
  }
}
