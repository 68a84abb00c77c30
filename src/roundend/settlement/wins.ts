import { RecordEnum } from '../../core/enums/RecordEnum';
import type { RoomCmd } from '../../net/messages';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';

const kinds: readonly number[] = [RecordEnum.HU, RecordEnum.ZIMO, RecordEnum.QIANG_GANG_HU];

/** Whether a hand was won, by the seat itself or at its cost. */
export const isWin = ({ scoreType }: RoomCmd.EventRecord): boolean => kinds.includes(scoreType);

/** The seat's largest win. One that was paid with a card may count 0, which is still more than any loss. */
export function bestWin({ isHu, eventRecord }: SeatDataWrapper): RoomCmd.EventRecord | undefined {
  const wins = isHu ? eventRecord.filter(isWin) : [];
  return wins.sort((a, b) => b.totalFan - a.totalFan)[0];
}
