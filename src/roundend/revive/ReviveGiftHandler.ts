import type { UIEnum } from '../../core/enums/UIEnum';
import { RoomUtil } from '../../core/room/RoomUtil';
import type { BaseUI } from '../../core/ui/BaseUI';
import { isOk } from '../../net/ResultCode';
import { ReviveHandler } from './ReviveHandler';
import { askForPoint, offerRelief } from './roomRelief';

interface GiftOffer {
  reviveGiftData?: unknown;
  waitReviveTime?: number;
}

interface GiftDialog<Offer> extends BaseUI {
  bindData(offer: Offer, seconds: number): void;
}

/** What the relief takes off the time for the gifts, however long the player has looked at it. */
const RELIEF_SECONDS = 15;

/** Offers the free relief of the room first, and to those who leave it or have none left, gifts for money or diamonds. */
export abstract class ReviveGiftHandler<Offer extends GiftOffer> extends ReviveHandler<Offer> {
  protected abstract readonly view: UIEnum;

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
    appContext.uiMgr.showUI(this.view, (dialog: GiftDialog<Offer>) =>
      dialog.bindData(offer, waitReviveTime - passed),
    );
  }
}
