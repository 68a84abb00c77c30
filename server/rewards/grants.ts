import { UnreceivedPropType } from '../../src/core/enums/UnreceivedPropType';
import { UnreceivedCmd, UserCmd } from '../../src/net/messages';
import type { Account, Accounts } from '../accounts';
import { Refusal } from '../requests';
import { type Goods, handOver } from './goods';

/** Something that a player has been given and still has to take, in the form in which the client gets it. */
export type Grant = UnreceivedCmd.UnreceivedProps;

const giftTypes: ReadonlySet<number> = new Set(Object.values(UnreceivedPropType));

/**
 * Every reward, purchase and exchange ends here:
 *
 *     return { unreceivedProps: server.grants.give(account, [beans(50_000)]) };
 *
 * The player has the goods only after taking them, which pays once, however often it is asked. Until then they are
 * offered again at each entry to the hall.
 */
export class Grants {
  readonly #accounts: Accounts;
  readonly #waiting = new Map<string, { account: Account; grant: Grant }>();
  /** Whose grants have been taken. */
  readonly #taken = new Map<string, Account>();
  /** What opened gifts held, by the gift's id. */
  readonly #contents = new Map<string, Grant>();
  #count = 0;

  constructor(accounts: Accounts) {
    this.#accounts = accounts;
  }

  /** A gift type makes a closed gift, which the client opens first. */
  give(account: Account, goods: Goods[], type = 0): Grant {
    const grant = UnreceivedCmd.UnreceivedProps.create({
      id: `grant-${++this.#count}`,
      type,
      props: goods.map((props) => UserCmd.Props.create(props)),
    });
    this.#waiting.set(grant.id, { account, grant });
    return grant;
  }

  waitingFor(account: Account): Grant[] {
    return [...this.#waiting.values()].filter((entry) => entry.account === account).map(({ grant }) => grant);
  }

  isWaiting(grant: Grant) {
    return this.#waiting.has(grant.id);
  }

  take(account: Account, id: string) {
    if (this.#taken.get(id) === account) return;
    const { props } = this.#find(account, id);
    this.#waiting.delete(id);
    this.#taken.set(id, account);
    for (const goods of props) handOver(this.#accounts, account, goods);
  }

  /** Opens a gift. Its contents are a grant of their own. */
  open(account: Account, id: string): Grant {
    const known = this.#contents.get(id);
    if (known && this.isWaiting(known)) return known;
    const gift = this.#find(account, id);
    if (!giftTypes.has(gift.type)) throw new Refusal('这不是礼包');
    this.#waiting.delete(id);
    const contents = this.give(account, gift.props);
    this.#contents.set(id, contents);
    return contents;
  }

  #find(account: Account, id: string): Grant {
    const entry = this.#waiting.get(id);
    if (entry?.account !== account) throw new Refusal('奖励已领取');
    return entry.grant;
  }
}
