import { AudioEnum } from '../../core/enums/AudioEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import type { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { BaseItemList } from '../../core/ui/list/BaseItemList';
import { contain, type Effect, type Node, sizeOf } from '../../engine';
import type { UnreceivedCmd, UserCmd } from '../../net/messages';
import { BannerManager } from '../ads/BannerManager';
import { holdsBeans } from './beansIn';
import { celebrate } from './celebrate';
import { AUTO_CONFIRM } from './QueueDialogWrapper';

type Grant = UnreceivedCmd.UnreceivedProps;
type Run = () => void;

const COLUMNS = 5;
const ROW_HEIGHT = 200;

/** Shows what the player has been granted and takes it from the server when the player confirms. */
export abstract class GrantDialog extends BaseUI {
  rewardList!: BaseItemList<UserCmd.Props>;
  /** The room for the list; it grows with the rows. */
  rewardListTran!: Node;
  /** Plays once, and then the other one for as long as the dialog is open. */
  popupAni1!: Effect;
  popupAni2!: Effect;
  bannerNode!: Node;
  receiveBtnNode!: Node;

  unreceivedProps: Grant | null = null;
  onConfirmCallback: Run | null = null;
  autoConfirm = AUTO_CONFIRM;

  /** What is being taken now: a second press does nothing. */
  #claimed: Grant | null = null;
  #bringsBeans = false;

  protected abstract readonly view: UIEnum;

  /** What the cells show of the granted props. */
  protected abstract cellsOf(props: readonly UserCmd.Props[]): UserCmd.Props[];

  /** Calls `finish` in any case. */
  protected abstract take(grant: Grant, finish: Run): void;

  onButtonConfirm(): void {
    const { unreceivedProps: grant, onConfirmCallback: onConfirm } = this;
    if (!grant) {
      this.#hide();
      return;
    }
    if (this.#claimed === grant) return;
    this.#claimed = grant;
    appContext.statisticsMgr.addQuibIndividualBehavior('acquire_unreceivedProps_dialog_click_confirm');
    this.take(grant, () => {
      // What this closes goes first, below this dialog, where nobody sees it again.
      if (onConfirm) contain('callback of a reward', onConfirm);
      // Somebody may have put another reward here meanwhile.
      if (this.unreceivedProps === grant) this.#hide();
    });
  }

  override onEnable(): void {
    appContext.statisticsMgr.sendEvent('恭喜获得_界面显示');
  }

  override onDisable(): void {
    BannerManager.hideBannerAd();
    if (this.#bringsBeans) appContext.listenerMgr.trigger(ListenerEnum.GOLDEN_EGG_FLY);
    appContext.statisticsMgr.sendEvent('恭喜获得_界面关闭');
  }

  override onClose(): void {
    this.onConfirmCallback = null;
    contain('close callback of a reward', () => this.runCloseCallback());
    appContext.statisticsMgr.addQuibIndividualBehavior('acquire_unreceivedProps_dialog_close');
  }

  protected get hasBanner(): boolean {
    return Boolean(appContext.configMgr.getRemoteGameConfigData()?.bannerOpen);
  }

  protected showGrant(grant: Grant | null, onConfirm: Run | null, autoConfirm: number): void {
    this.autoConfirm = autoConfirm;
    this.#chooseButton();
    appContext.audioManager.setAudioWityEnum(AudioEnum.GOLD_BEAN);
    celebrate(this);
    this.onConfirmCallback = onConfirm;
    this.unreceivedProps = grant;
    if (!grant) return;
    // The recharge server leaves out what is empty.
    const props = grant.props?.length ? grant.props : (grant.propsList ?? []);
    const cells = this.cellsOf(props);
    this.#bringsBeans = holdsBeans(cells);
    this.rewardList.refreshList(cells);
    sizeOf(this.rewardListTran).height = ROW_HEIGHT * Math.ceil(props.length / COLUMNS);
    appContext.statisticsMgr.addQuibIndividualBehavior('acquire_unreceivedProps_dialog_show');
  }

  /** Above a banner there is no room for the button: a little time will do. */
  #chooseButton(): void {
    this.receiveBtnNode.active = !this.hasBanner;
    this.unscheduleAll();
    if (!this.hasBanner) return;
    BannerManager.showBannerAd(this.bannerNode.y);
    this.scheduleOnce(() => this.onButtonConfirm(), this.autoConfirm);
  }

  #hide(): void {
    appContext.uiMgr.hideUI(this.view, this);
  }
}
