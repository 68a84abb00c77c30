/** Where the player came from, as the logins report it. */
export const SourceType = {
  ORIGIN: 0,
  /** Through an ad. */
  MONERY: 101,
} as const;
export type SourceType = (typeof SourceType)[keyof typeof SourceType];

export function currentSourceType(): SourceType {
  return appContext.sdk.getPlatformTempData()?.weixinadinfo ? SourceType.MONERY : SourceType.ORIGIN;
}
