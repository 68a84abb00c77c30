import { ListenerEnum } from '../../core/enums/ListenerEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import type { RoomCmd } from '../messages';
import { BaseDispatcher } from './BaseDispatcher';

/** The offer for the first recharge outlives the run, so its end is kept on the device. */
export class PushNoviceFirstRechargeInfoDispatcher extends BaseDispatcher<RoomCmd.PushNoviceFirstRechargeInfo> {
  protected override followUp({ expireTime, type }: RoomCmd.PushNoviceFirstRechargeInfo): void {
    if (expireTime) {
      appContext.sdk.setStorageSync(LocalStorageEnum.FIRST_RECHARGE_GIFT_EXPIRE_TIME, expireTime);
      appContext.listenerMgr.trigger(ListenerEnum.ROOM_FIRST_RECHARGE_GIFT);
    }
    if (type) appContext.sdk.setStorageSync(LocalStorageEnum.FIRST_RECHARGE_GIFT_TYPE, type);
  }
}
