import type { Account } from '../accounts';
import type { Player } from '../room/Table';

// All times are in looks, of which there is one a second: lines fail without a word, and the date may jump.
/** About a minute: most are found gone some looks later. */
const PATIENCE = 56;
const PATIENCE_IN_ALL = 2 * 60;
const SEAT_KEPT = 5 * 60;
const ROOM_KEPT = 60 * 60;
/** Who has been given up is back after so many looks in a row, or a press: a line that flickers is no return. */
const STEADY = 10;
/** Who has just been heard is there: a new line has had no time to answer. */
const HEARD = 5;

interface Guest {
  readonly player: Player;
  /** The look at which the player was last heard. */
  heardAt: number;
  /** For how many looks in a row the player has been there. */
  looks: number;
  /** The look that has found the player gone; `Infinity` once they are back. */
  wentAt: number;
  /** False once a round has begun without the player, until they are back. */
  isAwaited: boolean;
  /** For how many looks the next round has waited for the player. Those that found them gone count half. */
  delay: number;
}

/**
 * Who is there at a friends' table, and whom the next round waits for. Until two are ready, that is everybody. Then it
 * waits two minutes for each who is there and not ready, and one for each who is away, though for nobody who comes and
 * goes for ever. Bots play for whoever it begins without, and nobody waits for them again until they are back. Only the
 * first round waits for the opener as long as the seat is kept.
 *
 * While nobody is there, nobody's time runs out.
 */
export class Attendance {
  #opener: Account | undefined;
  /** By their arrival, but the opener first. */
  #guests: Guest[] = [];
  /** Looks that have found somebody there. */
  #looks = 0;
  #looksAtNobody = 0;
  /** 0 before the first. */
  #lastRoundEnd = 0;
  /** For how many looks in a row a round could have begun. */
  looksAtReady = 0;

  arrive(player: Player, isAwaited: boolean) {
    this.#opener ??= player.account;
    const guest = { player, heardAt: this.#looks, looks: 0, wentAt: Infinity, isAwaited, delay: 0 };
    this.#guests = this.hasOpened(player.account) ? [guest, ...this.#guests] : [...this.#guests, guest];
  }

  leave(player: Player) {
    this.#guests = this.#guests.filter((guest) => guest.player !== player);
  }

  hasOpened(account: Account | null): boolean {
    return account === this.#opener;
  }

  hear(player: Player) {
    this.#find(player).heardAt = this.#looks;
  }

  welcomeBack(player: Player) {
    Object.assign(this.#find(player), { wentAt: Infinity, isAwaited: true });
  }

  look() {
    const isAnybodyThere = this.#guests.some((guest) => this.#isThere(guest));
    this.#looksAtNobody = isAnybodyThere ? 0 : this.#looksAtNobody + 1;
    if (isAnybodyThere) this.#looks++;
    for (const guest of this.#guests) {
      guest.looks = this.#isThere(guest) ? guest.looks + 1 : 0;
      if (guest.looks === 0) guest.wentAt = Math.min(guest.wentAt, this.#looks);
    }
    const awaited = this.#awaited;
    const isComplete = !this.#waitsForAll && awaited.length === 0;
    this.looksAtReady = isComplete ? this.looksAtReady + 1 : 0;
    if (!this.#waitsForAll) for (const guest of awaited) guest.delay += this.#isThere(guest) ? 1 : 0.5;
  }

  /** Those who had gone and are back. */
  returning(isPlaying: boolean): Guest[] {
    const isBack = ({ isAwaited, looks }: Guest) => isAwaited || isPlaying || looks >= STEADY;
    return this.#guests.filter((guest) => guest.wentAt < Infinity && this.#isThere(guest) && isBack(guest));
  }

  get absent(): Guest[] {
    return this.#guests.filter(({ looks }) => looks === 0);
  }

  /** Those whose seats are kept no longer. */
  get overdue(): Guest[] {
    return this.absent.filter(({ wentAt }) => this.#looks - wentAt >= SEAT_KEPT);
  }

  get isAbandoned(): boolean {
    return this.#looksAtNobody >= ROOM_KEPT;
  }

  get host(): Player | undefined {
    const present = this.#guests.find((guest) => this.#isThere(guest) || guest.isAwaited);
    return (present ?? this.#guests[0])?.player;
  }

  /** Whom the next round waits for, but for the one who is told so. */
  awaitedBy(viewer?: Player) {
    const awaited = this.#awaited.filter(({ player }) => player !== viewer);
    const seats = (areThere: boolean) =>
      awaited.filter((guest) => this.#isThere(guest) === areThere).map(({ player }) => player.number);
    return { missingSeat: seats(false), unreadySeat: seats(true) };
  }

  /** Whether somebody is ready, and the next round waits for this player. */
  isHeldUpBy(player: Player): boolean {
    return this.#ready.length > 0 && this.#awaited.some((guest) => guest.player === player);
  }

  /** Gives those who play the round themselves. */
  beginRound(): Player[] {
    const ready = this.#ready;
    for (const guest of this.#guests) Object.assign(guest, { isAwaited: ready.includes(guest), delay: 0 });
    return ready.map(({ player }) => player);
  }

  endRound() {
    this.#lastRoundEnd = this.#looks;
  }

  #isThere({ player: { link }, heardAt }: Guest): boolean {
    return !!link && (!link.isSilent || this.#looks - heardAt < HEARD);
  }

  get #ready(): Guest[] {
    return this.#guests.filter((guest) => guest.player.ready && this.#isThere(guest));
  }

  /** Until two are ready; before the first round also while the opener is away. */
  get #waitsForAll(): boolean {
    if (this.#ready.length < 2) return true;
    const [first] = this.#guests;
    return !this.#lastRoundEnd && this.hasOpened(first.player.account) && !this.#isThere(first);
  }

  get #awaited(): Guest[] {
    const ready = this.#ready;
    const others = this.#guests.filter((guest) => !ready.includes(guest));
    if (this.#waitsForAll) return others;
    return others.filter(({ isAwaited, looks, wentAt, delay }) => {
      const absence = this.#looks - Math.max(wentAt, this.#lastRoundEnd);
      return (isAwaited || looks >= STEADY) && absence < PATIENCE && delay < PATIENCE_IN_ALL;
    });
  }

  #find(player: Player): Guest {
    return this.#guests.find((guest) => guest.player === player) as Guest;
  }
}
