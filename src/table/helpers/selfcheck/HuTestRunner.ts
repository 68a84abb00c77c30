import { LogUtil } from '../../../core/log/LogUtil';
import { Component, host } from '../../../engine';
import { HuTest } from '../../../rules/HuTest';

/** For developers: runs the stopwatch of the win test. */
export class HuTestRunner extends Component {
  override start(): void {
    new HuTest().Test(
      () => host.now(),
      (milliseconds) => LogUtil.log(milliseconds),
    );
  }
}
