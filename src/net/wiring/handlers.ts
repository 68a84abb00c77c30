/*
 * Creates the sixteen handlers of the net layer and hands them back as one list. Most are given
 * the container that they watch, which is looked up in appContext.dataRep by a key from DataEnum
 * or LoginDataKey; InviteCodeHandler and StatisticEventHandler take none. Nothing is run or kept
 * here, so the caller owns the list and has to drive it.
 */
import { PushUserLabelHandler } from '../../core/analytics/PushUserLabelHandler';
import { PushUserRouteExperienceDataHandler } from '../../core/analytics/PushUserRouteExperienceDataHandler';
import { StatisticEventHandler } from '../../core/analytics/StatisticEventHandler';
import { UserDataHandler } from '../../core/analytics/UserDataHandler';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { PushChongChuJiangHuInfoHandler } from '../../roundend/revive/PushChongChuJiangHuInfoHandler';
import { PushReviveGiftDataHandler } from '../../roundend/revive/PushReviveGiftDataHandler';
import { PushSingleGiftReviveGiftDataHandler } from '../../roundend/revive/PushSingleGiftReviveGiftDataHandler';
import { EventRecordHandler } from '../../table/effects/events/EventRecordHandler';
import type { ICmdHandler } from '../handlers/BaseCmdHandler';
import { ChooseRoomResultHandler } from '../handlers/ChooseRoomResultHandler';
import { CloseAccountResultHandler } from '../handlers/CloseAccountResultHandler';
import { EnterTableResultHandler } from '../handlers/EnterTableResultHandler';
import { HallLoginResultHandler } from '../handlers/HallLoginResultHandler';
import { InviteCodeHandler } from '../handlers/InviteCodeHandler';
import { LeaveRoomResultHandler } from '../handlers/LeaveRoomResultHandler';
import { MsgHandleFailedHandler } from '../handlers/MsgHandleFailedHandler';
import { RoomLoginResultHandler } from '../handlers/RoomLoginResultHandler';

/** Who reacts to which container, in the order in which they run every frame. */
export function createHandlers(): ICmdHandler[] {
  // Read when the function is called, not when the module loads, so appContext and its dataRep
  // have to exist before the first call but not before the import.
  const { dataRep } = appContext;
  // Moving an entry changes which reaction comes first within a frame: UserDataHandler, for one,
  // runs ahead of the login, room and table handlers. Each call builds new handlers, so a second
  // call would give a second set that reacts to the same keys.
  return [
    new UserDataHandler(dataRep.getContainer(DataEnum.USER)),
    new MsgHandleFailedHandler(dataRep.getContainer(DataEnum.HANDLE_CMD_FAIL)),
    new HallLoginResultHandler(dataRep.getContainer(LoginDataKey.HALL_LOGIN_RESULT)),
    new RoomLoginResultHandler(dataRep.getContainer(LoginDataKey.ROOM_LOGIN_RESULT)),
    new LeaveRoomResultHandler(dataRep.getContainer(DataEnum.LEAVE_ROOM_RESULT)),
    new ChooseRoomResultHandler(dataRep.getContainer(DataEnum.CHOOSE_ROOM_RESULT)),
    new EnterTableResultHandler(dataRep.getContainer(DataEnum.ENTER_TABLE_RESULT)),
    new EventRecordHandler(dataRep.getContainer(DataEnum.EVENT_RECORD_MSG)),
    new PushUserLabelHandler(dataRep.getContainer(DataEnum.PUSH_USER_LABEL)),
    new CloseAccountResultHandler(dataRep.getContainer(DataEnum.CLOSE_ACCOUNT_RESULT)),
    new PushSingleGiftReviveGiftDataHandler(dataRep.getContainer(DataEnum.PUSH_SINGLE_GIFT_REVIVE_GIFT_DATA)),
    new PushReviveGiftDataHandler(dataRep.getContainer(DataEnum.PUSH_REVIVE_GIFT_DATA)),
    new InviteCodeHandler(),
    new StatisticEventHandler(),
    new PushUserRouteExperienceDataHandler(dataRep.getContainer(DataEnum.PUSH_USER_ROUTE_EXPERIENCE_DATA)),
    new PushChongChuJiangHuInfoHandler(dataRep.getContainer(DataEnum.PUSH_CHONG_CHU_JIANG_HU_GIFT)),
  ];
}
