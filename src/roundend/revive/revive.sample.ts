/*
 * Provides gallery samples that open the revive dialogs over a table with made-up data. Each
 * sample first sets up the table, with or without a hand that waits for a win, and then opens its
 * dialog with an offer built from the constants here. The offers come plain or with an activity
 * added, which lets the same dialog be seen in both looks.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { RechargeType } from '../../core/enums/RechargeType';
import { ServerGameState, ServerTableState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { showTableScene } from '../../gallery/showTableScene';
import { RoomCmd, UserCmd } from '../../net/messages';
import { store } from '../../net/store';

/** The table, where the player waits for 38 or has nothing to wait for. Requests go nowhere. */
async function atTable(isReady = false): Promise<void> {
  // Replaced before anything else, so that neither the scene nor a pressed button sends a request.
  appContext.networkManager.send = () => {};
  store(DataEnum.USER, UserCmd.User.create({ username: 'me', secondMoney: 200 }));
  await showTableScene();
  // The same name as the user and the first seat, which marks that seat as the player's own.
  store(LoginDataKey.LOGIN_INFO, { username: 'me' });
  // Stored in binary form, as is the game data inside the table below, while the user and the
  // table are stored as messages.
  store(DataEnum.ROOM_CONFIG_DATA, RoomCmd.RoomData.toBinary(room));
  const gameData = RoomCmd.GameData.create({
    state: ServerGameState.OPERATE,
    seat: [1, 2, 3, 4].map((number) => ({
      number,
      cards: number === 1 ? hand : [],
      cardLeftCount: 13,
      flowers: [51, 52, 61, 62],
      tingData: isReady && number === 1 ? [{ tingCard: waits }] : [],
    })),
  });
  store(
    DataEnum.TABLE,
    RoomCmd.Table.create({
      tableType: 3001,
      tableState: ServerTableState.GAMING,
      seat: ['me', 'a', 'b', 'c'].map((username, i) => ({ seatNumber: i + 1, user: { username } })),
      gameData: RoomCmd.GameData.toBinary(gameData),
    }),
  );
}

const room = RoomCmd.RoomData.create({ bottomPoint: 50, maxFan: -1, reviveCardAward: 4_000_000 });
/**
 * Thirteen tiles, as `cardLeftCount` says: the run from 11 to 19, the pair of 21, and 23 with 24,
 * which a 22 or a 25 completes.
 */
const hand = [11, 12, 13, 14, 15, 16, 17, 18, 19, 21, 21, 23, 24];
const waits = [
  { ting_Card: 22, totalFan: 85, huType: 1 },
  { ting_Card: 25, totalFan: 60, huType: 1 },
  { ting_Card: 100001, totalFan: 85, huType: 1 },
];

/**
 * Takes 0, 1 or 2, the places in both arrays: 1 costs 180 diamonds and gives 1,880,000 beans. All
 * are first revive gifts, so the single dialog shows its lifetime note in the activity sample, not
 * the percentage.
 */
const gift = (i: number) => ({
  code: i,
  needDiamonds: [60, 180, 300][i],
  ableAcqGoldCoins: [600_000, 1_880_000, 3_300_000][i],
  shield: i,
  recharge: { code: i, price: 600, rechargeType: RechargeType.FIRST_REVIVE_GIFT },
});
/**
 * `Date.UTC` counts months from 0, so the 1 stands for February.
 */
const activity = {
  extraGiftPercent: 50,
  activityStartTime: Date.UTC(2024, 1, 2, 12),
  activityEndTime: Date.UTC(2024, 1, 12, 12),
};
/**
 * `more` is spread last, so it can add activity fields or replace the gifts.
 */
const gifts = (more = {}) =>
  RoomCmd.PushReviveGiftData.create({ reviveGiftData: [0, 1, 2].map(gift), ...more });
/**
 * Uses the middle gift, whose 180 diamonds lie below the 200 that the sample user has.
 */
const oneGift = (more = {}) =>
  RoomCmd.PushSingleGiftReviveGiftData.create({ reviveGiftData: gift(1), ...more });

const pack = RoomCmd.PushChongChuJiangHuInfo.create({
  rechargeInfo: {
    price: 600,
    originalPriceTag: '原价120钻石',
    extra: [PropCodeEnum.CRIT_CARD, PropCodeEnum.SHIELD_CARD, PropCodeEnum.REVIVE_CARD].map((code) => ({
      code,
      count: 1,
    })),
  },
  isFirstPreferentialRecharge: true,
  needDiamonds: 60,
  extraAward: beans(1_200_000),
  lose: beans(12_600),
  secondDay: beans(15_000),
  thirdDay: beans(15_000),
});

/**
 * The entries are functions, so nothing is stored or opened until one is called, and the dialog
 * opens only after the table is ready.
 */
export default {
  ReturnToJiangHuDialog: () => atTable().then(() => open(UIEnum.RETURN_TO_JIANG_HU_DIALOG, [pack, 60])),
  ReturnToJiangHuGiveUpDialog: () =>
    atTable(true).then(() => open(UIEnum.RETURN_TO_JIANG_HU_GIVE_UP_DIALOG, [true, null, 45, true, 60])),
  ResurgenceDialog: () => atTable().then(() => open(UIEnum.RESURGENCE_DIALOG, [gifts(), 60])),
  'ResurgenceDialog-activity': () =>
    atTable().then(() => open(UIEnum.RESURGENCE_DIALOG, [gifts(activity), 45])),
  SingleResurgenceDialog: () => atTable().then(() => open(UIEnum.SINGLE_RESURGENCE_DIALOG, [oneGift(), 60])),
  'SingleResurgenceDialog-activity': () =>
    atTable().then(() => open(UIEnum.SINGLE_RESURGENCE_DIALOG, [oneGift(activity), 45])),
  ReviveCardDialog: () =>
    atTable().then(() => appContext.uiMgr.showUI(UIEnum.REVIVE_CARD_DIALOG, (dialog) => dialog.bindData())),
  // Needs the waiting hand for the panel with winning tiles; the plain variant leaves it out. The
  // null recharge makes the dialog's report detail empty.
  ReviveGiveUpDialog: () => atTable(true).then(() => open(UIEnum.REVIVE_GIVE_UP_DIALOG, [null])),
  'ReviveGiveUpDialog-plain': () => atTable().then(() => open(UIEnum.REVIVE_GIVE_UP_DIALOG, [null])),
} satisfies Samples;
