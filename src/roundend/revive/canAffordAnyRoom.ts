import { SceneEnum } from '../../core/enums/SceneEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import { scenes } from '../../engine';

/** Whether the beans are enough for the cheapest room of the mode that the player is in, or has chosen. */
export function canAffordAnyRoom(): boolean {
  const isAtTable = scenes.current === SceneEnum.ROOM || scenes.current === SceneEnum.ROOM_2D;
  if (!isAtTable) return RoomUtil.accessToTheLowestRoomWithChooseRoomResult();
  const { money } = appContext.userHelper;
  const cheapest = RoomUtil.getXinShouRoomConfig();
  return money !== undefined && cheapest !== null && money >= cheapest.lower;
}
