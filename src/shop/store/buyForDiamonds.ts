import type { UnreceivedCmd } from '../../net/messages';
import { ShopDataKey } from './ShopDataKey';

export function hasDiamonds(count: number): boolean {
  const owned = appContext.userHelper.sceondMoney;
  return owned !== undefined && owned >= count;
}

/** Asks once. `onProps` runs when the player has taken the goods, `onResult` after it, or alone if there are none. */
export function buyForDiamonds(
  exchangeCode: number,
  order: number,
  onProps: (grant: UnreceivedCmd.UnreceivedProps) => void,
  onResult?: () => void,
): void {
  const request = shopModule.cmdBuilder.createExchangeProps(exchangeCode, 1, order);
  appContext.rewardCmdHelper.sendCmdImmediately(
    request,
    ShopDataKey.EXCHANGE_PROPS_RESULT,
    onResult,
    onProps,
  );
}
