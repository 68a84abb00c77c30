import type { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { DateUtil } from '../../core/util/DateUtil';
import { host } from '../../engine';
import type { OfferedPoint } from './OfferedPoint';

/** The dialog of an activity whose reward is earned by a video or a share, and what all of them report. */
export abstract class EarningDialog extends BaseUI {
  abstract readonly point: OfferedPoint;
  protected abstract readonly feature: UserBehaviorCodeEnum;

  #day = host.now();

  override start(): void {
    super.start();
    this.schedule(() => this.#watchDate(), 1);
  }

  override onShow(): void {
    this.report(UserBehaviorTypeEnum.SHOW);
  }

  override onDisable(): void {
    this.report(UserBehaviorTypeEnum.HIDE);
  }

  /** Midnight has passed over the open dialog: what was used up yesterday can be had again. */
  protected askAgain(): void {}

  protected report(what: UserBehaviorTypeEnum): void {
    appContext.statisticsMgr.sendUserBehavior(this.feature, what);
  }

  /** The player has asked for the video or the share. */
  protected reportEarning(): void {
    this.report(UserBehaviorTypeEnum.CLICK);
    this.point.tellHost(IncentiveOperateEnum.CLICK);
  }

  /** After a night's sleep the device has to log in first. */
  #watchDate(): void {
    if (DateUtil.isSameDay(this.#day) || !appContext.loginManager.loginHallOk) return;
    this.#day = host.now();
    this.askAgain();
  }
}
