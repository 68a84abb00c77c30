/*
 * Checks what a scoring message sets off, and when. A test stores records with `tell`, lets the
 * handler run a frame and moves the clock of the headless table. `note` listens for 2D effects and
 * writes each down as a line with its time, so the expected output reads as a list. The player has
 * seat 1 at the bottom; seats 2, 3 and 4 are at the right, top and left. Sounds and other signals
 * are checked through mocks and `table.heard`.
 */
import type { PartialMessage } from '@protobuf-ts/runtime';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { AnimationState } from '../../../core/enums/AnimationState';
import { DataEnum } from '../../../core/enums/DataEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { LoginDataKey } from '../../../core/enums/LoginDataKey';
import { RecordEnum as Record } from '../../../core/enums/RecordEnum';
import { SceneEnum } from '../../../core/enums/SceneEnum';
import { ScoreComposedTypeEnum as Part } from '../../../core/enums/ScoreComposedTypeEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { SexEnum } from '../../../core/enums/SexEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { host, scenes } from '../../../engine';
import { RoomCmd, type UserCmd } from '../../../net/messages';
import { store } from '../../../net/store';
import fanRows from '../../../resources/config/fan.json';
import { HuTypeEnum as Fan } from '../../../rules/enums/HuTypeEnum';
import { startTable } from '../../testing';
import type { ScoreEffectData } from '../ScoreEffectData';
import { EventRecordHandler } from './EventRecordHandler';

let table: ReturnType<typeof startTable>;
let handler: EventRecordHandler;
let shown: string[];
let start: number;

const nameOf = (members: object, value: unknown) =>
  Object.entries(members).find(([, member]) => member === value)?.[0];

/** "380 QING_YI_SE CENTER", "1104 SCORE RIGHT -50" */
function note(kind: number, direction: number, ...[detail, multiple]: unknown[]) {
  // A list holds amounts: normal ones appear as a bare number, others with their type, as in `20 &
  // VIP 5`. Otherwise a second detail means a card with its multiple, as in `CRIT 4`. Without one
  // nothing is added, and `trim` takes off the space left over.
  const parts = Array.isArray(detail)
    ? (detail as ScoreEffectData[])
        .map(({ type, score }) => (type === Part.NORMAL ? score : `${nameOf(Part, type)} ${score}`))
        .join(' & ')
    : multiple === undefined
      ? ''
      : `${nameOf(Part, detail)} ${multiple}`;
  const words = [
    host.now() - start,
    nameOf(TableEffectTypeEnum, kind),
    nameOf(DirectionEnum, direction),
    parts,
  ];
  shown.push(words.join(' ').trim());
}

beforeEach(() => {
  table = startTable();
  // Without this the handler would never count as busy, and the piggy bank would be left out.
  Object.assign(appContext, { isGameContextExist: true });
  Object.assign(appContext.audioManager, { playAudioEffect: vi.fn() });
  const config = { getFanConfig: (code: number) => fanRows.find(({ type }) => type === code) };
  vi.mocked(appContext.configMgr.getConfig).mockReturnValue(config as never);
  scenes.current = SceneEnum.ROOM;
  table.play({ state: ServerGameState.CHU_PAI });
  gameContext.animationStateMgr.animationState = AnimationState.DEFAULT;
  shown = [];
  appContext.listenerMgr.add(GameListenerEnum.PLAY_GAME_2D_EFFECT, {}, note);
  handler = new EventRecordHandler(appContext.dataRep.getContainer(DataEnum.EVENT_RECORD_MSG));
});
afterEach(() => expect(table.headless.errors).toEqual([]));

type Told = PartialMessage<RoomCmd.EventRecord>;

function tell(...record: Told[]) {
  // `start` is taken after the clock has moved on, so the times in `shown` count from this
  // message.
  table.headless.host.pass(1);
  start = host.now();
  store(DataEnum.EVENT_RECORD_MSG, RoomCmd.EventRecordMsg.create({ record }));
}

/**
 * Runs one frame, then lets 3000 pass, well beyond the latest amounts expected here, at 1600.
 * `shown` is not emptied in between, so it keeps growing when a test plays several times.
 */
function play(...record: Told[]): string[] {
  tell(...record);
  handler.update(0);
  table.headless.host.pass(3000);
  return shown;
}

const pays = (number: number, score: number, type: Part = Part.NORMAL) => ({ number, score, type });
const gains = (score: number, type: Part = Part.NORMAL, count = 0) => ({ score, type, count });
/** Seat 2 wins 50 from seat 1, unless told otherwise. */
const event = (scoreType: Record, more: Told = {}): Told => ({
  scoreType,
  number: 2,
  score: [gains(50)],
  settlementRecord: [pays(1, 50)],
  ...more,
});
const amounts = (time: number) => [`${time} SCORE BOTTOM -50`, `${time} SCORE RIGHT 50`];

describe('one event shows', () => {
  // The last column is the time of the amounts. A lone HU holds them back until 1180; with a
  // pattern to follow, that one starts at 380 and the amounts come at 1104, which leaves the
  // pattern 724.
  it.each<[what: string, event: Told, effects: string[], score: number]>([
    [
      'a win, its dearest pattern and the amounts',
      event(Record.HU, { fan: [Fan.PING_HU, Fan.QING_YI_SE] }),
      ['0 HU RIGHT', '380 QING_YI_SE CENTER'],
      1104,
    ],
    [
      'how a hand was won rather than that it was',
      event(Record.ZIMO, { fan: [Fan.GANG_SHANG_KAI_HUA] }),
      ['0 GANG_SHANG_KAI_HUA CENTER'],
      1476,
    ],
    [
      'a robbed kong before any other way to win',
      event(Record.QIANG_GANG_HU, { fan: [Fan.HAI_DI_LAO_YUE] }),
      ['0 QIANG_GANG_HU RIGHT'],
      1264,
    ],
    ['only amounts for a kong, which was called when it was laid', event(Record.XIA_YU), [], 800],
    ['a flower kong', event(Record.HUA_GANG), ['0 HUA_GANG RIGHT'], 1600],
    [
      'nothing for patterns without an effect',
      event(Record.HU, { fan: [Fan.QING_YAO_JIU] }),
      ['0 HU RIGHT'],
      1180,
    ],
  ])('%s', (_, told, effects, score) => {
    expect(play(told)).toEqual([...effects, ...amounts(score)]);
  });

  it('what a script puts in place of its effects', () => {
    // The handler passes itself to `stepsOf`, so methods replaced on the instance are the ones
    // asked.
    handler.getTypeByRecordType = () => [TableEffectTypeEnum.PENG, null];
    handler.getTypeByHuType = () => [TableEffectTypeEnum.QI_DUI, null];
    const told = play(event(Record.HU, { fan: [Fan.QING_YI_SE] }));
    expect(told.slice(0, 2).map((line) => line.split(' ')[1])).toEqual(['PENG', 'QI_DUI']);
  });

  it('nothing of the checks at the end, which the round shows itself', () => {
    expect(play(event(Record.TUI_SHUI))).toEqual([]);
    expect(play()).toEqual([]);
  });

  it('penalties with the signs that they come with', () => {
    const told = { settlementRecord: [pays(1, -30), pays(3, 10)], score: [] };
    // Penalties keep the signs of the settlement: -30 is shown as -30 and 10 as 10, whereas a win
    // turns a payment of 50 into -50. The first line, the call of the penalty itself, is cut off.
    expect(play(event(Record.LIAN_DA_FA_FEN, told)).slice(1)).toEqual([
      '1440 SCORE BOTTOM -30',
      '1440 SCORE TOP 10',
    ]);
  });
});

it('plays voice, bells and flight at their moments, and reports what the player has paid', () => {
  const { audioManager, statisticsMgr } = appContext;
  gameContext.gameDataHelper.getUserByDir = () => ({ sex: SexEnum.NV }) as UserCmd.User;
  tell(event(Record.HU));
  handler.update(0);
  expect(vi.mocked(audioManager.playAudioEffect).mock.calls).toEqual([['audio/hu/hu', SexEnum.NV]]);
  expect(audioManager.setAudioWityEnum).not.toHaveBeenCalledWith('audio/other/gold_bean');
  table.headless.host.pass(1180);
  expect(audioManager.setAudioWityEnum).toHaveBeenCalledWith('audio/other/gold_bean');
  expect(statisticsMgr.addGoldEggEventDataToList).toHaveBeenCalledExactlyOnceWith('胡', '牌局信息', -50);
  expect(table.heard).toContainEqual([
    GameListenerEnum.ROOM_SCORE_CHANGE,
    10,
    [DirectionEnum.RIGHT],
    [DirectionEnum.BOTTOM],
  ]);
});

it('counts a seat behind a shield not among those who lose beans', () => {
  // Seat 1 pays 0, which is neither a gain nor a loss, so only the seat at the top is among the
  // losers.
  play(event(Record.ZIMO, { settlementRecord: [pays(1, 0), pays(3, 50)] }));
  const { ROOM_SCORE_CHANGE } = GameListenerEnum;
  expect(table.heard).toContainEqual([ROOM_SCORE_CHANGE, 10, [DirectionEnum.RIGHT], [DirectionEnum.TOP]]);
});

it('shows who has won several times from one discard, and one sum for who pays', () => {
  const told = play(
    event(Record.HU, { settlementRecord: [pays(3, 40)], score: [gains(40)] }),
    event(Record.HU, { number: 1, settlementRecord: [pays(3, 25)], score: [gains(20), gains(5, Part.VIP)] }),
    event(Record.HU, { number: 4, settlementRecord: [] }),
  );
  // Seat 3 pays 40 + 25 = 65 in one sum, while each winner has an amount of its own. Seat 4 has
  // nobody who pays it, so it gets neither a call nor an amount.
  expect(told).toEqual([
    '0 YI_PAO_DUO_XIANG RIGHT',
    '0 YI_PAO_DUO_XIANG BOTTOM',
    '680 SCORE TOP -65',
    '680 SCORE RIGHT 40',
    '680 SCORE BOTTOM 20 & VIP 5',
  ]);
});

describe('a card that has acted is told of', () => {
  // The 4 is the count, shown as the multiple. It stands next to SHIELD as well, since type and
  // multiple are worked out separately.
  const crit = [gains(200, Part.CRIT, 4)];
  it.each<[what: string, event: Told, card: string | undefined]>([
    [
      'the own crit before a shield',
      event(Record.HU, { number: 1, score: crit, settlementRecord: [pays(2, 9, Part.SHIELD)] }),
      'CRIT 4',
    ],
    [
      'the own shield before the crit of others',
      event(Record.HU, { score: crit, settlementRecord: [pays(1, 9, Part.SHIELD)] }),
      'SHIELD 4',
    ],
    [
      'the crit of others before their shields',
      event(Record.HU, { score: crit, settlementRecord: [pays(3, 9, Part.SHIELD)] }),
      'CRIT 4',
    ],
    ['no card in kongs', event(Record.XIA_YU, { score: crit }), undefined],
  ])('%s', (_, told, card) => {
    const found = play(told).find((line) => line.includes('BACKGROUND'));
    // What follows the direction is the card, as in `CRIT 4`. With no such line the result is
    // undefined, which is what the kong expects.
    expect(found?.split('CENTER ')[1]).toBe(card);
  });
});

it('feeds the piggy bank with what the player wins, if it stands first', () => {
  const own = { number: 1, piggyBankAward: 7 };
  const fed = () => table.heard.filter(([name]) => name === GameListenerEnum.PLAY_PIGGY_BANK);
  // Three messages are played: an own win of 0, an own win that stands second, and an own win of
  // 700 in first place. Only the last feeds the bank, with its award of 7.
  play(event(Record.HU, { ...own, winPlayerScore: 0 }));
  play(event(Record.HU), event(Record.HU, { ...own, winPlayerScore: 700 }));
  expect(fed()).toEqual([]);
  play(event(Record.ZIMO, { ...own, winPlayerScore: 700 }));
  expect(fed()).toEqual([[GameListenerEnum.PLAY_PIGGY_BANK, 7]]);
});

describe('messages', () => {
  // `frame` resets `start`, so a call shown in its own frame begins with 0. Amounts come later and
  // are left out.
  const wins = () => shown.filter((line) => line.startsWith('0 ')).map((line) => line.split(' ')[2]);
  const frame = () => {
    start = host.now();
    handler.update(0);
  };

  it('wait for the flowers of a seat, and follow one a frame', () => {
    gameContext.animationStateMgr.animationState = AnimationState.OTHER_BU_HUA;
    for (const number of [2, 3, 4]) {
      tell(event(Record.HU, { number }));
      frame();
    }
    frame();
    expect(wins()).toEqual([]);
    gameContext.animationStateMgr.animationState = AnimationState.DEFAULT;
    frame();
    expect(wins()).toEqual(['RIGHT']);
    frame();
    frame();
    frame();
    expect(wins()).toEqual(['RIGHT', 'TOP', 'LEFT']);
  });

  it('wait for a table that is still loading', () => {
    scenes.current = SceneEnum.HALL;
    // The login is stored before the message, so the message is the newer one and belongs to this
    // table.
    store(LoginDataKey.ROOM_LOGIN_RESULT, {});
    tell(event(Record.HU));
    frame();
    scenes.current = SceneEnum.ROOM;
    frame();
    expect(wins()).toEqual(['RIGHT']);
  });

  it('stay behind with the table that they came from', () => {
    tell(event(Record.HU));
    frame();
    gameContext.animationStateMgr.animationState = AnimationState.BU_HUA;
    tell(event(Record.HU, { number: 3 }));
    frame();
    const left = gameContext;
    table.scene?.destroy();
    scenes.current = SceneEnum.HALL;
    // In the hall the handler returns at once, so this one stays unread in the container until its
    // age is compared with the login.
    tell(event(Record.HU, { number: 4 }));
    frame();

    table.headless.host.pass(3000);
    store(LoginDataKey.ROOM_LOGIN_RESULT, {});
    // A new object with the old one as prototype counts as another table, yet still has the
    // managers of the last.
    globalThis.gameContext = Object.assign(Object.create(left), { isDestroyed: false, node: undefined });
    gameContext.animationStateMgr.animationState = AnimationState.DEFAULT;
    scenes.current = SceneEnum.ROOM;
    frame();
    frame();
    // The amounts of the first win were due at 1180 and are missing too: they went with the
    // destroyed table.
    expect(shown).toEqual(['0 HU RIGHT']);
  });
});
