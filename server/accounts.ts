import { PropCodeEnum } from '../src/core/enums/PropCodeEnum';
import { RechargeLabelEnum } from '../src/core/enums/RechargeLabelEnum';
import { UserCmd } from '../src/net/messages';
import type { Clock } from './clock';
import type { Random } from './random';
import { DEFAULT_DECORATIONS } from './rewards/lastingGoods';
import { digestOf, newSecret } from './secrets';
import type { Settings } from './settings';

export interface Account {
  username: string;
  nickname: string;
  accountId: number;
  /** 1 male, 2 female. */
  sex: number;
  /** Address of the picture; one that starts with a slash lies on this server. */
  headIcon: string;
  /** Beans. Only `Accounts.pay` changes them. */
  money: number;
  /** Diamonds. */
  secondMoney: number;
  roundCount: number;
  /** Rounds that have ended with a gain. */
  winCount: number;
  /** Number of owned prop cards by code. */
  cards: Record<number, number>;
  /** What is worn, by the kind of goods. */
  decorations: Record<number, number>;
  vipCurLevel: number;
  vipCurExp: number;
  qLevel: number;
  qScore: number;
  createTime: number;
  /** The newest comes last. */
  tokenDigests: string[];
  gateLogins: number;
  /** What features remember of the player: see `accountState`. */
  state: Record<string, unknown>;
}

export const AVATARS = 76;
const KEPT_TOKENS = 8;

/** The players of this server. */
export class Accounts {
  readonly #clock: Clock;
  readonly #random: Random;
  readonly #settings: Settings;
  readonly #byName = new Map<string, Account>();
  /** Of the newest account: they are counted. */
  lastId = 100_000;

  /**
   * Beans that came into play or left it, by reason. The money of all players together is always the sum of
   * these, so a run can be checked as a whole.
   */
  readonly flows = new Map<string, number>();

  constructor(clock: Clock, random: Random, settings: Settings) {
    this.#clock = clock;
    this.#random = random;
    this.#settings = settings;
  }

  get all() {
    return [...this.#byName.values()];
  }

  /** Takes in a player of an earlier run. */
  restore(account: Account) {
    this.#byName.set(account.username, account);
    this.lastId = Math.max(this.lastId, account.accountId);
    this.#bringIn(account);
  }

  find(username: string) {
    return this.#byName.get(username);
  }

  /** Whose token it is. */
  ownerOf(token: unknown) {
    const digest = digestOf(token);
    return this.all.find(({ tokenDigests }) => tokenDigests.includes(digest));
  }

  /** A new player. */
  register(username = this.#newName()) {
    const account = this.create({ username });
    this.#byName.set(username, account);
    return account;
  }

  /** Nothing of the player is left. */
  remove(account: Account) {
    this.pay(account, -account.money, 'closed');
    this.#byName.delete(account.username);
  }

  /** An account that nobody can log in to, as a bot has one. */
  create(fields: Partial<Account>): Account {
    const { money = 50_000, diamonds = 50, cards = {}, account: changes = {} } = this.#settings;
    const username = fields.username ?? this.#newName();
    const sex = this.#random.between(1, 2);
    const account: Account = {
      username,
      nickname: this.#newNickname(),
      accountId: ++this.lastId,
      sex,
      // Odd portraits are men, even ones women.
      headIcon: `/avatars/${this.#random.between(0, AVATARS / 2 - 1) * 2 + sex}.jpg`,
      money,
      secondMoney: diamonds,
      roundCount: 0,
      winCount: 0,
      cards: {
        [PropCodeEnum.CRIT_CARD]: 2,
        [PropCodeEnum.SHIELD_CARD]: 2,
        [PropCodeEnum.REVIVE_CARD]: 1,
        ...cards,
      },
      decorations: { ...DEFAULT_DECORATIONS },
      vipCurLevel: 0,
      vipCurExp: 0,
      qLevel: 0,
      qScore: 0,
      createTime: this.#clock.now(),
      tokenDigests: [],
      gateLogins: 0,
      state: {},
      ...fields,
      ...changes[username],
    };
    this.#bringIn(account);
    return account;
  }

  /** Told of each change of a player's beans. */
  onBeans = (_account: Account) => {};

  /** The only way in which beans move. Nobody can owe any. */
  pay(account: Account, amount: number, reason: string) {
    if (!Number.isSafeInteger(amount) || account.money + amount < 0) {
      throw new RangeError(`${account.username} has ${account.money} and cannot get ${amount} for ${reason}`);
    }
    account.money += amount;
    this.flows.set(reason, (this.flows.get(reason) ?? 0) + amount);
    this.onBeans(account);
  }

  /** Makes one more token for the player, who may play on several devices. */
  addToken(account: Account) {
    const token = newSecret();
    account.tokenDigests = [...account.tokenDigests, digestOf(token)].slice(-KEPT_TOKENS);
    return token;
  }

  #bringIn(account: Account) {
    const start = account.money;
    account.money = 0;
    this.pay(account, start, 'start');
  }

  #newName(): string {
    const name = `u${this.#random.between(1_000_000_000, 9_999_999_999)}`;
    return this.#byName.has(name) ? this.#newName() : name;
  }

  /** One that no player has. Short, as few letters fit beside a face. */
  #newNickname(): string {
    // With twice as many numbers as players, a free one is soon found.
    const numbers = Math.max(900, 2 * this.#byName.size);
    const name = `游客${this.#random.between(100, 99 + numbers)}`;
    return this.all.some(({ nickname }) => nickname === name) ? this.#newNickname() : name;
  }
}

export const pictureAddress = (headIcon: string, host: string) =>
  headIcon.startsWith('/') ? `http://${host}${headIcon}` : headIcon;

/** The complete record that goes to its own player. */
export function userRecord(account: Account, host: string) {
  const { cards, decorations, headIcon, tokenDigests, gateLogins, createTime, state, ...user } = account;
  return UserCmd.User.create({
    ...user,
    headIcon: pictureAddress(headIcon, host),
    propCards: Object.entries(cards).map(([code, count]) => ({ code: Number(code), count })),
    decorations: Object.entries(decorations).map(([type, code]) => ({ type: Number(type), code })),
  });
}

/** How long the player has been here, as the client's offers tell players apart. */
export function activeLabel(account: Account, clock: Clock) {
  if (account.roundCount === 0) return RechargeLabelEnum.NEW_USER;
  const days = clock.today() - clock.dayOf(account.createTime);
  if (days === 0) return RechargeLabelEnum.TODAY_NEW_USER;
  if (days === 1) return RechargeLabelEnum.YESTERDAY_NEW_USER;
  if (days <= 3) return RechargeLabelEnum.THREE_DAY_NEW_USER;
  if (days <= 7) return RechargeLabelEnum.SEVEN_DAY_NEW_USER;
  if (days <= 14) return RechargeLabelEnum.FOURTEEN_DAY_NEW_USER;
  return RechargeLabelEnum.THIRTY_DAY_NEW_USER;
}
