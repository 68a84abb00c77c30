import { buildSettings } from '../buildSettings';

/** Whether giving up leads to the small settlement, by play mode. */
export interface SmallSettlementSwitch {
  liuHongZhongSwitch?: boolean;
  siHongZhongSwitch?: boolean;
  wuHongZhongSwitch?: boolean;
  boxSwitch?: boolean;
}

/** How a room hints at tiles that make the hand ready. */
export interface ClientRoomConfig {
  id: number | string;
  tingHint?: boolean;
  /** The hint's button flames when more tiles than this would win, … */
  tingFlameCount?: number;
  /** … or when the best hand is worth more than this. */
  tingFlameFan?: number;
}

/** When an interstitial ad may show on return from the background. */
export interface InterstitialPop {
  switch?: boolean;
  /** Seconds since the game was opened. */
  loginTime?: number;
  /** The same for new players. */
  newUserTime?: number;
  /** Seconds in the background. */
  switchBackstage?: number;
  id?: string;
}

export interface WorthlessUser {
  switch?: boolean;
  id?: string;
}

/** From where on a discard that leaves the hand ready is marked. */
export interface RoomTingConfig {
  tingLargeFlowerCount?: number;
  tingMultipleCount?: number;
}

/**
 * The feature switches, with what holds until the file server has answered. The downloaded document replaces them
 * one by one; it may hold more keys than stand here, which then are on the record too.
 *
 * Lists of user labels hold values of `RechargeLabelEnum`. Ad units are settings of the deployment.
 */
export class RemoteGameConfigData {
  /** The file server has not answered yet. */
  isPending = true;

  // What else to download.
  shareConfigVersion = '';
  noticeConfigVersion = '';
  navigateConfigVersion = '';
  userPopConfigVersion = '';
  /** Hot-fix scripts to run. */
  evalConfigVersion: string[] = [];

  // The hall.
  friendModeSwitch = false;
  vipSwitch = false;
  propCenterSwitch = false;
  newComerGiftSwitch = true;
  newComerGiftTextureSwitch = false;
  /** Seconds until the newcomer gift is taken by itself. */
  newComerGiftAutoConfirm = 5;
  newComerGiftAcquirePropsAutoConfirm = 5;
  newComerCheckInSwitch: boolean | null = null;
  exportDailyWalfareSwitch = true;
  newDailyWalfareSwitch = true;
  seasonUpdateEnterRankSwitch = false;
  newIconsSwitch?: boolean;
  rechargeTip = '';

  // The table.
  rooms: ClientRoomConfig[] = [];
  roomTingConfig: RoomTingConfig | null = { tingLargeFlowerCount: 0, tingMultipleCount: 0 };
  /** 2 for the table drawn flat. */
  playEnterRoom = 1;
  roundTaskSwitch = false;
  enableVibrateShort = false;
  frameRateLimit = true;

  // The round's end.
  smallSettlementSwitch: SmallSettlementSwitch = {
    liuHongZhongSwitch: false,
    siHongZhongSwitch: false,
    wuHongZhongSwitch: false,
    boxSwitch: false,
  };
  /** User labels that are asked once more before they give up. */
  reviveGiveUpSwitch: number[] = [];
  /** Seconds. */
  reviveCardCountDown = 20;
  quickStartSwitch = false;
  newAcqRoundTaskAwardSwitch = false;
  newLuckyCritSwitch = false;
  propsVideoCardSwitch = false;
  /** User labels that are offered props around the red-dragon start. */
  hzCardShowPropsSwitch: number[] = [];
  /** Rounds after which the warm tip shows. */
  warmTipSwitch = 4;
  /** Players with fewer beans are offered the room relief. */
  fjjjjtczds = 0;

  // Shares and ads.
  /** Shares per day that earn a reward, … */
  wxfxcs = 0;
  /** … and for players whose shares have been found invalid. */
  yxfxcs = 0;
  bannerId = buildSettings.bannerUnit;
  /** Not 0: reward dialogs show a banner. */
  bannerOpen = 0;
  worthlessUserBannerOpen?: boolean;
  worthlessUserBannerId?: string;
  incentiveAdvertisingUnitIdList: string[] = [];
  worthlessUserExperienceSwitch: WorthlessUser = { switch: false, id: buildSettings.interstitialUnit };
  intrstitialPop: InterstitialPop = {
    switch: false,
    loginTime: 30,
    newUserTime: 100,
    switchBackstage: 3,
    id: buildSettings.interstitialUnit,
  };

  // Only scripts read these.
  newShareSwitchConfig = false;
  hallPanelPopUIQueue: unknown[] = [];
  settlementPopUIQueue: unknown[] = [];
  hongZhongCardSwitch = false;
  dailyLoginSubscriptionsSwitch = true;
  playEnterGamePanel = 1;
  roomGreenBgSwitch = false;
  newHallAndGirlSwitch = false;
  newUserEnterBox = false;
  boxSwitch = false;
}
