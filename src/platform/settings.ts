/**
 * Answers the logins of WeChat and Huawei where no app shell is present: 32 letters and digits that the developers'
 * server knows. Set it in the environment of the build, never here; without it those logins fail.
 */
export const offDeviceLoginCode: string = import.meta.env.VITE_OFF_DEVICE_LOGIN_CODE ?? '';

/** By what the analytics service of the host's page knows the game. */
export const hostAnalyticsAppId: string = import.meta.env.VITE_HOST_ANALYTICS_APP_ID ?? '';
