/*
 * Puts the game panel on a test table. It starts the table, replaces the remote settings, stores
 * the room's data and the login result, and then builds the panel, so that its components find all
 * this when they first run. The panel is shown and one step passes before the caller gets it.
 */
import type { RemoteGameConfigData } from '../../core/config/remote/RemoteGameConfigData';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { type Component, type ComponentClass, instantiate, type Node, root } from '../../engine';
import { RoomCmd } from '../../net/messages';
import { store } from '../../net/store';
import { startTable } from '../testing';
import { GamePanel } from './panel/GamePanel';
import { gamePanel, rankGamePanel } from './panel/GamePanel.layout';

interface Deployment {
  tableType?: number;
  room?: Partial<RoomCmd.RoomData>;
  settings?: Partial<RemoteGameConfigData>;
  isRanked?: boolean;
}

/**
 * The real panel over the real table, where the test is the server:
 *
 *     const table = startPanel();
 *     table.play({ state: ServerGameState.OPERATE }, { cards: [15, 15, …], operateList: [{ type: OperateEnum.PENG }] });
 *     table.part(OperateButtonDisplay).clickPeng();
 */
export function startPanel({ tableType = 3001, room, settings = {}, isRanked = false }: Deployment = {}) {
  const table = startTable({ tableType });
  const { app, step } = table;
  app.configMgr.getRemoteGameConfigData = () => ({ rooms: [], ...settings }) as never;
  // `room` is spread last, so a test may override both defaults. With a limit of -1 a cell shows
  // the full worth of its tile.
  const data = RoomCmd.RoomData.create({ bottomPoint: 50, maxFan: -1, ...room });
  store(DataEnum.ROOM_CONFIG_DATA, RoomCmd.RoomData.toBinary(data));
  store(
    LoginDataKey.ROOM_LOGIN_RESULT,
    RoomCmd.RoomLoginResult.create({
      room: { roomId: tableType },
      roomItems: { roomItem: [{ roomId: tableType }] },
    }),
  );
  const node = instantiate(isRanked ? rankGamePanel : gamePanel) as Node;
  root.addChild(node);
  // Takes the first match in the panel's tree, and throws at once instead of handing out
  // undefined.
  const part = <T extends Component>(type: ComponentClass<T>): T => {
    const [found] = node.getComponentsInChildren(type);
    if (!found) throw new Error(`the panel has no ${type.name}`);
    return found;
  };
  const panel = part(GamePanel);
  panel.onShow();
  step();
  // Bound, because callers take `play` out of the result and call it without its table.
  return { ...table, play: table.play.bind(table), panel, part };
}
