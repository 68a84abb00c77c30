import { LogUtil } from '../core/log/LogUtil';

type Handler = (result: unknown) => void;

interface PayOptions {
  /** `n` units of game currency. */
  config: { zoneId: string; n: number };
  onSuccess: Handler;
  onClose: Handler;
}

/** Payments and user information of the QQ page that the game is embedded in. */
export interface QGame {
  pay(options: PayOptions): void;
  getUserInfo(options: { onSuccess: Handler }): void;
  reload(showDialog: boolean, text: string): void;
}

declare global {
  var QGame: QGame | undefined;
}

/** Speaks with the page around the game by window messages. */
export class QQSdk implements QGame {
  #onPaid: Handler = () => {};
  #onClosed: Handler = () => {};
  #onUserInfo: Handler = () => {};

  /** A page that brings its own object keeps it. */
  static install(): void {
    globalThis.QGame ??= new QQSdk();
  }

  constructor() {
    window.addEventListener('message', ({ source, data }) => {
      // Any window may send messages; only the host's are to be believed.
      if (source === window.parent && data) this.#receive(data);
    });
    this.#send({ type: 'sdk_onload' });
  }

  pay({ config, onSuccess, onClose }: PayOptions): void {
    if (!areFunctions(onSuccess, onClose)) return;
    this.#onPaid = onSuccess;
    this.#onClosed = onClose;
    LogUtil.log('QGame.pay', config);
    this.#send({ type: 'pay', midasConf: config });
  }

  getUserInfo({ onSuccess }: { onSuccess: Handler }): void {
    if (!areFunctions(onSuccess)) return;
    this.#onUserInfo = onSuccess;
    this.#send({ type: 'getUserInfo' });
  }

  reload(showDialog: boolean, text: string): void {
    this.#send({ type: 'reload', params: { showDialog, text } });
  }

  #receive(data: { paySuccessCode?: unknown; payCloseCode?: unknown; userInfo?: unknown }): void {
    if (data.paySuccessCode) this.#onPaid(data.paySuccessCode);
    if (data.payCloseCode) this.#onClosed(data.payCloseCode);
    if (data.userInfo === 0) this.#onUserInfo({ data: null, result: 0 });
    else if (typeof data.userInfo === 'string') this.#receiveUserInfo(data.userInfo);
  }

  #receiveUserInfo(text: string): void {
    let data: unknown;
    try {
      data = JSON.parse(text);
    } catch (error) {
      LogUtil.error('user info of the host page', error);
      return;
    }
    this.#onUserInfo({ data, result: 1 });
  }

  #send(message: object): void {
    window.parent.postMessage(message, '*');
  }
}

function areFunctions(...handlers: unknown[]): boolean {
  const areValid = handlers.every((handler) => typeof handler === 'function');
  if (!areValid) LogUtil.error('onSuccess or onClose type error');
  return areValid;
}
