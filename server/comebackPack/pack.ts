import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { type Cmd, RoomCmd } from '../../src/net/messages';
import { accountState } from '../accountState';
import { packet } from '../links';
import { DIAMONDS_PER_YUAN, rechargeRecord } from '../recharge/offers';
import { beans } from '../rewards/goods';
import type { Place } from '../room/Rooms';
import { beansFor } from '../shop/shelves';

/** Beans in hua of the room: at once, at most for what the round has cost, and on each of the next two days. */
const HUA = { now: 1000, lost: 1000, later: 300 };
const YUAN = { first: 6, usual: 12 };
const CARDS = [PropCodeEnum.CRIT_CARD, PropCodeEnum.SHIELD_CARD].map((code) => ({ code, count: 1 }));

export const PACK_CODE = 2400;

/** For a player who waits at this place. The first one that a player buys costs half. */
export function packFor({ table, player }: Place) {
  const { bottomPoint } = table.stakes;
  const isFirst = !packsOf(player.account).hasBought;
  const yuan = isFirst ? YUAN.first : YUAN.usual;
  const now = Math.max(HUA.now * bottomPoint, beansFor(DIAMONDS_PER_YUAN * YUAN.usual));
  const lost = Math.min(Math.max(0, -table.gainOf(player)), HUA.lost * bottomPoint);
  return {
    code: PACK_CODE,
    name: '重出江湖礼包',
    yuan,
    goods: [beans(now + lost), ...CARDS],
    lapses: true,
    diamonds: DIAMONDS_PER_YUAN * yuan,
    isFirst,
    now,
    lost,
    later: HUA.later * bottomPoint,
  };
}

/** What the packs still owe: beans for each of the next days on which the player comes, from a day on. */
export const packsOf = accountState('comebackPack', () => ({
  hasBought: false,
  owed: [] as number[],
  lastDay: 0,
}));

/** Tells a player without beans of the pack, and how many seconds there are for it. */
export function packOffer(place: Place, leftTime: number): Cmd.Packet {
  const pack = packFor(place);
  const originalPriceTag = pack.isFirst ? `原价${DIAMONDS_PER_YUAN * YUAN.usual}钻石` : '';
  return packet(CmdType.PUSH_CHONG_CHU_JIANG_HU_GIFT, RoomCmd.PushChongChuJiangHuInfo, {
    leftTime,
    rechargeInfo: {
      ...rechargeRecord(pack, false),
      goods: [beans(pack.now + pack.lost)],
      extra: CARDS,
      originalPriceTag,
    },
    isFirstPreferentialRecharge: pack.isFirst,
    needDiamonds: pack.diamonds,
    extraAward: beans(pack.now),
    lose: beans(pack.lost),
    secondDay: beans(pack.later),
    thirdDay: beans(pack.later),
  });
}
