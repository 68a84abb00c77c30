import { PropCodeEnum } from '../core/enums/PropCodeEnum';
import type { UserCmd } from '../net/messages';

/** For samples and tests. */
export const goods = (code: number, count: number, leftTime = 0): UserCmd.Props => ({
  code,
  count,
  leftTime,
});

export const beans = (count: number) => goods(PropCodeEnum.GOLDEN_EGG, count);
export const diamonds = (count: number) => goods(PropCodeEnum.ZUAN_SHI, count);
export const vipExp = (count: number) => goods(PropCodeEnum.VIP, count);

/** Lets the lines about VIP experience show where nobody is logged in. */
export function turnOnVip(): void {
  appContext.configHelper.getVipSwitch = () => true;
}
