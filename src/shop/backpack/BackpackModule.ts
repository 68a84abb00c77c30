/*
 * Registers a data container for each backpack key and connects the two result messages to them,
 * so that a reply ends up where the views can read it. It also offers the request builder and a
 * loader for pictures. `appContext` must have its data repository and command router before an
 * instance is created.
 */
import { RootDataContainer } from '../../core/data/RootDataContainer';
import { LogUtil } from '../../core/log/LogUtil';
import { type IsWanted, resources, SpriteFrame } from '../../engine';
import { BackpackCmdType } from '../../net/BackpackCmdType';
import { BaseDispatcher } from '../../net/dispatchers/BaseDispatcher';
import { HallCmd } from '../../net/messages';
import { BackpackCmdBuilder } from './BackpackCmdBuilder';
import { BackpackDataKey } from './BackpackDataKey';
import { GetBagItemsInfoResultDispatcher } from './GetBagItemsInfoResultDispatcher';

/** The backpack's side of the protocol: the global `backpackModule`. */
export class BackpackModule {
  readonly cmdBuilder = new BackpackCmdBuilder();

  constructor() {
    globalThis.backpackModule = this;
    // The containers come first, because `initDispatchers` fetches them by key to hand them to the
    // dispatchers.
    this.initDataRepos();
    this.initDispatchers();
  }

  initDataRepos(): void {
    // Goes through all the keys, so a key added to `BackpackDataKey` gets its container without a
    // change here.
    const containers = Object.values(BackpackDataKey).map((key) => new RootDataContainer(key));
    appContext.dataRep.initDataRepository(containers);
  }

  initDispatchers(): void {
    const { cmdRouter, dataRep } = appContext;
    cmdRouter.initDispatchers([
      new GetBagItemsInfoResultDispatcher(
        BackpackCmdType.GET_BAG_ITEMS_INFO_RESULT,
        dataRep.getContainer(BackpackDataKey.GET_BAG_ITEMS_INFO_RESULT),
        HallCmd.GetUserBagItemsInfoResult,
      ),
      new BaseDispatcher(
        BackpackCmdType.OPREATE_BAG_ITEM_RESULT,
        dataRep.getContainer(BackpackDataKey.OPREATE_BAG_ITEM_RESULT),
        HallCmd.OperateBagItemResult,
      ),
    ]);
  }

  /** Calls back only with a picture. */
  getSpriteFrameByUrl(path: string, onLoaded: (frame: SpriteFrame) => void, isWanted?: IsWanted): void {
    // A failure is only logged; the caller hears nothing and must do with the picture it already
    // has.
    const arrive = (error: unknown, frame: SpriteFrame | null) => {
      if (frame) onLoaded(frame);
      else LogUtil.error(error);
    };
    resources.load(path, SpriteFrame, null, arrive, isWanted);
  }
}
