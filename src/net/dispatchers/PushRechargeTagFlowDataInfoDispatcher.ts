import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import type { RoomCmd } from '../messages';
import { BaseDispatcher } from './BaseDispatcher';

/** Reports a purchase that has put the player on another route. The server counts in fen, the report in yuan. */
export class PushRechargeTagFlowDataInfoDispatcher extends BaseDispatcher<RoomCmd.PushRechargeTagFlowDataInfo> {
  protected override followUp({ flowData }: RoomCmd.PushRechargeTagFlowDataInfo): void {
    if (!flowData?.currentRecharge) return;
    const { order, code, name, price } = flowData.currentRecharge;
    console.error('发送事件');
    LogUtil.log('服务器标签体验路线数据:', flowData);
    appContext.statisticsMgr.addLabelExperienceRouteEventDataToList(
      String(order),
      String(code),
      name,
      price / 100,
      true,
      host.now(),
      flowData.currentLineCode,
      flowData.nextLineCode,
      flowData.totalRecharge / 100,
    );
  }
}
