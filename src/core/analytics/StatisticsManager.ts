import { contain } from '../../engine/errors';
import type { UserCmd } from '../../net/messages';
import { DataEnum } from '../enums/DataEnum';
import type { JinDanFlowEventType } from '../enums/JinDanFlowEventType';
import type { PersonalGoldenEggFlowEnum } from '../enums/PersonalGoldenEggFlowEnum';
import { RechargeLabelEnum } from '../enums/RechargeLabelEnum';
import { LoadStatics } from '../LoadStatics';
import { LogUtil } from '../log/LogUtil';
import { RoomUtil } from '../room/RoomUtil';
import { wechat } from '../util/wechat';
import { QuibEventEnum, type WxdataPerfMonitorEnum } from './QuibEventEnum';
import type { UserBehaviorCodeEnum } from './UserBehaviorCodeEnum';
import type { UserBehaviorTypeEnum } from './UserBehaviorTypeEnum';

/** What goes along with an event. */
export type EventParams = Record<string, unknown> | null;

/**
 * Everything that is reported about what players see and do. Reporting never holds up play: all operations
 * return at once and tell nothing.
 *
 * Named events go to the host's analytics, which only WeChat has. Reports to our own backend are written to the
 * log so far; none is kept or sent.
 */
export class StatisticsManager {
  sendEvent(name: string, params: EventParams = null): void {
    const all = this.getStatisticsParam(params);
    console.info('统计事件：', name, '参数：', all);
    if (LoadStatics.isWechat) appContext.sdk.sendEvent(name, all);
  }

  /** Tells new players apart by a second event, which comes first. */
  newUserEvent(name: string, params: EventParams = {}): void {
    if (LoadStatics.isNewUser) this.sendEvent(`新_${name}`, params);
    this.sendEvent(name, params);
  }

  /** Tells players who came through a share apart. */
  newUserEventWithLoadMode(name: string): void {
    if (!LoadStatics.isSharedUser) {
      this.newUserEvent(`加载进入_${name}`);
      return;
    }
    this.newUserEvent(`分享进入_${name}`);
    this.addQuibEvent(QuibEventEnum.SHARE_ENTER);
    if (LoadStatics.isAdSourceUser && LoadStatics.isTodayRegistUser) {
      this.addQuibEvent(`mai_liang_new_user_${QuibEventEnum.SHARE_ENTER}`);
    }
  }

  /** Only for players who have never finished a round. */
  firstRoundSendEvent(name: string, params: EventParams = null): void {
    const user = appContext.dataRep.getContainer<UserCmd.User>(DataEnum.USER)?.read();
    if (!user?.roundCount) this.sendEvent(`第一局_${name}`, params);
  }

  /** A new player has finished one of the first four rounds. */
  uploadNewUserRound(): void {
    if (LoadStatics.activeLabel !== RechargeLabelEnum.NEW_USER) return;
    const round = ['第一局', '第二局', '第三局', '第四局'][(appContext.userHelper.roundCount ?? 0) - 1];
    if (round) this.sendEvent(`新用户_${round}_完成对局`);
  }

  payEvent(name: string, detail: unknown, errCode?: number | null): void {
    this.sendEvent(name, errCode ? { detail, errCode } : { detail });
  }

  getStatisticsParam(params: EventParams): Record<string, unknown> {
    const { sharedType, newUserLableOf } = LoadStatics;
    const share = { shareSource: sharedType, shareUserSource: `${sharedType}_${newUserLableOf}` };
    return {
      newOldUser: LoadStatics.userString,
      curRoom: RoomUtil.getCurrentRoomStr(),
      ab: LoadStatics.userTag,
      rechargeUserLabel: String(LoadStatics.activeLabel),
      ...(LoadStatics.isSharedUser && share),
      ...params,
    };
  }

  /** How long a stage of the login took, and how it ended. */
  reportWxdataPerfMonito(
    stage: WxdataPerfMonitorEnum,
    level: number,
    milliseconds: number,
    errorCode = 0,
    message = '',
  ): void {
    const record = {
      wxdata_perf_monitor_id: stage,
      wxdata_perf_monitor_level: level,
      wxdata_perf_error_code: errorCode,
      wxdata_perf_error_msg: errorCode === 0 ? '' : message,
      wxdata_perf_cost_time: milliseconds,
    };
    LogUtil.log('微信实时预警:', record);
    contain('performance alert', () => wechat()?.reportEvent?.('wxdata_perf_monitor', record));
  }

  // To our own backend, in batches.

  /** Counts an event; `count` also carries amounts. */
  addQuibEvent(code: string, count?: number): void {
    console.log('通用quib事件code:', code, count ?? 1);
  }

  addQuibIndividualBehavior(code: string): void {
    this.addQuibEvent(code);
  }

  uploadQuibSourceCode(): void {
    this.addQuibEvent(`${QuibEventEnum.ROUND_COUNT_0_}${LoadStatics.launchSource}`);
  }

  addQuibNewUserEvent(eventType: string): void {
    note('new user', eventType);
  }

  addGoldEggEventDataToList(
    eventName: string,
    flowType: JinDanFlowEventType | PersonalGoldenEggFlowEnum,
    change: number,
  ): void {
    note('金蛋流量', eventName, flowType, change);
  }

  addOrderInsertDTOEventDataToList(
    _orderNo: string,
    giftCode: string,
    giftType: string,
    price: number,
    success: boolean,
    _createTime: number,
  ): void {
    note('充值统计', giftCode, giftType, price, success);
  }

  addLabelExperienceRouteEventDataToList(
    _orderNo: string,
    giftCode: string,
    giftType: string,
    price: number,
    success: boolean,
    _createTime: number,
    routeBefore: string | null,
    routeAfter: string | null,
    totalRecharge: number,
  ): void {
    note('quib标签路线充值统计', giftCode, giftType, price, success, routeBefore, routeAfter, totalRecharge);
  }

  /** Of gifts, the code ends in their price. */
  sendUserBehavior(
    code: UserBehaviorCodeEnum | `${UserBehaviorCodeEnum}_${number}`,
    type: UserBehaviorTypeEnum,
  ): void {
    note('behaviour', code, type);
  }

  addQuibVideoDataEvent(code: string): void {
    note('quib视频数据', code);
  }

  addQuibLoginTransformDataEvent(code: 'success' | 'fail', stage: string): void {
    note('quib登录转化数据', code, stage);
  }

  // The batches leave from time to time and when the game is hidden. There are none yet.

  uploadCommonQUIBEvent(): void {}
  uploadQuibNewUserEvent(): void {}
  uploadGoldEggFlowEventData(): void {}
  uploadOrderInsertDTOEventDataToList(): void {}
  uploadLabelExperienceRouteEventDataToList(): void {}
  uploadUserBehavior(): void {}
  uploadQuibVideoDataEvent(): void {}
  uploadQuibLoginTransformDataEvent(): void {}

  // To our own backend, at once.

  uploadUserRouteExprienceEvent(code: string, amount = 0, round = 0, relivePackageType = 0): void {
    note('route', code, amount, round, relivePackageType);
  }

  addVideoIdQueryData(giftType: string | null, _videoId: string): void {
    note('video id', giftType);
  }

  addSceneTransformate(): void {
    note('scene');
  }

  addLoseWinStatistics(winType: number, roomId: number, change: number): void {
    note('lose or win', winType, roomId, change);
  }

  addRoomJinDanRangeStatistics(roomId: number): void {
    note('beans in room', roomId);
  }

  addUserRechargeLabelStatistics(): void {
    note('recharge label');
  }

  addRechargeGiftEventData(gift: string, eventCode: string, price: number): void {
    note('recharge gift', gift, eventCode, price);
  }

  addDailyRoundEventData(eventCode: string): void {
    note('daily round', eventCode);
  }

  uploadRechargePenetration(code: string, amount = 0): void {
    note('recharge penetration', code, amount);
  }

  uploadBrokenSituation(code: string, type: string): void {
    note('broken', code, type);
  }

  // To the service that counts what ads bring. The records name the player, so they are not logged.

  static gameBackendStatisticsPurchase(_record: object): void {
    note('purchase');
  }

  static gameBackendStatisticsCreateRole(_record: object): void {
    note('createrole');
  }

  static gameBackendStatisticsStartApp(_record: object): void {
    note('startapp');
  }
}

const note = (what: string, ...details: unknown[]): void => LogUtil.log('analytics', what, ...details);
