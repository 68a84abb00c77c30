/*
 * Builds the shop's two requests, one for the goods of a kind and one for a purchase with
 * diamonds.
 */
import type { GoodsEnum } from '../../core/enums/GoodsEnum';
import { StoreCmd } from '../../net/messages';
import { ShopCmdType } from '../../net/ShopCmdType';
import { ModuleCmdBuilder } from '../ModuleCmdBuilder';

export class ShopCmdBuilder extends ModuleCmdBuilder {
  /**
   * Asks by `GoodsEnum`, whereas the dispatcher reads the type in the reply as a
   * `ShopDetailResultType`.
   */
  createGetStoreInfo(type: GoodsEnum) {
    return this.request(ShopCmdType.GET_STORE_INFO, StoreCmd.GetStoreInfo, { type });
  }

  /** Buys for diamonds. */
  createExchangeProps(exchangeCode: number, count: number, order: number) {
    return this.request(ShopCmdType.EXCHANGE_PROPS, StoreCmd.ExchangeProps, { exchangeCode, count, order });
  }
}
