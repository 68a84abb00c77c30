/*
 * Hands platform requests to the bridge object and shapes its loosely typed answers into what
 * callers of `AppSdk` expect. Storage bypasses the bridge and goes to `deviceStorage`. A purchase
 * is heard of twice: by the callbacks given to `launchTransaction`, and by the handler set in the
 * constructor, which stores the id and the receipt.
 */
import { deviceStorage } from '../../core/data/deviceStorage';
import { DataEnum } from '../../core/enums/DataEnum';
import { store } from '../../net/store';
import { AppSdk } from '../AppSdk';
import type { ShellHelper } from './ShellHelper';

type Run = () => void;

/** A purchase in the App Store. */
export interface IOSPayData {
  transactionId: string;
  receiptDataString: string;
}

/**
 * The adapter for an iOS app. No host chooses it: in an iOS shell the web adapter is in force. It speaks through the
 * bridge object, which is also where that shell sends its answers.
 */
export class IOSSdk extends AppSdk {
  /**
   * The default is read when the adapter is built, so the global `appHelper` must exist by then
   * unless a bridge is passed in.
   */
  constructor(private readonly shell: ShellHelper = appHelper) {
    super();
    // Registered at construction, so that purchases left open by an earlier run are stored even if
    // nobody launches one now.
    shell.initSDK('', (id, receipt) =>
      store<IOSPayData>(DataEnum.IOS_PAY_RESULT, {
        transactionId: String(id),
        receiptDataString: String(receipt),
      }),
    );
  }

  override getStorageSync(key: string): unknown {
    return deviceStorage.get(key);
  }

  override setStorageSync(key: string, value: unknown): void {
    deviceStorage.set(key, value);
  }

  override removeStorageSync(key: string): void {
    deviceStorage.remove(key);
  }

  override isUserAgreePolicy(): boolean {
    return true;
  }

  override wxAuth(onCode: (code: string) => void): void {
    this.shell.wxAuth((code) => onCode(String(code)));
  }

  override isWxInstalled(): boolean {
    return this.shell.isWxInstalled();
  }

  override wxShare(type: string, title: string, imageUrl: string, query: string): void {
    // The bridge takes seven values before its callbacks. The three empty texts fill the places
    // for which this method has no argument.
    this.shell.wxShare(type, title, imageUrl, query, '', '', '');
  }

  override setClipboardData(text: string, onSuccess?: Run, _onFailure?: Run, receiver?: object): void {
    this.shell.setClipboardData(text);
    // The bridge gives no result for this call, so success is told as soon as it returns.
    onSuccess?.call(receiver);
  }

  override goToEvaluate(value: unknown): void {
    this.shell.goToEvaluate(value);
  }

  override getDeviceId(): string | null {
    return (this.shell.getDeviceId() as string | undefined) ?? null;
  }

  override getAdvertisingTrackingAuthority(onStatus: (status: string) => void): void {
    // Off iOS the bridge answers with no value at all, which becomes an empty text here.
    this.shell.getAdvertisingTrackingAuthority((status) => onStatus(String(status ?? '')));
  }

  override clientTransactionReady(): void {
    this.shell.clientTransactionReady();
  }

  override launchTransaction(productId: string, onSuccess: Run, onFailure: Run): void {
    // `onSuccess` runs before the handler that stores the receipt, so it must not expect to find
    // that receipt yet.
    this.shell.launchTransaction(productId, onSuccess, onFailure);
  }

  override finishPurchasedTransaction(transactionId: string): void {
    this.shell.finishPurchasedTransaction(transactionId);
  }
}
