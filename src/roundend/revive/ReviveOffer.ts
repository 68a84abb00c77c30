import { DataEnum } from '../../core/enums/DataEnum';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { SeatStateEnum } from '../../core/enums/SeatStateEnum';
import { RELIEF_GRACE } from '../../core/enums/shownTimes';
import type { UIEnum } from '../../core/enums/UIEnum';
import type { ViewOf } from '../../core/ui/views';
import { isValid, scenes } from '../../engine';
import { serverTime } from '../../net/serverTime';
import { OfferDialog } from './OfferDialog';

/** It says how many seconds there are for the offer, by one name or the other. */
export interface RevivePush {
  waitReviveTime?: number;
  leftTime?: number;
}

/**
 * What one push of the server offers a player without beans, with all dialogs that come of it. There is one at a time:
 * it ends with the next one, or when the seat waits no longer. Its dialogs then go without giving up.
 */
export class ReviveOffer {
  static current: ReviveOffer | null = null;

  /** By name; null while it is on its way, or has no countdown. */
  readonly #dialogs = new Map<UIEnum, OfferDialog | null>();

  /** When the push was sent, by `serverTime`. */
  readonly #begun: number;

  /** With the time at which the push was handed on. */
  constructor(
    private readonly push: RevivePush,
    private readonly time: number,
  ) {
    this.#begun = appContext.cmdRouter.sendTimeOf(push);
  }

  /** Seconds since the push was sent. */
  get age(): number {
    return (serverTime() - this.#begun) / 1000;
  }

  /** Seconds until the round goes on without the player: a device that has slept may show the offer late. */
  get #timeLeft(): number {
    const { waitReviveTime, leftTime = Infinity } = this.push;
    return (waitReviveTime ?? leftTime) + RELIEF_GRACE - this.age;
  }

  get isBusy(): boolean {
    return [...this.#dialogs.values()].some((dialog) => dialog && isValid(dialog) && dialog.isBusy);
  }

  /** The player has left the table, or a later record shows the seat playing on or out of the round. */
  get isOutdated(): boolean {
    if (scenes.current !== SceneEnum.ROOM) return true;
    const recorded = appContext.dataRep.getContainer(DataEnum.GAME_DATA_WRAPPER)?.timestamp ?? 0;
    const states = gameContext.gameDataHelper.getMineSeatData()?.seatState;
    return recorded > this.time && !states?.includes(SeatStateEnum.WAIT_RECHARGE);
  }

  begin(): void {
    ReviveOffer.current?.end();
    ReviveOffer.current = this;
  }

  /** Opens a dialog as a part of this offer. An offer that has ended, or is about to, opens nothing. */
  showUI<Name extends UIEnum>(name: Name, bind: (dialog: ViewOf<Name>) => void): void {
    if (ReviveOffer.current !== this || this.#timeLeft < 1) return;
    this.#dialogs.set(name, null);
    appContext.uiMgr.showUI(name, (dialog) => {
      if (ReviveOffer.current !== this) return;
      if (dialog instanceof OfferDialog) this.#dialogs.set(name, dialog);
      bind(dialog);
      if (dialog instanceof OfferDialog && dialog.waitTime > this.#timeLeft) {
        dialog.startCountdown(this.#timeLeft);
      }
    });
  }

  update(): void {
    if (this.isOutdated && !this.isBusy) this.end();
  }

  end(): void {
    ReviveOffer.current = null;
    for (const [name, dialog] of [...this.#dialogs].reverse()) {
      dialog?.stopCountdown();
      dialog?.bindCloseCallback(null);
      appContext.uiMgr.hideUI(name);
    }
  }
}

/** Who opens a dialog: an offer, or else the UI manager itself. */
export type Opener = Pick<ReviveOffer, 'showUI'>;

/** For a dialog of the offer that opens another one, which is to go with it. */
export const offerOpener = (): Opener => ReviveOffer.current ?? appContext.uiMgr;
