import type { PartialMessage } from '@protobuf-ts/runtime';
import { DataEnum } from '../../core/enums/DataEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import type { Samples } from '../../gallery/samples';
import { RechargeCmd, UserCmd } from '../../net/messages';
import { store } from '../../net/store';

/** An offer for the samples, with its VIP experience. */
export const offer = (
  yuan: number,
  goods: Array<Partial<UserCmd.Props>>,
  more: PartialMessage<RechargeCmd.Recharge> = {},
) =>
  RechargeCmd.Recharge.create({
    code: yuan,
    price: yuan * 100,
    goods: [...goods, { code: PropCodeEnum.VIP, count: yuan * 100 }],
    ...more,
  });

/** Somebody with something in the purse, in a game that has VIP levels. */
export function beCustomer(user: PartialMessage<UserCmd.User> = {}): void {
  appContext.configHelper.getVipSwitch = () => true;
  store(DataEnum.USER, UserCmd.User.create({ money: 1_280_000, secondMoney: 360, ...user }));
}

/** Samples that all begin with `beCustomer`. */
export function forCustomer(samples: Samples): Samples {
  const entries = Object.entries(samples).map(([name, show]) => [
    name,
    () => {
      beCustomer();
      return show();
    },
  ]);
  return Object.fromEntries(entries);
}
