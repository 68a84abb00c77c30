/*
 * Turns a successful shop reply into a `ShopDetailData` of decoded goods and stores it under
 * `STORE_DETAIL`. The type in the reply chooses the message class from `kinds`, and `decode` then
 * handles the records one at a time.
 */
import { ShopDetailResultType } from '../../core/enums/ShopDetailResultType';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseDispatcher } from '../../net/dispatchers/BaseDispatcher';
import { RechargeCmd, StoreCmd } from '../../net/messages';
import { isOk } from '../../net/ResultCode';
import { store } from '../../net/store';
import { ShopDataKey } from './ShopDataKey';
import { ShopDetailData } from './ShopDetailData';

type Kind = [message: { fromBinary(bytes: Uint8Array): object }, logPrefix: string];

/**
 * A new kind of goods needs an entry here. Without one its records are not decoded, and an empty
 * list is stored under its type.
 */
const kinds: Partial<Record<number, Kind>> = {
  [ShopDetailResultType.RECHARGE]: [RechargeCmd.Recharge, '充值数据:'],
  [ShopDetailResultType.EXCHANGE]: [StoreCmd.Exchange, '兑换数据:'],
  [ShopDetailResultType.DECORATION]: [StoreCmd.DecorationItemInfo, '装扮数据:'],
};

/** The goods come encoded one by one, since their message depends on their kind. */
export class GetStoreInfoResultDispatcher extends BaseDispatcher<StoreCmd.GetStoreInfoResult> {
  protected override followUp(reply: StoreCmd.GetStoreInfoResult): void {
    if (!isOk(reply)) return;
    const detail = new ShopDetailData(reply.type);
    const kind = kinds[reply.type];
    // `flatMap` drops the empty arrays that `decode` returns for unusable records, so the rest
    // keep their order: three records with a broken second one give two.
    if (kind) detail.dataList.push(...reply.data.flatMap((bytes) => decode(kind, bytes)));
    store(ShopDataKey.STORE_DETAIL, detail);
  }
}

/** One damaged record does not take the others off the shelf. */
function decode([message, logPrefix]: Kind, bytes: Uint8Array): object[] {
  // Empty bytes are skipped without a log entry, while a failed decoding is logged.
  if (bytes.length === 0) return [];
  try {
    const record = message.fromBinary(bytes);
    LogUtil.log(logPrefix, record);
    return [record];
  } catch (error) {
    LogUtil.error(logPrefix, error);
    return [];
  }
}
