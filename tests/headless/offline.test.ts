/*
 * Plays the offline game, in which a local server deals, moves the bots and pays, through a
 * headless app. Each test starts at a freshly set table; some let the phases run on from there,
 * others stage a round in the phase they need and let the state machine continue. Requests go in
 * as packets or taps, and results are read from the round, the stored messages or the screen. The
 * cleanup also fails a test that left errors in the app. Tiles are numbers whose tens from 1 to 3
 * give the suit, and 41 is wild.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { updateLoginInfo } from '../../src/core/data/session';
import { DataEnum } from '../../src/core/enums/DataEnum';
import { LoginDataKey } from '../../src/core/enums/LoginDataKey';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { RecordEnum } from '../../src/core/enums/RecordEnum';
import { SeatStateEnum } from '../../src/core/enums/SeatStateEnum';
import { host, root, scenes } from '../../src/engine';
import { GreenPlayerInfos } from '../../src/green/panel/GreenPlayerInfos';
import { LSGameStateCodeEnum as State } from '../../src/localserver/LSGameStateCodeEnum';
import { hasVoidSuit, suggestSwap, suggestVoidSuit } from '../../src/localserver/play/suggestions';
import { CmdType } from '../../src/net/CmdType';
import { LoginCmdType } from '../../src/net/LoginCmdType';
import { MailCmdType } from '../../src/net/MailCmdType';
import { type MailCmd, RoomCmd } from '../../src/net/messages';
import { stored } from '../../src/net/store';
import { HuTypeEnum } from '../../src/rules/enums/HuTypeEnum';
import { PengGangType } from '../../src/rules/enums/PengGangType';
import { tapTile } from '../../src/table/cards/testing';
import { ExchangeCardList } from '../../src/table/tiles/swap/ExchangeCardList';
import { press, reads, seen, texts } from './finger';
import { LOOSE, round, stage, startOffline, state } from './offlineTable';
import { heldOffline, shownOffline } from './shownTable';

const { PENG, GANG, HU, ZI_MO, PASS } = OperateEnum;

let game: Awaited<ReturnType<typeof startOffline>>;
const make = () => appContext.cmdBuilder;

beforeEach(async () => {
  game = await startOffline();
  await game.reach(State.INIT_TABLE);
});
afterEach(() => {
  expect(game.app.errors).toEqual([]);
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const ownSeat = () => round().seatAt(round().ownSeat?.num ?? 0);
const coins = () => round().seats.map(({ user }) => user.money);
const snapshot = () => JSON.stringify(round());
const meld = (type: number, card: number) => RoomCmd.PengGangData.create({ type, card });

/** Waits for 13 and 16, and is worth 20 then. */
const READY = [14, 15, 22, 23, 24, 26, 27, 28, 31, 32, 33, 39, 39];
const ready = { handCards: READY };
/**
 * Puts the tiles in place of as many from the front of LOOSE, so the hand keeps its size.
 */
const holding = (...tiles: number[]) => ({ handCards: [...LOOSE.slice(tiles.length), ...tiles] });

/** The seat has just discarded the tile, and the offers are out. */
async function discardBy(
  turn: number,
  tile: number,
  own: number,
  seats: Parameters<typeof stage>[1]['seats'],
) {
  const staged = stage(State.DELAY, { own, turn, seats });
  // The offers are worked out from lastSeat and lastCard, and the tile must lie among the played
  // ones as well, from where a win takes it away.
  Object.assign(staged, { lastSeat: turn, lastCard: tile }).seatAt(turn).playedCards.push(tile);
  localServer.stateMachine.switchToState(State.CHECK_OPERATE);
  await game.reach(State.OPERATE, 1);
  await game.app.run(0.1);
}

describe('the set-up', () => {
  it('takes its stated times, and says all the while what it waits for', async () => {
    const seconds = async (code: State) => {
      const start = host.now();
      await game.reach(code);
      return Math.round((host.now() - start) / 1000);
    };
    expect([await seconds(State.ROLL_DICE), await seconds(State.GET_START_CARD)]).toEqual([2, 2]);
    expect(await seconds(State.HUAN_SAN_ZHANG)).toBe(4);
    await game.app.run(5);
    expect(texts()).toEqual(
      expect.arrayContaining(['换三张', '59', expect.stringMatching(/^1[01]秒后交换$/)]),
    );

    expect(await seconds(State.JIAO_HUAN_PAI)).toBe(10);
    await game.app.run(0.3);
    const [groups] = scenes.node?.getComponentsInChildren(ExchangeCardList) ?? [];
    const setAside = () => groups.views.flatMap(({ cardList }) => cardList.filter(({ node }) => node.active));
    expect([setAside().length, reads('换牌')(), reads('换三张')()]).toEqual([12, true, false]);

    await game.reach(State.DING_QUE_STATE);
    expect(await seconds(State.PLAY_CARD)).toBe(17);
    await game.app.run(0.1);
    expect([setAside().length, reads('定缺')()]).toEqual([0, false]);
    expect(round().seats.map(({ handCards }) => handCards.length)).toEqual([14, 13, 13, 13]);
    expect(shownOffline()).toEqual(heldOffline());

    const own = ownSeat().num;
    const [{ playerInfoList }] = root.getComponentsInChildren(GreenPlayerInfos);
    // Turns the seats so that the player's comes first, as on the screen. From seat 3 the order is
    // 3, 4, 1, 2.
    const fromOwn = [0, 1, 2, 3].map((i) => round().seats[(own - 1 + i) % 4]);
    expect(
      playerInfoList.map((info) => [info.bankMark.active, info.playerDingQue.sprite.frame?.name]),
    ).toEqual(fromOwn.map(({ num, recommendQueType }) => [num === 1, `void/sign-${recommendQueType}`]));
  });

  it.each([State.DING_QUE_STATE, State.PLAY_CARD])(
    "hurries nobody in state %i when the device's clock is set",
    async (phase) => {
      await game.reach(phase);
      // One hour forward would end a countdown that was measured by the device's clock.
      game.app.host.clockAhead = 3_600_000;
      await game.app.run(2);
      expect([state(), hasVoidSuit(ownSeat())]).toEqual([phase, phase === State.PLAY_CARD]);
    },
  );

  it.each([
    [1, [4, 1, 2, 3]],
    [2, [2, 3, 4, 1]],
    [3, [3, 4, 1, 2]],
  ])('swaps in direction %i', async (direction, givers) => {
    await game.reach(State.JIAO_HUAN_PAI);
    // Set after the phase has begun and before its end, when the tiles change hands.
    round().jiaoHuanPaiType = direction;
    const given = round().seats.map(({ exchangeCards }) => exchangeCards);
    await game.reach(State.DING_QUE_STATE);
    // Direction 1 gives seat 1 the tiles of seat 4, direction 2 those of seat 2, and direction 3
    // those of seat 3, opposite.
    expect(round().seats.map(({ huanSanZhangIn }) => huanSanZhangIn)).toEqual(
      givers.map((num) => given[num - 1]),
    );
  });

  // The void suit is the one with the fewest tiles; the swap comes from the shortest suit that has
  // three to give. In the first hand suits 1, 2 and 3 hold 2, 4 and 6 tiles, so 1 becomes void and
  // 21, 22, 23 go. The second hand ties at 3 between suits 2 and 3, and the lower one is taken.
  // The third lacks suit 3 altogether, which makes that the void one. Tile 41 counts for none of
  // them.
  it.each([
    [[41, 11, 12, 21, 22, 23, 24, 31, 32, 33, 34, 35, 36], [21, 22, 23], 1],
    [[11, 12, 13, 14, 15, 16, 17, 25, 26, 27, 31, 32, 33], [25, 26, 27], 2],
    [[41, 41, 11, 12, 13, 14, 15, 21, 22, 23, 24, 25, 26], [11, 12, 13], 3],
  ])('suggests from the shortest suit of %j', (hand, swap, voidSuit) => {
    expect([suggestSwap(hand), suggestVoidSuit(hand)]).toEqual([swap, voidSuit]);
  });

  it("takes the player's own choices, once, and only in their phases", async () => {
    await game.reach(State.GET_START_CARD);
    const tiles = ownSeat().handCards.slice(-3);
    const dealt = snapshot();
    // Both come too early, so the round must stay exactly as it was dealt.
    game.send(make().createHuanSanZhang(tiles), make().createDingQue(2));
    expect(snapshot()).toBe(dealt);

    await game.reach(State.HUAN_SAN_ZHANG);
    const other = ownSeat().handCards.slice(0, 3);
    // Two tiles are too few, the next three are not held, the third choice is valid, and the last
    // comes after it and so no longer counts.
    game.send(
      ...[tiles.slice(1), [51, 52, 53], tiles, other].map((choice) => make().createHuanSanZhang(choice)),
    );
    expect([ownSeat().exchangeCards, round().countdown]).toEqual([tiles, 0]);

    await game.reach(State.DING_QUE_STATE);
    // Picks a suit other than the recommended one: 1 gives 2, 2 gives 3 and 3 gives 1.
    const suit = (ownSeat().recommendQueType % 3) + 1;
    // 4 is no suit, and the recommended one comes after the choice is made, so the middle one
    // stays.
    game.send(...[4, suit, ownSeat().recommendQueType].map((choice) => make().createDingQue(choice)));
    await game.reach(State.PLAY_CARD);
    expect(ownSeat().queType).toBe(suit);
  });

  it.each([
    ['2500', 2500],
    ['0', 10_000],
    ['plenty', 10_000_000],
  ])('seats a player whose stored coins read "%s" with %i', async (kept, money) => {
    // Must be stored before the new round, which reads the coins when it seats the player.
    appContext.sdk.setStorageSync('coin', kept);
    game.send(make().createOneMoreRound());
    await game.app.run(0.2);
    expect(reads('正在寻找牌友')()).toBe(true);
    await game.reach(State.INIT_TABLE);
    expect([ownSeat().user.money, appContext.sdk.getStorageSync('coin')]).toEqual([money, money]);
  });

  it('keeps the name "mine" out of the storage, whoever changes the login record', () => {
    updateLoginInfo({ smsSendTime: 1 });
    expect(appContext.userHelper.myUserName).toBe('mine');
    // The lookahead rejects a stored name that starts with "mine", while the running game goes on
    // using it.
    expect(appContext.sdk.getStorageSync('login_info')).toMatch(/"username":"(?!mine)/);
  });
});

describe("the player's moves", () => {
  const onTurn = { own: 1, turn: 1, seats: { 1: { handCards: [...LOOSE, 35] } } };

  it('discard by two taps, and nothing that is late, double or not held', async () => {
    stage(State.PLAY_CARD, onTurn);
    await game.app.run(0.5);
    // 36 is not held and no pung is on offer, so neither may change anything.
    game.send(make().createPlayCard(36), make().createOperate(PENG));
    // The argument is a place in the hand: 13 is the fourteenth, the 35 added behind LOOSE. The
    // first tap picks it and the second discards it.
    tapTile(13);
    tapTile(13);
    game.send(make().createPlayCard(11), make().createPlayCard(14));
    await game.reach(State.PLAY_CARD);
    game.send(make().createPlayCard(17));
    expect([ownSeat().playedCards, ownSeat().handCards.length, round().curSeat]).toEqual([[35], 13, 2]);
  });

  it.each([
    [false, 15],
    [true, 1],
  ])('are made for a player who lets the time pass (has won: %s)', async (isHu, seconds) => {
    stage(State.PLAY_CARD, { ...onTurn, seats: { 1: { ...onTurn.seats[1], isHu } } });
    // Looks 0.2 seconds before the limit and 0.2 after it, so the limit is checked from both
    // sides.
    await game.app.run(seconds - 0.2);
    expect(ownSeat().playedCards).toEqual([]);
    await game.app.run(0.4);
    expect(ownSeat().playedCards).toEqual([35]);
  });

  it('make nothing of answers that were not offered, and nothing of a second one', async () => {
    await discardBy(1, 13, 3, { 2: holding(13, 13), 3: ready });
    // Seat 3 is offered a win on 13, so a pung or a kong of 39 is no answer, and the game goes on
    // waiting.
    game.send(make().createOperate(PENG), make().createOperate(GANG, 39));
    await game.app.run(5);
    expect(state()).toBe(State.OPERATE);

    await discardBy(1, 13, 3, { 2: holding(13, 13), 3: ready });
    // The pass counts and the win after it does not; what remains is the pung of seat 2.
    game.send(make().createOperate(PASS), make().createOperate(HU));
    await game.reach(State.PLAY_EFFECT);
    game.send(make().createOperate(HU));
    expect([ownSeat().isHu, ownSeat().lastOperate, round().keepOperate]).toEqual([
      false,
      OperateEnum.NONE,
      PENG,
    ]);
  });

  it("win before a bot's pung, however long the player thinks", async () => {
    await discardBy(1, 13, 3, { 2: holding(13, 13), 3: ready });
    await game.app.run(10);
    press('Hu');
    await game.reach(State.PLAY_EFFECT, 1);
    // The hand is worth 20, at 100 a point, so seat 1 pays 2,000 to seat 3 alone.
    expect(coins()).toEqual([8000, 10_000, 12_000, 10_000]);
    expect([round().seatAt(1).playedCards, round().seatAt(2).pengGangList]).toEqual([[], []]);
    await game.reach(State.GET_CARD);
    // Play goes on behind the winner, seat 3, not behind seat 1, which discarded.
    expect(round().curSeat).toBe(4);
  });

  it('lose a pung when a lower seat has answered', async () => {
    await discardBy(1, 13, 3, { 2: ready, 3: holding(13, 13) });
    await game.reach(State.PLAY_EFFECT, 3.5);
    // Seat 2 wins on the same tile, so the player's offer lapses without an answer.
    expect([ownSeat().pengGangList, round().seatAt(2).isHu]).toEqual([[], true]);
  });

  it('begin with a win when the banker is dealt one', async () => {
    // Three runs of suit 1, one of suit 2 and a pair of 29 make the 14 tiles a complete hand.
    const handCards = [11, 12, 13, 14, 15, 16, 17, 18, 19, 22, 23, 24, 29, 29];
    stage(State.DING_QUE_STATE, { own: 1, turn: 1, seats: { 1: { handCards } } });
    await game.reach(State.OPERATE);
    await game.app.run(0.1);
    expect(['Peng', 'Gang', 'Hu', 'Guo'].filter((name) => seen(name))).toEqual(['Hu', 'Guo']);
    press('Hu');
    await game.reach(State.GET_CARD);
    expect([ownSeat().isHu, ownSeat().handCards.length, round().curSeat]).toEqual([true, 13, 2]);
  });

  it('pung, and then discard without a draw', async () => {
    await discardBy(2, 13, 1, { 1: holding(13, 13, 13) });
    expect(['Peng', 'Gang', 'Hu', 'Guo'].filter((name) => seen(name))).toEqual(['Peng', 'Gang', 'Guo']);
    press('Peng');
    await game.reach(State.PLAY_CARD);
    // A pung takes two tiles from 13 and leaves 11; a draw would have made it 12.
    expect([round().curSeat, ownSeat().handCards.length, round().cards.length]).toEqual([1, 11, 4]);
  });
});

describe('payments', () => {
  const drawing = async (tile: number, seat: object, others = {}) => {
    // The wall is drawn from its end, so the last tile is the one that seat 1 gets.
    stage(State.GET_CARD, { own: 1, turn: 1, seats: { 1: seat, ...others }, wall: [29, 29, tile] });
    await game.reach(State.OPERATE, 1);
  };
  const answer = async (type: number, tile = 0) => {
    game.send(make().createOperate(type, tile));
    await game.reach(State.PLAY_EFFECT, 1);
  };

  it('for kongs', async () => {
    await discardBy(3, 13, 1, { 1: holding(13, 13, 13) });
    await answer(GANG, 13);
    // The discarder alone pays 300 for a kong made on its tile.
    expect(coins()).toEqual([10_300, 10_000, 9700, 10_000]);
    await game.reach(State.GET_CARD);
    // Three tiles go into the kong and one is drawn for them: 13 - 3 + 1 = 11.
    expect([round().curSeat, ownSeat().handCards.length]).toEqual([1, 11]);

    await drawing(13, { handCards: LOOSE.slice(3), pengGangList: [meld(PengGangType.PENG, 13)] });
    await answer(GANG, 13);
    // Adding the fourth tile to a pung costs the other three 300 each, and the pung becomes a kong
    // in its place.
    expect(coins()).toEqual([10_900, 9700, 9700, 9700]);
    expect(ownSeat().pengGangList).toEqual([meld(PengGangType.GANG_MING, 13)]);

    await drawing(13, holding(13, 13, 13), { 2: { money: 250 }, 3: { seatState: SeatStateEnum.GIVE_UP } });
    await answer(GANG, 13);
    // A closed kong costs 600 each. Seat 2 has just 250 to give and seat 3 is out of the round and
    // pays nothing, so seat 1 gets 250 + 600 = 850.
    expect(coins()).toEqual([10_850, 0, 10_000, 9400]);
    expect(round().seatAt(2).roundRecordList).toMatchObject([
      { scoreType: RecordEnum.XIA_YU, totalFan: -6, settlementRecord: [{ number: 1, score: -250 }] },
    ]);
  });

  it.each([
    ['a closed hand', READY, [], 16, 2000],
    ['seven pairs, which have no count', [11, 11, 15, 15, 19, 19, 22, 22, 26, 26, 33, 33, 37], [], 37, 2000],
    [
      'a kong, which counts 0',
      READY.slice(0, -5).concat(39, 39),
      [meld(PengGangType.GANG_MING, 35)],
      16,
      100,
    ],
  ])('for a drawn win with %s', async (_, handCards, pengGangList, tile, each) => {
    await drawing(tile, { handCards, pengGangList });
    await answer(ZI_MO);
    // A drawn win is paid by the three others. A worth of 20 makes 2,000 from each, 6,000
    // together; the hand that counts 0 still brings 100 from each.
    expect(coins()).toEqual([10_000 + 3 * each, 10_000 - each, 10_000 - each, 10_000 - each]);
    expect([ownSeat().handCards, ownSeat().huCardData]).toEqual([
      handCards,
      [{ huCard: tile, isFirstHuPai: true }],
    ]);
    expect(appContext.sdk.getStorageSync('coin')).toBe(10_000 + 3 * each);
  });

  it('for several winners on one discard, who take their wins unasked', async () => {
    const winner = { ...ready, isHu: true };
    await discardBy(1, 16, 2, { 1: { money: 3000 }, 2: winner, 4: winner });
    expect([Boolean(seen('Hu')), Boolean(seen('Guo'))]).toEqual([true, false]);
    await game.reach(State.PLAY_EFFECT, 2.5);
    // Each win costs 2,000. Seat 2 is paid in full out of the 3,000, and seat 4 gets the 1,000
    // that are left.
    expect(coins()).toEqual([0, 12_000, 10_000, 11_000]);
    expect([2, 4].map((num) => round().seatAt(num).huCardData[0].isFirstHuPai)).toEqual([true, false]);
    expect(stored<RoomCmd.EventRecordMsg>(DataEnum.EVENT_RECORD_MSG)?.record).toMatchObject([
      { scoreType: RecordEnum.HU, number: 2, fan: [HuTypeEnum.MEN_QING], totalFan: 0 },
      { number: 4, settlementRecord: [{ number: 1, score: 1000 }] },
    ]);
    await game.reach(State.GET_CARD);
    expect(round().curSeat).toBe(1);
  });

  it('leave a broke bot one relief, and end the round when three have given up', async () => {
    const out = { seatState: SeatStateEnum.GIVE_UP };
    await discardBy(2, 16, 1, { 1: ready, 2: { money: 5 }, 3: out, 4: out });
    await answer(HU);
    await game.reach(State.BANKRUPTCY);
    const states = stored<RoomCmd.GameData>(DataEnum.GAME_DATA)?.seat.map((seat) => seat.states);
    expect(states).toEqual([[0, 3], [7], [8], [8]]);
    await game.reach(State.GET_CARD, 3.5);
    expect([round().curSeat, coins()[1]]).toEqual([2, 10_000]);

    // Broke a second time, the bot gets no relief, so three seats are out and the round ends.
    round().seatAt(2).user.money = 0;
    localServer.stateMachine.switchToState(State.PLAY_EFFECT);
    await game.reach(State.END, 5);
    expect(await game.app.run(3, reads('本局结束'))).toBe(true);
    expect(texts().filter((text) => /^.家$/.test(text))).toEqual(['本家', '下家', '对家', '上家']);
  });

  it('put a broke player out of the round at once, and tell them', async () => {
    await discardBy(1, 16, 1, { 1: { money: 5 }, 2: ready });
    await game.reach(State.BANKRUPTCY);
    await game.reach(State.GET_CARD, 1);
    await game.app.run(0.1);
    // The player gets no relief here, unlike the bot above, and play goes on behind the winner,
    // seat 2.
    expect([ownSeat().seatState, round().curSeat, reads('本局已破产')()]).toEqual([
      SeatStateEnum.GIVE_UP,
      3,
      true,
    ]);
  });
});

describe('bots', () => {
  // 41 is the wild tile, which a bot keeps as long as it has another to give.
  it.each([
    ['the void suit first', { handCards: [41, 11, 12, 25, 26], queType: 2 as const }, 25],
    ['no wild while they hold anything else', { handCards: [41, 41, 41, 41, 19] }, 19],
    ['a wild when they must', { handCards: [41, 41] }, 41],
  ])('discard %s', async (_, seat, tile) => {
    stage(State.PLAY_CARD, { own: 1, turn: 2, seats: { 2: seat } });
    await game.reach(State.DELAY, 3.2);
    expect(round().seatAt(2).playedCards).toEqual([tile]);
  });
});

describe('other requests', () => {
  const ask = (type: number) => game.send({ type, content: new Uint8Array() });

  it.each([
    [LoginCmdType.GATE_LOGIN, LoginDataKey.GATE_LOGIN_RESULT, { token: 'local' }],
    [LoginCmdType.HALL_LOGIN, LoginDataKey.HALL_LOGIN_RESULT, { user: { money: 10_000, secondMoney: 200 } }],
    [CmdType.CHOOSE_ROOM, DataEnum.CHOOSE_ROOM_RESULT, { roomId: 1001 }],
    [LoginCmdType.ROOM_LOGIN, LoginDataKey.ROOM_LOGIN_RESULT, {}],
    [CmdType.LEAVE_ROOM, DataEnum.LEAVE_ROOM_RESULT, {}],
    [MailCmdType.GET_MAIL_CONTENT, DataEnum.GET_MAIL_CONTENT_RESULT, { mail: { state: 3 } }],
    [MailCmdType.DELETE_MAIL, DataEnum.DELETE_MAIL_RESULT, { id: '1' }],
    [CmdType.GET_BONUS_INFO, DataEnum.GET_BONUS_INFO_RESULT, { bonusInfo: [{ code: 14 }, { code: 13 }] }],
    [CmdType.ACQ_BONUS_AWARD, DataEnum.ACQ_BONUS_AWARD_RESULT, { unreceivedProps: { props: [{}, {}] } }],
  ])('%i is answered in %s', (type, key, answer) => {
    ask(type);
    expect(stored(key)).toMatchObject({ result: { code: 0 }, ...answer });
  });

  it('come back from the own seat when they are chat, one in a frame', () => {
    const fromSeatNum = ownSeat().num;
    const text = RoomCmd.SendTextMsg.toBinary({ textCode: 7 });
    const thrown = RoomCmd.DoInterAction.toBinary({ interActionCode: 3, toSeatNum: 2 });
    appContext.networkManager.send({ type: CmdType.SEND_TEXT_MSG, content: text });
    game.send({ type: CmdType.DO_INTER_ACTION, content: thrown });
    // Both requests are out before a frame takes in an answer; that frame handles the text, and
    // the thrown thing waits for the next.
    expect([stored(DataEnum.B_TEXT_MSG), stored(DataEnum.B_INTER_ACTION)]).toEqual([
      { fromSeatNum, textCode: 7 },
      null,
    ]);
    game.app.step();
    expect(stored(DataEnum.B_INTER_ACTION)).toEqual({ fromSeatNum, toSendSeatNum: 2, interActionCode: 3 });
  });

  it('find a mailbox that empties', () => {
    const lists = [1, 2, 3, 4].map(() => {
      ask(MailCmdType.GET_MAILS);
      return stored<MailCmd.GetMailsResult>(DataEnum.GET_MAILS_RESULT)?.mail.map(
        ({ id, state }) => `${id}:${state}`,
      );
    });
    // An entry is id and state. Mail 1 has another state at the second look and is gone at the
    // third, and mail 2 is gone at the fourth.
    expect(lists).toEqual([['1:0', '2:0'], ['1:2', '2:0'], ['2:0'], []]);
  });

  it('are logged and dropped when nobody answers them', () => {
    ask(CmdType.READY);
    expect(game.lines.at(-1)).toEqual(
      expect.arrayContaining(['error', 'getDisptcher no dispatcher found for cmdType:', CmdType.READY]),
    );
  });
});
