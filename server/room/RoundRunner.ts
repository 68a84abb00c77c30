import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { RELIEF_GRACE } from '../../src/core/enums/shownTimes';
import type { GameServer } from '../server';
import { isIdle, orderedAnswer } from './botOrders';
import { decideBankruptcy } from './round/bankruptcy';
import { type Answer, answer, isDecided, lapse } from './round/offers';
import { playRound } from './round/playRound';
import { hasWon, openCopies, type Round, type Seat } from './round/Round';
import type { Moment } from './round/script';

/** Records never follow each other faster, in ms. */
const LEAST_PAUSE = 100;
/** People may want to use a card for their next win. */
const WINNERS_WAIT = { person: 2000, bot: 1200 };
const BOTS_THINK = [600, 1600] as const;
const TURN_SECONDS = 15;

const REVIVE_SECONDS = 60;
const BOTS_REVIVE = [2000, 5000] as const;
/** A broke bot gets so many hua, once a round. */
const BOTS_RELIEF = 400;

/** What a round needs of its table. */
interface Surroundings {
  show(moment: Moment): void;
  /** Shows the seat alone how the round stands. */
  refresh(seat: Seat): void;
  /** Gives the seat the beans that were granted to its player and not collected. */
  collect(seat: Seat): void;
}

/** Plays a round on the server's clock: shows its moments, keeps the time limits and answers for the bots. */
export class RoundRunner {
  readonly #server: GameServer;
  readonly #script;
  #moment: Moment = { pause: 0 };
  /** The players' tables still move: answers are taken, but what follows from them waits. */
  #isMoving = false;
  #deadline = 0;
  /** By the seat that has to decide something; that of the moment itself has none. */
  readonly #timers = new Map<Seat | null, () => void>();
  /** Seats for which something has changed since the last record. */
  readonly #outdated = new Set<Seat>();
  readonly #helpedBots = new Set<Seat>();
  /** Taken over from a bot, and not played with since. */
  readonly #untouched = new Set<Seat>();

  constructor(
    server: GameServer,
    readonly round: Round,
    readonly table: Surroundings,
  ) {
    this.#server = server;
    this.#script = playRound(round);
  }

  start() {
    this.#goOn();
  }

  /** Whole seconds that are left for the decisions of this moment; 0 when there are none. */
  get secondsLeft() {
    return Math.ceil(this.#timeLeft / 1000);
  }

  get #timeLeft() {
    return Math.max(0, this.#deadline - this.#server.clock.elapsed());
  }

  /** What players without beans are told of the time that they have. */
  get reviveSecondsLeft() {
    return Math.max(0, this.secondsLeft - RELIEF_GRACE);
  }

  /** Takes what a seat wants to do, if it is offered at this moment. */
  answer(seat: Seat, chosen: Answer): boolean {
    const fits = answer(seat, chosen);
    if (!fits) return false;
    this.#untouched.delete(seat);
    // A claim may have to wait for those of others. A discard shows at once anyway.
    if (this.round.state === ServerGameState.OPERATE) this.#outdated.add(seat);
    this.#goOnWhenDecided();
    return true;
  }

  /** The player is back: neither the table nor a bot plays for the seat any more. */
  takeOver(seat: Seat) {
    const hasBot = !this.#isPerson(seat);
    if (!seat.isAway && !hasBot) return;
    if (hasBot) {
      this.round.people.push(seat.number);
      this.#untouched.add(seat);
    }
    this.#handOver(seat);
    // Somebody else may sit there now, which concerns all.
    for (const each of hasBot ? this.round.seats : [seat]) this.#outdated.add(each);
    this.#refresh();
  }

  /** The player has gone: a bot plays on with what was a bot's hand until then. */
  leaveToBot(seat: Seat) {
    if (!this.#untouched.delete(seat)) return;
    const { people } = this.round;
    people.splice(people.indexOf(seat.number), 1);
    this.#handOver(seat);
  }

  #handOver(seat: Seat) {
    seat.isAway = false;
    if (this.#moment.asks && seat.offers.length > 0 && !seat.answer) this.#ask(seat, this.#timeLeft);
  }

  /** A broke seat has got beans, or gives up. */
  endWait(seat: Seat) {
    if (!seat.isBroke) return;
    decideBankruptcy(this.round, seat);
    if (!isDecided(this.round)) this.table.show({ pause: 0 });
    this.#goOnWhenDecided();
  }

  stop() {
    for (const cancel of this.#timers.values()) cancel();
    this.#timers.clear();
  }

  #goOn() {
    this.#guarded(() => this.#showNext());
  }

  /** A round that cannot go on is ended as it stands, or its players could never leave it. */
  #guarded(run: () => void) {
    try {
      run();
    } catch (error) {
      const { round } = this;
      if (round.state === ServerGameState.BETWEEN_ROUND) throw error;
      this.stop();
      this.#script.return();
      for (const seat of round.seats) Object.assign(seat, { offers: [], isBroke: false });
      round.state = ServerGameState.BETWEEN_ROUND;
      this.table.show({ pause: 0 });
      throw error;
    }
  }

  #showNext() {
    this.stop();
    this.#outdated.clear();
    const next = this.#script.next();
    if (next.done) return;
    const { clock } = this.#server;
    const { pause, asks, broke = [] } = next.value;
    const limit = this.#limitFor(broke);
    this.#moment = next.value;
    this.#deadline = asks ? clock.elapsed() + limit : 0;
    this.table.show(next.value);

    this.#isMoving = true;
    const rest = () => {
      this.#isMoving = false;
      this.#goOnWhenDecided();
    };
    this.#timers.set(null, clock.pause(Math.max(LEAST_PAUSE, pause), rest));
    if (asks) for (const seat of this.round.seats) if (seat.offers.length > 0) this.#ask(seat, limit);
    for (const seat of broke) this.#waitFor(seat, limit);
  }

  #limitFor(broke: readonly Seat[]) {
    const { turnSeconds = TURN_SECONDS, reviveSeconds = REVIVE_SECONDS } = this.#server.settings;
    const waitsForPerson = broke.some((seat) => this.#isPerson(seat));
    if (waitsForPerson) return 1000 * (reviveSeconds + RELIEF_GRACE);
    return broke.length > 0 ? 2 * BOTS_REVIVE[1] : 1000 * turnSeconds;
  }

  get #botOrders() {
    return this.#server.settings.bots ?? 'play';
  }

  #isPerson({ number }: Seat) {
    return this.round.people.includes(number);
  }

  #goOnWhenDecided() {
    if (this.#isMoving) return;
    if (!this.#moment.asks || isDecided(this.round)) this.#goOn();
    else this.#refresh();
  }

  #refresh() {
    if (this.#isMoving) return;
    for (const seat of this.#outdated) this.table.refresh(seat);
    this.#outdated.clear();
  }

  /** Those who have won before take every further win by themselves. */
  #ask(seat: Seat, limit: number) {
    const { clock, random } = this.#server;
    this.#timers.get(seat)?.();
    if (hasWon(seat)) {
      const win = () => this.answer(seat, { type: OperateEnum.HU, tile: 0 });
      this.#timers.set(seat, clock.pause(WINNERS_WAIT[this.#isPerson(seat) ? 'person' : 'bot'], win));
    } else if (this.#isPerson(seat)) {
      const giveUp = () => {
        lapse(seat);
        this.#goOnWhenDecided();
      };
      this.#timers.set(seat, clock.after(limit, giveUp));
    } else {
      const decide = () => this.#guarded(() => this.#answerForBot(seat));
      this.#timers.set(seat, clock.pause(random.between(...BOTS_THINK), decide));
    }
  }

  /** Nobody has to tell that they give up: when the time has run out they do. */
  #waitFor(seat: Seat, limit: number) {
    const { clock, random } = this.#server;
    const isPerson = this.#isPerson(seat);
    const end = () => {
      if (!seat.isBroke) return;
      if (isPerson) this.table.collect(seat);
      else this.#helpBot(seat);
      this.endWait(seat);
    };
    this.#timers.set(
      seat,
      isPerson ? clock.after(limit, end) : clock.pause(random.between(...BOTS_REVIVE), end),
    );
  }

  #helpBot(seat: Seat) {
    if (this.#helpedBots.has(seat) || isIdle(this.#botOrders, seat.number)) return;
    this.#helpedBots.add(seat);
    const { bank, rules } = this.round;
    bank.pay(seat.number, BOTS_RELIEF * rules.bottomPoint, 'relief');
  }

  #answerForBot(seat: Seat) {
    const { hand, offers } = seat;
    const sight = { hand, offers, openCopies: (tile: number) => openCopies(this.round, tile) };
    const chosen = orderedAnswer(this.#botOrders, seat.number, sight);
    if (!this.answer(seat, chosen))
      throw new Error(
        `Bot ${seat.number} cannot do ${chosen.type} with ${chosen.tile}, it has ${hand.join(' ')}`,
      );
  }
}
