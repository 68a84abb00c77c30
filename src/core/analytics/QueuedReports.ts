/*
 * Collects analytics records in memory and posts them in batches when an upload method is called.
 * Common events are merged into one counter per code, while the other kinds are lists with one
 * record per event. An upload sends a snapshot and removes the records only in the callback that
 * it gives to `post`, so events may arrive and further uploads may start in between. Lists are
 * cleaned up by record identity, counters by running totals.
 */
import { host } from '../../engine';
import type { AnalyticsAddress } from '../config/PipData';
import type { JinDanFlowEventType } from '../enums/JinDanFlowEventType';
import { LocalStorageEnum } from '../enums/LocalStorageEnum';
import type { PersonalGoldenEggFlowEnum } from '../enums/PersonalGoldenEggFlowEnum';
import { LoadStatics } from '../LoadStatics';
import { RoomUtil } from '../room/RoomUtil';
import { PlatformUtil } from '../util/PlatformUtil';
import { eventData } from './eventData';
import { ImmediateReports } from './ImmediateReports';
import { addressOf, ofPlayer, post, userName } from './post';
import { QuibEventEnum } from './QuibEventEnum';
import type {
  AdVideoParamEventData,
  EventData,
  GoldEggFlowEventData,
  LabelExperienceRouteEventData,
  NewUserConvertV2EventData,
  OrderInsertDTOEventData,
  TableEventData,
  UserBehaviorEventData,
} from './records';
import type { UserBehaviorCodeEnum } from './UserBehaviorCodeEnum';
import type { UserBehaviorTypeEnum } from './UserBehaviorTypeEnum';
import { wordings } from './wordings';

/**
 * The order matters twice: `orderRecord` unpacks by position, and the route values are cut off
 * behind these six.
 */
type Order = [
  orderNo: string,
  giftCode: string,
  giftType: string,
  yuan: number,
  success: boolean,
  createTime: number,
];
type Route = [before: string | null, after: string | null, totalYuan: number];

const SIGNS = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** The reports that wait in memory and leave in batches. A record stays until the backend has acknowledged it. */
export class QueuedReports extends ImmediateReports {
  readonly newGoldEggFlowEvent: GoldEggFlowEventData[] = [];
  /** One record for each code, which counts how often it happened. */
  readonly eventDataMap = new Map<string, EventData>();
  readonly quibNewUserEventList: NewUserConvertV2EventData[] = [];
  readonly orderInsertDTOEventEventList: OrderInsertDTOEventData[] = [];
  readonly labelExperienceRouteEventEventList: LabelExperienceRouteEventData[] = [];
  readonly userBehaviorList: UserBehaviorEventData[] = [];
  readonly quibAdVideoDataEventList: AdVideoParamEventData[] = [];
  readonly quibLoginTransformDataEventList: TableEventData[] = [];

  /** By code, how much of the whole run's count has been acknowledged. Two batches on their way may hold the same. */
  readonly #taken = new Map<string, number>();

  /** Counts an event; `count` also carries amounts. */
  addQuibEvent(code: string, count?: number): void {
    // A count of 0 or none adds 1. With 5 stored, a count of 2.5 makes 7.5.
    const total = (this.eventDataMap.get(code)?.count ?? 0) + (count || 1);
    // The stored record is replaced, so its room is that of the latest event and not of the first.
    this.eventDataMap.set(code, eventData(code, { count: total, roomId: RoomUtil.getRoomId() }));
    console.log('通用quib事件code:', code);
  }

  addQuibIndividualBehavior(code: string): void {
    this.addQuibEvent(code);
  }

  uploadQuibSourceCode(): void {
    // The prefix is completed here: a launch source of "x" is counted as roundCount0_x, which
    // gives each source its own counter.
    this.addQuibEvent(`${QuibEventEnum.ROUND_COUNT_0_}${LoadStatics.launchSource}`);
  }

  addQuibNewUserEvent(eventType: string): void {
    this.quibNewUserEventList.push({
      sourceCode: LoadStatics.getSouceCode(),
      eventType,
      time: host.now(),
      newUser: LoadStatics.isTodayRegistUser,
      adId: appContext.sdk.getPlatformTempData()?.wxgamecid ?? null,
    });
  }

  addGoldEggEventDataToList(
    eventName: string,
    flowType: JinDanFlowEventType | PersonalGoldenEggFlowEnum,
    change: number,
  ): void {
    // The balance is read when the record is queued, not when it leaves, so it belongs to the
    // moment of the change.
    queue(this.newGoldEggFlowEvent, '金蛋流量', {
      userId: userName(),
      roomId: String(RoomUtil.getRoomId()),
      eventName: String(eventName),
      eventType: flowType,
      jinDanChangedAmount: change,
      currentJinDanAmount: appContext.userHelper.money ?? 0,
      time: host.now(),
      ab: LoadStatics.userTag,
      level: LoadStatics.activeLabel,
    });
  }

  addOrderInsertDTOEventDataToList(...order: Order): void {
    const record = { ...orderRecord(order), level: LoadStatics.activeLabel };
    queue(this.orderInsertDTOEventEventList, '充值统计', record);
  }

  addLabelExperienceRouteEventDataToList(...values: [...Order, ...Route]): void {
    // Positions 0 to 5 are the order and 6 to 8 the route. A new order field would move this cut.
    const [before, after, total] = values.slice(6) as Route;
    queue(this.labelExperienceRouteEventEventList, 'quib标签路线充值统计', {
      ...orderRecord(values),
      beforeRechargePath: before ?? null,
      afterRechargePath: after ?? null,
      totalRecharge: total ?? 0,
      level: LoadStatics.activeLabel,
    });
  }

  /** Of gifts, the code ends in their price. */
  sendUserBehavior(
    code: UserBehaviorCodeEnum | `${UserBehaviorCodeEnum}_${number}`,
    type: UserBehaviorTypeEnum,
  ): void {
    // The name stays null in the record, because `uploadUserBehavior` puts it once into the body
    // when the batch leaves.
    this.userBehaviorList.push({ username: null, code: `${code}`, type: `${type}`, createTime: host.now() });
  }

  addQuibVideoDataEvent(eventCode: string): void {
    queue(this.quibAdVideoDataEventList, 'quib视频数据', {
      eventCode,
      sourceCode: LoadStatics.getSouceCode(),
      time: host.now(),
      userLevel: LoadStatics.activeLabel,
    });
  }

  addQuibLoginTransformDataEvent(eventCode: 'success' | 'fail', stage: string): void {
    queue(this.quibLoginTransformDataEventList, 'quib登录转化数据', {
      moduleCode: 'logon_server',
      eventCode,
      eventType: stage,
      count: 1,
      time: host.now(),
    });
  }

  uploadCommonQUIBEvent(): void {
    const events = [...this.eventDataMap.values()];
    if (events.length === 0) return;
    // Totals count from the start of the run. With 5 acknowledged earlier and 3 waiting, the total
    // is 8, a mark that stays valid however the answers of several batches are ordered.
    const totals = events.map(({ code, count }) => ({ code, total: (this.#taken.get(code) ?? 0) + count }));
    const body = { ...ofPlayer(events), ...labels(), worthlessUser: LoadStatics.isWorthUser };
    post(addressOf('quibUrl'), body, wordings.quibUrl, () => {
      for (const { code, total } of totals) this.#acknowledge(code, total);
      console.log('quib事件上传成功 参数', body);
    });
  }

  uploadQuibNewUserEvent(): void {
    // A registration time that is absent, zero or not a number goes out as null.
    upload(this.quibNewUserEventList, 'newUserConvertQuibUrl', (events) => ({
      ...this.#ofAnybody(events),
      createTime: Number(appContext.sdk.getStorageSync(LocalStorageEnum.NEW_USER_REGISTER_TIME)) || null,
      ...labels(),
    }));
  }

  uploadGoldEggFlowEventData(): void {
    upload(this.newGoldEggFlowEvent, 'uploadGoldEggFlowEventUrl', (events) => ({ events }));
  }

  uploadOrderInsertDTOEventDataToList(): void {
    upload(this.orderInsertDTOEventEventList, 'uploadRechargeEventUrl', (orders) => ({ orders }));
  }

  uploadLabelExperienceRouteEventDataToList(): void {
    const list = this.labelExperienceRouteEventEventList;
    upload(list, 'quibUploadLabelExperienceRouteUrl', (orderPaths) => ({ orderPaths }));
  }

  uploadUserBehavior(): void {
    upload(this.userBehaviorList, 'uploadUserBehaviorUrl', (events) => ({ username: userName(), events }));
  }

  uploadQuibVideoDataEvent(): void {
    upload(this.quibAdVideoDataEventList, 'quibVideoDataUploadUrl', (events) => this.#ofAnybody(events));
  }

  uploadQuibLoginTransformDataEvent(): void {
    const list = this.quibLoginTransformDataEventList;
    upload(list, 'quibLoginTransformUploadUrl', (events) => this.#ofAnybody(events));
  }

  /** Stands for a player whom the gate has not let in yet. It is new each time. */
  getLocalUserName(): string {
    // Math.random stays below 1, so the index runs from 0 to 61 and fits the 62 signs.
    const sign = () => SIGNS[Math.floor(Math.random() * SIGNS.length)];
    return `client${Array.from({ length: 40 }, sign).join('')}`;
  }

  /**
   * Before the login gate is passed there is no player name to send, so each batch gets a fresh
   * local one and the fixed group 'E'. Two such batches therefore carry different user ids.
   */
  #ofAnybody(events: object[]) {
    return LoadStatics.hasLoginGate ? ofPlayer(events) : { userId: this.getLocalUserName(), events, ab: 'E' };
  }

  /** What was counted after the batch had left stays for the next one. */
  #acknowledge(code: string, total: number): void {
    const event = this.eventDataMap.get(code);
    // Suppose batches with totals 5 and 8 are both on their way. If 5 is answered first, it takes
    // 5 and the later 8 takes the remaining 3. If 8 comes first, it takes all 8 and the late 5
    // yields nothing new, so no event is subtracted twice.
    const news = total - (this.#taken.get(code) ?? 0);
    if (!event || news <= 0) return;
    this.#taken.set(code, total);
    const count = event.count - news;
    // Amounts have fractions, whose sums are not exact.
    if (count < 1e-6) this.eventDataMap.delete(code);
    else this.eventDataMap.set(code, { ...event, count });
  }
}

/**
 * NoInfer lets the list alone decide T, so a record that does not fit the list is a compile error.
 */
function queue<T>(list: T[], words: string, record: NoInfer<T>): void {
  list.push(record);
  console.log(words, record);
}

/** Posts the whole list. Only the records that were in the body leave it afterwards. */
function upload<T>(list: T[], key: AnalyticsAddress, bodyOf: (records: T[]) => object): void {
  if (list.length === 0) return;
  // Holds the records by identity. Records must therefore stay the same objects while a batch is
  // on its way, and new ones must be added at the end.
  const carried = new Set(list);
  post(addressOf(key), bodyOf([...list]), wordings[key], () => {
    // If an overlapping batch has already removed these records, the first one left is newer, the
    // index is 0 and nothing is cut. If the list holds carried records alone, the index is -1 and
    // the whole list goes.
    const firstNewer = list.findIndex((record) => !carried.has(record));
    list.splice(0, firstNewer < 0 ? list.length : firstNewer);
  });
}

function labels() {
  const { activeLabel, rechargeLabel, testVersion } = LoadStatics;
  return { level: activeLabel, rechargeLevel: rechargeLabel, version: testVersion };
}

function orderRecord([orderNo, giftCode, giftType, giftPrice, success, createTime]: [
  ...Order,
  ...unknown[],
]) {
  const onWechat = PlatformUtil.isIos ? 2 : 1;
  // Gives 0 outside WeChat and in a native build, 2 for WeChat on iOS and 1 for WeChat elsewhere.
  const userType = host.isWechat && !host.isNative ? onWechat : 0;
  const player = { username: userName(), userLabel: LoadStatics.userTag, userType };
  return { orderNo, ...player, giftCode, giftType, giftPrice, success, createTime };
}
