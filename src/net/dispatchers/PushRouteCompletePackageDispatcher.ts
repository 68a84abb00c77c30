/*
 * Builds the node's name from the route and the index, reports it with the stored round count,
 * then stores it as the latest event.
 */
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import type { RoomCmd } from '../messages';
import { BaseDispatcher } from './BaseDispatcher';

/** Reports the last node of a route, which no later one will. */
export class PushRouteCompletePackageDispatcher extends BaseDispatcher<RoomCmd.PushRouteCompletePackage> {
  protected override followUp({ lineCode, lastNodeIdx }: RoomCmd.PushRouteCompletePackage): void {
    const { sdk, statisticsMgr } = appContext;
    // Route 3 with last node 7 gives path_3_node_7.
    const node = `path_${lineCode}_node_${lastNodeIdx}`;
    const rounds = Number(sdk.getStorageSync(LocalStorageEnum.LAST_USER_EVENT_ROUNDCOUNT));
    statisticsMgr.uploadUserRouteExprienceEvent(node, undefined, rounds);
    sdk.setStorageSync(LocalStorageEnum.LAST_USER_EVENT, node);
  }
}
