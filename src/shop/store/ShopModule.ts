/*
 * Registers the shop's data containers and the dispatchers for its replies, and offers the request
 * builder and shared pictures through a global. It needs `appContext` with its data repository and
 * router to exist already. Replies then flow from the router through a dispatcher into the
 * container of their key.
 */
import { RootDataContainer } from '../../core/data/RootDataContainer';
import { BaseDispatcher } from '../../net/dispatchers/BaseDispatcher';
import { StoreCmd } from '../../net/messages';
import { ShopCmdType } from '../../net/ShopCmdType';
import { GetStoreInfoResultDispatcher } from './GetStoreInfoResultDispatcher';
import { ShopCmdBuilder } from './ShopCmdBuilder';
import { ShopDataKey } from './ShopDataKey';
import type { SpriteFramesContainer } from './SpriteFramesContainer';

/** The shop's side of the protocol: the global `shopModule`. */
export class ShopModule {
  readonly cmdBuilder = new ShopCmdBuilder();

  // Handed over by the shop panel when it loads: heaps of beans, heaps of diamonds, tags.
  goldEggSpriteFramesContainer: SpriteFramesContainer | null = null;
  /**
   * Null until a shop panel has loaded, so code that reads these containers has to allow for that.
   */
  yinPiaoSpriteFramesContianer: SpriteFramesContainer | null = null;
  firstRechargeTagSpriteFramesContainer: SpriteFramesContainer | null = null;

  constructor() {
    globalThis.shopModule = this;
    // The containers come first, because `initDispatchers` looks them up by key.
    this.initDataRepos();
    this.initDispatchers();
  }

  initDataRepos(): void {
    // Covers every key in `ShopDataKey`, so a key added there gets its container without a change
    // here.
    appContext.dataRep.initDataRepository(
      Object.values(ShopDataKey).map((key) => new RootDataContainer(key)),
    );
  }

  initDispatchers(): void {
    const { cmdRouter, dataRep } = appContext;
    // `STORE_DETAIL` has no dispatcher of its own: it is filled by the follow-up to the shop
    // reply.
    cmdRouter.initDispatchers([
      new GetStoreInfoResultDispatcher(
        ShopCmdType.GET_STORE_INFO_RESULT,
        dataRep.getContainer(ShopDataKey.GET_STORE_INFO_RESULT),
        StoreCmd.GetStoreInfoResult,
      ),
      new BaseDispatcher(
        ShopCmdType.EXCHANGE_PROPS_RESULT,
        dataRep.getContainer(ShopDataKey.EXCHANGE_PROPS_RESULT),
        StoreCmd.ExchangePropsResult,
      ),
    ]);
  }
}
