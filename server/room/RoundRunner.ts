import { OperateEnum } from '../../src/table/enums/OperateEnum';
import type { GameServer } from '../server';
import { orderedAnswer } from './botOrders';
import { type Answer, answer, isDecided, lapse } from './round/offers';
import { playRound } from './round/playRound';
import { hasWon, openCopies, type Round, type Seat } from './round/Round';
import type { Moment } from './round/script';

/** Records never follow each other faster, in ms. */
const LEAST_PAUSE = 100;
const WINNERS_WAIT = 2000;
const BOTS_THINK = [600, 1600] as const;
const TURN_SECONDS = 15;

/** Plays a round on the server's clock: shows its moments, keeps the time limits and answers for the bots. */
export class RoundRunner {
  readonly #server: GameServer;
  readonly #script;
  #moment: Moment = { pause: 0 };
  /** The players' tables still move: answers are taken, but what follows from them waits. */
  #isMoving = false;
  #deadline = 0;
  #timers: (() => void)[] = [];

  constructor(
    server: GameServer,
    readonly round: Round,
    readonly show: (moment: Moment) => void,
    readonly onEnd: () => void,
  ) {
    this.#server = server;
    this.#script = playRound(round);
  }

  start() {
    this.#goOn();
  }

  /** Whole seconds that are left for the decisions of this moment; 0 when there are none. */
  get secondsLeft() {
    return Math.max(0, Math.ceil((this.#deadline - this.#server.clock.now()) / 1000));
  }

  /** Takes what a seat wants to do, if it is offered at this moment. */
  answer(seat: Seat, chosen: Answer): boolean {
    const fits = answer(seat, chosen);
    if (fits) this.#goOnWhenDecided();
    return fits;
  }

  stop() {
    for (const cancel of this.#timers) cancel();
    this.#timers = [];
  }

  #goOn() {
    this.stop();
    const next = this.#script.next();
    if (next.done) return this.onEnd();
    const { clock, settings } = this.#server;
    const { pause, asks } = next.value;
    const limit = 1000 * (settings.turnSeconds ?? TURN_SECONDS);
    this.#moment = next.value;
    this.#deadline = asks ? clock.now() + limit : 0;
    this.show(next.value);

    this.#isMoving = true;
    const rest = () => {
      this.#isMoving = false;
      this.#goOnWhenDecided();
    };
    this.#timers.push(clock.pause(Math.max(LEAST_PAUSE, pause), rest));
    if (asks) for (const seat of this.round.seats) if (seat.offers.length > 0) this.#ask(seat, limit);
  }

  #goOnWhenDecided() {
    if (!this.#isMoving && (!this.#moment.asks || isDecided(this.round))) this.#goOn();
  }

  /** Those who have won before take every further win by themselves. */
  #ask(seat: Seat, limit: number) {
    const { clock, random } = this.#server;
    if (hasWon(seat)) {
      const win = () => this.answer(seat, { type: OperateEnum.HU, tile: 0 });
      this.#timers.push(clock.pause(WINNERS_WAIT, win));
    } else if (this.round.people.includes(seat.number)) {
      const giveUp = () => {
        lapse(seat);
        this.#goOnWhenDecided();
      };
      this.#timers.push(clock.after(limit, giveUp));
    } else {
      this.#timers.push(clock.pause(random.between(...BOTS_THINK), () => this.#answerForBot(seat)));
    }
  }

  #answerForBot(seat: Seat) {
    const { hand, melds, flowers, offers } = seat;
    const sight = {
      hand,
      melds,
      flowers: flowers.length,
      offers,
      openCopies: (tile: number) => openCopies(this.round, tile),
    };
    const chosen = orderedAnswer(this.#server.settings.bots ?? 'play', seat.number, sight);
    if (!this.answer(seat, chosen))
      throw new Error(
        `Bot ${seat.number} cannot do ${chosen.type} with ${chosen.tile}, it has ${hand.join(' ')}`,
      );
  }
}
