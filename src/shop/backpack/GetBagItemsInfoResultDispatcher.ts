import { BaseDispatcher } from '../../net/dispatchers/BaseDispatcher';
import type { HallCmd } from '../../net/messages';

/** Things keep their place in the backpack, whatever order they are sent in. */
export class GetBagItemsInfoResultDispatcher extends BaseDispatcher<HallCmd.GetUserBagItemsInfoResult> {
  protected override followUp({ items }: HallCmd.GetUserBagItemsInfoResult): void {
    items.sort((a, b) => a.code - b.code);
  }
}
