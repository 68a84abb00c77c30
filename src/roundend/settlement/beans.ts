import type { RoomCmd } from '../../net/messages';

/** What these score events have brought the seat that they belong to, or cost it. */
export const beansOf = (records: readonly RoomCmd.EventRecord[]): number =>
  records.flatMap(({ settlementRecord }) => settlementRecord).reduce((sum, { score }) => sum + score, 0);
