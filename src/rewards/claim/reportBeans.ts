import { JinDanFlowEventType } from '../../core/enums/JinDanFlowEventType';
import type { UnreceivedCmd } from '../../net/messages';
import { beansIn } from './beansIn';

/** Books the beans that a reward point has brought into play. */
export function reportBeans(code: number, grant: UnreceivedCmd.UnreceivedProps | undefined): void {
  const beans = beansIn(grant?.props);
  appContext.statisticsMgr.addGoldEggEventDataToList(String(code), JinDanFlowEventType.SHARE_POINT, beans);
}
