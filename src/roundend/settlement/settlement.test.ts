/*
 * Checks how the settlement puts wins into words and sums: the line of patterns, the beans and hua
 * of the seats, and the best win of each friend. The patterns come from `fan.json` itself, while
 * audio, the config lookup and `gameContext` are replaced. The setup is shared by the whole
 * module. Tests that bind data first stub the part of `gameContext` they need.
 */
import { expect, it, vi } from 'vitest';
import { RecordEnum } from '../../core/enums/RecordEnum';
import { ScoreComposedTypeEnum } from '../../core/enums/ScoreComposedTypeEnum';
import type { Label, Node, Sprite } from '../../engine';
import { RoomCmd } from '../../net/messages';
import { startNetwork } from '../../net/testing';
import fans from '../../resources/config/fan.json';
import { HuTypeEnum } from '../../rules/enums/HuTypeEnum';
import { GameDataWrapper } from '../../table/data/GameDataWrapper';
import { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import { FriendSettlementHuType } from '../friends/FriendSettlementHuType';
import { fanLine, fanText } from './fanLine';
import { SettlementChangeCoin } from './SettlementChangeCoin';

const { QI_DUI, DA_GANG_KAI_HUA, PING_HU, MEN_QING } = HuTypeEnum;
/**
 * A code that `fan.json` does not have, so the lookup gives undefined and the pattern has to drop
 * out of the line.
 */
const UNKNOWN = 987_654;

const getFanConfig = (code: number) => fans.find(({ type }) => type === code);
/**
 * Not emptied between tests, so only the first test that settles a round can compare it with a
 * single sound.
 */
const played: string[] = [];
const { app } = startNetwork();
Object.assign(app, { audioManager: { setAudioWityEnum: (path: string) => played.push(path) } });
app.configMgr.getConfig = () => ({ getFanConfig }) as never;

// The hua are summed before they are doubled: (20 + 80 + 2) * 2 = 204. Without a settlement record
// the line is empty.
it('adds up a win with the doubling pattern first', () => {
  const win = { fan: [QI_DUI, DA_GANG_KAI_HUA, PING_HU, UNKNOWN], totalFan: 204 };
  const settlementRecord = [{ score: 10_200, yingHuaCount: 2 }];
  expect(fanLine(RoomCmd.EventRecord.create({ ...win, settlementRecord }))).toBe(
    '成牌+20  大杠开花x2  七对+80  硬花+2  共+204花',
  );
  expect(fanLine(RoomCmd.EventRecord.create(win))).toBe('');
});

const shielded = { type: ScoreComposedTypeEnum.SHIELD };
const crit = { type: ScoreComposedTypeEnum.CRIT, count: 2 };

// The hand is worth 20, and the factors must explain the total: 20 * 2 * 3 = 120 for a doubled
// round with three payers. A factor with no known reason gets a general name, 80 / 20 = 4, and one
// that is not whole, 50 / 20 = 2.5, is left out. A shield takes off its payer's share: 60 - 20 =
// 40.
it.each([
  { what: 'the payers', win: { scoreType: RecordEnum.ZIMO, totalFan: 60 }, end: '自摸x3 共+60花' },
  {
    what: 'a doubled round',
    win: { scoreType: RecordEnum.ZIMO, totalFan: 120 },
    isBiXiaHu: true,
    end: '比下胡x2 自摸x3 共+120花',
  },
  {
    what: 'one payer left',
    win: { scoreType: RecordEnum.ZIMO, totalFan: 40, score: [crit] },
    end: '暴击x2 共+40花',
  },
  { what: 'no reason told', win: { scoreType: RecordEnum.HU, totalFan: 80 }, end: '加倍x4 共+80花' },
  {
    what: 'the one payer has a card',
    win: { scoreType: RecordEnum.HU, totalFan: 0, score: [crit], settlementRecord: [shielded] },
    end: '暴击x2 包赔卡-40  共+0花',
  },
  {
    what: 'one of three payers has a card',
    win: { scoreType: RecordEnum.ZIMO, totalFan: 40, settlementRecord: [{}, shielded, {}] },
    end: '自摸x3 包赔卡-20  共+40花',
  },
  {
    what: 'no whole multiple',
    win: { scoreType: RecordEnum.ZIMO, totalFan: 50, score: [crit] },
    end: '共+50花',
  },
])('names what changes the sum of a win: $what', ({ win, isBiXiaHu, end }) => {
  // One empty entry by default, since a record without any gives an empty line; a case with its
  // own list replaces it.
  const record = RoomCmd.EventRecord.create({ settlementRecord: [{}], ...win });
  expect(fanLine(record, isBiXiaHu)).toBe(`成牌+20  ${end}`);
});

it.each([
  [10, 10, ''],
  [11, 11, '...'],
  [12, 11, '...'],
])('shows of %i patterns %i', (count, shown, end) => {
  expect(fanText(Array(count).fill(MEN_QING))).toBe(`${'门清+20  '.repeat(shown)}${end}`);
});

/** The settlement of seats that have these scores, the player in the first. A win may be worth more than was paid. */
function settle(...records: [kind: number, score: number, hua?: number][][]) {
  const round = new GameDataWrapper();
  round.seats = records.map((list, i) => {
    // Hua default to the beans divided by 50, the room's bottom in the stub below, so -40,000
    // beans are -800 hua.
    const eventRecord = list.map(([scoreType, score, totalFan = score / 50]) =>
      RoomCmd.EventRecord.create({ scoreType, totalFan, settlementRecord: [{ score }] }),
    );
    return Object.assign(new SeatDataWrapper(), { isMine: i === 0, isHu: i === 1, eventRecord });
  });
  vi.stubGlobal('gameContext', { gameDataHelper: { isHuangZhuang: () => false, getRoomBottom: () => 50 } });
  const coins = new SettlementChangeCoin();
  const labels = () => records.map(() => ({ string: '', font: '' }) as Label);
  coins.labelList = labels();
  coins.huaLabelList = labels();
  coins.daYingJiaList = records.map(() => ({ active: false }) as Node);
  coins.winOrLoserSprite = {} as Sprite;
  coins.fontList = ['win', 'lose'];
  coins.bindData(round);
  return coins;
}

it('counts the wins of each seat, and everybody at the top has won most', () => {
  const { HU, ZIMO, QIANG_GANG_HU, XIA_YU, TUI_SHUI, CHA_DA_JIAO } = RecordEnum;
  const coins = settle(
    [
      [HU, -40_000],
      [ZIMO, -16_950],
      [XIA_YU, 90_000],
    ],
    [[HU, 28_000]],
    [
      [QIANG_GANG_HU, 28_000],
      [TUI_SHUI, 5_000],
    ],
    [[CHA_DA_JIAO, 90_000]],
  );
  // Only the kinds that are wins count: the first seat has -40,000 - 16,950 = -56,950, cut and not
  // rounded to -5.6, and its 90,000 for XIA_YU stay out. A sum of 0 takes the font for losing.
  expect(coins.labelList.map(({ string, font }) => [string, font])).toEqual([
    ['-5.6万', 'lose'],
    ['+2.8万', 'win'],
    ['+2.8万', 'win'],
    ['+0', 'lose'],
  ]);
  expect(coins.huaLabelList.map(({ string }) => string)).toEqual(['-1139花', '+560花', '+560花', '+0花']);
  expect(coins.daYingJiaList.map(({ active }) => active)).toEqual([false, true, true, false]);
  expect(played).toEqual(['audio/other/lose_bgm']);
});

it('shows what the wins were worth, but never beans and hua that went opposite ways', () => {
  const { HU } = RecordEnum;
  const { labelList, huaLabelList } = settle(
    [
      [HU, 100, 43],
      [HU, -250, -5],
    ],
    [[HU, -20, -42]],
    // The house has added to it.
    [[HU, 2520, 42]],
  );
  // The first seat has 43 - 5 = 38 hua against -150 beans. As the signs differ, its hua are worked
  // out from the beans, -150 / 50 = -3. The others keep their own 42, though 2520 / 50 would be
  // 50.4.
  expect(labelList.map(({ string }) => string)).toEqual(['-150', '-20', '+2520']);
  expect(huaLabelList.map(({ string }) => string)).toEqual(['-3花', '-42花', '+42花']);
});

it('tells of each friend who has won how the largest win adds up, whatever came later', () => {
  const { HU, XIA_YU } = RecordEnum;
  const seatWith = (isHu: boolean, ...records: [scoreType: number, totalFan: number][]) =>
    Object.assign(new SeatDataWrapper(), {
      isHu,
      eventRecord: records.map(([scoreType, totalFan]) =>
        RoomCmd.EventRecord.create({ scoreType, totalFan, settlementRecord: [{}] }),
      ),
    });
  vi.stubGlobal('gameContext', { gameDataHelper: { isBiXiaHu: () => false } });
  const lines = new FriendSettlementHuType();
  lines.fanDetailLabelList = [1, 2, 3, 4].map(() => ({ string: '', node: {} }) as Label);
  lines.bindData([
    seatWith(true, [HU, -20], [HU, 40], [HU, 20], [XIA_YU, 90]),
    seatWith(false, [HU, -40]),
    // Paid with a card.
    seatWith(true, [HU, 0], [HU, -20]),
  ]);
  // What follows 共 is the total. The second seat has not won and the fourth label has no seat, so
  // both stay empty and there is nothing to split off.
  expect(lines.fanDetailLabelList.map(({ string }) => string.split('共')[1])).toEqual([
    '+40花',
    undefined,
    '+0花',
    undefined,
  ]);
});
