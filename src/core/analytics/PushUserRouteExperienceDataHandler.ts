/*
 * Turns a route push into a queued ticket record and, when the node has changed, an immediate
 * route event. The previous node lives in local storage between pushes.
 */
import { BaseCmdHandler } from '../../net/handlers/BaseCmdHandler';
import type { RoomCmd } from '../../net/messages';
import { JinDanFlowEventType } from '../enums/JinDanFlowEventType';
import { LocalStorageEnum } from '../enums/LocalStorageEnum';

/** The server leads a player along a route of nodes. Each node is reported when the player has left it. */
export class PushUserRouteExperienceDataHandler extends BaseCmdHandler<RoomCmd.PushUserRouteExperienceData> {
  handle(message: RoomCmd.PushUserRouteExperienceData | null): void {
    if (!message) return;
    const { routeCode, currentIndex, roundCount, totalRound } = message;
    const { sdk, statisticsMgr } = appContext;
    const ticket = globalThis.gameContext?.gameDataHelper?.getRoomTicket() ?? 0;
    const name = `门票_${routeCode}_${currentIndex}`;
    // The ticket is a cost, hence the minus sign; without a table it is 0.
    statisticsMgr.addGoldEggEventDataToList(name, JinDanFlowEventType.MEN_PIAO, -ticket);

    const node = `path_${routeCode}_node_${currentIndex}`;
    const last = String(sdk.getStorageSync(LocalStorageEnum.LAST_USER_EVENT) ?? '');
    // With path_3_node_1 stored, a push for node 2 with roundCount 0 and totalRound 5 reports
    // path_3_node_1 with round 5.
    if (roundCount !== 0) console.warn('路线和节点都未改变，不统计');
    else if (totalRound === 0) statisticsMgr.uploadUserRouteExprienceEvent(`path_${routeCode}_node_enter`);
    else if (node === last) console.warn('重复，不统计', last);
    else statisticsMgr.uploadUserRouteExprienceEvent(last, undefined, totalRound);
    // Must follow the read of `last`, or the node just left would be lost.
    sdk.setStorageSync(LocalStorageEnum.LAST_USER_EVENT, node);
    sdk.setStorageSync(LocalStorageEnum.LAST_USER_EVENT_ROUNDCOUNT, totalRound);
  }
}
