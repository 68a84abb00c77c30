/*
 * Starts a panel, feeds it tables and rounds, and checks what the four seats show. `play` is
 * visible at once, while after `sit` and `tell` the tests let time pass with `step` before they
 * look. The results are read from `playerInfoList`, whose index 0 is the own seat. Two tests go
 * past the panel's flow and hand their data straight to the component: the one on seating and the
 * one on the marks of the round's end.
 */
import { expect, it, vi } from 'vitest';
import { DataEnum } from '../../../core/enums/DataEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { remote, type SpriteFrame, whiteFrame } from '../../../engine';
import { store } from '../../../net/store';
import { FanEnum } from '../../../rules/enums/FanEnum';
import { GameDataWrapper } from '../../data/GameDataWrapper';
import { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { SeatWrapper } from '../../data/SeatWrapper';
import { TableWrapper } from '../../data/TableWrapper';
import { startPanel } from '../testing';
import { PlayerInfos } from './PlayerInfos';
import { RankPlayerInfo } from './RankPlayerInfo';
import { SettleSeatShowItem } from './SettleSeatShowItem';

const { CHU_PAI, ROUND_END, BETWEEN_ROUND, QIANG_GANG_HU } = ServerGameState;

function start(...args: Parameters<typeof startPanel>) {
  const table = startPanel(...args);
  const infos = table.part(PlayerInfos);
  return { ...table, infos, own: infos.playerInfoList[0] };
}

/**
 * The seat number doubles as the nickname, so the expected lists below read as seat numbers. `own`
 * decides which seat is mine, and with it where the circle starts.
 */
function tableOf(own: number, ...numbers: number[]): TableWrapper {
  const table = new TableWrapper();
  table.seats = numbers.map((seatNumber) => {
    const user = { nickname: `${seatNumber}` } as SeatWrapper['user'];
    return Object.assign(new SeatWrapper(), { seatNumber, user, isMine: seatNumber === own });
  });
  return table;
}

// Expected names run from the own seat on: own, right, top, left. With own seat 3 the count wraps
// after 4, giving 3, 4, 1, 2. A missing seat leaves its place empty and the others do not move up:
// with seats 1 and 3, the third player still sits opposite.
it.each([
  { what: 'all sit', table: tableOf(3, 1, 2, 3, 4), shown: ['3', '4', '1', '2'] },
  { what: 'the last has not come yet', table: tableOf(1, 1, 2, 3), shown: ['1', '2', '3', null] },
  { what: 'somebody between them has left', table: tableOf(1, 1, 3), shown: ['1', null, '3', null] },
  { what: 'there is no table', table: null, shown: [null, null, null, null] },
])('seats the players around the table as the player sees them: $what', ({ table, shown }) => {
  const { infos } = start();
  infos.refresh(null, table);
  expect(infos.playerInfoList.map(({ node, user }) => (node.active ? user?.nickname : null))).toEqual(shown);
});

// Amounts stay whole up to 9999. From there they are divided by 10 000, so 123 456 becomes 12.3,
// and from 100 000 000 on by that number.
it.each([
  [9_999, '9999'],
  [10_000, '1万'],
  [123_456, '12.3万'],
  [100_000_000, '1亿'],
])('writes %i beans as %s', (money, text) => {
  const { sit, step, own } = start();
  sit(ServerTableState.MATCHING, [{ user: { username: 'me', money } }]);
  step();
  expect(own.playerMoney.string).toBe(text);
});

it('changes a purse when its beans arrive, or after a while when none come', () => {
  const { play, step, own, app } = start();
  // Writes the new sum straight into the seat's user and returns `coin`, the amount on display,
  // which may lag behind it.
  const shownAfter = (seconds: number, money: number) => {
    Object.assign(own.user ?? {}, { money });
    step(seconds);
    return own.coin;
  };
  play({ state: CHU_PAI });
  // Whoever had nothing has been helped, and not won.
  const before = shownAfter(0.1, 4000);
  // The first sum is taken over at once, but the rise to 7000 is still held back after a second.
  expect([before, shownAfter(1, 7000)]).toEqual([4000, 4000]);
  app.listenerMgr.trigger(
    GameListenerEnum.ROOM_SCORE_CHANGE,
    10,
    [DirectionEnum.BOTTOM],
    [DirectionEnum.TOP],
  );
  // The calls depend on their order, as each moves the clock. After the trigger 0.5 seconds are
  // too few and 0.8 are enough. Only 1.8 seconds have then passed since the sum was written, less
  // than the 2 that an unannounced sum is still held back in the next check, so it is the trigger
  // that releases it.
  expect([shownAfter(0.5, 7000), shownAfter(0.3, 7000)]).toEqual([before, 7000]);
  expect([shownAfter(2, 9000), shownAfter(1, 9000)]).toEqual([7000, 9000]);
});

it('tells friends the points of a win with its call', () => {
  const { play, tell, step, own, app } = start({ tableType: 2000 });
  play({ state: CHU_PAI }, { integral: 4 });
  tell({ state: CHU_PAI }, { integral: 36 });
  step(1);
  // Read before the trigger, to prove that a second alone does not bring the new points.
  const told = [own.integral?.string];
  app.listenerMgr.trigger(GameListenerEnum.ROOM_SCORE_CHANGE, 10, [DirectionEnum.BOTTOM], []);
  step(0.8);
  expect([...told, own.integral?.string]).toEqual(['4', '36']);
});

it('changes the purses by each of the last payments as its amount shows', () => {
  const { sit, tell, step, infos } = start();
  const users = (...sums: number[]) =>
    sit(
      ServerTableState.GAMING,
      sums.map((money, i) => ({ user: { username: i ? 'bot' : 'me', money } })),
    );
  users(5000, 5000);
  step();
  tell({ state: CHU_PAI });
  step();
  // Seat 2 is the one the record belongs to, and the score counts from its side: -500 takes the
  // own purse from 5000 to 5500 and the other to 4500.
  const pay = (scoreType: number, score: number) => ({
    scoreType,
    number: 2,
    settlementRecord: [{ number: 1, score }],
  });
  // The users already carry the final sums here. The purses must not jump to them but get there by
  // the two payments, 500 + 1500 = 2000.
  users(7000, 3000);
  const eventRecord = [pay(RecordEnum.TUI_SHUI, -500), pay(RecordEnum.CHA_DA_JIAO, -1500)];
  tell({ state: BETWEEN_ROUND }, {}, { eventRecord });
  // The looks fall at 0.5, 1.5, 3.5 and 4.5 seconds. The first payment therefore shows between 0.5
  // and 1.5, and the second between 3.5 and 4.5.
  const seen = [0.5, 1, 2, 1].map((seconds) => {
    step(seconds);
    return infos.playerInfoList.slice(0, 2).map(({ coin }) => coin);
  });
  expect(seen).toEqual([
    [5000, 5000],
    [5500, 4500],
    [5500, 4500],
    [7000, 3000],
  ]);
  // What is taken in the settlement comes at once.
  vi.spyOn(appContext.uiMgr, 'isDialogShow').mockReturnValue(true);
  users(9000, 3000);
  step();
  expect(infos.playerInfoList[0].coin).toBe(9000);
  // The seat still says 9000, so 9500 can only come from the stored user.
  store(DataEnum.USER, { username: 'me', money: 9500 });
  step();
  expect(infos.playerInfoList[0].coin).toBe(9500);
});

it('shows the face of whoever sits there now, even when an older picture comes later', async () => {
  const { sit, step, own } = start();
  const answers = new Map<string, (picture: SpriteFrame) => void>();
  // Keeps each callback by its address instead of loading, so that the test can answer in the
  // order it likes.
  vi.spyOn(remote, 'load').mockImplementation((url, _options, done) => {
    answers.set(url, (picture) => done(null, picture as never));
  });
  // Two separate copies, because `toBe` compares identity and equal content would not tell them
  // apart.
  const faces = { old: { ...whiteFrame } as SpriteFrame, new: { ...whiteFrame } as SpriteFrame };
  const seat = (headIcon: string) => sit(ServerTableState.MATCHING, [{ user: { username: 'me', headIcon } }]);
  seat('https://a/1.jpg');
  step(0.2);
  seat('https://a/2.jpg');
  step(0.2);
  answers.get('https://a/2.jpg')?.(faces.new);
  // The late answer for the first address must not replace the newer face. The count below also
  // shows that each address was asked for once, however many steps went by.
  answers.get('https://a/1.jpg')?.(faces.old);
  expect(own.picture.avatar.frame).toBe(faces.new);
  expect(remote.load).toHaveBeenCalledTimes(2);
});

it('gives nobody the frame of a player who sat there before', () => {
  const { sit, step, own } = start();
  const sitDown = (username: string, decorations: { type: number; code: number }[]) => {
    sit(ServerTableState.MATCHING, [{ user: { username, decorations } }]);
    step();
  };
  own.picture.defaultIconBorder = { ...whiteFrame } as SpriteFrame;
  const frame = { ...whiteFrame } as SpriteFrame;
  sitDown('me', [{ type: GoodsEnum.AVATAR_FRAME, code: 5116 }]);
  // Stands in for the loaded picture. The same player keeps it even when the decorations are gone;
  // only another username brings the default border back.
  own.picture.iconBorder.frame = frame;
  sitDown('me', []);
  expect(own.picture.iconBorder.frame).toBe(frame);
  sitDown('somebody else', []);
  expect(own.picture.iconBorder.frame).toBe(own.picture.defaultIconBorder);
});

it('tells friends who is ready, who hosts, and the points instead of beans', () => {
  const { sit, tell, step, own } = start({ tableType: 2000 });
  const signs = () => [
    own.readySign?.active,
    own.hostSign?.active,
    own.playerMoney.node.active,
    own.integral?.node.active,
  ];
  sit(ServerTableState.GAMING, [{ ready: true, master: true }]);
  tell({ state: ROUND_END }, { integral: 36 });
  step(0.1);
  expect(signs()).toEqual([true, true, false, true]);
  expect(own.integral?.string).toBe('36');
  // The seat's `ready` is not taken back here, so it is the state of play that hides the sign. The
  // host's sign stays.
  tell({ state: CHU_PAI });
  step(0.1);
  expect(signs()).toEqual([false, true, false, true]);
});

it('marks the banker, whose turn it is, who looks for beans, and who begins', () => {
  const { play, infos, own } = start();
  const { WAIT_RECHARGE, GIVE_UP } = SeatStateEnum;
  // The round comes first, then the seats from the own one on. Both seats hold the same two states
  // in opposite order, which shows that the last one decides about the sign.
  play(
    { state: CHU_PAI, curSeat: 1, lastCard: -1 },
    { isOwner: true },
    { states: [WAIT_RECHARGE, GIVE_UP] },
    { states: [GIVE_UP, WAIT_RECHARGE] },
  );
  const marked = (mark: 'bankMark' | 'avatarFlashSpine' | 'waitingRecharge') =>
    infos.playerInfoList.map((info) => info[mark]?.active);
  expect(marked('bankMark')).toEqual([true, false, false, false]);
  expect(marked('avatarFlashSpine')).toEqual([true, false, false, false]);
  expect(marked('waitingRecharge')).toEqual([false, true, false, false]);
  expect(own.bankerPlayCardTip?.active).toBe(true);
  // Banker and turn are as before; only `lastCard` differs, and the hint to begin goes.
  play({ state: CHU_PAI, curSeat: 1, lastCard: 15 }, { isOwner: true });
  expect(own.bankerPlayCardTip?.active).toBe(false);
});

it('opens a player by their face only where players may throw things', () => {
  const { app, sit, step, own } = start();
  const room = vi.spyOn(RoomUtil, 'getCurRoomConfig');
  sit(ServerTableState.MATCHING);
  step();
  own.clickPlayer();
  expect(app.uiMgr.showUI).not.toHaveBeenCalled();
  // Until here the spy passes through to the real room settings, under which the press opens
  // nothing.
  room.mockReturnValue({ ableOperateInterAction: true } as never);
  own.clickPlayer();
  const [name, bind] = vi.mocked(app.uiMgr.showUI).mock.calls[0];
  const bindData = vi.fn();
  bind?.({ bindData } as never);
  expect([name, ...bindData.mock.calls[0]]).toEqual([UIEnum.OTHER_USER_INFO_DIALOG, own.user, 1, true]);
  room.mockRestore();
});

it('shows in the ranked season what a seat decides before the round', () => {
  const { play, infos } = start({ isRanked: true });
  const info = infos.playerInfoList[0] as RankPlayerInfo;
  const shown = () =>
    [info.huanSanZhang, info.dingQueSign, info.jiaBei?.node, info.fanBei?.node].map((node) => node?.active);
  const { HUAN_SAN_ZHANG, DING_QUE, JIA_BEI, FAN_BEI } = ServerGameState;
  // Each state is reduced to the position of the first active sign; -1 means that none is active.
  const seen = [HUAN_SAN_ZHANG, DING_QUE, JIA_BEI, FAN_BEI, CHU_PAI].map((state) => {
    play({ state });
    return shown().indexOf(true);
  });
  expect(info).toBeInstanceOf(RankPlayerInfo);
  expect(seen).toEqual([0, 1, 2, 3, -1]);
});

const { DIAN_PAO, ZI_MO } = SeatStateEnum;

// The rows give the order of precedence: `dianPaoNode` wins over both others, and `mengQingNode`
// over `zimoNode`. The first two rows differ only in the state: during play the mark does not show
// yet.
it.each([
  { state: CHU_PAI, states: [DIAN_PAO], fans: [], mark: null },
  { state: QIANG_GANG_HU, states: [DIAN_PAO], fans: [], mark: 'dianPaoNode' },
  { state: ROUND_END, states: [DIAN_PAO, ZI_MO], fans: [FanEnum.MENG_QING], mark: 'dianPaoNode' },
  { state: ROUND_END, states: [ZI_MO], fans: [FanEnum.MENG_QING], mark: 'mengQingNode' },
  { state: ROUND_END, states: [ZI_MO], fans: [12], mark: 'zimoNode' },
])('marks how the round ended for a seat: $mark', ({ state, states, fans, mark }) => {
  const { part } = start();
  const round = Object.assign(new GameDataWrapper(), { state });
  const eventRecord = [{ fan: fans }] as SeatDataWrapper['eventRecord'];
  round.seats = [
    Object.assign(new SeatDataWrapper(), { dir: DirectionEnum.LEFT, seatState: states, eventRecord }),
  ];
  const item = part(SettleSeatShowItem);
  item.updateSelf(round, DirectionEnum.LEFT);
  const marks = ['dianPaoNode', 'mengQingNode', 'zimoNode'] as const;
  // Compares the whole list of active marks, so a second one beside the right one fails too.
  expect(marks.filter((name) => item[name].active)).toEqual(mark ? [mark] : []);
});
