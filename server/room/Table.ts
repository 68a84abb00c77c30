import type { PartialMessage } from '@protobuf-ts/runtime';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { ServerGameState, ServerTableState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { type Cmd, RoomCmd } from '../../src/net/messages';
import { type Account, userRecord } from '../accounts';
import { type PlayerLink, packet } from '../links';
import { Random } from '../random';
import type { Stakes } from '../rooms';
import type { GameServer } from '../server';
import { botName } from './botNames';
import { RoundRunner } from './RoundRunner';
import { dragonsIn, publicRecord } from './records';
import { BrokePlayers } from './revive/BrokePlayers';
import { createRound } from './round/deal';
import type { Answer } from './round/offers';
import { balanceOf, type ScoreEvent } from './round/payments';
import { hasWon, type Round } from './round/Round';
import type { Moment } from './round/script';
import { announcement, viewOf, viewOnReturn } from './view';

export interface Player {
  /** Of the seat, 1 to 4. */
  readonly number: number;
  readonly account: Account;
  readonly isBot: boolean;
  /** Null for bots and while the player is not there. */
  link: PlayerLink | null;
  /** Has asked for the next round. */
  waitStart: boolean;
}

const SEATS = [1, 2, 3, 4];
const MATCH_SECONDS = 3;

/** Four seats and one round: the table fills up, plays, and is done when the round is settled. */
export class Table {
  /** By rising number. */
  players: Player[] = [];
  round: Round | null = null;

  readonly brokePlayers: BrokePlayers;

  readonly #server: GameServer;
  #runner: RoundRunner | null = null;
  #callsLeft = 0;
  #cancelCall = () => {};
  readonly #counted = new Set<Player>();

  constructor(
    server: GameServer,
    readonly id: number,
    readonly stakes: Stakes,
    readonly onSettled: () => void = () => {},
  ) {
    this.#server = server;
    this.brokePlayers = new BrokePlayers(server, this);
  }

  get hasFreeSeat() {
    return !this.round && this.players.length < SEATS.length;
  }

  /** Nobody can leave a round that is still played, unless all beans are lost. */
  isBound({ number }: Player): boolean {
    const { round } = this;
    return !!round && round.state !== ServerGameState.BETWEEN_ROUND && !round.seats[number - 1].isOut;
  }

  /** Seats a person; the others get some time to join too. */
  join(account: Account, link: PlayerLink): Player {
    const player = this.#sit(account, link);
    this.open();
    return player;
  }

  leave(player: Player) {
    player.link = null;
    if (this.round) return this.#countRound(player, this.round);
    this.players = this.players.filter((other) => other !== player);
    this.#showSeats();
  }

  /** Bots take the free seats one after the other, then the round starts. */
  open() {
    this.#callsLeft = SEATS.length;
    this.#cancelCall();
    this.#callNext();
  }

  /** The bots go home with their beans. */
  close() {
    this.#cancelCall();
    this.#runner?.stop();
    for (const { isBot, account } of this.players)
      if (isBot) this.#server.accounts.pay(account, -account.money, 'bots');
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

  /** The player is back: the table no longer discards for the seat. */
  takeOver({ number }: Player) {
    this.#runner?.takeOver(this.#runner.round.seats[number - 1]);
  }

  /** The beans that the round has brought the player so far. */
  gainOf({ number }: Player): number {
    return this.round ? balanceOf(this.round.events, number) : 0;
  }

  /** The table as one player may see it. */
  recordFor(viewer: Player): PartialMessage<RoomCmd.Table> {
    const view = this.round && viewOnReturn(this.round, viewer.number, this.#runner?.secondsLeft ?? 0);
    return {
      tableId: this.id,
      tableType: this.stakes.roomId,
      tableState: view ? ServerTableState.GAMING : ServerTableState.MATCHING,
      seat: this.seatsFor(viewer),
      gameData: view ? RoomCmd.GameData.toBinary(view) : undefined,
    };
  }

  seatsFor(viewer: Player): PartialMessage<RoomCmd.Seat>[] {
    const host = viewer.link?.host ?? '';
    return this.players.map((player) => ({
      seatNumber: player.number,
      user: (player === viewer ? userRecord : publicRecord)(player.account, host),
      waitStart: player.waitStart,
    }));
  }

  #callNext() {
    const { clock, settings } = this.#server;
    const wait = (1000 * (settings.matchSeconds ?? MATCH_SECONDS)) / SEATS.length;
    this.#cancelCall = clock.pause(wait, () => {
      this.#callsLeft--;
      if (this.#callsLeft === 0) return this.#start();
      if (this.hasFreeSeat) this.#sitBot();
      this.#callNext();
    });
  }

  #sitBot() {
    const { accounts, random } = this.#server;
    const money = random.between(2, 20) * this.stakes.lower;
    this.#sit(accounts.create({ nickname: botName(random), money, cards: {} }), null);
  }

  #sit(account: Account, link: PlayerLink | null): Player {
    const number = SEATS.find((number) => this.players.every((player) => player.number !== number)) ?? 0;
    const player = { number, account, isBot: !link, link, waitStart: false };
    this.players = [...this.players, player].sort((a, b) => a.number - b.number);
    this.#showSeats(player);
    return player;
  }

  #showSeats(except?: Player) {
    for (const player of this.players)
      if (player !== except)
        player.link?.send(
          packet(CmdType.B_TABLE_IN_OUT, RoomCmd.BTableInOut, { seat: this.seatsFor(player) }),
        );
  }

  #start() {
    while (this.hasFreeSeat) this.#sitBot();
    const { accounts, random, settings } = this.#server;
    const { roomId } = this.stakes;
    const arranged = settings.round;
    settings.round = undefined;
    const seed = arranged?.seed ?? random.between(0, 2 ** 32 - 1);
    const id = `${roomId}-${this.id}`;
    this.#server.print(`Round ${id} has the seed ${seed}`);

    const accountOf = (seat: number) => this.players[seat - 1].account;
    const round = createRound(
      {
        id,
        rules: { ...this.stakes, dragons: dragonsIn(roomId) },
        bank: {
          moneyOf: (seat) => accountOf(seat).money,
          pay: (seat, amount, reason) => accounts.pay(accountOf(seat), amount, reason),
          useShield: (seat) => useShield(accountOf(seat)),
        },
        people: this.players.filter(({ isBot }) => !isBot).map(({ number }) => number),
      },
      new Random(seed),
      arranged,
    );
    this.round = round;
    this.#runner = new RoundRunner(this.#server, round, {
      show: (moment) => this.#show(round, moment),
      refresh: ({ number }) => {
        const player = this.players[number - 1];
        player.link?.send(this.#stepFor(player, viewOnReturn(round, number, this.#runner?.secondsLeft ?? 0)));
      },
      collect: ({ number }) => this.brokePlayers.collect(this.players[number - 1]),
      onEnd: this.onSettled,
    });
    this.#runner.start();
  }

  #show(round: Round, { events, broke = [] }: Moment) {
    if (round.state === ServerGameState.BETWEEN_ROUND)
      for (const player of this.players) this.#countRound(player, round);
    for (const { number } of broke) this.brokePlayers.welcome(this.players[number - 1]);
    for (const player of this.players) {
      const isNewlyBroke = broke.some(({ number }) => number === player.number);
      const offer = isNewlyBroke ? this.brokePlayers.offerTo(player) : [];
      player.link?.send(...this.#packetsFor(player, round, events), ...offer);
    }
  }

  #packetsFor(player: Player, round: Round, events: ScoreEvent[] = []): Cmd.Packet[] {
    if (round.state === ServerGameState.START_ROUND) {
      const table = this.recordFor(player);
      return [packet(CmdType.BTABLE_STATUS_CHANGED, RoomCmd.BTableStatusChanged, { table })];
    }
    const step = this.#stepFor(player, viewOf(round, player.number, this.#runner?.secondsLeft ?? 0));
    if (events.length === 0) return [step];
    const message = { record: events.map(announcement) };
    return [step, packet(CmdType.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg, message)];
  }

  #stepFor(player: Player, view: RoomCmd.GameData): Cmd.Packet {
    const record = { seat: this.seatsFor(player), gameData: RoomCmd.GameData.toBinary(view) };
    return packet(CmdType.GAME_CMD_RESULT, RoomCmd.GameCmdResult, record);
  }

  /** A round counts when it is settled, or when a broke player leaves it. */
  #countRound(player: Player, round: Round) {
    if (this.#counted.has(player)) return;
    this.#counted.add(player);
    player.account.roundCount++;
    if (hasWon(round.seats[player.number - 1])) player.account.winCount++;
  }
}

function useShield({ cards }: Account): boolean {
  if (!cards[PropCodeEnum.SHIELD_CARD]) return false;
  cards[PropCodeEnum.SHIELD_CARD]--;
  return true;
}
