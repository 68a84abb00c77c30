import { OneMoreRoundTypeEnum } from '../../core/enums/OneMoreRoundTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import type { RoomCmd } from '../../net/messages';

export const TOO_POOR =
  '<color=#64686f>您的金豆数量低于当前场次要求，点击</color><color=#e46b30>[快速开始]</color>\n' +
  '<color=#64686f>进入合适的场次进行游戏</color>';
const TOO_RICH = '<color=#64686f>您的金豆过多，高倍场才适合您~</color>';

/** What stands fixed at the press for the next round, whatever beans the player gets until it is asked for. */
export interface RoomChoice {
  room: RoomCmd.RoomItem;
  /** The room for the player's beans. */
  fittingRoomId: number;
  /** Players may be offered that room. */
  hasQuickStart: boolean;
}

/** Null where the room is not on the list. */
export function roomChoice(): RoomChoice | null {
  const room = RoomUtil.getCurRoomConfig();
  if (!room) return null;
  const settings = appContext.configMgr.getRemoteGameConfigData();
  return {
    room,
    fittingRoomId: RoomUtil.getNextRoom() ?? room.roomId,
    hasQuickStart: settings?.quickStartSwitch ?? false,
  };
}

/** The beans open no room of the mode. */
export function isBroke(): boolean {
  const cheapest = RoomUtil.getXinShouRoomConfig();
  return cheapest !== null && (appContext.userHelper.money ?? 0) < cheapest.lower;
}

/** What a player is told who is to be offered a better room; null for those who stay. */
export function misfitOf({ room: { lower, upper }, hasQuickStart }: RoomChoice): string | null {
  const beans = appContext.userHelper.money ?? 0;
  if (hasQuickStart && beans < lower) return TOO_POOR;
  return hasQuickStart && upper > 0 && beans > upper ? TOO_RICH : null;
}

/** Asks for the next round, or offers a better room first to a player whose beans no longer fit this one. */
export function playOrChangeRoom(choice: RoomChoice, type: OneMoreRoundTypeEnum, play = askForRound): void {
  const misfit = misfitOf(choice);
  if (misfit) offerRoom(misfit, choice, type);
  else play(type);
}

export function askForRound(type: OneMoreRoundTypeEnum = OneMoreRoundTypeEnum.NEXT_SCENE): void {
  appContext.networkManager.send(appContext.cmdBuilder.createOneMoreRound(type));
}

function offerRoom(message: string, { fittingRoomId }: RoomChoice, type: OneMoreRoundTypeEnum): void {
  appContext.uiMgr.showUI(UIEnum.QUICK_START_TIP, (tip) => tip.bindData(message, fittingRoomId, type));
}
