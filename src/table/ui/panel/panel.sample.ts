/*
 * Sets up a table for the gallery from made-up records, with a network that sends nothing. Each
 * sample calls `showTable`, which replaces the config lookup, loads the scene, stores login, room
 * and table as messages, and only then opens the panel, so that the panel finds its records. The
 * samples differ in round, seats, room, settings and view. What has to be clicked or triggered
 * goes into `next`, which runs shortly after the panel has been shown.
 */
import { DataEnum } from '../../../core/enums/DataEnum';
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { LoginDataKey } from '../../../core/enums/LoginDataKey';
import { OperateEnum } from '../../../core/enums/OperateEnum';
import { RoomIdEnum } from '../../../core/enums/RoomIdEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import type { Samples } from '../../../gallery/samples';
import { showTableScene } from '../../../gallery/showTableScene';
import { RoomCmd } from '../../../net/messages';
import { store } from '../../../net/store';
import { RoomMenu } from '../menu/RoomMenu';
import { OperateButtonDisplay } from '../offers/OperateButtonDisplay';
import {
  crowded,
  manyWaits,
  players,
  type Round,
  ready,
  type Seat,
  seats,
  waits,
  wins,
  wonTiles,
} from '../sampleRound';
import type { GamePanel } from './GamePanel';

interface Shown {
  /**
   * Left out, the table is still matching and gets no game data.
   */
  round?: Round;
  /**
   * Laid over the first seat last of all, so it wins over `lying` and `won`.
   */
  own?: Seat;
  /** What differs at each seat from the middle of a round. */
  lying?: Seat[];
  /** What each seat has won on. */
  won?: number[][];
  /**
   * Serves as room id in config and login, and as the type of the table.
   */
  room?: number;
  /** Settings of this deployment. */
  settings?: object;
  view?: typeof UIEnum.RANK_GAME_PANEL;
  /** Called once the panel has shown the records. */
  next?: (panel: GamePanel) => void;
}

/** The real table with the panel over it, and no server. */
export async function showTable({
  round,
  own,
  room = RoomIdEnum.SIX_HONG_ZHONG_XIN_SHOU,
  settings,
  ...more
}: Shown) {
  const { networkManager, configMgr, uiMgr } = appContext;
  // Replaced before the scene loads, so that nothing sent from then on reaches a server.
  networkManager.send = () => {};
  const rooms = [{ id: room, tingHint: true, tingFlameCount: 8, tingFlameFan: 60 }];
  // The settings are spread last: a key `rooms` among them would replace the list above.
  configMgr.getRemoteGameConfigData = () => ({ rooms, ...settings }) as never;

  await showTableScene();

  enterRoom(room);
  sitDown(room, { round, own, ...more });
  uiMgr.showUI(more.view ?? UIEnum.GAME_PANEL, (panel: GamePanel) =>
    panel.scheduleOnce(() => more.next?.(panel), 0.5),
  );
}

function enterRoom(roomId: number): void {
  // Encoded once and stored twice: within the room of the login result, and by itself as the room
  // config.
  const data = RoomCmd.RoomData.toBinary({
    bottomPoint: 50,
    maxFan: -1,
    roundTicket: 200,
    reviveCardAward: 0,
  });
  const roomItem = [{ roomId, ableSendTextMsg: true, ableOperateInterAction: true }];
  const login = RoomCmd.RoomLoginResult.create({ room: { roomId, data }, roomItems: { roomItem } });
  store(LoginDataKey.LOGIN_INFO, { username: 'me' });
  store(LoginDataKey.ROOM_LOGIN_RESULT, login);
  store(DataEnum.ROOM_CONFIG_DATA, data);
}

/** Without a round, three of four have found their way to the table. */
function sitDown(tableType: number, { round, own, lying = [], won = [] }: Shown): void {
  // Later spreads replace whole fields, lists included. With `ready` as `own`, the first seat gets
  // its ten cards but keeps the meld and discards from `seats`. `wins` sets `states` even for a
  // seat without wins, so only `own` can bring other states, as in the sample of the round's end.
  const seat = seats.map((lies, i) => ({
    number: i + 1,
    ...lies,
    ...lying[i],
    ...wins(won[i]),
    ...(i === 0 ? own : {}),
  }));
  // A round may override the defaults, as the crowded one does with 56 tiles left instead of 38,
  // but not the seats, which come last.
  const data = round && RoomCmd.GameData.create({ leftCount: 38, critFactor: 2, ...round, seat });
  // Seat numbers count from 1 here as in the game data, so that player and tiles meet in the same
  // seat. The first player is master, the others are ready.
  const table = RoomCmd.Table.create({
    tableType,
    tableState: round ? ServerTableState.GAMING : ServerTableState.MATCHING,
    seat: players
      .slice(0, round ? 4 : 3)
      .map((user, i) => ({ seatNumber: i + 1, user, waitStart: !round, ready: i > 0, master: i === 0 })),
    gameData: data && RoomCmd.GameData.toBinary(data),
    tableData: RoomCmd.FriendTableData.toBinary({ inviteCode: 268_513, missingSeat: [], unreadySeat: [] }),
  });
  store(DataEnum.TABLE, table);
}

const othersTurn: Round = { state: ServerGameState.CHU_PAI, curSeat: 3 };
/**
 * Card 38 is also the default of `offers`; change both together, or the offers name another tile
 * than the last one.
 */
const claim: Round = { state: ServerGameState.OPERATE, curSeat: 2, lastSeat: 2, lastCard: 38 };
const { PENG, GANG, HU, PASS } = OperateEnum;
/**
 * Every type gets the same cards: `offers([GANG, PASS], [12, 24, 36])` gives two entries with
 * three cards each.
 */
const offers = (types: OperateEnum[], cards = [38]): Seat => ({
  ...ready,
  operateList: types.map((type) => ({ type, cards })),
});
/**
 * Returns a callback for `next`, because the event has to wait until the panel is there to hear
 * it.
 */
const openWaits = (list: RoomCmd.TingCard[]) => () =>
  void appContext.listenerMgr.trigger(InputListenerEnum.SHOW_TING, list);

/** No room asks these, so the sample drives the display itself. */
const question = (state: number, display: 'huanSanZhang' | 'dingQueDisplay' | 'jiaBeiDisplay') => () =>
  showTable({
    round: { state, leftTime: 15 },
    own: ready,
    view: UIEnum.RANK_GAME_PANEL,
    // Without game data or without the named display nothing happens, and the panel stays as it
    // is.
    next: (panel) => panel.gameData && panel[display]?.updateSelf(panel.gameData),
  });

/**
 * Each value is a function, so no table is set up until a sample is called.
 */
export default {
  GamePanel: () => showTable({ round: othersTurn, own: ready }),
  'GamePanel-wins': () => showTable({ round: othersTurn, own: ready, won: wonTiles }),
  'GamePanel-crowded': () =>
    showTable({
      round: {
        state: ServerGameState.CHU_PAI,
        curSeat: 1,
        lastSeat: 4,
        lastCard: 39,
        leftCount: 56,
        dice: [3, 4],
      },
      lying: crowded,
      settings: { roomTingConfig: { tingLargeFlowerCount: 80, tingMultipleCount: 12 } },
      won: [[], ...wonTiles.slice(1)],
    }),
  'GamePanel-matching': () => showTable({}),
  'GamePanel-friends': () => showTable({ room: RoomIdEnum.FRIEND_FIELD }),
  'GamePanel-friends-away': () =>
    showTable({
      room: RoomIdEnum.FRIEND_FIELD,
      round: othersTurn,
      own: ready,
      lying: [{}, { tempLeave: true }, { tempLeave: true }, { tempLeave: true }],
    }),
  'GamePanel-offers': () => showTable({ round: claim, own: offers([PENG, GANG, HU, PASS]) }),
  'GamePanel-crit': () =>
    showTable({ round: claim, own: offers([HU, PASS]), settings: { propCenterSwitch: true } }),
  'GamePanel-kongs': () =>
    showTable({
      round: claim,
      own: offers([GANG, PASS], [12, 24, 36]),
      // The display must exist under the panel by now, since the first one found is clicked
      // without a check.
      next: (panel) => panel.node.getComponentsInChildren(OperateButtonDisplay)[0].clickGang(),
    }),
  'GamePanel-waits': () => showTable({ round: othersTurn, own: ready, next: openWaits(waits) }),
  'GamePanel-waits-many': () => showTable({ round: othersTurn, own: ready, next: openWaits(manyWaits) }),
  'GamePanel-menu': () =>
    showTable({
      round: othersTurn,
      own: ready,
      next: (panel) => panel.node.getComponentsInChildren(RoomMenu)[0].clickMenu(),
    }),
  'GamePanel-auto': () => showTable({ round: othersTurn, own: { tempLeave: true } }),
  'GamePanel-end': () =>
    showTable({
      round: { state: ServerGameState.ROUND_END, curSeat: 3 },
      own: { states: [SeatStateEnum.DIAN_PAO] },
    }),
  // Just the view is ranked here; the room remains the default one.
  RankGamePanel: () => showTable({ round: othersTurn, own: ready, view: UIEnum.RANK_GAME_PANEL }),
  'RankGamePanel-swap': question(ServerGameState.HUAN_SAN_ZHANG, 'huanSanZhang'),
  'RankGamePanel-void': question(ServerGameState.DING_QUE, 'dingQueDisplay'),
  'RankGamePanel-double': question(ServerGameState.JIA_BEI, 'jiaBeiDisplay'),
} satisfies Samples;
