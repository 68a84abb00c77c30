import { LoadStatisticEnum } from '../../core/analytics/LoadStatisticEnum';
import { News } from '../../core/data/News';
import { storedFlag } from '../../core/data/storedFlag';
import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { RechargeLabelEnum } from '../../core/enums/RechargeLabelEnum';
import { RoomIdEnum } from '../../core/enums/RoomIdEnum';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { PlatformUtil } from '../../core/util/PlatformUtil';
import { StringExtension } from '../../core/util/StringExtension';
import { host, scenes } from '../../engine';
import { decodeExtra } from '../dispatchers/decodeExtra';
import type { RoomCmd } from '../messages';
import { type GateCmd, HallCmd, type UserCmd } from '../messages';
import { NetTaskHelper } from '../NetTaskHelper';
import { isOk } from '../ResultCode';
import { store, stored } from '../store';
import { BaseCmdHandler } from './BaseCmdHandler';
import { changeScene, isSceneChanging } from './sceneChange';

/** Brings the player into the hall, or a newcomer straight into the first round. */
export class HallLoginResultHandler extends BaseCmdHandler<HallCmd.HallLoginResult> {
  /** The game was opened from a friend's invitation. */
  isFriendShare = false;
  /** How the round ended that the server played while the player was away; told once. */
  msg = '';

  /** The answers of rooms, while a newcomer is on the way to the first table. */
  #firstRoom: News<RoomCmd.RoomLoginResult> | null = null;

  override update(dt: number): void {
    this.isFriendShare = Boolean(appContext.sdk.getPlatformTempData()?.inviteCode);
    if (isSceneChanging()) return;
    super.update(dt);
    this.#followFirstRoom();
  }

  handle(message: HallCmd.HallLoginResult | null): void {
    if (!message || !isOk(message)) return;
    this.#firstRoom = null;
    this.#keep(message);
    if (PlatformUtil.isNativeAndroid) {
      const enter = () => this.enterHall();
      appContext.antiAddictManager.refreshAddictionState(enter, enter, enter);
    } else if (this.#isFirstGame) this.#startFirstGame();
    else this.#enterWithConsent();
  }

  enterHall(): void {
    if (scenes.current === SceneEnum.HALL) {
      changeScene(SceneEnum.HALL, () => this.#showHall());
      return;
    }
    const { statisticsMgr } = appContext;
    statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_MAIN_SCENE);
    changeScene(SceneEnum.HALL, () => {
      this.#showHall();
      statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_MAIN_SCENE_SUCCESS);
    });
  }

  #keep({ user, extraData }: HallCmd.HallLoginResult): void {
    if (user) appContext.sdk.setStorageSync(LocalStorageEnum.NEW_USER_CONVERT_ROUND, user.roundCount);
    const extra = decodeExtra(HallCmd.HallLoginExtraData, extraData, 'decode hall login extra data');
    if (!extra) return;
    if (extra.unreceivedProps.length > 0) store(DataEnum.LOGIN_UNRECEIVED_PROPS, extra.unreceivedProps);
    if (extra.gameTrusteeshipWinLoseMessage) this.msg = extra.gameTrusteeshipWinLoseMessage;
  }

  get #isFirstGame(): boolean {
    const gate = stored<GateCmd.GateLoginResult>(LoginDataKey.GATE_LOGIN_RESULT);
    const user = stored<UserCmd.User>(DataEnum.USER);
    const config = appContext.configMgr.getRemoteGameConfigData();
    return (
      gate?.activeLabel === RechargeLabelEnum.NEW_USER &&
      !this.isFriendShare &&
      user?.roundCount === 0 &&
      config?.newComerGiftSwitch === false
    );
  }

  /** Once the room is chosen, the login to it follows by itself. */
  #startFirstGame(): void {
    this.#firstRoom = new News(LoginDataKey.ROOM_LOGIN_RESULT, host.now());
    appContext.networkManager.send(
      appContext.cmdBuilder.createChooseRoom(RoomIdEnum.SIX_HONG_ZHONG_XIN_SHOU),
    );
    NetTaskHelper.executeNetTask<HallCmd.ChooseRoomResult>(
      DataEnum.CHOOSE_ROOM_RESULT,
      null,
      (reply) => {
        if (isOk(reply)) return;
        this.#firstRoom = null;
        this.#enterWithConsent();
      },
      false,
    );
  }

  /** A room that refuses the player leads back to the hall's server, with no new login to it. */
  #followFirstRoom(): void {
    const room = this.#firstRoom;
    if (!room || !appContext.loginManager.loginHallOk || !room.arrived()) return;
    this.#firstRoom = null;
    if (!isOk(room.value)) this.#enterWithConsent();
  }

  #enterWithConsent(): void {
    const { sdk, uiMgr } = appContext;
    if (!PlatformUtil.isQQH5Platform || storedFlag(LocalStorageEnum.AGREE_POLICY)) {
      this.enterHall();
      return;
    }
    // The dialog opens the hall once the player has agreed. Until then no other scene may take its place.
    changeScene(scenes.current, () => uiMgr.showUI(UIEnum.USER_AGREEMENT_AND_PRIVACY_DIALOG));
    sdk.setStorageSync(LocalStorageEnum.AGREE_POLICY, false);
  }

  #showHall(): void {
    const { statisticsMgr, uiMgr } = appContext;
    uiMgr.clearPanel();
    uiMgr.showUI(UIEnum.HALL_PANEL, (hall) => hall.whenStaying(() => this.#tellResult()));
    statisticsMgr.newUserEventWithLoadMode(LoadStatisticEnum.LOAD_HALL);
  }

  #tellResult(): void {
    const { statisticsMgr, uiMgr } = appContext;
    if (!StringExtension.validString(this.msg)) return;
    statisticsMgr.sendEvent('输赢提示面板_显示成功', null);
    uiMgr.showConfirmTip('提示', this.msg, () => statisticsMgr.sendEvent('输赢提示面板_点击确认', null));
    this.msg = '';
  }
}
