import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { InputListenerEnum } from '../../core/enums/InputListenerEnum';
import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { RoomIdEnum } from '../../core/enums/RoomIdEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { RoomUtil } from '../../core/room/RoomUtil';
import { isOnTop } from '../../core/ui/onTop';
import { type Animation, input, type Node } from '../../engine';
import { askUnseen } from '../../net/ask';
import type { BonusCmd, HallCmd, UserCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';
import { stored } from '../../net/store';
import { askForRewards } from '../../rewards/claim/askForRewards';
import { HallPopUps } from '../popUps/HallPopUps';
import { preloadTable } from './preloadTable';
import { reportStartupTime } from './reportStartupTime';
import { showKickOutMessage } from './showKickOutMessage';

/** Seconds that the hall takes to leave. */
const WAY_OUT = 0.5;
/** Seconds between two toasts of one failure, or the second would hide the first. */
const READING_TIME = 1.2;

/**
 * The front door of the game: ways to a table, and to everything else. Each login to the hall opens a new one.
 */
export class HallPanel extends HallPopUps {
  firstRechargeGiftNode: Node | null = null;
  combackNode: Node | null = null;
  animation!: Animation;
  friendNodes: Node[] = [];
  /** Two groups of ways to play, of which one shows. */
  withRankMode!: Node;
  noRankMode!: Node;
  /** Folds out. */
  otherMode: Node | null = null;

  /** The server tells them anew when its midnight has passed over the hall. */
  readonly #labels = new News<UserCmd.PushUserLabel>(DataEnum.PUSH_USER_LABEL);

  override onLoad(): void {
    // Those of a round are no news here.
    this.#labels.arrived();
    this.reportStartupTime();
    appContext.statisticsMgr.newUserEventWithLoadMode('大厅界面_显示成功');
  }

  override onEnable(): void {
    const { listenerMgr } = appContext;
    listenerMgr.add(InputListenerEnum.HALL_FIRST_RECHARGE_SUCCESS, this, this.displayFirstRechargeGift);
    listenerMgr.add(InputListenerEnum.HALL_COMEBACK_SUCCESS, this, this.displayComebackGift);
  }

  override onDisable(): void {
    // A covered hall's timers wait for its return.
    this.unschedule(tellNoRooms);
    appContext.listenerMgr.removeAll(this);
  }

  override start(): void {
    super.start();
    this.hallPopUI();
    this.displayFirstRechargeGift();
    this.checkUnreceiveProps();
    this.preLoadGame();
    this.refreshRedDotData();
    this.displayComebackGift();
    this.displayRankModeBtn();
  }

  override update(_dt: number): void {
    // The tiles of the first table are made here one by one, so that it opens without a halt.
    appContext.cardPool?.loadCardPrefab();
    // The configuration may come later than the hall.
    this.displayFriendRoomBtn();
    this.#followDay();
  }

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_show');
    appContext.statisticsMgr.addQuibEvent('enter_hall');
    appContext.listenerMgr.trigger(ListenerEnum.BROADCAST, '本游戏禁止赌博，一经发现立即封停账号！');
    this.animation.play('HallIn');
  }

  override onResume(): void {
    this.animation.play('HallIn');
  }

  override onHide(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_hide');
  }

  override exitAnim(): number {
    this.animation.play('HallOut');
    appContext.listenerMgr.trigger(ListenerEnum.END_BROADCAST);
    return WAY_OUT;
  }

  // On entry

  hallPopUI(): void {
    this.checkShowKickOutTip();
    if (LoadStatics.isRoomReturnHall) this.roomReturnHallPop();
    else this.hallPop();
    LoadStatics.isRoomReturnHall = false;
  }

  checkShowKickOutTip(): void {
    showKickOutMessage();
  }

  checkUnreceiveProps(): void {
    this.whenStaying(() => askForRewards(askUnseen));
  }

  preLoadGame(): void {
    preloadTable();
  }

  /** Nobody waits for the answer: the red dots look for it. */
  refreshRedDotData(): void {
    appContext.networkManager.send(appContext.cmdBuilder.createRefreshUserAccessibleInfo());
  }

  displayComebackGift(): void {
    if (!this.combackNode) return;
    const gift = stored<BonusCmd.PushComeBackGiftInfo>(DataEnum.PUSH_COME_BACK_GIFT_INFO);
    this.combackNode.active = Boolean(gift?.showIcon) && !appContext.configHelper.getGiftCheck();
  }

  /** Its entry stays as the layout has it. */
  displayFirstRechargeGift(): void {}

  displayFriendRoomBtn(): void {
    const isOn = appContext.configMgr.getRemoteGameConfigData()?.friendModeSwitch ?? false;
    const isOpen = isOn && !appContext.configHelper.getCheck();
    for (const node of this.friendNodes) node.active = isOpen;
  }

  displayRankModeBtn(): void {
    const isRanked = appContext.configHelper.getRankModeSwitch();
    this.withRankMode.active = isRanked;
    this.noRankMode.active = !isRanked;
  }

  reportStartupTime(): void {
    reportStartupTime();
  }

  // Ways to a table

  clickXueLiuMode(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_click_xue_liu');
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.HALL_HONG_ZHONG_XUE_LIU_CLICK);
    this.#chooseMode(GameModeEnum.XUE_LIU_CHENG_HE);
  }

  clickLiuZhangHongZhongMode(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_click_liu_hong_zhong');
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.HALL_HONG_ZHONG_XUE_LIU_LIU_CLICK);
    this.#chooseMode(GameModeEnum.LIU_GE_HONG_ZHONG);
  }

  clickWuHongZhongMode(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_click_wu_hong_zhong');
    appContext.statisticsMgr.sendEvent(HallStatisticEnum.HALL_HONG_ZHONG_XUE_LIU_WU_CLICK);
    this.#chooseMode(GameModeEnum.WU_HONG_ZHONG);
  }

  onClickQuickStartGame(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_click_quick_start');
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_QUICK_START_CLICK);
    RoomUtil.quickStart();
  }

  /** Opens a table of the player's own. Once the server has one, the login to it follows by itself. */
  clickFriendMode(): void {
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_FRIEND_MODE_CLICK);
    appContext.networkManager.send(appContext.cmdBuilder.createChooseRoom(RoomIdEnum.FRIEND_FIELD));
    NetTaskHelper.executeNetTask<HallCmd.ChooseRoomResult>(
      DataEnum.CHOOSE_ROOM_RESULT,
      null,
      (reply) => {
        if (!isOk(reply) && reply?.result?.msg) appContext.uiMgr.showToast(reply.result.msg);
      },
      false,
    );
  }

  clickEnterFriendRoom(): void {
    appContext.uiMgr.showUI(UIEnum.JOIN_FRIEND_ROOM_DIALOG);
  }

  clickOtherMode(): void {
    if (this.otherMode) this.otherMode.active = !this.otherMode.active;
  }

  /** All that the hall shows is of one day. With the next one it opens anew, as soon as that disturbs nobody. */
  #followDay(): void {
    const { loginManager } = appContext;
    const isIdle = loginManager.loginHallOk && isOnTop(this.node) && !input.isTouched;
    if (isIdle && this.#labels.arrived()) loginManager.startHallLogin();
  }

  /** The answer brings the rooms of the mode; without them there is nothing to choose from. */
  #chooseMode(mode: GameModeEnum): void {
    appContext.networkManager.send(appContext.cmdBuilder.createChoosePlayMode(mode));
    NetTaskHelper.executeNetTask<HallCmd.ChoosePlayModeResult>(
      DataEnum.CHOOSE_PLAY_MODE_RESULT,
      () => appContext.uiMgr.showUI(UIEnum.CHOOSE_ROOM),
      (reply) => {
        if (isOk(reply)) this.unschedule(tellNoRooms);
        else this.scheduleOnce(tellNoRooms, READING_TIME);
      },
    );
  }
}

const tellNoRooms = (): void => appContext.uiMgr.showToast('获取房间数据失败');

declare global {
  interface Views {
    HallPanel: HallPanel;
  }
}
