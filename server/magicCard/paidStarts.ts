import type { Who } from '../requests';
import { MAGIC_CARD, owns } from '../rewards/lastingGoods';
import { privilegesOf } from '../rewards/privileges';

const PURPOSE = 'month card start';

/** Of the month card's starts with a red dragon, today. */
export const freeStartsLeft = (who: Who): number =>
  Math.max(0, privilegesOf(who).freeStarts - who.server.dayCounts.get(who.account, PURPOSE));

export const hasPaidStart = (who: Who): boolean => owns(who, MAGIC_CARD) || freeStartsLeft(who) > 0;

/** Whether a card pays for a start with a red dragon: the magic card always, the month card with one of today's. */
export function usePaidStart(who: Who): boolean {
  if (owns(who, MAGIC_CARD)) return true;
  if (freeStartsLeft(who) === 0) return false;
  who.server.dayCounts.add(who.account, PURPOSE);
  return true;
}
