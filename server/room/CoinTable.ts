import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { ServerTableState } from '../../src/core/enums/ServerGameState';
import type { Account } from '../accounts';
import type { PlayerLink } from '../links';
import type { Stakes } from '../rooms';
import type { GameServer } from '../server';
import { gainOf, type ScoreEvent } from './round/payments';
import { type Player, SEATS, Table } from './Table';

const MATCH_SECONDS = 3;
/** The same where nobody else is on the server who could join. */
const ALONE_SECONDS = 0.6;
/** Each newcomer begins the wait anew, so a table takes them for so many waits only: else its round might never begin. */
const WAITS_FOR_NEWCOMERS = 3;
/** Nor more than so many in all, as those who wait are told of everybody who comes and goes. */
const NEWCOMERS = 8;

/** A table for beans: it fills up with whoever comes and with bots, plays one round, and is done. */
export class CoinTable extends Table {
  readonly isForBeans = true;
  protected readonly waitingState = ServerTableState.MATCHING;

  /** Those for whom the table is held, and until when. */
  readonly #awaited = new Map<Account, number>();
  #callsLeft = 0;
  #cancelCall = () => {};
  #isLate = false;
  #newcomers = 0;

  /** A table is made when its first player sits down. */
  constructor(server: GameServer, stakes: Stakes) {
    super(server, stakes);
    server.clock.pause(WAITS_FOR_NEWCOMERS * this.#matchTime(MATCH_SECONDS), () => {
      this.#isLate = true;
    });
  }

  /** Whoever comes too late gets another table, with all the time to join and to choose. */
  get takesNewcomers() {
    return !this.round && !this.#isLate && this.#newcomers < NEWCOMERS && this.hasFreeSeat;
  }

  waitsFor(account: Account) {
    return this.#awaited.has(account);
  }

  /** Whole seconds for which the table still waits for the player. */
  secondsFor(account: Account) {
    const { clock } = this.server;
    return Math.max(0, Math.ceil(((this.#awaited.get(account) ?? 0) - clock.elapsed()) / 1000));
  }

  /** Only those for whom it is held see that it is: the client asks them to choose. */
  override recordFor(viewer: Player) {
    const record = super.recordFor(viewer);
    return this.waitsFor(viewer.account) ? { ...record, tableState: ServerTableState.WAITING } : record;
  }

  /** The others get some time to join too. */
  override join(account: Account, link: PlayerLink): Player {
    const player = super.join(account, link);
    this.#newcomers++;
    const { server } = this;
    if (this.#awaited.size === 0) this.open();
    for (const feature of server.features) feature.onSeated?.({ server, account }, this);
    return player;
  }

  /** Whoever leaves a round is still shown in it, as of that moment. */
  override leave(player: Player) {
    if (this.round) {
      player.link = null;
      this.settle(player);
      player.account = structuredClone(player.account);
    } else {
      super.leave(player);
      this.release(player.account);
    }
  }

  /** Bots take the free seats one after the other, then the round starts. */
  open() {
    if (this.round) return;
    for (const { account } of this.people) this.#stopWaitingFor(account);
    this.#callsLeft = SEATS.length;
    this.#cancelCall();
    this.#callNext();
  }

  /** Keeps the table waiting for a player until `release` is called, but no longer than `ms`. */
  hold(account: Account, ms: number) {
    const { clock } = this.server;
    const end = clock.elapsed() + ms;
    this.#awaited.set(account, end);
    this.#cancelCall();
    clock.after(ms, () => this.#awaited.get(account) === end && this.release(account));
  }

  release(account: Account) {
    if (this.#stopWaitingFor(account) && this.#awaited.size === 0) this.open();
  }

  override close() {
    this.#cancelCall();
    super.close();
  }

  /** The house adds to a person's win what the features grant. */
  protected override onPayment(event: ScoreEvent) {
    const { account, isBot } = this.players[event.seat - 1];
    if (!event.worth || isBot) return;
    const { server, stakes } = this;
    const win = { stakes, hua: event.worth.hua, gain: gainOf(event) };
    const extras = server.features.flatMap((feature) => feature.onWin?.({ server, account }, win) ?? []);
    event.bonuses = extras.flatMap(({ bonuses = [] }) => bonuses).filter(({ score }) => score > 0);
    event.piggyBankAward = extras.reduce((sum, { piggyBankAward = 0 }) => sum + piggyBankAward, 0);
    for (const { score } of event.bonuses) server.accounts.pay(account, score, 'bonus');
  }

  #matchTime(seconds: number) {
    return 1000 * (this.server.settings.matchSeconds ?? seconds);
  }

  #stopWaitingFor(account: Account): boolean {
    if (!this.#awaited.delete(account)) return false;
    const player = this.people.find((player) => player.account === account);
    if (player) this.showTable(player);
    return true;
  }

  #callNext() {
    const isAlone = !this.server.hasOthersThan(this.people.map(({ account }) => account));
    const matchTime = this.#matchTime(isAlone ? ALONE_SECONDS : MATCH_SECONDS);
    this.#cancelCall = this.server.clock.pause(matchTime / SEATS.length, () => {
      this.#callsLeft--;
      if (this.#callsLeft === 0) return this.#start();
      if (this.hasFreeSeat) this.sitBot();
      this.#callNext();
    });
  }

  #start() {
    while (this.hasFreeSeat) this.sitBot();
    const accountOf = (seat: number) => this.players[seat - 1].account;
    this.startRound(
      {
        moneyOf: (seat) => accountOf(seat).money,
        pay: (seat, amount, reason) => this.server.accounts.pay(accountOf(seat), amount, reason),
        useShield: (seat) => useCard(accountOf(seat), PropCodeEnum.SHIELD_CARD),
        useSuperDouble: (seat) => useCard(accountOf(seat), PropCodeEnum.CHAO_JI_JIA_BEI_KA),
        hasSuperDouble: (seat) => Boolean(accountOf(seat).cards[PropCodeEnum.CHAO_JI_JIA_BEI_KA]),
      },
      { hands: Object.fromEntries(this.people.map((player) => [player.number, this.#promisedTo(player)])) },
    );
  }

  #promisedTo({ account }: Player): number[] {
    const { server, stakes } = this;
    return server.features.flatMap((feature) => feature.promisedTiles?.({ server, account }, stakes) ?? []);
  }
}

function useCard({ cards }: Account, code: PropCodeEnum): boolean {
  if (!cards[code]) return false;
  cards[code]--;
  return true;
}
