import { roomTable } from '../../core/enums/roomTable';
import { RELIEF_GRACE } from '../../core/enums/shownTimes';
import { RoomUtil } from '../../core/room/RoomUtil';
import { askForPoint, offerRelief } from '../relief/roomRelief';
import { ReviveHandler } from './ReviveHandler';
import type { ReviveOffer } from './ReviveOffer';

interface GiftPush {
  reviveGiftData?: unknown;
  waitReviveTime?: number;
}

/** What the relief takes off the time for the gifts. */
const RELIEF_SECONDS = 15;

/** The server may answer with the relief of another level than the one that was asked for. */
const reliefCodes = new Set<unknown>(Object.values(roomTable).map((room) => room?.roundBonusCode));

/** Offers the free relief of the room first, and to those who leave it or have none left, gifts for money or diamonds. */
export abstract class ReviveGiftHandler<Push extends GiftPush> extends ReviveHandler<Push> {
  protected abstract showGifts(push: Push, seconds: number, offer: ReviveOffer): void;

  protected present(push: Push, offer: ReviveOffer): void {
    const openGifts = (counted = 0) => {
      if (!push.reviveGiftData || push.waitReviveTime === undefined) return;
      this.showGifts(push, secondsLeft(push.waitReviveTime, counted, offer.age), offer);
    };
    const code = RoomUtil.getRoundBonusCode();
    if (code === null) {
      openGifts();
      return;
    }
    askForPoint(
      code,
      (points) => {
        const relief = points.find((point) => reliefCodes.has(point.code));
        if (!relief || relief.leftCount <= 0) openGifts();
        else offerRelief(relief, () => openGifts(RELIEF_SECONDS), null, offer);
      },
      openGifts,
    );
  }
}

/** An offer that was renewed late has less time than the relief counts for: then the gifts get what is really left. */
function secondsLeft(total: number, counted: number, passed: number): number {
  return total > counted ? total - Math.max(counted, passed - RELIEF_GRACE) : total - passed;
}
