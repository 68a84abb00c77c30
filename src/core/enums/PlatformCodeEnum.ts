/** The host, as logins and payments name it to the servers. */
export const PlatformCodeEnum = {
  WECHAT_ANDOIRD: 10,
  WECHAT_IOS: 11,
  WECHAT_PC: 12,
  QQH5: 20,
} as const;
export type PlatformCodeEnum = (typeof PlatformCodeEnum)[keyof typeof PlatformCodeEnum];
