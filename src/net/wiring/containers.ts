/*
 * Builds the containers in which the client keeps its data, keyed by the values of two enums.
 * Containers with behaviour of their own are made by hand, and the remaining keys get a plain one
 * unless they are listed as having none. A new enum member therefore gets a plain container
 * without any change here.
 */
import type { IDataContainer } from '../../core/data/IDataContainer';
import { LoginInfoContainer } from '../../core/data/LoginInfoContainer';
import { RootDataContainer } from '../../core/data/RootDataContainer';
import { UserDailyDataContainer } from '../../core/data/UserDailyDataContainer';
import { WxStorageDataContainer } from '../../core/data/WxStorageDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { ChoosePlayModeDataContainer } from '../../hall/rooms/ChoosePlayModeDataContainer';
import { GameDataContainer } from '../../table/data/GameDataContainer';
import { GameDataWrapperContainer } from '../../table/data/GameDataWrapperContainer';
import { RoomConfigDataContainer } from '../../table/data/RoomConfigDataContainer';
import { RoomDataContainer } from '../../table/data/RoomDataContainer';
import { TableContainer } from '../../table/data/TableContainer';
import { TableWrapperContainer } from '../../table/data/TableWrapperContainer';

/** Keys under which nothing is kept. */
const withoutContainer: readonly string[] = [
  DataEnum.CLASSIC_MODE_DATA,
  DataEnum.JOKER_MODE_DATA,
  DataEnum.FRIEND_MODE_DATA,
  DataEnum.TABLE_USER_DATA,
  DataEnum.PUSH_TABLE_USER_DATA,
  DataEnum.BOMB,
  DataEnum.KICK_OUT_PLAYER,
  DataEnum.PUSH_BROADCAST,
  DataEnum.BEEN_REPLACED,
  DataEnum.GREEN_GAME_DATA,
  DataEnum.TABLE_CONFIG_DATA,
  DataEnum.PUSH_UNRECEIVED_PROPS_ACQUIRED_INFO,
  DataEnum.IOS_PAY_RESULT,
  DataEnum.USE_CRIT_CARD,
  DataEnum.USE_CRIT_CARD_RESULT,
  DataEnum.USE_REVIVE_CARD,
];

/** One container for each data key: a special one where the data is stored or built up further, else a plain one. */
export function createContainers(): IDataContainer[] {
  // The order matters: the round's container is built on the table's, and the game data container
  // below on the round's. Both are also entries of the list, and these must be the same instances,
  // or a key would lead to another object than the one its neighbours work with.
  const table = new TableWrapperContainer(DataEnum.TABLE_WRAPPER);
  const round = new GameDataWrapperContainer(DataEnum.GAME_DATA_WRAPPER, table);
  const special = [
    new LoginInfoContainer(LoginDataKey.LOGIN_INFO, LocalStorageEnum.LOGIN_INFO),
    new WxStorageDataContainer(DataEnum.USER_WX_DATA, LocalStorageEnum.WX_LOCAL_DATA),
    new UserDailyDataContainer(DataEnum.USER_DAILY_DATA, LocalStorageEnum.USER_DAILY_DATA),
    new ChoosePlayModeDataContainer(DataEnum.CHOOSE_PLAY_MODE_DATA),
    new RoomDataContainer(DataEnum.ROOM_DATA),
    new RoomConfigDataContainer(DataEnum.ROOM_CONFIG_DATA),
    new TableContainer(DataEnum.TABLE),
    table,
    new GameDataContainer(DataEnum.GAME_DATA, round),
    round,
  ];
  // Keys that are settled already. TABLE has its special container and must not get a second,
  // plain one; BOMB gets none at all.
  const done = new Set<string>([...withoutContainer, ...special.map(({ dataKey }) => dataKey)]);
  // The set also merges a value that occurs in both enums, so it cannot yield two containers.
  const keys = new Set<string>([...Object.values(LoginDataKey), ...Object.values(DataEnum)]);
  const plain = [...keys].filter((key) => !done.has(key)).map((key) => new RootDataContainer(key));
  return [...special, ...plain];
}
