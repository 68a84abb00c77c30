import { DataEnum } from '../../core/enums/DataEnum';
import { NetTaskHelper } from '../../net/NetTaskHelper';

/**
 * Asks for a place in a room. What follows, the way there or the reason against it, is up to the handler of the
 * answer: nobody here may say anything.
 */
export function chooseRoom(roomId: number): void {
  appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(roomId));
  NetTaskHelper.executeNetTask(DataEnum.CHOOSE_ROOM_RESULT, null, null, false);
}
