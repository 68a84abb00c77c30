import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import type { UserCmd } from '../../src/net/messages';
import type { Who } from '../requests';
import { isLasting, keep } from './lastingGoods';
import { addVipExp } from './vipLevels';

/** Goods as they are named in grants and offers; `leftTime` in milliseconds, for what lasts only so long. */
export type Goods = Partial<UserCmd.Props>;

export const beans = (count: number): Goods => ({ code: PropCodeEnum.GOLDEN_EGG, count });
export const diamonds = (count: number): Goods => ({ code: PropCodeEnum.ZUAN_SHI, count });
export const vipExp = (count: number): Goods => ({ code: PropCodeEnum.VIP, count });

/** Puts goods into the player's hands. Whatever is counted and has no place of its own lies with the prop cards. */
export function handOver(who: Who, goods: Goods) {
  const { server, account } = who;
  const { code = 0, count = 0 } = goods;
  if (code === PropCodeEnum.GOLDEN_EGG) server.accounts.pay(account, count, 'grant');
  else if (code === PropCodeEnum.ZUAN_SHI) account.secondMoney += count;
  else if (code === PropCodeEnum.VIP) addVipExp(account, count);
  else if (isLasting(goods)) keep(who, goods);
  else account.cards[code] = (account.cards[code] ?? 0) + count;
}
