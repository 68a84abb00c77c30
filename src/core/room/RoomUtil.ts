import type { HallCmd, RoomCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { stored } from '../../net/store';
import type { BonusCode } from '../enums/BonusCode';
import { DataEnum } from '../enums/DataEnum';
import { GameModeEnum } from '../enums/GameModeEnum';
import { LoginDataKey } from '../enums/LoginDataKey';
import { PersonalGoldenEggFlowEnum } from '../enums/PersonalGoldenEggFlowEnum';
import { RecordEnum } from '../enums/RecordEnum';
import type { RoomIdTypeEnum } from '../enums/RoomIdTypeEnum';
import { RoomType } from '../enums/RoomType';
import { roomTable } from '../enums/roomTable';

const flowKinds: Partial<Record<RecordEnum, PersonalGoldenEggFlowEnum>> = {
  [RecordEnum.HU]: PersonalGoldenEggFlowEnum.HU,
  [RecordEnum.QIANG_GANG_HU]: PersonalGoldenEggFlowEnum.HU,
  [RecordEnum.ZIMO]: PersonalGoldenEggFlowEnum.ZI_MO,
  [RecordEnum.XIA_YU]: PersonalGoldenEggFlowEnum.GANG,
  [RecordEnum.XIA_YU_MING_GANG]: PersonalGoldenEggFlowEnum.GANG,
  [RecordEnum.GUA_FENG]: PersonalGoldenEggFlowEnum.GANG,
  [RecordEnum.HU_JIAO_ZHUAN_YI]: PersonalGoldenEggFlowEnum.HU_JIAO_ZHUAN_YI,
  [RecordEnum.CHA_DA_JIAO]: PersonalGoldenEggFlowEnum.CHA_DA_JIAO,
  [RecordEnum.CHA_HUA_ZHU]: PersonalGoldenEggFlowEnum.CHA_HUA_ZHU,
  [RecordEnum.TUI_SHUI]: PersonalGoldenEggFlowEnum.TUI_SHUI,
  [RecordEnum.HUA_GANG]: PersonalGoldenEggFlowEnum.HUA_GANG,
  [RecordEnum.LIAN_DA_FA_FEN]: PersonalGoldenEggFlowEnum.FA_FENG,
  [RecordEnum.ZHUI_DA_FA_FEN]: PersonalGoldenEggFlowEnum.FA_FENG,
};

const chosenMode = (): number | undefined =>
  stored<HallCmd.ChoosePlayModeResult>(DataEnum.CHOOSE_PLAY_MODE_RESULT)?.playMode?.code;

/** The rooms of the chosen mode, in the server's order. */
const roomsOfMode = (): HallCmd.ClassicRoomInfo[] | undefined =>
  stored<HallCmd.ClassicModeData>(DataEnum.CHOOSE_PLAY_MODE_DATA)?.roomInfo;

const roomLogin = (): RoomCmd.RoomLoginResult | null => stored(LoginDataKey.ROOM_LOGIN_RESULT);

/** Friends bring their own rooms. */
const hasRoomList = (mode: number | undefined): boolean =>
  mode === GameModeEnum.XUE_LIU_CHENG_HE ||
  mode === GameModeEnum.LIU_GE_HONG_ZHONG ||
  mode === GameModeEnum.WU_HONG_ZHONG;

/** The last room that the beans open, in the order given; the first one for those whom none is open to. */
function lastOpen<Room extends { roomId: number }>(rooms: readonly Room[], limit: (room: Room) => number) {
  const money = appContext.userHelper.money ?? 0;
  return (rooms.filter((room) => limit(room) <= money).at(-1) ?? rooms[0])?.roomId;
}

/** Which room the player is in, what belongs to it, and where to go next. */
export const RoomUtil = {
  /** Sends the player to a table with six red dragons, in the room for their beans. */
  quickStart(toastOnRefusal = false): void {
    const { networkManager, cmdBuilder } = appContext;
    networkManager.send(cmdBuilder.createChoosePlayMode(GameModeEnum.LIU_GE_HONG_ZHONG));
    NetTaskHelper.executeNetTask(DataEnum.CHOOSE_PLAY_MODE_RESULT, () => {
      networkManager.send(cmdBuilder.createChooseRoom(RoomUtil.getTargetRoom()));
      NetTaskHelper.executeNetTask(DataEnum.CHOOSE_ROOM_RESULT, null, null, toastOnRefusal);
    });
  },

  /** The room of the chosen mode for the player's beans; 0 when there is none to choose from. */
  getTargetRoom(): number {
    if (appContext.userHelper.money === undefined || !hasRoomList(chosenMode())) return 0;
    return lastOpen(roomsOfMode() ?? [], ({ lowerLimit }) => lowerLimit) ?? 0;
  },

  getRoomLimitArray(mode: number | undefined): number[] | undefined {
    return hasRoomList(mode) ? roomsOfMode()?.map(({ lowerLimit }) => lowerLimit) : [];
  },

  /** What the server calls the room. */
  getCnName(roomId: number): string | undefined {
    const rooms = roomsOfMode();
    return rooms && (rooms.filter((room) => room.roomId === roomId).at(-1)?.name ?? '');
  },

  /** 0 outside a room. */
  getRoomId(): number {
    return roomLogin()?.room?.roomId ?? 0;
  },

  getCurrentRoomStr(): string | undefined {
    const roomId = RoomUtil.getRoomId();
    return roomId === 0 ? '大厅' : RoomUtil.getRoomNameFromId(roomId);
  },

  /** The rooms of the mode that the player is in, with their limits. */
  getRoomConfigList(): RoomCmd.RoomItem[] | undefined {
    return roomLogin()?.roomItems?.roomItem;
  },

  getXinShouRoomConfig(): RoomCmd.RoomItem | null {
    const rooms = RoomUtil.getRoomConfigList() ?? [];
    return rooms.length > 0
      ? rooms.reduce((lowest, room) => (room.roomId < lowest.roomId ? room : lowest))
      : null;
  },

  getCurRoomConfig(): RoomCmd.RoomItem | null {
    const roomId = RoomUtil.getRoomId();
    return RoomUtil.getRoomConfigList()?.find((room) => room.roomId === roomId) ?? null;
  },

  /** The room for the player's beans within the mode they are in. */
  getNextRoom(): number | undefined {
    return lastOpen(RoomUtil.getRoomConfigList() ?? [], ({ lower }) => lower);
  },

  /** The beans are enough for the first room of the chosen mode. */
  accessToTheLowestRoomWithChooseRoomResult(): boolean {
    const { money } = appContext.userHelper;
    const lowest = RoomUtil.getRoomLimitArray(chosenMode())?.[0];
    return money !== undefined && lowest !== undefined && money >= lowest;
  },

  getRoomNameFromId: (roomId: number): string | undefined => roomTable[roomId]?.name,

  getPlayMode: (roomId: number): GameModeEnum => roomTable[roomId]?.playMode ?? GameModeEnum.XUE_LIU_CHENG_HE,

  getImgNameByTableID: (roomId: number): string | null => roomTable[roomId]?.imgName ?? null,

  getRoomIdTypeById: (roomId: number): RoomIdTypeEnum | null => roomTable[roomId]?.level ?? null,

  getRoomType: (roomId: number): RoomType => roomTable[roomId]?.roomType ?? RoomType.XIN_SHOU,

  getNextRoomString: (roomId: number): string | undefined => roomTable[roomId]?.nextRoomText,

  /** The reward point of a relief during the round, in this room. */
  getRoundBonusCode: (): BonusCode | null => roomTable[RoomUtil.getRoomId()]?.roundBonusCode ?? null,

  /** The same at the round's end. */
  getSettlementBonusCode: (): BonusCode | null =>
    roomTable[RoomUtil.getRoomId()]?.settlementBonusCode ?? null,

  /** What analytics calls the cause of a score event. */
  getJinDanFlowEventTypeByRecordType: (record: RecordEnum): PersonalGoldenEggFlowEnum | null =>
    flowKinds[record] ?? null,
};
