import type { PartialMessage } from '@protobuf-ts/runtime';
import { RoomIdEnum } from '../../src/core/enums/RoomIdEnum';
import { ServerGameState, ServerTableState } from '../../src/core/enums/ServerGameState';
import { RoomCmd } from '../../src/net/messages';
import type { Account } from '../accounts';
import type { PlayerLink } from '../links';
import { hasWon, type Round } from '../room/round/Round';
import { type Player, SEATS, Table } from '../room/Table';
import type { Stakes } from '../rooms';
import type { GameServer } from '../server';
import { Attendance } from './Attendance';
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

const LOOK = 1000;
/** So many looks long do free seats wait for friends on their way. */
const BOTS_COME = 5;
/**
 * After so many departures while the host is ready, those who come sit down ready, and nobody waits for them until they
 * have stayed for a while: strangers could go on for ever.
 */
const DEPARTURES = 3;

export const SENT_AWAY = '您已被房主请出房间';
const SEAT_GONE = '您离开太久，座位已不再保留';
const HAS_WON = '这手牌已经胡了，本局会自动打完，下一局由您来打';

/**
 * A private table. Friends play round after round for points, until the one who has opened it leaves. One look a second
 * decides what happens next; nothing that anybody does starts or stops a timer.
 */
export class FriendTable extends Table {
  readonly isForBeans = false;
  protected waitingState: ServerTableState = ServerTableState.WAITING;

  readonly guests = new ReturningGuests(this.server.accounts);
  /** They wait for a guest who has left. */
  readonly #points = new WeakMap<Account, number>();
  #nextBanker: number | undefined;
  #wasDrawn = false;
  /** They have come to a hand that a bot has won with, and are still to be told. */
  readonly #onlookers = new Set<Account>();
  /** Since the last round began, while the host was ready. */
  #departures = 0;
  readonly #attendance = new Attendance();
  /** What all have been told of those for whom the next round waits. */
  #told = '';
  #stopLooking = () => {};

  constructor(
    server: GameServer,
    readonly inviteCode: number,
  ) {
    super(server, STAKES);
    this.#look();
  }

  /** Bots only keep a seat warm, in a round too. */
  get takesGuests(): boolean {
    return this.people.length < SEATS.length;
  }

  /** For somebody who has sat here. */
  get wayBack(): string {
    return `输入房间号${this.inviteCode}即可返回牌桌`;
  }

  pointsOf(player: Player | undefined): number {
    return (player && this.#points.get(player.account)) ?? 0;
  }

  /** What somebody reads, once, who has come in a round. */
  takeNotice(account: Account): string {
    return this.#onlookers.delete(account) ? HAS_WON : '';
  }

  override awaits(): boolean {
    return true;
  }

  override join(account: Account, link: PlayerLink): Player {
    this.guests.add(account, link);
    if (this.isPlaying) return this.#joinRound(account, link);
    const bot = this.players.find(({ isBot }) => isBot);
    if (bot && !this.hasFreeSeat) super.leave(bot);
    const player = super.join(account, link);
    const isStranger = this.#departures > DEPARTURES;
    Object.assign(player, { ready: isStranger, waitStart: true });
    this.#attendance.arrive(player, !isStranger);
    this.#tell(player);
    return player;
  }

  /** Takes over a bot's hand, with what the round has brought it: so the settlement adds up. */
  #joinRound(account: Account, link: PlayerLink): Player {
    const { seats } = this.round as Round;
    const isOpen = ({ number }: Player) => !hasWon(seats[number - 1]);
    // Whoever has won only looks on. Nobody likes to begin with what somebody else has lost.
    const [player] = this.players
      .filter(({ isBot }) => isBot)
      .sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)) || this.gainOf(b) - this.gainOf(a));
    if (!isOpen(player)) this.#onlookers.add(account);
    const gain = this.gainOf(player);
    this.#pay(player, -gain);
    Object.assign(player, { account, isBot: false });
    this.#pay(player, gain);
    this.#attendance.arrive(player, true);
    this.#findHost();
    // This also shows the others who sits there, with their points.
    this.takeOver(player);
    player.link = link;
    return player;
  }

  /**
   * One who can't be reached, or keeps the host waiting, only makes room, so that the others can begin. Whoever is host
   * while the opener is away shuts nobody out.
   */
  turnAway(guest: Player, host: PlayerLink) {
    const { account, link, ready } = guest;
    const isAbsent = !link || link.isSilent || (this.#isHostReady && !ready);
    const isOpener = this.#attendance.hasOpened(host.account);
    if (isOpener) this.guests.turnAway(account, isAbsent, host);
    sendAway(this.server, guest, isOpener ? SENT_AWAY : `${SENT_AWAY}。${this.wayBack}`);
  }

  override leave(player: Player) {
    // Whose seat is taken away has no link here any more.
    const isOwnWish = !!player.link;
    // The seat is still seen by those who look at the settlement, and shall show no second host there.
    player.master = false;
    super.leave(player);
    this.#attendance.leave(player);
    if (isOwnWish && this.#attendance.hasOpened(player.account)) return this.#end('房主已解散牌桌');
    if (!player.isBot && this.#isHostReady) this.#departures++;
    // Bots don't wait with a host who is alone.
    if (this.people.length < 2) for (const bot of this.players) if (bot.isBot) super.leave(bot);
    this.#tell();
  }

  /** Each player turns from the last round to the next alone: the others may still look at its settlement. */
  setReady(player: Player, isReady: boolean) {
    Object.assign(player, { ready: isReady, waitStart: true, seesRound: false });
    if (isReady) this.takeOver(player);
    this.#tell();
  }

  override hear(player: Player) {
    this.#attendance.hear(player);
    this.#welcomeBack();
  }

  override takeOver(player: Player) {
    this.#attendance.welcomeBack(player);
    // After its end, others may sit in the seats of a round.
    if (this.isPlaying) super.takeOver(player);
  }

  override close() {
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
        ...this.#attendance.awaitedBy(viewer),
      }),
    };
  }

  override seatsFor(viewer: Player): PartialMessage<RoomCmd.Seat>[] {
    const awaited = this.#attendance.isHeldUpBy(viewer);
    return super
      .seatsFor(viewer)
      .map((seat) => (seat.seatNumber === viewer.number ? { ...seat, awaited } : seat));
  }

  protected override encode(view: RoomCmd.GameData): Uint8Array {
    for (const seat of view.seat)
      if (!this.roundPlayers[seat.number - 1].isBot && !this.round?.people.includes(seat.number))
        Object.assign(seat, { tempLeave: true, operateList: [] });
    return this.#withPoints({ ...view, isBiXiaHu: this.round?.rules.isDoubled ?? false }, this.roundPlayers);
  }

  protected override onRoundEnd({ events, banker }: Round) {
    const firstWin = events.find(({ worth }) => worth);
    this.#nextBanker = firstWin?.seat ?? banker.number;
    this.#wasDrawn = !firstWin;
    for (const player of this.players) player.ready = player.isBot;
    this.#attendance.endRound();
    this.guests.forgetAbsences();
  }

  #pay(player: Player, amount: number) {
    this.#points.set(player.account, this.pointsOf(player) + amount);
  }

  #withPoints(view: RoomCmd.GameData, players: readonly Player[]): Uint8Array {
    for (const seat of view.seat)
      seat.integral = this.pointsOf(players.find(({ number }) => number === seat.number));
    return super.encode(view);
  }

  #look() {
    this.#stopLooking = this.server.clock.after(LOOK, () => this.#look());
    this.#welcomeBack();
    this.#attendance.look();
    if (this.#attendance.isAbandoned) return this.#end(SEAT_GONE);
    if (this.isPlaying) {
      for (const { player } of this.#attendance.absent) this.leaveToBot(player);
      return this.#findHost();
    }
    for (const { player } of this.#attendance.overdue)
      sendAway(this.server, player, `${SEAT_GONE}。${this.wayBack}`);
    if (this.#news !== this.#told) this.#tell();
    if (this.#attendance.looksAtReady >= (this.hasFreeSeat ? BOTS_COME : 1)) this.#start();
  }

  #welcomeBack() {
    for (const { player } of this.#attendance.returning(this.isPlaying)) this.takeOver(player);
  }

  #findHost() {
    const { host } = this.#attendance;
    for (const player of this.people) player.master = player === host;
  }

  get #news(): string {
    return JSON.stringify([this.#attendance.host?.number, this.#attendance.awaitedBy()]);
  }

  /** A newcomer is told by the answer to the login. */
  #tell(newcomer?: Player) {
    this.#findHost();
    this.#told = this.#news;
    for (const player of this.people) {
      if (player === newcomer) continue;
      if (player.seesRound) this.showSeatsTo(player);
      else this.showTable(player);
    }
  }

  get #isHostReady() {
    return this.people.some(({ master, ready }) => master && ready);
  }

  #end(reason: string) {
    for (const guest of this.people) sendAway(this.server, guest, reason);
    this.server.rooms.close(this);
  }

  #start() {
    const present = this.#attendance.beginRound();
    this.#findHost();
    this.#departures = 0;
    while (this.hasFreeSeat) this.sitBot();
    const { players } = this;
    this.startRound(
      {
        // Points may go below 0, so nobody is ever short of them.
        moneyOf: () => Number.POSITIVE_INFINITY,
        pay: (seat, amount) => this.#pay(players[seat - 1], amount),
        useShield: () => false,
      },
      { banker: this.#nextBanker },
      { isDoubled: this.#wasDrawn },
      present,
    );
  }
}
