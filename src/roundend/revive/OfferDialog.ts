import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { serverTime } from '../../net/serverTime';

/**
 * An offer to a player without beans, which lasts so many seconds. They follow the clock as the server's do, also while
 * the page is hidden.
 */
export abstract class OfferDialog extends BaseUI {
  /** Seconds that are left. */
  waitTime = 0;

  /** When the time was last counted; null while no countdown runs. */
  #countedAt: number | null = null;

  /** Something is being bought or claimed: the dialog stays until that is over, whatever becomes of the offer. */
  get isBusy(): boolean {
    return isCheckingOrder();
  }

  /** Time stands still. */
  protected get isPaused(): boolean {
    return false;
  }

  protected get isTimeUp(): boolean {
    return this.waitTime <= 0;
  }

  /** Whole seconds. */
  protected abstract showTime(seconds: number): void;
  /** Called once. */
  protected abstract onTimeUp(): void;

  startCountdown(seconds: number): void {
    this.waitTime = Math.max(0, seconds);
    this.#countedAt = serverTime();
    this.showTime(Math.floor(this.waitTime));
  }

  /** A dialog may take a while to go, and its time must not run out meanwhile. */
  stopCountdown(): void {
    this.waitTime = 0;
    this.#countedAt = null;
  }

  override update(): void {
    if (this.#countedAt === null) return;
    this.countTime();
    this.showTime(Math.floor(this.waitTime));
    // What has come while the page was hidden may have decided the matter.
    if (!this.isTimeUp || this.isBusy || appContext.cmdRouter.hasUnread) return;
    this.stopCountdown();
    this.onTimeUp();
  }

  /** Also for the moment before a pause ends: no frame may have come since it began. */
  protected countTime(): void {
    if (this.#countedAt === null) return;
    const now = serverTime();
    if (!this.isPaused) this.waitTime = Math.max(0, this.waitTime - (now - this.#countedAt) / 1000);
    this.#countedAt = now;
  }
}

/** From a payment until the player has taken its goods or has cancelled the order. */
const isCheckingOrder = (): boolean =>
  [UIEnum.CHECK_ORDER_DIALOG, UIEnum.IOS_CHECK_ORDER_DIALOG].some((name) =>
    appContext.uiMgr.isDialogShow(name),
  );
