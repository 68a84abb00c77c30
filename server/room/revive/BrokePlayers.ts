import { OrderHandleCode } from '../../../src/core/enums/orderEnums';
import { PropCodeEnum } from '../../../src/core/enums/PropCodeEnum';
import type { Cmd } from '../../../src/net/messages';
import { Refusal } from '../../requests';
import { beans, type Goods } from '../../rewards/goods';
import type { Grant } from '../../rewards/grants';
import { privilegesOf } from '../../rewards/privileges';
import type { GameServer } from '../../server';
import type { Player, Table } from '../Table';
import { reviveGifts } from './reviveGifts';
import { type ReviveOffer, reviveOffer } from './reviveOffer';

export const REVIVE_CARD_AWARD = 4_000_000;
const SUBSIDY_HUA = 100;
/** Enough for a round in the cheapest room: whoever has got it is too rich for the relief fund. */
const LEAST_SUBSIDY = 50_000;

/**
 * The way back into a round for players who have lost all beans.
 *
 * Whatever helps them is a grant, and the round goes on when they have taken it. From the moment of the grant on they
 * are as good as back: nothing can make them give up any more, and what they don't take in time is taken for them.
 */
export class BrokePlayers {
  readonly #server: GameServer;
  readonly #table: Table;
  /** What lay there for each when they went broke. It is no help for this round. */
  readonly #older = new Map<Player, readonly Grant[]>();
  readonly #usedCards = new Set<Player>();
  readonly #subsidies = new Map<Player, Grant>();

  constructor(server: GameServer, table: Table) {
    this.#server = server;
    this.#table = table;
  }

  /** What the player is offered, with the time that is left for it. */
  offerTo(player: Player): Cmd.Packet[] {
    const seconds = this.#table.reviveSecondsLeft;
    if (!this.needsHelp(player) || seconds === 0) return [];
    return [reviveOffer(this.offerKind(player), { table: this.#table, player }, seconds)];
  }

  /** The client offers revive cards beside the comeback pack only, so that is for everybody who can use one. */
  offerKind(player: Player): ReviveOffer {
    const canUseCard = player.account.cards[PropCodeEnum.REVIVE_CARD] && !this.#usedCards.has(player);
    return canUseCard ? 'comeback' : (this.#server.settings.revive ?? 'gifts');
  }

  /** The player has just lost all beans. */
  welcome(player: Player): void {
    this.#older.set(player, this.#server.grants.waitingFor(player.account));
    // Left open by an earlier offer, it would keep the table waiting when the time of this one is over.
    this.#cancelOrder(player);
  }

  giveUp(player: Player): void {
    if (!this.needsHelp(player)) return;
    this.#cancelOrder(player);
    this.#table.endWait(player);
  }

  /** Takes for the player what has been granted. */
  collect(player: Player): void {
    if (!this.#table.isBroke(player)) return;
    for (const { id } of this.#helpFor(player)) this.#server.grants.take(player.account, id);
  }

  /** Gives a gift of the offer for diamonds. */
  buy(player: Player, code: number): Grant {
    const gift = reviveGifts(this.#table.stakes).find((gift) => gift.code === code);
    if (!gift) throw new Refusal('没有这个礼包');
    return this.sell(player, gift);
  }

  sell(player: Player, gift: { goods: Goods[]; diamonds: number }): Grant {
    const { account } = player;
    if (account.secondMoney < gift.diamonds) throw new Refusal('您的钻石不足');
    return this.#help(player, gift.goods, () => {
      account.secondMoney -= gift.diamonds;
    });
  }

  /** Works once a round. */
  useCard(player: Player): Grant {
    const { cards } = player.account;
    if (!cards[PropCodeEnum.REVIVE_CARD]) throw new Refusal('您没有复活卡');
    if (this.#usedCards.has(player)) throw new Refusal('每局只能使用一张复活卡');
    return this.#help(player, [beans(REVIVE_CARD_AWARD)], () => {
      cards[PropCodeEnum.REVIVE_CARD]--;
      this.#usedCards.add(player);
    });
  }

  /** Beans that comfort a player who went broke in this round, from its end until they are given; else 0. */
  subsidyFor(player: Player): number {
    const isDue = this.#older.has(player) && !this.#subsidies.has(player) && !this.#table.isBound(player);
    if (!isDue) return 0;
    const { bankruptcyMultiple } = privilegesOf({ server: this.#server, account: player.account });
    return bankruptcyMultiple * Math.max(LEAST_SUBSIDY, SUBSIDY_HUA * this.#table.stakes.bottomPoint);
  }

  takeSubsidy(player: Player): Grant {
    const { grants } = this.#server;
    const money = this.subsidyFor(player);
    const grant =
      money > 0
        ? grants.give(player.account, [beans(money)])
        : grants.waiting(player.account, this.#subsidies.get(player)?.id);
    if (!grant) throw new Refusal('奖励已领取');
    this.#subsidies.set(player, grant);
    return grant;
  }

  /** Of a revive that has not been paid yet. */
  #cancelOrder({ account }: Player) {
    const { orders } = this.#server;
    if (orders.isPaying(account)) orders.handle(account, OrderHandleCode.CANCEL);
  }

  #help(player: Player, goods: Goods[], pay: () => void): Grant {
    if (!this.#table.isBound(player)) throw new Refusal('复活时间已过');
    if (!this.needsHelp(player)) throw new Refusal('您已经可以继续对局了');
    pay();
    return this.#server.grants.give(player.account, goods);
  }

  /** Whether the round waits for the player, and no help is on its way: only then is a revive for sale. */
  needsHelp(player: Player): boolean {
    return this.#table.isBroke(player) && player.account.money === 0 && this.#helpFor(player).length === 0;
  }

  /** Granted since the player went broke, and not taken yet. */
  #helpFor(player: Player): Grant[] {
    const older = this.#older.get(player) ?? [];
    const { grants } = this.#server;
    return grants
      .waitingFor(player.account)
      .filter((grant) => !grants.leftOver.has(grant) && older.every(({ id }) => id !== grant.id));
  }
}
