/*
 * Gives each item in `itemList` the month card at the same index, so cards beyond the last item
 * don't show.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { HallCmd } from '../../net/messages';
import type { MonthCardBuyItem } from './MonthCardBuyItem';

/** Month cards of different lengths. */
export class MonthCardBuyDialog extends BaseUI {
  itemList: MonthCardBuyItem[] = [];

  bindData({ monthCards }: HallCmd.GetMonthCardInfoResult): void {
    // With three items and two cards, the third item is cleared and keeps no former offer.
    this.itemList.forEach((item, i) => {
      if (monthCards[i]) item.bindData(monthCards[i]);
      else item.clear();
    });
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.MONTH_CARD_BUY_DIALOG);
  }
}

declare global {
  interface Views {
    MonthCardBuyDialog: MonthCardBuyDialog;
  }
}
