/**
 * Answers the logins of WeChat and Huawei where no app shell is present: 32 letters and digits that the developers'
 * server knows. Set it in the environment of the build, never here; without it those logins fail.
 */
export const offDeviceLoginCode: string = import.meta.env.VITE_OFF_DEVICE_LOGIN_CODE ?? '';

/** By what the analytics service of the host's page knows the game. */
export const hostAnalyticsAppId: string = import.meta.env.VITE_HOST_ANALYTICS_APP_ID ?? '';

/** The Java package of the Android shell. */
export const appPackage: string = import.meta.env.VITE_APP_PACKAGE ?? 'com.example.tarnix';

/** Where on the device that shell keeps the logs. */
export const logFolder: string =
  import.meta.env.VITE_LOG_FOLDER ?? `/storage/emulated/0/Android/data/${appPackage}`;
