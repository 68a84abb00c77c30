/*
 * Sends single analytics records at the moment of the event. The report methods gather labels from
 * LoadStatics and, where they need them, figures of the open table into one record, wrap it in a
 * body and hand it to `send`, which looks up the address and posts. The ad milestones take their
 * own path through `attribute`. Between calls the class keeps nothing but the id of the round
 * reported last.
 */
import { host } from '../../engine';
import { CardIndexEnum } from '../../rules/enums/CardIndexEnum';
import type { AnalyticsAddress } from '../config/PipData';
import { GameModeEnum } from '../enums/GameModeEnum';
import { LoadStatics } from '../LoadStatics';
import { LogUtil } from '../log/LogUtil';
import { RoomUtil } from '../room/RoomUtil';
import { PlatformUtil } from '../util/PlatformUtil';
import { StringExtension } from '../util/StringExtension';
import { eventData } from './eventData';
import { addressOf, ofPlayer, post, userName } from './post';
import type { TableEventData } from './records';
import { wordings } from './wordings';

// Settings of the build. What has no host is not sent.
const quibBaseUrl: string = import.meta.env.VITE_QUIB_BASE_URL ?? '';
const quibAppId: string = import.meta.env.VITE_QUIB_APP_ID ?? '';
const adReportBaseUrl: string = import.meta.env.VITE_AD_REPORT_BASE_URL ?? '';

/**
 * Stays empty when the base is empty, so that no address without a host is built from the path
 * alone.
 */
const defaultAddress = quibBaseUrl && `${quibBaseUrl}/pub/apiv1/quib-event/event/10/${quibAppId}`;

/** What the own hand waits for: tiles left, the highest fan, and the beans that all of them would bring. */
type TingData = [huPaiCount: number, huPaiFanMax: number, expectedProfits: number];

/** The reports that leave the moment they happen, one post each. What fails is logged and dropped. */
export class ImmediateReports {
  /** The round that `addVideoIdQueryData` has reported last. */
  videoId = '';

  /**
   * Left-out numbers are sent as 0, so the record has the same fields whether or not a purchase
   * belongs to the event.
   */
  uploadUserRouteExprienceEvent(code: string, amount?: number, round?: number, packageType?: number): void {
    const event = eventData(code, {
      rechargeAmount: amount || 0,
      round: round || 0,
      relivePackageType: packageType || 0,
      level: LoadStatics.activeLabel,
    });
    send('userRouteEventUrl', ofPlayer([event]));
  }

  /**
   * Reports a round once, however often it is called in a row with the same id. Outside a table
   * the report still leaves, with 0 for the tile and win counts.
   */
  addVideoIdQueryData(giftType: string | null, videoId: string): void {
    if (!StringExtension.validString(videoId)) {
      console.warn('错误录像id', videoId);
      return;
    }
    // Compares with the last id alone: A, A, B, A sends three reports. The id is stored before the
    // post, so a post that fails is not tried again by a second call.
    if (videoId === this.videoId) return;
    this.videoId = videoId;
    const table = globalThis.gameContext?.gameDataHelper;
    const record = {
      rechargeTime: host.now(),
      username: userName(),
      giftType: giftType || '未充值',
      roomId: RoomUtil.getCurrentRoomStr() ?? null,
      videoId,
      ab: LoadStatics.userTag,
      scene: sceneOf(videoId),
      tableLeftCount: table?.getGameLeftCard() ?? 0,
      ...this.#waits(),
      level: LoadStatics.activeLabel,
      beiHuCount: table?.getBeenHuCount() ?? 0,
    };
    send('quibVideoIdEventUrl', { rechargeVideoParams: [record] });
  }

  /**
   * Needs an open table, unlike `addVideoIdQueryData`; without one nothing is sent. Number turns
   * the flags into 1 for true and 0 for false.
   */
  addSceneTransformate(): void {
    const table = requireTable();
    if (!table) return;
    const record = {
      time: host.now(),
      scene: sceneOf(table.getVideoID() ?? ''),
      ab: LoadStatics.userTag,
      enter: 1,
      broken: Number(table.isFirstBroken),
      ...this.#waits(),
      recharge: Number(table.isFirstRecharge),
      tableLeftCount: table.getGameLeftCard(),
      roomId: String(RoomUtil.getRoomId()),
      level: LoadStatics.activeLabel,
    };
    send('quibUploadSceneTransformateUrl', { scenesDataParams: [record] });
  }

  /**
   * The caller supplies the result and the room. The table is needed for the broken flag, and
   * without a table the report is dropped.
   */
  addLoseWinStatistics(winType: number, roomId: number, changeValue: number): void {
    const table = requireTable();
    if (!table) return;
    const { userTag: ab, activeLabel: level } = LoadStatics;
    const broken = Number(table.isLoseWinBroken);
    const record = { time: host.now(), ab, broken, winType, round: 1, roomId, changeValue, level };
    send('quibLoseWinStatisticUrl', { loseWinStatisticsList: [record] });
  }

  /**
   * The table is a condition here and no source: the amount comes from the user helper, with 0
   * when it has none.
   */
  addRoomJinDanRangeStatistics(roomId: number): void {
    if (!requireTable()) return;
    const { userTag: ab, activeLabel: level } = LoadStatics;
    const record = { time: host.now(), ab, jinDan: appContext.userHelper.money ?? 0, roomId, level };
    send('quibRoomJinDanRangeUrl', { roomJinDanRanges: [record] });
  }

  addUserRechargeLabelStatistics(): void {
    const { userTag: ab, activeLabel: level } = LoadStatics;
    send('quibUserRechargeLabelUrl', { userId: userName(), ab, level, time: host.now() });
  }

  /** The price is in yuan. */
  addRechargeGiftEventData(giftType: string, eventCode: string, price: number): void {
    // The fields are renamed to what the body calls them, so activeLabel travels as level and
    // testVersion as version.
    const { activeLabel: level, rechargeLabel: rechargeLevel, testVersion: version } = LoadStatics;
    const record = { giftType, price, level, time: host.now(), eventCode, rechargeLevel, version };
    send('quibRechargeGiftDataUrl', ofPlayer([record]), defaultAddress);
  }

  /**
   * Each call is worth one, through the fixed value of 1; sums are left to the receiver.
   */
  addDailyRoundEventData(eventCode: string): void {
    const roomId = String(RoomUtil.getRoomId());
    const record = { eventCode, roomId, time: host.now(), level: LoadStatics.activeLabel, value: 1 };
    send('quibDailyRoundDataUrl', ofPlayer([record]), defaultAddress);
  }

  uploadRechargePenetration(eventCode: string, rechargeAmount = 0): void {
    const events = [{ time: host.now(), eventCode, rechargeAmount }];
    send('rechargePenetration', { userId: userName(), ab: LoadStatics.userTag, events });
  }

  uploadBrokenSituation(eventCode: string, eventType: string): void {
    const events: TableEventData[] = [
      { moduleCode: 'broken_situation', eventCode, eventType, count: 1, time: host.now() },
    ];
    send('quibBrokenSituation', { userId: userName(), ab: LoadStatics.userTag, events });
  }

  /**
   * Gives null when the hand waits for nothing, which `#waits` turns into zeros.
   */
  getTingData(): TingData | null {
    const table = globalThis.gameContext?.gameDataHelper;
    // A copy, because the splice below would otherwise take the tile out of the seat's own list.
    const waits = [...(table?.getMineSeatData()?.tingList ?? [])];
    if (waits.length === 0) return null;
    const dragon = waits.findIndex(({ ting_Card }) => ting_Card === CardIndexEnum.HONG_ZHONG);
    // In this mode the red dragon does not count as a wait. A found index also proves that the
    // table exists, so it is read without a check from here on.
    if (dragon >= 0 && table.getPlayMode() === GameModeEnum.WU_HONG_ZHONG) waits.splice(dragon, 1);
    // The helper's order differs from that of TingData. With a room bottom of 100, a result of [6,
    // 4, 3] becomes [4, 3, 600]: 4 tiles left, highest fan 3, and 100 * 6 beans.
    const [expected, left, best] = table.getTingTotalFanAndTotalCount(waits) ?? [0, 0, 0];
    return [left, best, table.getRoomBottom() * expected];
  }

  /**
   * Names the three figures so that a record can spread them in.
   */
  #waits() {
    const [huPaiCount, huPaiFanMax, expectedProfits] = this.getTingData() ?? [0, 0, 0];
    return { huPaiCount, huPaiFanMax, expectedProfits };
  }

  // To the service that counts what ads bring.

  static gameBackendStatisticsPurchase(record: object): void {
    attribute('purchase', '充值数据回传', record);
  }

  static gameBackendStatisticsCreateRole(record: object): void {
    attribute('createrole', '创建角色数据回传', record);
  }

  static gameBackendStatisticsStartApp(record: object): void {
    attribute('startapp', '次日登录数据回传', record);
  }
}

/**
 * The configured address wins; `otherwise` steps in when that is empty. The key also picks the log
 * wordings, so address and wording stay paired.
 */
function send(key: AnalyticsAddress, body: object, otherwise = ''): void {
  post(addressOf(key) || otherwise, body, wordings[key]);
}

/**
 * Does nothing, without a log line, while the app id or the ad host is missing. The record itself
 * is the body, and the milestone is the last part of the path.
 */
function attribute(milestone: string, words: string, record: object): void {
  const appId = appContext.configHelper?.getGameConfigData()?.appId;
  if (!appId || !adReportBaseUrl) return;
  const address = `${adReportBaseUrl}/api/v1/ad-report/report/${PlatformUtil.platformNumber}/${appId}/${milestone}`;
  post(address, record, {
    before: [words],
    success: 'game backend statistics success',
    failure: 'game backend statistics',
  });
}

/**
 * Logs the missing table once per call and returns undefined, so callers must stop on an empty
 * result.
 */
function requireTable() {
  const table = globalThis.gameContext?.gameDataHelper;
  if (!table) LogUtil.log('statisticsManager get gamecontext of null');
  return table;
}

/** Rounds that the server has staged are named "cr_SCENE_…". */
function sceneOf(videoId: string): number {
  const parts = videoId.split('_');
  // "cr_12_x" gives 12. A name with another number of parts or another start gives 0, and so does
  // "cr_ab_x", whose NaN falls through to the 0.
  return (parts.length === 3 && parts[0] === 'cr' && Number.parseInt(parts[1], 10)) || 0;
}
