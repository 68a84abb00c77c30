/*
 * Sells the two magic cards and tells the client how a player can pay for a special start of a
 * round. The answer joins the time left at the table, the state of the magic card with its offers,
 * and today's free starts from the month card. It is put together anew for each request from the
 * player's goods, privileges and table, and changes nothing itself.
 */
import { BonusCode } from '../../src/core/enums/BonusCode';
import { MagicCardStatusEnum } from '../../src/core/enums/MagicCardStatusEnum';
import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { type Offer, rechargeRecord } from '../recharge/offers';
import { answered, type Who } from '../requests';
import { bonusInfo } from '../rewards';
import { beans, vipExp } from '../rewards/goods';
import { FOREVER, leftTimeOf, MAGIC_CARD } from '../rewards/lastingGoods';
import { privilegesOf } from '../rewards/privileges';
import { CoinTable } from '../room/CoinTable';
import { freeStartsLeft } from './paidStarts';

/** The client takes the lower code for the 30 days. */
const offers: Offer[] = [
  {
    code: 13,
    name: '30天神卡',
    yuan: 30,
    goods: [{ code: PropCodeEnum.MAGIC_CARD_30, count: 1 }, vipExp(3000)],
  },
  {
    code: 14,
    name: '终身神卡',
    yuan: 98,
    goods: [{ code: PropCodeEnum.MAGIC_CARD_PERMANENT, count: 1 }, beans(8_880_000), vipExp(9800)],
    limit: 'once',
  },
];

export const magicCard: Feature = {
  requests: {
    [CmdType.GET_START_WITH_LAI_ZI_INFO]: answered(
      CmdType.GET_START_WITH_LAI_ZI_INFO,
      RoomCmd.GetStartWithLaiZiInfo,
      RoomCmd.GetStartWithLaiZiInfoResult,
      (who) => ({
        leftTime: secondsToChoose(who),
        magicCardInfo: {
          ...stateOf(who),
          currentRecharge: offers.map((offer) => rechargeRecord(offer, false)),
        },
        laiZiCardBonus: bonusInfo(who, BonusCode.HONG_ZHONG_CARD),
        monthCardFreeLaiZiLeftCount: freeStartsLeft(who),
        monthCardFreeLaiZiTotalCount: privilegesOf(who).freeStarts,
      }),
    ),
  },

  // Nothing is left to sell to an owner of the permanent card. A player with the 30 days still
  // gets both offers, and so can move up to the permanent one.
  offers: (who) => (leftTimeOf(who, MAGIC_CARD) === FOREVER ? [] : offers),
};

/**
 * Only a coin table has this countdown. A player at no table, or at one of another kind, gets 0.
 */
function secondsToChoose({ server, account }: Who): number {
  const table = server.rooms.tableOf(account);
  return table instanceof CoinTable ? table.secondsFor(account) : 0;
}

/**
 * The permanent card has to be ruled out first, as `FOREVER` is no span that could be added to the
 * clock. A card with two days left expires at now plus 172,800,000 ms; the other two states carry
 * no `expireTime`.
 */
function stateOf(who: Who) {
  const left = leftTimeOf(who, MAGIC_CARD);
  if (left === FOREVER) return { status: MagicCardStatusEnum.BUY_PERMANENT };
  if (left === 0) return { status: MagicCardStatusEnum.NOT_BUY };
  return { status: MagicCardStatusEnum.BUY_LIMIT, expireTime: who.server.clock.now() + left };
}
