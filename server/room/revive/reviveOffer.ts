import { RechargeType } from '../../../src/core/enums/RechargeType';
import { CmdType } from '../../../src/net/CmdType';
import { type Cmd, RoomCmd } from '../../../src/net/messages';
import { packet } from '../../links';
import type { Stakes } from '../../rooms';
import { reviveGifts } from './reviveGifts';

/** What broke players are offered: three gifts, the one for a first purchase, or what the client has in line. */
export type ReviveOffer = 'gifts' | 'single' | 'comeback';

/** Tells a player without beans how to go on in the round, and how many seconds there are for it. */
export function reviveOffer(kind: ReviveOffer, stakes: Stakes, seconds: number): Cmd.Packet {
  const gifts = reviveGifts(stakes);
  if (kind === 'gifts') {
    const offer = { reviveGiftData: gifts, waitReviveTime: seconds };
    return packet(CmdType.PUSH_REVIVE_GIFT_DATA, RoomCmd.PushReviveGiftData, offer);
  }
  const [, gift] = gifts;
  const recharge = { ...gift.recharge, rechargeType: RechargeType.FIRST_REVIVE_GIFT };
  if (kind === 'single') {
    const offer = { reviveGiftData: { ...gift, recharge }, waitReviveTime: seconds };
    return packet(CmdType.PUSH_SINGLE_GIFT_REVIVE_GIFT_DATA, RoomCmd.PushSingleGiftReviveGiftData, offer);
  }
  return packet(CmdType.PUSH_CHONG_CHU_JIANG_HU_GIFT, RoomCmd.PushChongChuJiangHuInfo, { leftTime: seconds });
}
