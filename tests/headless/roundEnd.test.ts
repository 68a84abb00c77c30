/*
 * Plays arranged rounds to their end and compares what the settlement shows with what the server
 * has counted. A test sits the player down, shortens the wall at the first turn, takes wins and
 * then reads the settlement. The helpers read both sides: the screen and the client's components
 * on one, the round's events and the account on the other. The order matters, because shortening
 * also refills the bots' purses, and pop-ups have to be closed before the buttons of the
 * settlement are used. Later tests compare the hua that a win button promises with the beans that
 * are paid, and the piggy bank's promise with its payment.
 */
import { expect, it, vi } from 'vitest';
import { DAY } from '../../server/clock';
import type { ArrangedRound } from '../../server/room/round/deal';
import { balanceOf } from '../../server/room/round/payments';
import type { Settings } from '../../server/settings';
import { ListenerEnum } from '../../src/core/enums/ListenerEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { StringExtension } from '../../src/core/util/StringExtension';
import { root } from '../../src/engine';
import { LaderboardList } from '../../src/roundend/record/LaderboardList';
import { SettlementDialog } from '../../src/roundend/settlement/SettlementDialog';
import { SettlementHuCard } from '../../src/roundend/settlement/SettlementHuCard';
import { OperateButtonDisplay } from '../../src/table/ui/offers/OperateButtonDisplay';
import { SettleSeatShowItem } from '../../src/table/ui/seats/SettleSeatShowItem';
import { atFirstTable, closePopUps } from './afterWelcome';
import { hold, press, seen, texts } from './finger';
import { choose, isOpen } from './goBroke';
import type { Hall } from './inHall';

const SETTLEMENT = 'RankSettlementDialog';
/** Beans for one hua in the room of the first round. */
const HUA = 50;
const { CRIT_CARD, CHAO_JI_JIA_BEI_KA: SUPER_DOUBLE, SHIELD_CARD } = PropCodeEnum;

/** Sits the player down in seat 1 of a new table, with these cards only. */
async function sitDown(round?: ArrangedRound, { cards = {}, ...settings }: Settings = {}): Promise<Hall> {
  // The settings are spread last, so a test that names its own bots or turn time replaces these
  // defaults.
  const player = await atFirstTable({ turnSeconds: 2, bots: 'idle', round, ...settings });
  player.account.cards = cards;
  return player;
}

/**
 * The plain course of a round: the player takes the wins that are offered until the settlement is
 * there.
 */
async function playRound(round: ArrangedRound, settings?: Settings): Promise<Hall> {
  const player = await sitDown(round, settings);
  await shorten(player);
  await untilSettled(player);
  return player;
}

/**
 * Looked up anew at each call, because the next round brings another table. Don't keep the result
 * across rounds.
 */
const tableOf = ({ server, account }: Hall) => server.rooms.tableOf(account);
const roundOf = (player: Hall) => tableOf(player)?.round;

/** Waits for the first turn. Few tiles are left in the wall then, so that the round is a short one. */
async function shorten(player: Hall): Promise<void> {
  const { ROUNDING } = ServerGameState;
  expect(await player.app.run(30, () => gameContext.gameDataHelper.getGameState() === ROUNDING)).toBe(true);
  // Takes 50 tiles from the front. The tiles that a round has arranged are still drawn afterwards,
  // so they don't lie among these.
  roundOf(player)?.wall.splice(0, 50);
  giveBots(player, 100_000);
}

/**
 * A win can't take more than the payer has. With 100,000 beans the bots can pay the wins in these
 * tests in full.
 */
function giveBots(player: Hall, beans: number): void {
  for (const { isBot, account } of tableOf(player)?.players ?? []) if (isBot) account.money = beans;
}

/** Discards the last tile of the hand, if it is the player's turn to. */
function discardDrawn(): void {
  const { gameDataHelper } = gameContext;
  const seat = gameDataHelper.getMineSeatData();
  // This is called again and again while a test waits, so it must do nothing outside the player's
  // own turn.
  if (!seat?.hasDrawn || gameDataHelper.getGameState() !== ServerGameState.CHU_PAI) return;
  appContext.networkManager.send(appContext.cmdBuilder.createPlayCard(seat.heldCards.at(-1) ?? 0));
}

async function untilOffered({ app }: Hall): Promise<void> {
  // The condition also acts: it plays the player's turns, so that the round moves on until a win
  // is offered.
  const isOffered = () => {
    discardDrawn();
    return Boolean(seen('Hu'));
  };
  expect(await app.run(60, isOffered)).toBe(true);
}

/** Takes every win that is offered. */
async function untilSettled({ app }: Hall): Promise<void> {
  // Presses the button as a side effect of looking, so a win on offer is taken before the
  // settlement is looked for.
  const isSettled = () => {
    if (seen('Hu')) press('Hu');
    return Boolean(seen(SETTLEMENT));
  };
  expect(await app.run(300, isSettled)).toBe(true);
  await app.run(1);
}

/** Takes the next win. Gives the hua that its button has promised, and the beans that the purse has got. */
async function win(player: Hall, isCrit = false) {
  const { app, account } = player;
  await untilOffered(player);
  // Read before the press, since the offer is gone after it. The number is parsed from the start
  // of the label, and the text behind it is ignored.
  const [{ fanLabel, critButton }] = root.getComponentsInChildren(OperateButtonDisplay);
  const promised = Number.parseInt(String((isCrit ? critButton?.fanLabel : fanLabel)?.string), 10);
  const before = account.money;
  if (isCrit) critButton?.clickCritHuButton();
  else press('Hu');
  // Gives the payment time to reach the client. Its purse must then agree with the server's
  // account.
  await app.run(1);
  expect(appContext.userHelper.money).toBe(account.money);
  return { promised, gain: account.money - before };
}

/** What the settlement tells of the result, the beans of each seat, and the big winners. */
function shown() {
  const { winOrLoserSprite, labelList, daYingJiaList } = (
    root.getComponentsInChildren(SettlementDialog)[0] as SettlementDialog
  ).changeCoin;
  return {
    result: winOrLoserSprite.frame?.name,
    beans: labelList.map(({ string }) => string),
    champions: daYingJiaList.map(({ active }) => active),
  };
}

/** The same as the server counts it: the wins alone. */
function counted(player: Hall) {
  const round = roundOf(player);
  // Events without a worth are no wins and are left out. The remaining ones are added up for each
  // of the four seats.
  const wins = round?.events.filter(({ worth }) => worth) ?? [];
  const beans = [1, 2, 3, 4].map((seat) => balanceOf(wins, seat));
  const most = Math.max(...beans);
  // A negative number brings its own sign, and zero reads +0. Seats with the same highest sum are
  // all champions, but a sum of 0 makes none, as in a round without a winner.
  return {
    beans: beans.map((sum) => `${sum < 0 ? '' : '+'}${StringExtension.getCnSimpleNumber(sum)}`),
    champions: beans.map((sum) => sum > 0 && sum === most),
  };
}

/** The line below the hand, worked out as a player would, and the total that it names. */
function sumShown() {
  const line = texts().find((text) => text.startsWith('成牌')) ?? '';
  // The terms with a plus are added first, and then the factors multiply the sum: 45 with x3 and
  // x2 gives 270. Without a factor the sum stays as it is. If there is no such line, the total is
  // NaN and the comparisons fail.
  const [terms, total] = line.split('共+');
  const numbers = (after: RegExp) => [...terms.matchAll(after)].map(([, digits]) => Number(digits));
  const sum = numbers(/\+(\d+)/g).reduce((a, b) => a + b, 0);
  return { line, hua: numbers(/x(\d+)/g).reduce((a, b) => a * b, sum), total: Number.parseInt(total, 10) };
}

/** The line adds up to the beans that the largest win of the seat has moved. */
function expectLineOf(player: Hall, seat: number) {
  const wins = roundOf(player)?.events.filter((event) => event.worth && event.seat === seat) ?? [];
  // One hua is worth 50 beans, so this turns the largest win back into hua. A seat without a win
  // gives -Infinity, which no line can match.
  const hua = Math.max(...wins.map((event) => balanceOf([event], seat))) / HUA;
  expect(sumShown()).toMatchObject({ hua, total: hua });
}

/**
 * Besides 61, 62 and 51 the hand has three runs from 11 to 19, three 22 and a pair of 35. The
 * banker can win with it as dealt.
 */
const wonAtOnce: ArrangedRound = {
  seed: 3,
  banker: 1,
  hands: { 1: [61, 62, 51, 11, 12, 13, 14, 15, 16, 17, 18, 19, 22, 22, 22, 35, 35] },
};

it('a won round is shown as the server counts it, and the next one starts from here', async () => {
  const player = await playRound(wonAtOnce);
  const { app } = player;
  expect(shown()).toEqual({ result: 'result/win', ...counted(player) });
  expectLineOf(player, 1);

  await closePopUps(player, 1);
  press('NextRound');
  expect(await app.run(3, () => !seen(SETTLEMENT))).toBe(true);
  // The last table doesn't show once more.
  expect(seen('Matching')).toBeDefined();
  // The cut of the wall and the beans of the bots belonged to the first table, so the new one
  // needs both again.
  await shorten(player);
  await untilSettled(player);
  await closePopUps(player, 1);
  press('ReturnHall');
  await choose(player, 'RoundTaskClearDialog', 'LeaveButton');
  expect(await app.run(10, isOpen('HallPanel'))).toBe(true);
  expect(seen(SETTLEMENT)).toBeUndefined();
  expect(app.errors).toEqual([]);
}, 60_000);

it("a lost round shows the winner's hand, and the table for as long as a finger wants to see it", async () => {
  // Seat 2 lacks a second 38, and the player holds one as the last tile. The bot's script takes
  // one win and then stays idle.
  const player = await playRound(
    {
      seed: 3,
      banker: 1,
      hands: {
        1: [11, 11, 14, 14, 17, 17, 21, 27, 29, 31, 31, 36, 39, 38],
        2: [61, 62, 51, 51, 23, 23, 23, 11, 12, 13, 24, 25, 26, 33, 34, 35, 38],
      },
    },
    { bots: { 2: ['hu', 'idle'], 3: ['idle'], 4: ['idle'] } },
  );
  expect(shown()).toEqual({ result: 'result/lose', ...counted(player) });
  // Makes sure that the player has really paid; two results of zero would agree as well.
  expect(shown().beans[0]).toMatch(/^-/);
  expectLineOf(player, 2);

  await closePopUps(player, 1);
  const settled = shown();
  // The press lasts until the returned function is called. In between, the settlement and its
  // shade are hidden, and afterwards it must read as before.
  const lift = hold('LookAtTable');
  expect([seen('Content'), seen('Shade')]).toEqual([undefined, undefined]);
  lift();
  expect(seen('NextRound')).toBeDefined();
  expect(shown()).toEqual(settled);
}, 60_000);

it("the round's largest win is shown, whoever has won last, and the record begins with the newest", async () => {
  // Seat 2 can win on a 17 as well as on a 14, which makes two wins of different size possible.
  const suit = [11, 12, 13, 11, 12, 13, 14, 15, 16, 18, 18, 18, 17];
  const plain = [21, 22, 23, 24, 25, 26, 27, 28, 29, 31, 32, 33, 35];
  const hands = { 1: [63, 64, 65, 66, ...plain, 17], 2: [61, 62, 51, 51, ...suit] };
  // Both win, and then the player discards a 14, which costs less than the 17 before.
  const player = await sitDown(
    { seed: 3, banker: 1, hands, wall: [39, 39, 35, 37, 37, 37, 14] },
    { bots: { 2: ['hu', 'hu', 'idle'], 3: ['idle'], 4: ['idle'] } },
  );
  await shorten(player);
  await win(player);
  // Waits for the server's third win: seat 2 on the 17, the player, and seat 2 on the 14. Emptying
  // the wall then ends the round before further tiles are drawn.
  expect(await player.app.run(60, () => roundOf(player)?.events.length === 3)).toBe(true);
  roundOf(player)?.wall.splice(0);
  await untilSettled(player);
  const [{ ownerLabel, fanTitleLabel, fanDetailLabel, curHandCardList }] =
    root.getComponentsInChildren(SettlementHuCard);
  // The marked tile is the 17 of the larger win, not the 14 of the latest. Its terms are 20 + 160
  // + 60 + 20 + 4 = 264.
  expect(curHandCardList.filter(({ huSign }) => huSign?.active).map(({ value }) => value)).toEqual([17]);
  expect([ownerLabel, fanTitleLabel, fanDetailLabel].map((label) => label?.string)).toEqual([
    tableOf(player)?.players[1].account.nickname,
    '地胡',
    '成牌+20  地胡+160  清一色+60  门清+20  硬花+4  共+264花',
  ]);

  await closePopUps(player, 1);
  await player.tap('Detail', SETTLEMENT);
  const [{ dataList }] = root.getComponentsInChildren(LaderboardList);
  // Seen from the player's side and newest first: 104 paid for the 14, 138 won, 264 paid for the
  // 17.
  expect(dataList.map(({ totalFan }) => totalFan)).toEqual([-104, 138, -264]);
});

/** Waits for 38 alone, for 45 hua. */
const ready = [61, 62, 51, 51, 11, 12, 13, 14, 15, 16, 24, 25, 26, 33, 34, 35, 38];

/** The player discards 39. Seats 2 to 4 then draw and discard the first three of these tiles; the last is the player's. */
const drawing = (...wall: number[]): ArrangedRound => ({
  seed: 3,
  banker: 1,
  hands: { 1: [...ready, 39] },
  wall,
});

// Each case starts from 45 hua. The own draw makes it 135 and the crit card alone 90; with the
// super double as well it is 45 x 3 x 4 x 2 = 1080. The poor payer shows that the line names the
// full 90 even when the beans run out.
it.each<{ what: string; wall: number[]; cards?: Settings['cards']; isPoor?: boolean; end: string }>([
  { what: 'a discard', wall: [38], end: '软花+1  共+45花' },
  { what: 'the own draw', wall: [19, 19, 19, 38], end: '软花+1  自摸x3 共+135花' },
  { what: 'a crit card', wall: [38], cards: { [CRIT_CARD]: 1 }, end: '软花+1  暴击x2 共+90花' },
  {
    what: 'all together',
    wall: [19, 19, 19, 38],
    cards: { [CRIT_CARD]: 1, [SUPER_DOUBLE]: 1 },
    end: '自摸x3 超级加倍x4 暴击x2 共+1080花',
  },
  {
    what: 'a card that finds no more beans to take',
    wall: [38],
    cards: { [CRIT_CARD]: 1 },
    isPoor: true,
    end: '软花+1  暴击x2 共+90花',
  },
])('the sum of a win adds up with $what', async ({ wall, cards, isPoor, end }) => {
  const player = await sitDown(drawing(...wall), { cards });
  await shorten(player);
  // Has to come after shorten, which fills the purses of the bots.
  if (isPoor) giveBots(player, HUA);
  const { promised, gain } = await win(player, Boolean(cards));
  // An empty wall ends the round here, so the settlement shows the win that was just taken.
  roundOf(player)?.wall.splice(0);
  await untilSettled(player);
  const { line, hua, total } = sumShown();
  // The line may be broken in two on the screen, so the break is put back to spaces. Just the end
  // is compared; the terms before it are covered by the sum.
  expect([line.replace('\n', '  ').slice(-end.length), hua]).toEqual([end, total]);
  // The promise holds in hua, but the payment stops at what the payer has: 50 beans in place of 90
  // x 50 = 4500.
  expect([promised, gain]).toEqual([total, isPoor ? HUA : total * HUA]);
});

/** Waits for 37 alone, and holds none of it. */
const withoutPair = [...ready.slice(0, -4), 33, 33, 38, 39];
/**
 * The player discards the 19, and seats 2 to 4 each discard a 37. After two passes the third of
 * them is taken. After three passes the player draws and discards 29, and seat 2 brings the last
 * 37.
 */
const edgeWait = { seed: 3, banker: 1, hands: { 1: [...withoutPair, 19] }, wall: [37, 37, 37, 29, 37] };

// A factor in the hua is the number of payers. In the robbed kong the player passes on the 37 that
// seat 2 discards, and seat 3 claims it for a set of three. After 19, 29 and 29 have been drawn,
// seat 3 draws the last 37 and adds it, and the player wins on that.
it.each<{
  what: string;
  round: ArrangedRound;
  bots?: Settings['bots'];
  passes?: number;
  isOneOut?: boolean;
  hua: number;
}>([
  { what: 'the third copy of a tile', round: edgeWait, passes: 2, hua: 45 },
  { what: 'the last copy of a tile', round: edgeWait, passes: 3, hua: 85 },
  { what: 'the tile that replaces a flower', round: drawing(19, 19, 19, 65, 38), hua: 3 * 66 },
  { what: 'the dealt hand', round: wonAtOnce, hua: 3 * 364 },
  { what: 'a draw that only two pay for', round: drawing(19, 19, 38), isOneOut: true, hua: 2 * 45 },
  {
    what: 'a robbed kong',
    round: {
      seed: 3,
      banker: 2,
      hands: { 1: withoutPair, 2: [37], 3: [37, 37, 19] },
      wall: [19, 29, 29, 37],
    },
    bots: { 2: ['discard 37', 'idle'], 3: ['peng', 'discard 19', 'gang 37'], 4: ['idle'] },
    passes: 1,
    hua: 87,
  },
])(
  'the button promises what a win on $what pays',
  async ({ round, bots = 'idle', passes = 0, isOneOut, hua }) => {
    const player = await sitDown(round, { bots });
    await shorten(player);
    // Index 3 is seat 4. With it out of the round the player draws third, and two seats pay 45
    // each.
    if (isOneOut) Object.assign(roundOf(player)?.seats[3] ?? {}, { isOut: true });
    // Each pass needs an offer of its own, so the wait comes before the tap.
    for (let i = 0; i < passes; i++) {
      await untilOffered(player);
      await player.tap('Guo');
    }
    expect(await win(player)).toEqual({ promised: hua, gain: hua * HUA });
  },
);

it.each([0, 1])(
  "a payer with %i shields reads the winner's patterns, and is not marked for them",
  async (shields) => {
    // The second 38 completes the hand, and seat 2 is the banker, so it wins before the player has
    // a turn.
    const round = { seed: 3, banker: 2, hands: { 2: [...ready, 38] } };
    const player = await sitDown(round, {
      bots: { 2: ['hu'], 3: ['idle'], 4: ['idle'] },
      cards: { [SHIELD_CARD]: shields },
    });
    await shorten(player);
    roundOf(player)?.wall.splice(0);
    await untilSettled(player);
    const marks = root.getComponentsInChildren(SettleSeatShowItem);
    // One mark for four seats. The payer must not carry a second one, with or without a shield.
    expect(marks.filter(({ mengQingNode }) => mengQingNode.active)).toHaveLength(1);
    await closePopUps(player, 1);
    await player.tap('Detail', SETTLEMENT);
    expect(texts().filter((text) => text.startsWith('自摸('))).toEqual([
      expect.stringContaining('天胡、门清'),
    ]);
  },
);

it('the piggy bank gives tomorrow what its tip says, the lucky crit included', async () => {
  const player = await sitDown(wonAtOnce);
  // The lucky crit is offered from the second day on.
  player.account.createTime -= DAY;
  await shorten(player);
  await untilSettled(player);
  const { app, server } = player;
  // Skips the four characters before the number. Without a tip the result is NaN, and the
  // comparison below fails.
  const tip = () =>
    Number(
      texts()
        .find((text) => /^明日可领\d+$/.test(text))
        ?.slice(4),
    );
  const before = tip();
  await choose(player, 'LuckyCritDialog', 'ReceivedButton');
  // Has to be read while the dialog is open, because taking the reward closes it.
  const saved = Number(
    texts()
      .join()
      .match(/领取可存(\d+)/)?.[1],
  );
  const flight = vi.fn();
  appContext.listenerMgr.add(ListenerEnum.PLAY_2D_EFFECT, app, flight);
  await player.takeAll();
  // The last argument of the first effect is the list of targets: the reward has to fly to the
  // piggy bank.
  expect(flight.mock.calls[0].at(-1)).toEqual([seen('PiggyBank', SETTLEMENT)?.position]);
  const promised = tip();
  // The tip must grow by exactly what the dialog promised. The check for more than 0 keeps an
  // empty reward from passing.
  expect([saved > 0, promised]).toEqual([true, before + saved]);

  server.clock.moveOn(DAY);
  await player.tap('PiggyBank', SETTLEMENT);
  let paid = 0;
  // The payment is spread over three slots, which are taken one after the other. Their sum is what
  // the tip has promised.
  for (const slot of ['Gain1', 'Gain2', 'Gain3']) paid += await player.gainOf(slot);
  expect(paid).toBe(promised);
});

it('a round without a winner has no winners', async () => {
  // Scattered tiles from three suits, far from a finished hand, so the round runs until the wall
  // is empty.
  await playRound({
    seed: 3,
    hands: { 1: [11, 14, 17, 22, 25, 28, 33, 36, 39, 12, 18, 24, 31] },
  });
  expect(shown()).toEqual({
    result: 'result/draw',
    beans: ['+0', '+0', '+0', '+0'],
    champions: [false, false, false, false],
  });
  // Without a win there is no hand to explain, so the line with its sum must be missing.
  expect(texts().join()).not.toContain('成牌');
}, 60_000);

it('a round that ends while the link is cut is settled on return, and followed by the next one', async () => {
  const player = await sitDown();
  const { app, server } = player;
  await shorten(player);
  // Waits for the state on the server. The link has to be cut before the client shows the
  // settlement.
  await app.run(300, () => roundOf(player)?.state === ServerGameState.ROUND_END);
  const { openSocket } = appContext.networkManager;
  // Closes each new socket at once, so that the client can't come back before the test allows it.
  // The original is kept and put back below.
  appContext.networkManager.openSocket = (url) => {
    const socket = openSocket(url);
    socket.close();
    return socket;
  };
  server.crash();
  await app.run(3);
  expect(seen(SETTLEMENT)).toBeUndefined();
  appContext.networkManager.openSocket = openSocket;

  expect(await app.run(10, () => Boolean(seen(SETTLEMENT)))).toBe(true);
  await app.run(1);
  await closePopUps(player, 1);
  press('NextRound');
  expect(await app.run(3, () => !seen(SETTLEMENT))).toBe(true);
  // Waits for the first turn of the next round, which proves that the client is in step with the
  // server again.
  await shorten(player);
  expect(app.errors).toEqual([]);
}, 60_000);
