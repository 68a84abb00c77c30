import { RechargeType } from '../../../src/core/enums/RechargeType';
import { CmdType } from '../../../src/net/CmdType';
import { type Cmd, RoomCmd } from '../../../src/net/messages';
import { packOffer } from '../../comebackPack/pack';
import { packet } from '../../links';
import { rechargeRecord } from '../../recharge/offers';
import type { Place } from '../Rooms';
import { type ReviveGift, reviveGifts } from './reviveGifts';

/** What broke players are offered: three gifts, the one for a first purchase, or the comeback pack. */
export type ReviveOffer = 'gifts' | 'single' | 'comeback';

/** Tells a player without beans how to go on in the round, and how many seconds there are for it. */
export function reviveOffer(kind: ReviveOffer, place: Place, seconds: number): Cmd.Packet {
  const gifts = reviveGifts(place.table.stakes);
  if (kind === 'gifts') {
    const reviveGiftData = gifts.map((gift) => giftRecord(gift, RechargeType.NORMAL_REVIVE_GIFT));
    const offer = { reviveGiftData, waitReviveTime: seconds };
    return packet(CmdType.PUSH_REVIVE_GIFT_DATA, RoomCmd.PushReviveGiftData, offer);
  }
  if (kind === 'single') {
    const reviveGiftData = giftRecord(gifts[1], RechargeType.FIRST_REVIVE_GIFT);
    const offer = { reviveGiftData, waitReviveTime: seconds };
    return packet(CmdType.PUSH_SINGLE_GIFT_REVIVE_GIFT_DATA, RoomCmd.PushSingleGiftReviveGiftData, offer);
  }
  return packOffer(place, seconds);
}

function giftRecord(gift: ReviveGift, rechargeType: RechargeType) {
  return {
    code: gift.code,
    recharge: { ...rechargeRecord(gift, false), rechargeType },
    needDiamonds: gift.diamonds,
    ableAcqGoldCoins: gift.beans,
    shield: gift.shields,
  };
}
