import type { PartialMessage } from '@protobuf-ts/runtime';
import { ServerGameState, ServerTableState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { type Cmd, RoomCmd } from '../../src/net/messages';
import { type Account, userRecord } from '../accounts';
import { type PlayerLink, packet } from '../links';
import { Random } from '../random';
import type { Stakes } from '../rooms';
import type { GameServer } from '../server';
import { botName } from './botNames';
import { isWon, outcomeOf } from './outcomes';
import { RoundRunner } from './RoundRunner';
import { dragonsIn, publicRecord } from './records';
import { BrokePlayers } from './revive/BrokePlayers';
import { type ArrangedRound, createRound } from './round/deal';
import type { Answer } from './round/offers';
import { balanceOf, type ScoreEvent } from './round/payments';
import type { Bank, Round, RoundRules } from './round/Round';
import type { Moment } from './round/script';
import { announcement, viewOf, viewOnReturn } from './view';

const BOTS_TOP_TIER = 6;
/** A bot brings twice as many hua or more: with fewer it is soon broke, and pays others too little. */
const BOTS_HUA = 1200;

export interface Player {
  /** Of the seat, 1 to 4. */
  readonly number: number;
  account: Account;
  isBot: boolean;
  /** Null for bots and while the player is not there. */
  link: PlayerLink | null;
  /** Sees the table's round. Whoever has turned away from a settled one, or came after it, sees the table waiting. */
  seesRound: boolean;
  /** Has asked for the next round. */
  waitStart: boolean;
  /** Where players start the rounds themselves: is ready for one, and is the host. */
  ready: boolean;
  master: boolean;
}

export const SEATS = [1, 2, 3, 4];

/**
 * Four seats, and the rounds that are played at them one after the other. Each kind of table says when a round begins
 * and what is played for.
 */
export abstract class Table {
  /** By rising number. */
  players: Player[] = [];
  /** The one that runs, or was settled last. */
  round: Round | null = null;
  /** Those who have played it, by rising number. Between two rounds others may take their seats. */
  protected roundPlayers: readonly Player[] = [];

  readonly id: number;
  readonly brokePlayers: BrokePlayers;
  /** Where points are played for, no card acts and the house adds nothing. */
  abstract readonly isForBeans: boolean;
  /** What those see who see no round. */
  protected abstract waitingState: ServerTableState;

  #runner: RoundRunner | null = null;
  #rounds = 0;
  /** Those for whom the round has not been settled yet, and how often each has gone broke in it. */
  #unsettled = new Map<Player, number>();

  constructor(
    protected readonly server: GameServer,
    readonly stakes: Stakes,
  ) {
    this.id = server.rooms.newTableId();
    this.brokePlayers = new BrokePlayers(server, this);
  }

  get hasFreeSeat() {
    return this.players.length < SEATS.length;
  }

  get people() {
    return this.players.filter(({ isBot }) => !isBot);
  }

  get isPlaying() {
    return !!this.round && this.round.state !== ServerGameState.BETWEEN_ROUND;
  }

  /** Nobody can leave a round that is still played, unless all beans are lost. */
  isBound({ number }: Player): boolean {
    return this.isPlaying && !this.round?.seats[number - 1].isOut;
  }

  /** Whether a player who opens the game anew is led back to this seat. */
  awaits(player: Player): boolean {
    return this.isBound(player);
  }

  /** Seats a person. This and `leave` are called by the rooms, which know who sits where. */
  join(account: Account, link: PlayerLink): Player {
    return this.#sit(account, link);
  }

  /** A bot goes home with its beans. */
  leave(player: Player) {
    player.link = null;
    this.players = this.players.filter((other) => other !== player);
    this.#sendHome(player);
    this.showSeats();
  }

  close() {
    this.#runner?.stop();
    for (const player of this.players) this.#sendHome(player);
  }

  /** Does what a player asks for, if it is offered at this moment. */
  answer({ number }: Player, chosen: Answer): boolean {
    return !!this.#runner?.answer(this.#runner.round.seats[number - 1], chosen);
  }

  /** Whether the player has lost all beans and the round waits for new ones. */
  isBroke({ number }: Player): boolean {
    return !!this.round?.seats[number - 1].isBroke;
  }

  /** The broke player has got beans, or gives up. */
  endWait({ number }: Player) {
    this.#runner?.endWait(this.#runner.round.seats[number - 1]);
  }

  /** What broke players are told of the time that they have. */
  get reviveSecondsLeft() {
    return this.#runner?.reviveSecondsLeft ?? 0;
  }

  /** Anything has come from the player, who is there. */
  hear(_player: Player) {}

  /** The player is back: the server no longer plays for the seat. */
  takeOver({ number }: Player) {
    this.#runner?.takeOver(this.#runner.round.seats[number - 1]);
  }

  /** The player has gone, perhaps without having played with a hand that was a bot's before. */
  protected leaveToBot({ number }: Player) {
    this.#runner?.leaveToBot(this.#runner.round.seats[number - 1]);
  }

  /** The beans that the round has brought the player so far. */
  gainOf({ number }: Player): number {
    return this.round ? balanceOf(this.round.events, number) : 0;
  }

  /** The table as one player may see it. */
  recordFor(viewer: Player): PartialMessage<RoomCmd.Table> {
    const round = viewer.seesRound ? this.round : null;
    const view = round && viewOnReturn(round, viewer.number, this.#runner?.secondsLeft ?? 0);
    return {
      tableId: this.id,
      tableType: this.stakes.roomId,
      tableState: view ? ServerTableState.GAMING : this.waitingState,
      seat: this.seatsFor(viewer),
      gameData: view ? this.encode(view) : undefined,
    };
  }

  seatsFor(viewer: Player): PartialMessage<RoomCmd.Seat>[] {
    const host = viewer.link?.host ?? '';
    return (viewer.seesRound ? this.roundPlayers : this.players).map((player) => ({
      seatNumber: player.number,
      user: (player === viewer ? userRecord : publicRecord)(player.account, host),
      waitStart: player.waitStart,
      ready: player.ready,
      master: player.master,
    }));
  }

  showSeats(except?: Player) {
    for (const player of this.players) if (player !== except) this.showSeatsTo(player);
  }

  showSeatsTo(player: Player) {
    player.link?.send(packet(CmdType.B_TABLE_IN_OUT, RoomCmd.BTableInOut, { seat: this.seatsFor(player) }));
  }

  showTable(player: Player) {
    player.link?.send(this.#tableFor(player));
  }

  /** Every view of a round goes out through here: the place to add what only this kind of table knows. */
  protected encode(view: RoomCmd.GameData): Uint8Array {
    return RoomCmd.GameData.toBinary(view);
  }

  /** A payment has been made, and is about to be shown. */
  protected onPayment(_event: ScoreEvent) {}

  /** The final record has gone out. */
  protected onRoundEnd(_round: Round) {}

  protected sitBot(): Player {
    const { accounts, random, settings } = this.server;
    const { lower, bottomPoint } = this.stakes;
    const least = this.isForBeans ? Math.max(lower, BOTS_HUA * bottomPoint) : 0;
    const money = random.between(2, 20) * least;
    const qLevel = settings.qOnline ? random.between(1, BOTS_TOP_TIER) : 0;
    return this.#sit(accounts.create({ nickname: botName(random), money, qLevel, cards: {} }), null);
  }

  /**
   * All four seats are taken, and stay so until the round is settled. What a test has arranged goes first. Bots play
   * for all but `players`.
   */
  protected startRound(
    bank: Bank,
    wanted: ArrangedRound = {},
    rules: Partial<RoundRules> = {},
    players: readonly Player[] = this.people,
  ) {
    const { random, settings } = this.server;
    const { roomId } = this.stakes;
    const arranged = { ...wanted, ...settings.round, hands: { ...wanted.hands, ...settings.round?.hands } };
    settings.round = undefined;
    const seed = arranged.seed ?? random.newSeed();
    const id = `${roomId}-${this.id}-${++this.#rounds}`;
    this.server.print(`Round ${id} has the seed ${seed}`);

    const people = players.map(({ number }) => number);
    const round = createRound(
      { id, rules: { ...this.stakes, dragons: dragonsIn(roomId), ...rules }, bank, people },
      new Random(seed),
      arranged,
    );
    for (const player of this.players)
      Object.assign(player, { seesRound: true, waitStart: false, ready: false });
    this.#unsettled = new Map(this.players.map((player) => [player, 0]));
    this.#runner?.stop();
    this.round = round;
    this.roundPlayers = this.players;
    this.#runner = new RoundRunner(this.server, round, {
      show: (moment) => this.#show(round, moment),
      refresh: ({ number }) => {
        const player = this.players[number - 1];
        player.link?.send(this.#stepFor(player, viewOnReturn(round, number, this.#runner?.secondsLeft ?? 0)));
      },
      collect: ({ number }) => this.brokePlayers.collect(this.players[number - 1]),
    });
    this.#runner.start();
  }

  /** The round is over for the player, and counts. Returns what the features have to tell, the first time. */
  protected settle(player: Player): Cmd.Packet[] {
    const { server, round, stakes, isForBeans } = this;
    const bankruptcies = this.#unsettled.get(player);
    if (!round || bankruptcies === undefined) return [];
    this.#unsettled.delete(player);
    const { account, number, isBot } = player;
    const settled = { ...outcomeOf(round, number), stakes, isForBeans, bankruptcies };
    account.roundCount++;
    if (isWon(settled)) account.winCount++;
    if (isBot) return [];
    return server.features.flatMap((feature) => feature.onSettled?.({ server, account }, settled) ?? []);
  }

  #sit(account: Account, link: PlayerLink | null): Player {
    const number = SEATS.find((number) => this.players.every((player) => player.number !== number)) ?? 0;
    const flags = { seesRound: false, waitStart: false, ready: false, master: false };
    const player = { number, account, isBot: !link, link, ...flags };
    this.players = [...this.players, player].sort((a, b) => a.number - b.number);
    this.showSeats(player);
    return player;
  }

  #sendHome({ isBot, account }: Player) {
    if (isBot) this.server.accounts.pay(account, -account.money, 'bots');
  }

  #show(round: Round, { events = [], broke = [] }: Moment) {
    for (const event of events) this.onPayment(event);
    for (const { number } of broke) {
      const player = this.players[number - 1];
      this.#unsettled.set(player, (this.#unsettled.get(player) ?? 0) + 1);
      this.brokePlayers.welcome(player);
    }
    // All are settled before anybody is told: the record shows each player's figures to the others too.
    const pushes = this.players.map((player) => (this.isBound(player) ? [] : this.settle(player)));
    this.players.forEach((player, i) => {
      const isNewlyBroke = broke.some(({ number }) => number === player.number);
      const offer = isNewlyBroke ? this.brokePlayers.offerTo(player) : [];
      player.link?.send(...this.#packetsFor(player, round, events), ...offer, ...pushes[i]);
    });
    if (this.isPlaying) return;
    this.server.rooms.roundEnded(this);
    this.onRoundEnd(round);
  }

  #packetsFor(player: Player, round: Round, events: ScoreEvent[]): Cmd.Packet[] {
    if (round.state === ServerGameState.START_ROUND) return [this.#tableFor(player)];
    const step = this.#stepFor(player, viewOf(round, player.number, this.#runner?.secondsLeft ?? 0));
    if (events.length === 0) return [step];
    const record = events.map((event) => ({
      ...announcement(event),
      piggyBankAward: event.seat === player.number ? event.piggyBankAward : 0,
    }));
    return [step, packet(CmdType.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg, { record })];
  }

  #tableFor(player: Player): Cmd.Packet {
    return packet(CmdType.BTABLE_STATUS_CHANGED, RoomCmd.BTableStatusChanged, {
      table: this.recordFor(player),
    });
  }

  #stepFor(player: Player, view: RoomCmd.GameData): Cmd.Packet {
    const record = { seat: this.seatsFor(player), gameData: this.encode(view) };
    return packet(CmdType.GAME_CMD_RESULT, RoomCmd.GameCmdResult, record);
  }
}
