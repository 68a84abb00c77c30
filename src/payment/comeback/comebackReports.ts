/*
 * Turns a comeback offer into the texts and calls of the reports, so that the dialog and its items
 * word them alike. Every function takes a ComebackOffer and keeps no state.
 */
import { UserBehaviorCodeEnum } from '../../core/analytics/UserBehaviorCodeEnum';
import type { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { RoomUtil } from '../../core/room/RoomUtil';
import type { RechargeCmd } from '../../net/messages';
import { reportOffer } from '../offers/offerReports';
import { yuanOf } from '../offers/yuanOf';

/** A comeback offer as the reports name it. */
export interface ComebackOffer {
  recharge: RechargeCmd.Recharge | null;
  /** Its worth as a multiple of its price. */
  percent: number;
}

/** 1.1 is 110, not 110.00000000000001. */
export const percentOf = (multiple: number): number => Number((multiple * 100).toFixed(6));

/**
 * A percent of 2 gives 200%, then the price and the level, joined by underscores. The room text
 * goes in front with no separator of its own.
 */
export function detailOf({ recharge, percent }: ComebackOffer): { comback: string } {
  const offer = `${percentOf(percent)}%_${yuanOf(recharge)}元`;
  return { comback: `${RoomUtil.getCurrentRoomStr()}${offer}_${LoadStatics.activeLabel}级` };
}

export function reportComeback({ recharge }: ComebackOffer, what: UserBehaviorTypeEnum): void {
  reportOffer(UserBehaviorCodeEnum.COME_BACK, yuanOf(recharge), what);
}

/**
 * The step lands inside the event name, so renaming one starts a new event.
 */
export function reportComebackStep({ recharge }: ComebackOffer, step: 'show' | 'click_buy' | 'close'): void {
  appContext.statisticsMgr.addQuibIndividualBehavior(`comeback_dialog_${step}_${yuanOf(recharge)}`);
}
