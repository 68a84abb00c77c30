import { randomUUID } from 'node:crypto';
import { UnreceivedPropType } from '../../src/core/enums/UnreceivedPropType';
import { UnreceivedCmd, UserCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import type { Account } from '../accounts';
import { Refusal } from '../requests';
import type { GameServer } from '../server';
import { type Goods, handOver } from './goods';

/** Something that a player has been given and still has to take, in the form in which the client gets it. */
export type Grant = UnreceivedCmd.UnreceivedProps;

const giftTypes: ReadonlySet<number> = new Set(Object.values(UnreceivedPropType));
const KEPT_TAKEN = 50;

const grantsOf = accountState('grants', () => ({
  waiting: [] as { grant: Grant; purpose?: string }[],
  /** The newest last: the client asks again when an answer is lost. */
  taken: [] as Grant[],
}));

/**
 * Every reward, purchase and exchange ends here:
 *
 *     return { unreceivedProps: server.grants.give(account, [beans(50_000)]) };
 *
 * The player has the goods only after taking them, which pays once, however often it is asked. Until then they are
 * offered again at each entry to the hall.
 */
export class Grants {
  readonly #server: GameServer;
  /** What midnight has made of unclaimed rewards. Nobody at a table has asked for it. */
  readonly leftOver = new WeakSet<Grant>();

  constructor(server: GameServer) {
    this.#server = server;
    server.dayCounts.onDayOver = (account, end) => {
      const unclaimed = server.merged((feature) => feature.unclaimed?.({ server, account }, end));
      for (const [purpose, goods] of Object.entries(unclaimed))
        if (goods.length > 0) this.leftOver.add(this.#add(account, goods, 0, purpose));
    };
  }

  /** A gift type makes a closed gift, which the client opens first. */
  give(account: Account, goods: Goods[], type = 0): Grant {
    return this.#add(account, goods, type);
  }

  /**
   * For claims without a nonce, which may come twice: the grant for this purpose while it has not been taken, else a
   * new one of what `earn` returns. `earn` notes the claim, and throws a `Refusal` when nothing is due.
   */
  claim(account: Account, purpose: string, earn: () => Goods[]): Grant {
    const known = grantsOf(account).waiting.find((entry) => entry.purpose === purpose);
    return known?.grant ?? this.#add(account, earn(), 0, purpose);
  }

  /**
   * For claims with a nonce: the same code has the same grant, but only until it has been taken. Another page of the
   * player may still show it as due.
   */
  claimWithNonce(account: Account, purpose: string, nonceCode: string, earn: () => Grant): Grant {
    const grant = this.#server.nonces.use(account, purpose, nonceCode, earn);
    if (grantsOf(account).taken.some(({ id }) => id === grant.id))
      throw new Refusal('奖励已失效，请重新打开');
    return grant;
  }

  waitingFor(account: Account): Grant[] {
    const grants = grantsOf(account).waiting.map(({ grant }) => grant);
    // An older file may have an amount that is no number, with which no list could be sent.
    for (const grant of grants) grant.props = grant.props.filter(({ count }) => Number.isFinite(count));
    return grants;
  }

  /** The grant with this id, while it has not been taken. */
  waiting(account: Account, id: string | undefined): Grant | undefined {
    return this.waitingFor(account).find((grant) => grant.id === id);
  }

  take(account: Account, id: string): Grant {
    const state = grantsOf(account);
    const known = state.taken.find((grant) => grant.id === id);
    if (known) return known;
    const grant = this.#find(account, id);
    this.#remove(account, grant);
    state.taken = [...state.taken, grant].slice(-KEPT_TAKEN);
    for (const goods of grant.props) handOver({ server: this.#server, account }, goods);
    return grant;
  }

  /** Opens a gift. Its contents are a grant of their own. */
  open(account: Account, id: string): Grant {
    return this.claim(account, `contents of ${id}`, () => {
      const gift = this.#find(account, id);
      if (!giftTypes.has(gift.type)) throw new Refusal('这不是礼包');
      this.#remove(account, gift);
      return gift.props;
    });
  }

  #add(account: Account, goods: Goods[], type: number, purpose?: string): Grant {
    const props = goods.map((entry) => UserCmd.Props.create(entry));
    const grant = UnreceivedCmd.UnreceivedProps.create({ id: randomUUID(), type, props });
    grantsOf(account).waiting.push({ grant, purpose });
    return grant;
  }

  #remove(account: Account, grant: Grant) {
    const state = grantsOf(account);
    state.waiting = state.waiting.filter((entry) => entry.grant !== grant);
  }

  #find(account: Account, id: string): Grant {
    const grant = this.waiting(account, id);
    if (!grant) throw new Refusal('奖励已领取');
    return grant;
  }
}
