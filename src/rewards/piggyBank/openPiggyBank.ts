import { DataEnum } from '../../core/enums/DataEnum';
import { SubscribeEnum } from '../../core/enums/SubscribeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';

/** For a tap on the piggy bank, wherever it stands. Only within a tap does the host let us offer its reminder. */
export function openPiggyBank(): void {
  appContext.subscribeMgr.requestSubscribe(SubscribeEnum.PIGGY_BANK);
  const wasAskedToSubscribe = true;
  ask<HallCmd.GetPiggyBankInfoResult>(
    appContext.cmdBuilder.createGetPiggyBankInfo(),
    DataEnum.GET_PIGGY_BANK_INFO_RESULT,
    (savings) => open(UIEnum.PIGGY_BANK_DIALOG, [savings, wasAskedToSubscribe]),
  );
}
