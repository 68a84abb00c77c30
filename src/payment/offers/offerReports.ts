import type { QuibEventEnum, QuibGiftTypeEnum } from '../../core/analytics/QuibEventEnum';
import type { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import type { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';

/** Counts a step on the way to a purchase, for offers of this price and for all of the kind. */
export function countOffer(kind: QuibGiftTypeEnum, yuan: number, step: QuibEventEnum): void {
  const { statisticsMgr } = appContext;
  statisticsMgr.addQuibEvent(`${kind}_${yuan}_${step}`);
  statisticsMgr.addQuibEvent(`${kind}_${step}`);
}

/** What the player did with the offer of this price. */
export function reportOffer(offer: UserBehaviorCodeEnum, yuan: number, what: UserBehaviorTypeEnum): void {
  appContext.statisticsMgr.sendUserBehavior(`${offer}_${yuan}`, what);
}
