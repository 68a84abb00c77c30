import type { Account } from '../accounts';
import type { Player } from '../room/Table';

// All times are in looks, of which there is one a second: lines fail without a word, and the date may jump.
const PATIENCE = 60;
const PATIENCE_IN_ALL = 2 * 60;
const SEAT_KEPT = 5 * 60;
const ROOM_KEPT = 60 * 60;
/** Who has been given up is back after so many looks in a row, or ready: a line that flickers is no return. */
const STEADY = 10;
/** Who has just been heard is there: a new line has had no time to answer. */
const HEARD = 5;

interface Guest {
  readonly player: Player;
  /** The look at which the player was last heard. */
  heardAt: number;
  /** For how many looks in a row the player has been there. */
  looks: number;
  /** The look that has found the player gone, until they are back. */
  wentAt?: number;
  /** False once a round has begun without the player, until they are back. */
  isAwaited: boolean;
}

/**
 * Who is there at a friends' table, and whom the next round waits for: a minute for each who is away, and two minutes in
 * all, those included who are there and not ready. Bots play for whoever it begins without, and nobody waits for them
 * again until they are back. Only the first round waits for the opener as long as the seat is kept.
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
  #lastRoundEnd: number | undefined;
  /** For how many looks those who are ready have waited for others. */
  #looksAtWait = 0;
  /** For how many looks in a row a round could have begun. */
  looksAtReady = 0;

  arrive(player: Player, isAwaited: boolean) {
    this.#opener ??= player.account;
    const guest = { player, heardAt: this.#looks, looks: 0, isAwaited };
    this.#guests = this.hasOpened(player) ? [guest, ...this.#guests] : [...this.#guests, guest];
  }

  leave(player: Player) {
    this.#guests = this.#guests.filter((guest) => guest.player !== player);
  }

  hasOpened({ account }: Player): boolean {
    return account === this.#opener;
  }

  hear(player: Player) {
    Object.assign(this.#find(player), { heardAt: this.#looks });
  }

  welcomeBack(player: Player) {
    Object.assign(this.#find(player), { wentAt: undefined, isAwaited: true });
  }

  look() {
    const isAnybodyThere = this.#there.length > 0;
    this.#looksAtNobody = isAnybodyThere ? 0 : this.#looksAtNobody + 1;
    if (isAnybodyThere) this.#looks++;
    for (const guest of this.#guests) {
      guest.looks = this.#isThere(guest) ? guest.looks + 1 : 0;
      if (guest.looks === 0) guest.wentAt ??= this.#looks;
    }
    const areTwoReady = this.#there.filter(({ player }) => player.ready).length >= 2;
    const awaited = this.#awaited;
    if (!areTwoReady) this.#looksAtWait = 0;
    else if (awaited.length > 0 && !awaited.some((guest) => this.#isKeptFirst(guest))) this.#looksAtWait++;
    this.looksAtReady = areTwoReady && awaited.length === 0 ? this.looksAtReady + 1 : 0;
  }

  /** Those who had gone and are back. */
  returning(isPlaying: boolean): Guest[] {
    return this.#there.filter(
      ({ player, looks, wentAt, isAwaited }) =>
        wentAt !== undefined && (isAwaited || isPlaying || player.ready || looks >= STEADY),
    );
  }

  /** Those who have been gone for too long, while others are there who may need their seats. */
  get overdue(): Guest[] {
    if (this.#looksAtNobody > 0) return [];
    return this.#guests.filter(
      ({ looks, wentAt = this.#looks }) => looks === 0 && this.#looks - wentAt >= SEAT_KEPT,
    );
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

  /** Gives those who play the round themselves. */
  beginRound(): Player[] {
    for (const guest of this.#guests) guest.isAwaited = guest.player.ready && this.#isThere(guest);
    return this.#guests.filter(({ isAwaited }) => isAwaited).map(({ player }) => player);
  }

  endRound() {
    this.#lastRoundEnd = this.#looks;
  }

  get #there(): Guest[] {
    return this.#guests.filter((guest) => this.#isThere(guest));
  }

  #isThere({ player: { link }, heardAt }: Guest): boolean {
    return !!link && (!link.isSilent || this.#looks - heardAt < HEARD);
  }

  get #awaited(): Guest[] {
    const there = this.#there;
    return this.#guests.filter((guest) => {
      const isThere = there.includes(guest);
      if (isThere && guest.player.ready) return false;
      // One alone waits for anybody.
      if (!isThere && (there.length < 2 || this.#isKeptFirst(guest))) return true;
      if (!guest.isAwaited || this.#looksAtWait >= PATIENCE_IN_ALL) return false;
      const { wentAt = this.#looks } = guest;
      return this.#looks - Math.max(wentAt, this.#lastRoundEnd ?? 0) < PATIENCE;
    });
  }

  /** The opener is away before the first round. */
  #isKeptFirst(guest: Guest): boolean {
    return this.#lastRoundEnd === undefined && this.hasOpened(guest.player) && !this.#isThere(guest);
  }

  #find(player: Player): Guest {
    return this.#guests.find((guest) => guest.player === player) as Guest;
  }
}
