import { LogUtil } from '../../core/log/LogUtil';
import { Component, host } from '../../engine';
import { logFolder } from '../settings';

/** Seconds. */
const INTERVAL = 30;

/** Empties the kept lines into a new file twice a minute. On hosts without files they are only dropped. */
export class NativeLogWriter extends Component {
  writeablePath = '';
  /** Seconds since the last file. */
  deltaTime = 0;

  override start(): void {
    this.writeablePath = logFolder;
    LogUtil.log('writeablePath', this.writeablePath);
    appContext.nativeLogUtil.reWriteLog();
    if (host.isNative) appContext.sdk.deleteOutDateLog();
  }

  override update(dt: number): void {
    this.deltaTime += dt;
    if (this.deltaTime < INTERVAL) return;
    this.deltaTime = 0;
    this.writeLog();
  }

  writeLog(): void {
    const text = appContext.nativeLogUtil.getWriteLogStr();
    if (!host.isNative) return;
    const now = new Date(host.now());
    const two = (value: number) => String(value).padStart(2, '0');
    const day = `${now.getFullYear()}年${two(now.getMonth() + 1)}月${two(now.getDate())}日`;
    const time = [now.getHours(), now.getMinutes(), now.getSeconds()].map(two).join('-');
    appContext.sdk.writeLog(`${this.writeablePath}/tarnix_log/${day}/${time}.txt`, text);
  }
}
