/*
 * Makes a single timed offer of one of two gift packs to an account and lists it for sale while it
 * lasts. onSettled picks the pack and its end time and keeps both in the account's state. The
 * request, the offers list and the push then all go through giftFor, which reads that state and
 * asks the orders whether the account may still buy.
 */
import { FirstRechargeGiftType } from '../../src/core/enums/FirstRechargeGiftType';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import { DAY } from '../clock';
import type { Feature } from '../feature';
import { packet } from '../links';
import type { Offer } from '../recharge/offers';
import { rechargeRecord } from '../recharge/offers';
import { answered, Refusal, type Who } from '../requests';
import { beans, vipExp } from '../rewards/goods';

const { BEANS, PROPS } = FirstRechargeGiftType;
const { CRIT_CARD, SHIELD_CARD, REVIVE_CARD, CHAO_JI_JIA_BEI_KA } = PropCodeEnum;

/** The offer is made once, after this round or the next one for beans, and lasts a day. */
const ROUND = 3;

const cards = (count: number) =>
  [CRIT_CARD, SHIELD_CARD, REVIVE_CARD, CHAO_JI_JIA_BEI_KA].map((code) => ({ code, count }));
const terms = { yuan: 6, limit: 'first purchase' } as const;

const gifts: Record<number, Offer> = {
  [BEANS]: {
    ...terms,
    code: 5001,
    name: '首充金豆礼包',
    goods: [beans(1_800_000), vipExp(600)],
    firstExtra: cards(1),
  },
  [PROPS]: { ...terms, code: 5002, name: '首充道具礼包', goods: cards(3), firstExtra: [beans(600_000)] },
};

/**
 * Type 0 means that no offer has been made yet. Once set, the type is not cleared, so a lapsed
 * offer does not return.
 */
const offerOf = accountState('roomFirstRecharge', () => ({ type: 0, expireTime: 0 }));

/** For newcomers who have never paid: beans after a loss, cards after a win. */
export const roomFirstRecharge: Feature = {
  requests: {
    [CmdType.GET_NOVICE_FIRST_RECHARGE]: answered(
      CmdType.GET_NOVICE_FIRST_RECHARGE,
      RoomCmd.GetNoviceFirstRecharge,
      RoomCmd.GetNoviceFirstRechargeResult,
      (who) => {
        const gift = giftFor(who);
        if (!gift) throw new Refusal('活动已到期~');
        return { type: offerOf(who.account).type, recharge: recordOf(gift) };
      },
    ),
  },

  offers: (who) => [giftFor(who) ?? []].flat(),

  onSettled(who, { isForBeans, gaveUp, gain }) {
    const { server, account } = who;
    const offer = offerOf(account);
    // The small settlement of those who give up has no place for it.
    if (!isForBeans || gaveUp || account.roundCount < ROUND || offer.type) return;
    // This must come before giftFor, which reads the same state. A gain of exactly 0 counts as a
    // loss here. The offer is used up even if the orders then disallow the gift and nothing is
    // pushed.
    Object.assign(offer, { type: gain > 0 ? PROPS : BEANS, expireTime: server.clock.now() + DAY });
    const gift = giftFor(who);
    if (!gift) return;
    const push = { ...offer, recharge: recordOf(gift) };
    return [packet(CmdType.PUSH_NOVICE_FIRST_RECHARGE_INFO, RoomCmd.PushNoviceFirstRechargeInfo, push)];
  },
};

function giftFor({ server, account }: Who): Offer | undefined {
  const { type, expireTime } = offerOf(account);
  // Before any offer, expireTime is 0 and the time check fails first, so the missing gifts[0] is
  // not passed to the orders.
  return server.clock.now() < expireTime && server.orders.allows(account, gifts[type])
    ? gifts[type]
    : undefined;
}

const recordOf = (gift: Offer) => ({ ...rechargeRecord(gift, true), originalPriceTag: '¥30' });
