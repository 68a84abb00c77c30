import { CmdType } from '../../src/net/CmdType';
import { BonusCmd, type Cmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { packet } from '../links';
import type { Offer } from '../recharge/offers';
import { rechargeRecord } from '../recharge/offers';
import { answered, type Who } from '../requests';
import { beans, vipExp } from '../rewards/goods';

const PURPOSE = 'comeback';
/** What the shop gives for the money, and how many times that the pack holds. */
const USUAL_BEANS = 1_800_000;
const MULTIPLE = 2;

const pack: Offer = {
  code: 7001,
  name: '东山再起礼包',
  yuan: 18,
  goods: [beans(MULTIPLE * USUAL_BEANS), vipExp(1800)],
  limit: 'daily',
};

/** A pack for those who have gone broke today, once. */
export const comeback: Feature = {
  requests: {
    [CmdType.GET_COME_BACK_GIFT_INFO]: answered(
      CmdType.GET_COME_BACK_GIFT_INFO,
      BonusCmd.GetComeBackGiftInfo,
      BonusCmd.GetComeBackGiftInfoResult,
      (who) => (isOffered(who) ? record() : {}),
    ),
  },

  offers: (who) => (isOffered(who) ? [pack] : []),

  hallPushes: push,

  onSettled(who, { bankruptcies }) {
    if (bankruptcies === 0) return;
    who.server.dayCounts.add(who.account, PURPOSE);
    return push(who);
  },
};

const isOffered = ({ server, account }: Who): boolean =>
  server.dayCounts.get(account, PURPOSE) > 0 && server.orders.allows(account, pack);

const record = () => ({
  directMoney: USUAL_BEANS,
  giftInfo: [
    { recharge: rechargeRecord(pack, false), multi: MULTIPLE, multiGetMoney: MULTIPLE * USUAL_BEANS },
  ],
});

/** Also that there is none: the client may still show yesterday's. */
function push(who: Who): Cmd.Packet[] {
  const offer = isOffered(who) ? { showIcon: true, ...record() } : {};
  return [packet(CmdType.PUSH_COME_BACK_GIFT_INFO, BonusCmd.PushComeBackGiftInfo, offer)];
}
