/*
 * Gives, by room id, what the client itself fixes for a room: its texts, picture, play mode, level
 * and bonus codes. The rows form one group for each of three modes with levels, plus the friend
 * room, which has no picture, level or bonus. Within a group the level drives the rest, so picture
 * number, bonus codes and room type move up together. A lookup can give undefined, so a caller has
 * to handle an id without a row.
 */
import { BonusCode } from './BonusCode';
import { GameModeEnum } from './GameModeEnum';
import { RoomIdEnum } from './RoomIdEnum';
import { RoomIdTypeEnum } from './RoomIdTypeEnum';
import { RoomType } from './RoomType';

/** What is fixed for a room; its limits come from the server. */
export interface RoomFacts {
  /**
   * Not usable as a key: the `LIU_GE_HONG_ZHONG` and `WU_HONG_ZHONG` rooms of one level share it,
   * as with '新手场'. The `XUE_LIU_CHENG_HE` rows put the mode in front, as in '血流成河_新手场'.
   */
  name: string;
  /**
   * Together with `level` this singles out one row, since no mode has two rows of the same level.
   */
  playMode: GameModeEnum;
  /**
   * A prefix for the mode, then the number of the level: `lhz_5` is level 5 of
   * `LIU_GE_HONG_ZHONG`. Null for the friend room, so check it before building a path from it.
   */
  imgName: string | null;
  /**
   * Counted from 1, so where it is set it equals `roomType` plus 1: the `DA_SHI` rows hold 4 here
   * and 3 there. Null for the friend room.
   */
  level: RoomIdTypeEnum | null;
  /**
   * Chosen by the level alone, whatever the mode: all three `DA_SHI` rows use
   * `ROOM_RELIEF_DA_SHI`, so the code does not tell which mode was played.
   */
  roundBonusCode: BonusCode | null;
  /**
   * A different code from `roundBonusCode` for the same level; in each row the two are either both
   * set or both null.
   */
  settlementBonusCode: BonusCode | null;
  /**
   * Counted from 0 and never null. The friend room holds `XIN_SHOU`, the same 0 as the lowest
   * rooms of the other modes, so this field cannot tell them apart; `level` and `playMode` can.
   */
  roomType: RoomType;
  /**
   * Labels the level of the row itself, without the mode: '平民场' where `name` is '血流成河_平民场'. For
   * the friend room it is undefined and not null, so a strict comparison with null misses it.
   */
  nextRoomText: string | undefined;
}

/** The fixed facts of every room by its id. */
export const roomTable: Readonly<Partial<Record<number, RoomFacts>>> = {
  [RoomIdEnum.CLASSIC_XIN_SHOU]: {
    name: '血流成河_新手场',
    playMode: GameModeEnum.XUE_LIU_CHENG_HE,
    imgName: 'shz_1',
    level: RoomIdTypeEnum.XIN_SHOU,
    roundBonusCode: BonusCode.ROOM_RELIEF_XIN_SHOU,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_XIN_SHOU,
    roomType: RoomType.XIN_SHOU,
    nextRoomText: '新手场',
  },
  [RoomIdEnum.CLASSIC_PING_MIN]: {
    name: '血流成河_平民场',
    playMode: GameModeEnum.XUE_LIU_CHENG_HE,
    imgName: 'shz_2',
    level: RoomIdTypeEnum.PING_MING,
    roundBonusCode: BonusCode.ROOM_RELIEF_PING_MIN,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_PING_MIN,
    roomType: RoomType.PING_MIN,
    nextRoomText: '平民场',
  },
  [RoomIdEnum.CLASSIC_GAO_SHOU]: {
    name: '血流成河_高手场',
    playMode: GameModeEnum.XUE_LIU_CHENG_HE,
    imgName: 'shz_3',
    level: RoomIdTypeEnum.GAO_SHOU,
    roundBonusCode: BonusCode.ROOM_RELIEF_GAO_SHOU,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_GAO_SHOU,
    roomType: RoomType.GAO_SHOU,
    nextRoomText: '高手场',
  },
  [RoomIdEnum.CLASSIC_DA_SHI]: {
    name: '血流成河_大师场',
    playMode: GameModeEnum.XUE_LIU_CHENG_HE,
    imgName: 'shz_4',
    level: RoomIdTypeEnum.DA_SHI,
    roundBonusCode: BonusCode.ROOM_RELIEF_DA_SHI,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_DA_SHI,
    roomType: RoomType.DA_SHI,
    nextRoomText: '大师场',
  },
  [RoomIdEnum.FRIEND_FIELD]: {
    name: '好友房',
    playMode: GameModeEnum.FRIEND,
    imgName: null,
    level: null,
    roundBonusCode: null,
    settlementBonusCode: null,
    roomType: RoomType.XIN_SHOU,
    nextRoomText: undefined,
  },
  [RoomIdEnum.SIX_HONG_ZHONG_XIN_SHOU]: {
    name: '新手场',
    playMode: GameModeEnum.LIU_GE_HONG_ZHONG,
    imgName: 'lhz_1',
    level: RoomIdTypeEnum.XIN_SHOU,
    roundBonusCode: BonusCode.ROOM_RELIEF_XIN_SHOU,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_XIN_SHOU,
    roomType: RoomType.XIN_SHOU,
    nextRoomText: '新手场',
  },
  [RoomIdEnum.SIX_HONG_ZHONG_PING_MIN]: {
    name: '平民场',
    playMode: GameModeEnum.LIU_GE_HONG_ZHONG,
    imgName: 'lhz_2',
    level: RoomIdTypeEnum.PING_MING,
    roundBonusCode: BonusCode.ROOM_RELIEF_PING_MIN,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_PING_MIN,
    roomType: RoomType.PING_MIN,
    nextRoomText: '平民场',
  },
  [RoomIdEnum.SIX_HONG_ZHONG_GAO_SHOU]: {
    name: '高手场',
    playMode: GameModeEnum.LIU_GE_HONG_ZHONG,
    imgName: 'lhz_3',
    level: RoomIdTypeEnum.GAO_SHOU,
    roundBonusCode: BonusCode.ROOM_RELIEF_GAO_SHOU,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_GAO_SHOU,
    roomType: RoomType.GAO_SHOU,
    nextRoomText: '高手场',
  },
  [RoomIdEnum.SIX_HONG_ZHONG_DA_SHI]: {
    name: '大师场',
    playMode: GameModeEnum.LIU_GE_HONG_ZHONG,
    imgName: 'lhz_4',
    level: RoomIdTypeEnum.DA_SHI,
    roundBonusCode: BonusCode.ROOM_RELIEF_DA_SHI,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_DA_SHI,
    roomType: RoomType.DA_SHI,
    nextRoomText: '大师场',
  },
  [RoomIdEnum.SIX_HONG_ZHONG_ZONG_SHI]: {
    name: '宗师场',
    playMode: GameModeEnum.LIU_GE_HONG_ZHONG,
    imgName: 'lhz_5',
    level: RoomIdTypeEnum.ZONG_SHI,
    roundBonusCode: BonusCode.ROOM_RELIEF_ZONG_SHI,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_ZONG_SHI,
    roomType: RoomType.ZONG_SHI,
    nextRoomText: '宗师场',
  },
  [RoomIdEnum.SIX_HONG_ZHONG_WANG_ZHE]: {
    name: '王者场',
    playMode: GameModeEnum.LIU_GE_HONG_ZHONG,
    imgName: 'lhz_6',
    level: RoomIdTypeEnum.WANG_ZHE,
    roundBonusCode: BonusCode.ROOM_RELIEF_WANG_ZHE,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_WANG_ZHE,
    roomType: RoomType.WANG_ZHE,
    nextRoomText: '王者场',
  },
  [RoomIdEnum.SIX_HONG_ZHONG_DIAN_FENG]: {
    name: '巅峰场',
    playMode: GameModeEnum.LIU_GE_HONG_ZHONG,
    imgName: 'lhz_7',
    level: RoomIdTypeEnum.DIAN_FENG,
    roundBonusCode: BonusCode.ROOM_RELIEF_DIAN_FENG,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_DIAN_FENG,
    roomType: RoomType.DIAN_FENG,
    nextRoomText: '巅峰场',
  },
  [RoomIdEnum.WU_HONG_ZHONG_XIN_SHOU]: {
    name: '新手场',
    playMode: GameModeEnum.WU_HONG_ZHONG,
    imgName: 'hsz_1',
    level: RoomIdTypeEnum.XIN_SHOU,
    roundBonusCode: BonusCode.ROOM_RELIEF_XIN_SHOU,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_XIN_SHOU,
    roomType: RoomType.XIN_SHOU,
    nextRoomText: '新手场',
  },
  [RoomIdEnum.WU_HONG_ZHONG_PING_MIN]: {
    name: '平民场',
    playMode: GameModeEnum.WU_HONG_ZHONG,
    imgName: 'hsz_2',
    level: RoomIdTypeEnum.PING_MING,
    roundBonusCode: BonusCode.ROOM_RELIEF_PING_MIN,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_PING_MIN,
    roomType: RoomType.PING_MIN,
    nextRoomText: '平民场',
  },
  [RoomIdEnum.WU_HONG_ZHONG_GAO_SHOU]: {
    name: '高手场',
    playMode: GameModeEnum.WU_HONG_ZHONG,
    imgName: 'hsz_3',
    level: RoomIdTypeEnum.GAO_SHOU,
    roundBonusCode: BonusCode.ROOM_RELIEF_GAO_SHOU,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_GAO_SHOU,
    roomType: RoomType.GAO_SHOU,
    nextRoomText: '高手场',
  },
  [RoomIdEnum.WU_HONG_ZHONG_DA_SHI]: {
    name: '大师场',
    playMode: GameModeEnum.WU_HONG_ZHONG,
    imgName: 'hsz_4',
    level: RoomIdTypeEnum.DA_SHI,
    roundBonusCode: BonusCode.ROOM_RELIEF_DA_SHI,
    settlementBonusCode: BonusCode.ROOM_RELIEF_SETTLEMENT_DA_SHI,
    roomType: RoomType.DA_SHI,
    nextRoomText: '大师场',
  },
};
