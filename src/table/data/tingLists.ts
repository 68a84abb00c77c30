import { ServerGameState } from '../../core/enums/ServerGameState';
import { LogUtil } from '../../core/log/LogUtil';
import type { SeatDataWrapper } from './SeatDataWrapper';

/**
 * Works out what the own hand waits for, from the server's list of discards that leave it ready. A hand of
 * 3n + 2 tiles has to discard; one of 3n + 1 waits, and the list has one entry.
 */
export function setTingLists(seat: SeatDataWrapper, state: number): void {
  if (state < ServerGameState.ROUNDING) return;
  const choices = seat.serverTingData;
  const afterFirst = choices[0]?.tingCard ?? [];
  if (seat.hasDrawn) {
    seat.discardTingList = [...choices];
    const drawn = seat.heldCards.at(-1);
    const afterLast = choices.find(({ discardCard }) => discardCard === drawn)?.tingCard;
    seat.tingList = afterLast?.length ? afterLast : afterFirst;
  } else if (seat.heldCount % 3 === 1) {
    seat.tingList = [...afterFirst];
  }
  LogUtil.log('调试座位', seat.num, '聼牌', seat.tingList);
}
