import { UIEnum } from '../../core/enums/UIEnum';
import type { Button } from '../../engine';
import type { UnreceivedCmd, UserCmd } from '../../net/messages';
import { BannerManager } from '../ads/BannerManager';
import { claimGrant } from './claimGrant';
import { GrantDialog } from './GrantDialog';
import { mergeProps } from './mergeProps';
import { AUTO_CONFIRM } from './QueueDialogWrapper';

type Grant = UnreceivedCmd.UnreceivedProps;
type Run = () => void;

/** "恭喜获得". Most rewards come here through `queueDialogHelper`, one after the other. */
export class AcquireUnreceivedPropsDialog extends GrantDialog {
  /** The whole background. */
  button!: Button;

  /** The player has the goods already. */
  isHzCard = false;

  /** The next reward waits for this one, and the dialog that has granted it may wait for that. */
  override staysOnTop = true;

  protected readonly view = UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG;

  /** `onConfirm` is called once the player has confirmed, also when the goods could not be taken. */
  bindData(grant: Grant | null, onConfirm: Run | null = null, autoConfirm = AUTO_CONFIRM): void {
    this.bindHzCardProps(grant, onConfirm, false, autoConfirm);
  }

  /** For a red-dragon card that the player has already been given. */
  bindHzCardProps(
    grant: Grant | null,
    onConfirm: Run | null = null,
    isHzCard = false,
    autoConfirm = AUTO_CONFIRM,
  ): void {
    this.isHzCard = isHzCard;
    // Where a banner leaves no room for the button, a touch anywhere will do.
    this.button.interactable = this.hasBanner;
    this.showGrant(grant, onConfirm, autoConfirm);
  }

  /** A background that shrinks when it is pressed would show what lies behind it. */
  override start(): void {
    super.start();
    this.button.pressScale = 1;
  }

  override onHide(): void {
    BannerManager.hideBannerAd();
  }

  override onResume(): void {
    if (this.hasBanner) BannerManager.showBannerAd(this.bannerNode.y);
  }

  protected cellsOf(props: readonly UserCmd.Props[]): UserCmd.Props[] {
    return mergeProps(props);
  }

  protected take(grant: Grant, finish: Run): void {
    if (this.isHzCard) finish();
    else claimGrant(grant, finish);
  }
}

declare global {
  interface Views {
    AcquireUnreceivedPropsDialog: AcquireUnreceivedPropsDialog;
  }
}
