/** What differs between deployments of the mini-game. It is set in the environment of the build; the README lists it. */
export const buildSettings = {
  /** Takes the place of the one in `config/game`: a package has no page beside which its release files could lie. */
  releaseRoot: String(import.meta.env?.VITE_RELEASE_ROOT ?? '').replace(/\/$/, ''),
  appId: String(import.meta.env?.VITE_APP_ID ?? ''),
  bannerUnit: String(import.meta.env?.VITE_BANNER_UNIT ?? ''),
  interstitialUnit: String(import.meta.env?.VITE_INTERSTITIAL_UNIT ?? ''),
  piggyBankTemplate: String(import.meta.env?.VITE_PIGGY_BANK_TEMPLATE ?? ''),
  // No view asks for the reminders of these two, so the README leaves them out.
  checkInTemplate: String(import.meta.env?.VITE_CHECK_IN_TEMPLATE ?? ''),
  otherTemplate: String(import.meta.env?.VITE_OTHER_TEMPLATE ?? ''),
};
