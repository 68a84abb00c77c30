import { type QuibEventEnum, QuibGiftTypeEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import type { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import type { RechargeCmd } from '../../net/messages';

/** Counts what happens to a revive gift, in all and for this one. */
export function reportRevive(event: QuibEventEnum, recharge: RechargeCmd.Recharge | null): void {
  const { statisticsMgr } = appContext;
  if (recharge) statisticsMgr.addQuibEvent(`${QuibGiftTypeEnum.REVIVE}_${recharge.code}_${event}`);
  statisticsMgr.addQuibEvent(`${QuibGiftTypeEnum.REVIVE}_${event}`);
}

/** Prices are sent in fen. */
export const yuanOf = (recharge: RechargeCmd.Recharge | null): number => (recharge?.price ?? 0) / 100;

export function reportReviveBehaviour(type: UserBehaviorTypeEnum, yuan: number): void {
  appContext.statisticsMgr.sendUserBehavior(`${UserBehaviorCodeEnum.RELIVE}_${yuan}`, type);
}
