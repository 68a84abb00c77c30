/** Videos that the host shows for a reward. This host has none, so each is ready at once. */
export const VideoManager = {
  /** The host wants to know of these videos before they are offered. */
  isUseIncentiveAdvertising(unit: string): boolean {
    const units = appContext.configMgr.getRemoteGameConfigData()?.incentiveAdvertisingUnitIdList;
    return units?.includes(unit) ?? false;
  },

  /** Calls back when the video can be shown, or cannot be had. */
  initVideoAd(_unit: string, onReady?: () => void): void {
    onReady?.();
  },
};
