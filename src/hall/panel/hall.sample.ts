/*
 * Sample scenes that show the hall and the room choice without a server. Each one first logs in a
 * made-up player, which also silences requests, loading signs and toasts, then may set the
 * switches, and opens its view last. The views read their data from the store and the
 * configuration, so both have to be filled before `showUI`.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { roomTable } from '../../core/enums/roomTable';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';
import { GateCmd, HallCmd, UserCmd } from '../../net/messages';
import { store } from '../../net/store';

/** A player who is logged in; requests go nowhere, and nobody is told of that. */
function logIn(changes: Partial<UserCmd.User> = {}): void {
  const { uiMgr, networkManager } = appContext;
  // Replaced on the shared context itself, so the stubs stay in force for whatever runs later on
  // it.
  networkManager.send = () => {};
  uiMgr.showLoading = () => {};
  uiMgr.showToast = () => {};
  // The position sets the count below, 12 - i * 5, which gives 12, 7 and 2; a fourth card would
  // come out at -3.
  const cards = [PropCodeEnum.CRIT_CARD, PropCodeEnum.SHIELD_CARD, PropCodeEnum.REVIVE_CARD];
  store(DataEnum.USER, {
    ...UserCmd.User.create({
      nickname: '清风徐来水波不兴',
      money: 1_286_000,
      secondMoney: 3260,
      vipCurLevel: 6,
    }),
    propCards: cards.map((code, i) => ({ code, count: 12 - i * 5 })),
    ...changes,
  });
}

/** With every switch on. */
function openEverything(qOnline: boolean): void {
  // Holds just the switches listed here, hence the cast to `never` when it is returned as the full
  // configuration.
  const switches = { friendModeSwitch: true, vipSwitch: true, propCenterSwitch: true };
  appContext.configMgr.getRemoteGameConfigData = () => switches as never;
  store(LoginDataKey.GATE_LOGIN_RESULT, GateCmd.GateLoginResult.create({ qOnline }));
}

const showHall = () => appContext.uiMgr.showUI(UIEnum.HALL_PANEL);

/**
 * Rows are matched to rooms by position, so their order matters, and a mode shown here can have at
 * most seven rooms.
 */
const stakes: [lower: number, upper: number, point: number, players: number][] = [
  [2_000, 1_500_000, 50, 9600],
  [600_000, 15_000_000, 500, 4800],
  [6_000_000, 150_000_000, 5_000, 3200],
  [25_000_000, 500_000_000, 20_000, 2400],
  [120_000_000, 2_500_000_000, 100_000, 1920],
  [500_000_000, 0, 400_000, 1600],
  [2_500_000_000, 0, 2_000_000, 1371],
];

function showRooms(mode: GameModeEnum): void {
  // Integer keys come out in ascending order, so after the filter the lowest room id of the mode
  // takes the first row of `stakes`, the next one the second.
  const ids = Object.keys(roomTable).map(Number);
  const roomInfo = ids
    .filter((id) => roomTable[id]?.playMode === mode)
    .map((roomId, i) => {
      const [lowerLimit, higherLimit, bottomPoint, playerCount] = stakes[i];
      const name = roomTable[roomId]?.nextRoomText;
      return { roomId, name, lowerLimit, higherLimit, playerCount, bottomPoint, maxFan: -1 };
    });
  // The rooms are encoded to bytes, as `data` carries them in binary form beside the mode's code.
  const playMode = { code: mode, data: HallCmd.ClassicModeData.toBinary({ roomInfo } as never) };
  store(DataEnum.CHOOSE_PLAY_MODE_DATA, playMode);
  store(DataEnum.CHOOSE_PLAY_MODE_RESULT, { playMode });
  appContext.uiMgr.showUI(UIEnum.CHOOSE_ROOM);
}

export default {
  HallPanel() {
    logIn();
    showHall();
  },
  'HallPanel-full'() {
    logIn();
    openEverything(false);
    showHall();
  },
  'HallPanel-ranked'() {
    logIn({ qLevel: 3, decorations: [{ type: GoodsEnum.AVATAR_FRAME, code: 5116 }] as never });
    openEverything(true);
    // `clickOtherMode` flips the group's state, so it is called once, on the hall that `showUI`
    // hands over.
    appContext.uiMgr.showUI(UIEnum.HALL_PANEL, (hall) => hall.clickOtherMode());
  },
  ChooseRoomPanel() {
    logIn();
    openEverything(false);
    showRooms(GameModeEnum.LIU_GE_HONG_ZHONG);
  },
  'ChooseRoomPanel-four'() {
    logIn();
    showRooms(GameModeEnum.XUE_LIU_CHENG_HE);
  },
} satisfies Samples;
