import type { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { DateUtil } from '../../core/util/DateUtil';
import { host } from '../../engine';
import { askUnseen } from '../../net/ask';
import type { OfferedPoint } from './OfferedPoint';

/** The dialog of an activity whose reward is earned by a video or a share, and what all of them report. */
export abstract class EarningDialog extends BaseUI {
  abstract readonly point: OfferedPoint;
  protected abstract readonly feature: UserBehaviorCodeEnum;

  /** When there was last something left of a day's rewards. */
  #lastLeft = host.now();

  override start(): void {
    super.start();
    this.schedule(() => this.#watchDate(), 10);
  }

  override onShow(): void {
    this.report(UserBehaviorTypeEnum.SHOW);
  }

  override onDisable(): void {
    this.report(UserBehaviorTypeEnum.HIDE);
  }

  /** Nothing is left for today. */
  protected get isUsedUp(): boolean {
    return false;
  }

  /** Shows the day's record anew. */
  protected askAgain(_ask = askUnseen): void {}

  protected report(what: UserBehaviorTypeEnum): void {
    appContext.statisticsMgr.sendUserBehavior(this.feature, what);
  }

  /** The player has asked for the video or the share. */
  protected reportEarning(): void {
    this.report(UserBehaviorTypeEnum.CLICK);
    this.point.tellHost(IncentiveOperateEnum.CLICK);
  }

  /**
   * When midnight passes over the open dialog, what was used up can be had again. The first request may get lost after a
   * night's sleep, or come before the server's own midnight.
   */
  #watchDate(): void {
    if (!this.isUsedUp) this.#lastLeft = host.now();
    else if (!DateUtil.isSameDay(this.#lastLeft) && appContext.loginManager.loginHallOk) this.askAgain();
  }
}
