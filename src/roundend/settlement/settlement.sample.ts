/*
 * Stages finished rounds for the gallery. A sample lets `endRound` put a table into the store and
 * opens its dialog once that promise has resolved. Inside `endRound` the order matters: first the
 * answer to whatever is sent, then the scene, the login and the table. `win` and `loss` make the
 * records of hua and beans, and seats are given in the order of `players`.
 */
import type { PartialMessage } from '@protobuf-ts/runtime';
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { RecordEnum } from '../../core/enums/RecordEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { ServerGameState, ServerTableState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { host } from '../../engine';
import type { Samples } from '../../gallery/samples';
import { showTableScene } from '../../gallery/showTableScene';
import { HallCmd, RoomCmd } from '../../net/messages';
import { store } from '../../net/store';
import { HuTypeEnum } from '../../rules/enums/HuTypeEnum';
import { PengGangType } from '../../rules/enums/PengGangType';

type Seat = PartialMessage<RoomCmd.SeatData>;
type Event = PartialMessage<RoomCmd.EventRecord>;

/** Beans for one hua. */
const bottomPoint = 2_000_000;

/**
 * The first is the one logged in below, so the first seat given to `endRound` is the player's own.
 * The sums run from 950 to 523,000,000, which puts labels of a fixed width to the test.
 */
const players = [
  { username: 'me', nickname: '清风徐来水波不兴', money: 1_286_000 },
  { username: 'b', nickname: '大四喜', money: 86_400 },
  { username: 'c', nickname: 'Mahjong Mike', money: 523_000_000 },
  { username: 'd', nickname: '小明同学', money: 950 },
];

/**
 * The table as the round has left it, and no server behind it. It is held just before the moment at which it
 * would open the settlement by itself.
 */
export async function endRound(...seats: Seat[]): Promise<void> {
  // The piggy bank is waited for behind the mask.
  const savings = { result: {}, tomorrow: [{ reward: { count: 56_900 } }] };
  // No message leaves: whatever is sent brings the piggy bank's answer a moment later. This must
  // be in place before the scene, which may already send something.
  appContext.networkManager.send = () =>
    void host.setTimer(
      () => store(DataEnum.GET_PIGGY_BANK_INFO_RESULT, HallCmd.GetPiggyBankInfoResult.create(savings)),
      10,
    );
  await showTableScene();
  store(LoginDataKey.LOGIN_INFO, { username: 'me' });
  // What a sample says wins over these defaults, as it is spread last. Thirteen cards give a
  // `cardLeftCount` of 13, and a seat without cards gets none.
  const seat = seats.map((told, i) => ({ number: i + 1, cardLeftCount: told.cards?.length, ...told }));
  const gameData = RoomCmd.GameData.create({ state: ServerGameState.ROUND_END, seat });
  store(
    DataEnum.TABLE,
    RoomCmd.Table.create({
      tableType: 3001,
      tableState: ServerTableState.GAMING,
      seat: players.map((user, i) => ({ seatNumber: i + 1, user })),
      gameData: RoomCmd.GameData.toBinary(gameData),
    }),
  );
}

/**
 * Beans follow from the hua unless a score is given: 85 hua are 85 * 2,000,000 = 170,000,000. A
 * loss is the same kind of record with both below zero and no patterns.
 */
const win = (fan: number[], totalFan: number, score = totalFan * bottomPoint): Event => ({
  scoreType: RecordEnum.HU,
  fan,
  totalFan,
  settlementRecord: [{ score, yingHuaCount: 4, ruanHuaCount: 1 }],
});
const loss = (totalFan: number): Event => win([], -totalFan);

/**
 * Thirteen tiles, so that the `huCard` 41 is the fourteenth and pairs with the last one here.
 */
const cards = [11, 12, 13, 14, 15, 16, 17, 18, 19, 12, 13, 14, 41];
const others = [21, 22, 23, 25, 26, 28, 31, 33, 34, 36, 38, 39, 39];
const { HU_PAI, GIVE_UP } = SeatStateEnum;
const { HUN_YI_SE, QING_YI_SE, MEN_QING, DUI_DUI_HU, PING_HU, DA_GANG_KAI_HUA } = HuTypeEnum;

const winner: Seat = {
  cards,
  states: [HU_PAI],
  huCardData: [{ huCard: 41 }],
  eventRecord: [win([HUN_YI_SE, MEN_QING], 85)],
};
/**
 * Each meld counts as three tiles, so the hand beside them holds four: 3 * 3 + 4 = 13.
 */
const melds = [
  { type: PengGangType.PENG, card: 22, source: 1 },
  { type: PengGangType.GANG_AN, card: 35, source: 3 },
  { type: PengGangType.GANG_MING, card: 28, source: 2 },
];

export default {
  // The fourth seat loses 85 hua but pays only 950 beans, which is all that this player has in
  // `players`.
  SettlementDialog: () =>
    endRound(
      { ...winner, isOwner: true },
      { cards: others, eventRecord: [loss(85)] },
      { cards: others },
      { cards: others, states: [GIVE_UP], eventRecord: [win([], -85, -950)], isQuanBao: true },
    ).then(() => appContext.uiMgr.showUI(UIEnum.SETTLEMENT_DIALOG)),
  'SettlementDialog-lost': () =>
    endRound(
      { cards: others, eventRecord: [loss(130)] },
      { cards: others, isOwner: true },
      {
        cards: [36, 36, 36, 24],
        pengGangList: melds,
        states: [HU_PAI],
        huCardData: [{ huCard: 24 }],
        eventRecord: [win([DUI_DUI_HU, DA_GANG_KAI_HUA], 130)],
      },
      { cards: others },
    ).then(() => appContext.uiMgr.showUI(UIEnum.SETTLEMENT_DIALOG)),
  'SettlementDialog-drawn': () =>
    endRound({ cards: others }, { cards: others }, { cards: others }, { cards: others }).then(() =>
      appContext.uiMgr.showUI(UIEnum.SETTLEMENT_DIALOG),
    ),
  /** Many wins on one hand, the last of them a plain one. */
  'SettlementDialog-long': () =>
    endRound(
      {
        ...winner,
        huCardData: [12, 15, 18, 41, 11, 14, 17, 12, 15, 11, 18, 41, 17, 19].map((huCard) => ({ huCard })),
        eventRecord: [
          win([PING_HU], 25),
          win(
            [
              QING_YI_SE,
              MEN_QING,
              HUN_YI_SE,
              DUI_DUI_HU,
              DA_GANG_KAI_HUA,
              HuTypeEnum.TIAN_HU,
              HuTypeEnum.QI_DUI,
            ],
            225,
          ),
        ],
      },
      { cards: others, eventRecord: [loss(85)] },
      { cards: others, states: [HU_PAI], eventRecord: [win([PING_HU], 225), win([PING_HU], 25)] },
      { cards: others },
    ).then(() => appContext.uiMgr.showUI(UIEnum.SETTLEMENT_DIALOG)),
  RankSettlementDialog: async () => {
    await endRound(winner, { cards: others, eventRecord: [loss(85)] }, { cards: others }, { cards: others });
    // The level is stored 0.1 after the dialog has been handed over, so it reaches a dialog that
    // is already there. Out of 250, the score goes from 120 to 130, which is from 48 to 52 per
    // cent.
    appContext.uiMgr.showUI(UIEnum.RANK_SETTLEMENT_DIALOG, (dialog) =>
      dialog.scheduleOnce(
        () =>
          store(
            DataEnum.GET_QUALIFYING_LEVEL_INFO_RESULT,
            RoomCmd.GetQualifyingLevelInfoResult.create({
              currentLevel: 5,
              nextLevelScore: 250,
              levelScoreBeforeSettlement: 120,
              levelScoreAfterSettlement: 130,
            }),
          ),
        0.1,
      ),
    );
  },
} satisfies Samples;
