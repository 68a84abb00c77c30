import { LogUtil } from '../../../core/log/LogUtil';
import { Component, type Effect, host } from '../../../engine';

/** For developers: logs how long an effect plays. As errors, so that the lines stand out. */
export class TestEffectTime extends Component {
  spine!: Effect;

  override onEnable(): void {
    const start = host.now();
    LogUtil.error('开始时间', start);
    this.spine.onComplete(() => {
      const end = host.now();
      LogUtil.error('结束时间', end);
      LogUtil.error('总时间', (end - start) / 1000);
    });
  }
}
