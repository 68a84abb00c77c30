import { host } from '../../engine';
import { RoomUtil } from '../room/RoomUtil';
import type { EventData } from './records';

/** An event with where the player is and what they own right now. */
export function eventData(code: string, fields: Partial<EventData>): EventData {
  const { money = 0, sceondMoney = 0 } = appContext.userHelper;
  return {
    code,
    count: 1,
    time: host.now(),
    pos: RoomUtil.getCurrentRoomStr() ?? null,
    jinDan: money,
    yinPiao: sceondMoney,
    rechargeAmount: 0,
    round: 0,
    relivePackageType: 0,
    level: -1,
    roomId: 0,
    ...fields,
  };
}
