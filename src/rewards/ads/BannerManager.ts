/** The banner ad below a dialog. Only WeChat shows any, and none is loaded so far. */
export const BannerManager = {
  /** With its upper edge at this height, in design units from the middle of the screen. */
  showBannerAd(_y: number): void {},

  hideBannerAd(): void {},
};
