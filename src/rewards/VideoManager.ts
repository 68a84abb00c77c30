/** Rewarded videos. Hosts without them say so, and nobody waits for one. */
export const VideoManager = {
  isUseIncentiveAdvertising(_unit: string): boolean {
    return false;
  },
  initVideoAd(_unit: string, goOn: () => void): void {
    goOn();
  },
};
