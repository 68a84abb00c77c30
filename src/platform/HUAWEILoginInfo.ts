/** What the native shell says of a Huawei account. The access token is never logged. */
export class HUAWEILoginInfo {
  displayName: string | null = null;
  openId: string | null = null;
  unionId: string | null = null;
  accessToken: string | null = null;
  avatarUri: string | null = null;
}
