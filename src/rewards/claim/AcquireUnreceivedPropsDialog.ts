import { AudioEnum } from '../../core/enums/AudioEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { BaseItemList } from '../../core/ui/list/BaseItemList';
import { type Button, contain, type Effect, type Node, sizeOf } from '../../engine';
import type { UnreceivedCmd, UserCmd } from '../../net/messages';
import { BannerManager } from '../ads/BannerManager';
import { celebrate } from './celebrate';
import { claimGrant } from './claimGrant';
import { mergeProps } from './mergeProps';
import { AUTO_CONFIRM } from './QueueDialogWrapper';

type Grant = UnreceivedCmd.UnreceivedProps;
type Run = () => void;

const COLUMNS = 5;
const ROW_HEIGHT = 200;

/**
 * "恭喜获得": shows what the player has been granted and takes it from the server when the player confirms.
 *
 * Most rewards come here through `queueDialogHelper`, one after the other.
 */
export class AcquireUnreceivedPropsDialog extends BaseUI {
  rewardList!: BaseItemList<UserCmd.Props>;
  /** The room for the list; it grows with the rows. */
  rewardListTran!: Node;
  /** Plays once, and then the other one for as long as the dialog is open. */
  popupAni1!: Effect;
  popupAni2!: Effect;
  /** The whole background. */
  button!: Button;
  bannerNode!: Node;
  receiveBtnNode!: Node;

  unreceivedProps: Grant | null = null;
  onConfirmCallback: Run | null = null;
  autoConfirm = AUTO_CONFIRM;
  /** The player has the goods already. */
  isHzCard = false;

  /** What is being taken now: a second press does nothing. */
  #claimed: Grant | null = null;

  /** `onConfirm` is called once the player has confirmed, also when the goods could not be taken. */
  bindData(grant: Grant | null, onConfirm: Run | null = null, autoConfirm = AUTO_CONFIRM): void {
    this.isHzCard = false;
    this.#bind(grant, onConfirm, autoConfirm);
  }

  /** For a red-dragon card that the player has already been given. */
  bindHzCardProps(
    grant: Grant | null,
    onConfirm: Run | null = null,
    isHzCard = false,
    autoConfirm = AUTO_CONFIRM,
  ): void {
    this.isHzCard = isHzCard;
    this.#bind(grant, onConfirm, autoConfirm);
  }

  onButtonConfirm(): void {
    const { unreceivedProps: grant, onConfirmCallback: onConfirm } = this;
    if (!grant) {
      this.#hide();
      return;
    }
    if (this.#claimed === grant) return;
    this.#claimed = grant;
    appContext.statisticsMgr.addQuibIndividualBehavior('acquire_unreceivedProps_dialog_click_confirm');
    const finish = () => {
      // Somebody may have put another reward here meanwhile.
      if (this.unreceivedProps === grant) this.#hide();
      if (onConfirm) contain('callback of a reward', onConfirm);
    };
    if (this.isHzCard) finish();
    else claimGrant(grant, finish);
  }

  /** A background that shrinks when it is pressed would show what lies behind it. */
  override start(): void {
    super.start();
    this.button.pressScale = 1;
  }

  override onEnable(): void {
    appContext.statisticsMgr.sendEvent('恭喜获得_界面显示');
  }

  override onDisable(): void {
    BannerManager.hideBannerAd();
    appContext.listenerMgr.trigger(ListenerEnum.GOLDEN_EGG_FLY);
    appContext.statisticsMgr.sendEvent('恭喜获得_界面关闭');
  }

  override onHide(): void {
    BannerManager.hideBannerAd();
  }

  override onResume(): void {
    if (hasBanner()) BannerManager.showBannerAd(this.bannerNode.y);
  }

  override onClose(): void {
    this.onConfirmCallback = null;
    const onClose = this.closeCallback;
    this.closeCallback = null;
    if (onClose) contain('close callback of a reward', onClose);
    appContext.statisticsMgr.addQuibIndividualBehavior('acquire_unreceivedProps_dialog_close');
  }

  #bind(grant: Grant | null, onConfirm: Run | null, autoConfirm: number): void {
    this.autoConfirm = autoConfirm;
    this.#chooseButton();
    appContext.audioManager.setAudioWityEnum(AudioEnum.GOLD_BEAN);
    celebrate(this);
    this.onConfirmCallback = onConfirm;
    this.unreceivedProps = grant;
    if (!grant) return;
    // The recharge server leaves out what is empty.
    const props = grant.props?.length ? grant.props : (grant.propsList ?? []);
    this.rewardList.refreshList(mergeProps(props));
    sizeOf(this.rewardListTran).height = ROW_HEIGHT * Math.ceil(props.length / COLUMNS);
    appContext.statisticsMgr.addQuibIndividualBehavior('acquire_unreceivedProps_dialog_show');
  }

  /** Above a banner there is no room for the button: a touch anywhere will do, and so will a little time. */
  #chooseButton(): void {
    const isCovered = hasBanner();
    this.button.interactable = isCovered;
    this.receiveBtnNode.active = !isCovered;
    this.unscheduleAll();
    if (!isCovered) return;
    BannerManager.showBannerAd(this.bannerNode.y);
    this.scheduleOnce(() => this.onButtonConfirm(), this.autoConfirm);
  }

  #hide(): void {
    appContext.uiMgr.hideUI(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, this);
  }
}

const hasBanner = (): boolean => Boolean(appContext.configMgr.getRemoteGameConfigData()?.bannerOpen);

declare global {
  interface Views {
    AcquireUnreceivedPropsDialog: AcquireUnreceivedPropsDialog;
  }
}
