import { RoomUtil } from '../../core/room/RoomUtil';
import { isOk } from '../../net/ResultCode';
import { askForPoint, offerRelief } from '../relief/roomRelief';
import { ReviveHandler } from './ReviveHandler';

interface GiftOffer {
  reviveGiftData?: unknown;
  waitReviveTime?: number;
}

/** What the relief takes off the time for the gifts, however long the player has looked at it. */
const RELIEF_SECONDS = 15;

/** Offers the free relief of the room first, and to those who leave it or have none left, gifts for money or diamonds. */
export abstract class ReviveGiftHandler<Offer extends GiftOffer> extends ReviveHandler<Offer> {
  protected abstract showGifts(offer: Offer, seconds: number): void;

  protected offer(offer: Offer): void {
    const code = RoomUtil.getRoundBonusCode();
    if (code === null) {
      this.#openGifts(offer);
      return;
    }
    askForPoint(
      code,
      (points) => {
        const relief = points.find((point) => point.code === code);
        if (!relief || relief.leftCount <= 0) this.#openGifts(offer);
        else offerRelief(relief, () => this.#openGifts(offer, RELIEF_SECONDS));
      },
      (answer) => {
        if (!isOk(answer)) this.#openGifts(offer);
      },
    );
  }

  #openGifts(offer: Offer, passed = 0): void {
    const { reviveGiftData, waitReviveTime } = offer;
    if (!reviveGiftData || waitReviveTime === undefined) return;
    this.showGifts(offer, waitReviveTime - passed);
  }
}
