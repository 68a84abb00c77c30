type Address =
  | 'pserver'
  | 'authUrl'
  | 'rememberUrl'
  | 'qqH5Auth'
  | 'huaWeiAuthUrl'
  | 'phoneSendSmsUrl'
  | 'phoneCheckSmsUrl'
  | 'realAuthUrl'
  | 'realEventUploadUrl'
  | 'realCheckTimeoutUrl'
  | 'rechargeUrl'
  | 'limitRechargeUrl'
  | 'iosGetWxPayParamUrl'
  | 'shareCompressUrl'
  | 'subscribeUrl'
  | 'subscribeLeftCountUrl'
  | 'addSubscribeUrl'
  | AnalyticsAddress;

export type AnalyticsAddress =
  | 'quibUrl'
  | 'newUserConvertQuibUrl'
  | 'uploadGoldEggFlowEventUrl'
  | 'userRouteEventUrl'
  | 'uploadRechargeEventUrl'
  | 'quibVideoIdEventUrl'
  | 'quibUploadSceneTransformateUrl'
  | 'quibUploadLabelExperienceRouteUrl'
  | 'quibLoseWinStatisticUrl'
  | 'quibRoomJinDanRangeUrl'
  | 'quibUserRechargeLabelUrl'
  | 'quibRechargeGiftDataUrl'
  | 'quibDailyRoundDataUrl'
  | 'uploadUserBehaviorUrl'
  | 'rechargePenetration'
  | 'quibBrokenSituation'
  | 'quibVideoDataUploadUrl'
  | 'quibLoginTransformUploadUrl';

/** The server list, downloaded at each start. `pserver` is the gate. An address that is missing reads as absent. */
export interface PipData extends Partial<Record<Address, string>> {
  /** This build is being reviewed by a store: what is for sale stays hidden. */
  check?: boolean;
  /** The player must fetch a newer build first. */
  forceUpdate?: boolean;
  rechargeVersionLabel?: string;
  /** The mini program that takes payments on iOS. */
  zftz?: string;
}
