import type { GoodsEnum } from '../../core/enums/GoodsEnum';
import { StoreCmd } from '../../net/messages';
import { ModuleCmdBuilder } from '../ModuleCmdBuilder';
import { ShopCmdType } from '../../net/ShopCmdType';

export class ShopCmdBuilder extends ModuleCmdBuilder {
  createGetStoreInfo(type: GoodsEnum) {
    return this.request(ShopCmdType.GET_STORE_INFO, StoreCmd.GetStoreInfo, { type });
  }

  /** Buys for diamonds. */
  createExchangeProps(exchangeCode: number, count: number, order: number) {
    return this.request(ShopCmdType.EXCHANGE_PROPS, StoreCmd.ExchangeProps, { exchangeCode, count, order });
  }
}
