/** The device and its host, under the names that the WeChat runtime uses. Hosts leave out what they don't know. */
export class SystemInfo {
  /** "ios", "android" or another. The first value is a known slip of the pen: servers group by it. */
  platform = 'andoird';
  system?: string;
  brand?: string;
  model?: string;
  language?: string;
  /** Of the host. */
  version?: string;
  /** Of the host's library, with dots; some of its features need a certain one. */
  SDKVersion?: string;

  screenWidth = 0;
  screenHeight = 0;
  windowWidth = 0;
  windowHeight = 0;
  statusBarHeight = 0;
  benchmarkLevel = 0;
  pixelRatio = 0;
  fontSizeSetting = 0;

  albumAuthorized?: boolean;
  cameraAuthorized?: boolean;
  locationAuthorized?: boolean;
  microphoneAuthorized?: boolean;
  notificationAuthorized?: boolean;
  notificationAlertAuthorized?: boolean;
  notificationBadgeAuthorized?: boolean;
  notificationSoundAuthorized?: boolean;
  bluetoothEnabled?: boolean;
  locationEnabled?: boolean;
  wifiEnabled?: boolean;
}
