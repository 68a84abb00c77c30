import { RootDataContainer } from '../core/data/RootDataContainer';
import { loginInfoContainer, readLoginInfo, updateLoginInfo } from '../core/data/session';
import { LocalStorageEnum } from '../core/enums/LocalStorageEnum';
import { LoginDataKey } from '../core/enums/LoginDataKey';

/** The table knows the player's seat by this user name. */
export const OWN_NAME = 'mine';
export const OWN_NICKNAME = '游客';

/** What a device begins with. */
const FIRST_COINS = 10_000;
const COINS_IF_UNREADABLE = 10_000_000;

/**
 * Gives the player the name of the offline table. From here on the login record lives in memory alone: the stored
 * one belongs to the account online, and the next start needs it.
 */
export function takeOwnName(): void {
  if (!(loginInfoContainer() instanceof RootDataContainer)) {
    const inMemory = new RootDataContainer(LoginDataKey.LOGIN_INFO);
    inMemory.write(readLoginInfo(), 0);
    appContext.dataRep.initDataRepository([inMemory]);
    appContext.userHelper.init();
  }
  updateLoginInfo({ username: OWN_NAME });
}

/** What the player sits down with. Nothing can be earned or bought offline, so who has lost all begins anew. */
export function coinsForRound(): number {
  const coins = Math.floor(Number(appContext.sdk.getStorageSync(LocalStorageEnum.COIN)));
  if (!Number.isSafeInteger(coins)) return COINS_IF_UNREADABLE;
  return coins > 0 ? coins : FIRST_COINS;
}

export function keepCoins(coins: number): void {
  appContext.sdk.setStorageSync(LocalStorageEnum.COIN, coins);
}
