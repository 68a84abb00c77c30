import { LogUtil } from '../../core/log/LogUtil';
import { logOpenUrl } from './bridge';

/** Takes whatever the shell passes. */
export type Callback = (...values: unknown[]) => void;

/** The half of the global `appHelper` that the shells call. Codes, accounts and receipts stay out of the log. */
export class ShellAnswers {
  // These stay until another takes their place.
  onLoginResult: Callback | null = null;
  onAuthResult: Callback | null = null;
  videoAdFinish: Callback | null = null;
  videoAdFail: Callback | null = null;
  shareSuccess: Callback | null = null;
  shareFail: Callback | null = null;
  payCall: Callback | null = null;
  onKeycodeBackCallback: Callback | null = null;

  // These are forgotten before they are called, so that each may ask anew.
  successCallback: Callback | null = null;
  failedCallback: Callback | null = null;
  cancelCallback: Callback | null = null;
  paySuccessCallback: Callback | null = null;
  payFailedCallback: Callback | null = null;
  getAuthorizationStatusCall: Callback | null = null;
  transactionSuccessCall: Callback | null = null;
  transactionFailCall: Callback | null = null;

  onReward(): void {
    this.#endVideo('js called js  on reward', this.successCallback);
  }

  onVedioFailed(): void {
    this.#endVideo('js called js  on vedio failed', this.failedCallback);
  }

  onVedioCanceled(): void {
    this.#endVideo('js called js  on vedio failed', this.cancelCallback);
  }

  onPaySuccess(data: unknown): void {
    this.#endPayment('on pay success:', this.paySuccessCallback, data);
  }

  onPayFailed(): void {
    this.#endPayment('on pay failed', this.payFailedCallback);
  }

  getAuthorizationStatus(status: unknown): void {
    const { getAuthorizationStatusCall } = this;
    this.getAuthorizationStatusCall = null;
    LogUtil.log('state ', status);
    getAuthorizationStatusCall?.(status);
  }

  onOpenUrl = logOpenUrl;

  productInfoNotFound(): void {
    this.#endTransaction('notfound', this.transactionFailCall);
  }

  canNotMakePayments(): void {
    this.#endTransaction('canNotMakePayments', this.transactionFailCall);
  }

  /** The store also tells of purchases that an earlier run left open, for which nobody waits but `payCall`. */
  transactionSucceeded(transactionId: string, _product: unknown, receipt: string): void {
    this.#endTransaction('transactionSucceeded', this.transactionSuccessCall);
    this.payCall?.(transactionId, receipt);
  }

  transactionFailed(): void {
    this.#endTransaction('transactionFailed', this.transactionFailCall);
  }

  createTransactionSucceed(): void {
    LogUtil.log('createTransactionSucceed');
  }

  onKeycodeBack(): void {
    this.onKeycodeBackCallback?.();
  }

  #endVideo(words: string, tell: Callback | null): void {
    LogUtil.log(words);
    this.successCallback = this.failedCallback = this.cancelCallback = null;
    tell?.();
  }

  #endPayment(words: string, tell: Callback | null, ...data: unknown[]): void {
    LogUtil.log(words);
    this.paySuccessCallback = this.payFailedCallback = null;
    tell?.(...data);
  }

  #endTransaction(words: string, tell: Callback | null): void {
    LogUtil.log(words);
    this.transactionSuccessCall = this.transactionFailCall = null;
    tell?.();
  }
}
