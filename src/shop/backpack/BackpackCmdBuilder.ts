/*
 * Turns a query for owned items of one kind, or an operation on one item, into a packet, which the
 * inherited `request` creates, logs and serializes.
 */
import type { OpreateType } from '../../core/enums/bagEnums';
import type { GoodsEnum } from '../../core/enums/GoodsEnum';
import { BackpackCmdType } from '../../net/BackpackCmdType';
import { HallCmd } from '../../net/messages';
import { ModuleCmdBuilder } from '../ModuleCmdBuilder';

export class BackpackCmdBuilder extends ModuleCmdBuilder {
  createGetBagInfo(type: GoodsEnum) {
    return this.request(BackpackCmdType.GET_BAG_ITEMS_INFO, HallCmd.GetUserBagItemsInfo, { type });
  }

  createOpreateBagItem(type: GoodsEnum, code: number, operateType: OpreateType, order: number) {
    // The names must match the message's fields, as `create` takes them by name.
    const fields = { type, code, operateType, order };
    return this.request(BackpackCmdType.OPREATE_BAG_ITEM, HallCmd.OperateBagItem, fields);
  }
}
