/*
 * Runs the game in an ordinary web page. The constructor reads the page's address once and keeps
 * the result in `platformTempData`, which is what `getPlatformTempData` hands out afterwards.
 * Storage calls go to the device's storage and payment to the page's `QGame` object, while device
 * queries get neutral answers. Callbacks for copying and for the login code run before the call
 * returns; those of a payment wait for `QGame`.
 */
import { deviceStorage } from '../core/data/deviceStorage';
import { LogUtil } from '../core/log/LogUtil';
import { StringExtension } from '../core/util/StringExtension';
import { host } from '../engine';
import { AppSdk, reportMissing } from './AppSdk';
import { copyText } from './copyText';
import type { HostResult } from './ISdk';
import { invitationIn, readLaunchArguments, withoutInvitation } from './launchArguments';
import { PlatformTempData } from './PlatformTempData';
import { QQSdk } from './QQSdk';
import { SystemInfo } from './SystemInfo';
import { offDeviceLoginCode } from './settings';

/** `?inviteCode=268513` leads to a friend's table, once: then the address forgets it, or each reload would follow it. */
class PageLaunchData extends PlatformTempData {
  override clearInviteCode(): void {
    super.clearInviteCode();
    // Without a location the query counts as empty and the method returns below, before `new URL`
    // could throw on an undefined `href`.
    const { search = '', href } = globalThis.location ?? {};
    if (invitationIn(search) === null) return;
    const address = new URL(href);
    address.search = withoutInvitation(search);
    // Swaps the current history entry without loading the page: `?a=1&inviteCode=268513` becomes
    // `?a=1`, and the other parameters survive.
    globalThis.history?.replaceState(null, '', address);
  }
}

/** A web page. It shows neither rewards nor ways to mini programs, as if it always lay in the QQ page. */
export class WebSdk extends AppSdk {
  override readonly bonusInfoSwitch = false;
  override readonly navigateSwitch = false;

  readonly isQQH5Platform = true;
  /**
   * Initialised right after `super()` returns, so the constructor body below can fill it, but code
   * in the base constructor could not.
   */
  readonly platformTempData = new PageLaunchData();
  /** Stays empty: a page tells nobody of its returns. */
  readonly onShowCallBackArray: HostResult[] = [];
  paySuccessCallback: (() => void) | null = null;
  payFailedCallback: (() => void) | null = null;

  constructor() {
    super();
    const { search = '' } = globalThis.location ?? {};
    const args = readLaunchArguments(search);
    LogUtil.log('h5 luanchOptions:', ...args.keys());
    this.platformTempData.luanchArgs = args;
    // Searches the raw query rather than `args`, which splits at `&` alone: in `?a=1?inviteCode=5`
    // the map has just `a`, while this search also splits at the second `?`.
    this.platformTempData.inviteCode = invitationIn(search);
    if (this.platformTempData.inviteCode) this.platformTempData.timestamp = host.now();
    if (globalThis.window) QQSdk.install();
  }

  override getPlatformTempData(): PlatformTempData {
    return this.platformTempData;
  }

  /** A page knows nothing of its device. */
  override getSystemInfo(): SystemInfo {
    return new SystemInfo();
  }

  override setClipboardData(
    text: string,
    onSuccess?: () => void,
    onFailure?: () => void,
    receiver?: object,
  ): void {
    // `copyText` finishes before it returns, so exactly one of the two callbacks is chosen here,
    // and it may be absent.
    (copyText(text) ? onSuccess : onFailure)?.call(receiver);
  }

  // Storage

  override getStorageSync(key: string): unknown {
    return StringExtension.validString(key) ? deviceStorage.get(key) : undefined;
  }

  override setStorageSync(key: string, value: unknown): void {
    deviceStorage.set(key, value);
  }

  override removeStorageSync(key: string): void {
    deviceStorage.remove(key);
  }

  override clearStorageSync(): void {
    // Goes through the host, so that on an `embeddedPage` it removes just the known keys under
    // that player's prefix.
    host.storage.clear();
  }

  // Payment

  override requestMidasPayment(
    env: number,
    offerId: string,
    quantity: number,
    onSuccess: HostResult | null,
    onFailure: HostResult | null,
    onComplete: (() => void) | null,
    receiver?: object,
  ): void {
    LogUtil.log('env: ', env, ',offerId: ', offerId, ',buyQuantity: ', quantity);
    // Builds a handler for one outcome. `onComplete` runs first and without the code, then the
    // callback for the outcome gets it; closing the payment counts as failure.
    const answer = (event: string, call: HostResult | null) => (code: unknown) => {
      LogUtil.log(`QGame.pay ${event}: `, code);
      onComplete?.call(receiver);
      call?.call(receiver, code);
    };
    // On a page without `QGame` nothing is sent and none of the three callbacks runs.
    globalThis.QGame?.pay({
      config: { zoneId: '1', n: quantity },
      onSuccess: answer('onSuccess', onSuccess),
      onClose: answer('onClose', onFailure),
    });
  }

  override pay(_product: number, _detail: unknown, onSuccess: () => void, onFailure: () => void): void {
    this.paySuccessCallback = onSuccess;
    this.payFailedCallback = onFailure;
  }

  override wxAuth(onCode: (code: string) => void): void {
    LogUtil.log(' js call wxAuth');
    onCode(offDeviceLoginCode);
  }

  override strategyShare(): void {
    reportMissing('strategyShare');
  }

  // What a page cannot do, and nobody needs to be told each time.

  override login(): void {}
  override initRightUpShare(): void {}

  override isWxInstalled(): boolean {
    return false;
  }

  override getDeviceId(): null {
    return null;
  }
}
