import { contain } from '../../engine/errors';
import type { UserCmd } from '../../net/messages';
import { DataEnum } from '../enums/DataEnum';
import { RechargeLabelEnum } from '../enums/RechargeLabelEnum';
import { LoadStatics } from '../LoadStatics';
import { LogUtil } from '../log/LogUtil';
import { RoomUtil } from '../room/RoomUtil';
import { wechat } from '../util/wechat';
import { QueuedReports } from './QueuedReports';
import { QuibEventEnum, type WxdataPerfMonitorEnum } from './QuibEventEnum';

/** What goes along with an event. */
export type EventParams = Record<string, unknown> | null;

/**
 * Everything that is reported about what players see and do. Reporting never holds up play: all operations
 * return at once and tell nothing.
 *
 * Named events go to the host's analytics, which only WeChat has. Reports to our own backend, in batches and at
 * once, are in the classes that this one derives from.
 */
export class StatisticsManager extends QueuedReports {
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
}
