import type { OperateEnum } from '../../src/core/enums/OperateEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { SeatStateEnum } from '../../src/core/enums/SeatStateEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { HallCmd, RoomCmd } from '../../src/net/messages';
import fanRows from '../../src/resources/config/fan.json';
import type { Settings } from '../settings';
import { enterHall, startServer, TestLink } from '../testing';

/**
 * A guest in seat 1 of a new table, whose round has not begun. The bots beside it pass and discard what they
 * draw, unless the settings say otherwise.
 *
 *     const me = sitDown({ round: { banker: 1, hands: { 1: […14 tiles] }, wall: [15, 23] } });
 *     me.until((view) => view.curSeat === 1 && view.state === ServerGameState.CHU_PAI);
 *     me.discard(11);
 */
export function sitDown(settings: Settings = {}, roomId = 3001) {
  return sitDownToo(startServer({ bots: 'idle', ...settings }), roomId);
}

/** Another guest on the same server, who has chosen this room. */
export function sitDownToo({ server, time }: Server, roomId = 3001) {
  const { hall, username, token, account } = enterHall(server, time);
  chooseRoom(hall, roomId);
  return new TestPlayer(server, time, account, { username, token, roomId });
}

export function chooseRoom(link: TestLink, roomId = 3001) {
  return link.ask(CmdType.CHOOSE_ROOM, HallCmd.ChooseRoom, { roomId }, HallCmd.ChooseRoomResult);
}

/**
 * Settings with which the first discard of the player in seat 1 costs all beans: a bot wins on 28.
 *
 *     const { server } = await startTogether({ ...ruin });  // in room 3001
 */
export const ruin = {
  money: 2_000,
  cards: { [PropCodeEnum.SHIELD_CARD]: 0, [PropCodeEnum.REVIVE_CARD]: 0 },
  round: {
    banker: 1,
    hands: {
      1: [11, 11, 12, 14, 15, 17, 28, 31, 33, 34, 36, 38, 39, 28],
      2: [21, 21, 22, 22, 23, 23, 24, 25, 26, 27, 28, 28, 29],
    },
  },
  bots: { 2: ['hu'], 3: ['idle'], 4: ['idle'] },
} satisfies Settings;

/** A guest who has just lost all beans and is offered new ones. */
export function goBroke(settings: Settings = {}): TestPlayer {
  const me = sitDown({ ...structuredClone(ruin), ...settings });
  me.untilTurn();
  me.discard(28);
  me.until(({ seat }) => seat[0].states.includes(SeatStateEnum.WAIT_RECHARGE));
  return me;
}

type Server = ReturnType<typeof startServer>;

export class TestPlayer {
  link!: TestLink;
  entry!: RoomCmd.RoomLoginResult;

  constructor(
    readonly server: Server['server'],
    readonly time: Server['time'],
    readonly account: ReturnType<typeof enterHall>['account'],
    readonly login: { username: string; token: string; roomId?: number },
  ) {
    this.enter();
  }

  /** Opens a link to the room and logs in. */
  enter(login = this.login) {
    const { ROOM_LOGIN } = LoginCmdType;
    this.link = new TestLink(this.server, this.time, '/room');
    this.entry = this.link.ask(ROOM_LOGIN, RoomCmd.RoomLogin, login, RoomCmd.RoomLoginResult);
  }

  /** The round as this player sees it now. */
  get view(): RoomCmd.GameData {
    const { gameData } = this.link.last(CmdType.GAME_CMD_RESULT, RoomCmd.GameCmdResult);
    return RoomCmd.GameData.fromBinary(gameData);
  }

  /** The player's own side of the table. */
  get own(): RoomCmd.SeatData {
    return this.view.seat[0];
  }

  /** The table in full, as nobody sees it. */
  get table() {
    const table = this.server.rooms.tableOf(this.account);
    if (!table) throw new Error('The player sits at no table');
    return table;
  }

  get round() {
    if (!this.table.round) throw new Error('No round has begun');
    return this.table.round;
  }

  /** Lets time pass until the player sees something. */
  until(test: (view: RoomCmd.GameData) => boolean) {
    for (let waited = 0, frames = 0; waited < 20 * 60_000; waited += 50) {
      const isNew = this.link.frames.length > frames;
      frames = this.link.frames.length;
      if (isNew && this.hasView && test(this.view)) return this.view;
      this.time.step(50);
    }
    throw new Error('That never came');
  }

  get hasView() {
    return this.link.frames.flat().some(({ type }) => type === CmdType.GAME_CMD_RESULT);
  }

  /** … until the player is offered something. */
  untilOffered(type: OperateEnum) {
    return this.until(() => this.own.operateList.some((offer) => offer.type === type));
  }

  /** … until the player is to discard. */
  untilTurn() {
    const { CHU_PAI } = ServerGameState;
    return this.until(
      ({ state, curSeat, seat }) => state === CHU_PAI && curSeat === 1 && seat[0].cards.length % 3 === 2,
    );
  }

  choose(type: number, value = 0) {
    this.link.send(CmdType.OPERATE, RoomCmd.Operate, { type, value });
  }

  discard(card: number) {
    this.link.send(CmdType.PLAY_CARD, RoomCmd.PlayCard, { card });
  }
}

/** The line in which the settlement adds up a win, made from the winner's record. */
export function settlementLine({ fan, totalFan, settlementRecord: [first] }: RoomCmd.EventRecord) {
  const rows = fan.map((code) => fanRows.find(({ type }) => type === code));
  const isDoubled = rows.some((row) => row?.name === '大杠开花');
  const counted = rows.flatMap((row) => (row && row.count > 0 && row.name !== '大杠开花' ? [row] : []));
  const parts = [
    '成牌+20',
    ...(isDoubled ? ['大杠开花x2'] : []),
    ...counted.map(({ name, count }) => `${name}+${count}`),
    ...(first.yingHuaCount > 0 ? [`硬花+${first.yingHuaCount}`] : []),
    ...(first.ruanHuaCount > 0 ? [`软花+${first.ruanHuaCount}`] : []),
  ];
  const sum = parts.reduce((total, part) => total + Number(part.split('+')[1] ?? 0), 0);
  return { text: `${parts.join('  ')}  共+${totalFan}花`, sum: isDoubled ? 2 * sum : sum };
}
