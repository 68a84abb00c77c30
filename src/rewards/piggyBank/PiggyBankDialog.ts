import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { open } from '../../core/ui/views';
import type { HallCmd } from '../../net/messages';
import { count, sendEvent } from '../welfare/reports';
import type { TodayPiggyBankItem } from './TodayPiggyBankItem';
import type { TomorrowPiggyBankItem } from './TomorrowPiggyBankItem';

/** Beans that are put aside during play, to be taken on the next day. */
export class PiggyBankDialog extends BaseUI {
  toddyItems: TodayPiggyBankItem[] = [];
  tomorrowItems: TomorrowPiggyBankItem[] = [];

  override onShow(): void {
    count('piggy_bank_show');
  }

  /** Players who were not offered the reminder when they opened the dialog are with the claim of the first slot. */
  bindData(savings: HallCmd.GetPiggyBankInfoResult | null | undefined, wasAskedToSubscribe = false): void {
    if (!savings) return;
    this.toddyItems.forEach((item, i) => {
      item.bindData(slotAt(savings.today, i), i === 0 && !wasAskedToSubscribe);
    });
    this.tomorrowItems.forEach((item, i) => {
      item.bindData(slotAt(savings.tomorrow, i));
    });
    sendEvent('存钱罐_显示成功');
  }

  clickRule(): void {
    count('piggy_bank_click_rule');
    sendEvent('存钱罐_点击规则');
    open(UIEnum.PIGGY_BANK_RULE_DIALOG);
  }

  clickClose(): void {
    count('piggy_bank_click_close');
    sendEvent('存钱罐_点击关闭');
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.PIGGY_BANK_DIALOG);
  }
}

const slotAt = <Slot extends { type: number }>(slots: readonly Slot[], place: number): Slot | undefined =>
  slots.find(({ type }) => type === place + 1);

declare global {
  interface Views {
    PiggyBankDialog: PiggyBankDialog;
  }
}
