/*
 * Sells a pack to a broke player at a table, for diamonds by request or for money through `offers`
 * and `onPaid`. Both ways end in `notePurchase`, which books beans for two later days in the
 * account's `packsOf` state. `hallPushes` then pays these out, one share a day.
 */
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, Refusal, type Who } from '../requests';
import { beans } from '../rewards/goods';
import { PACK_CODE, packFor, packsOf } from './pack';

/** Brings a broke player back into the round, and back into the game on two more days. */
export const comebackPack: Feature = {
  requests: {
    [CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO]: answered(
      CmdType.CHONG_CHU_JIANG_HU_DIAMONDS_EXCHANGE_INFO,
      RoomCmd.ChongChuJiangHuDiamondsExchangeInfo,
      RoomCmd.ChongChuJiangHuDiamondsExchangeInfoResult,
      (who) => {
        const place = placeOf(who);
        if (!place) throw new Refusal('没有这个礼包');
        // Built before the purchase is noted, because `hasBought` doubles the price of the next
        // pack.
        const pack = packFor(place);
        const unreceivedProps = place.table.brokePlayers.sell(place.player, pack);
        // Comes after `sell`, so a sale that throws books no beans for later days.
        notePurchase(who, pack.later);
        return { unreceivedProps };
      },
    ),
  },

  offers(who) {
    const place = placeOf(who);
    return place?.table.brokePlayers.needsHelp(place.player) ? [packFor(place)] : [];
  },

  onPaid(who, { code }) {
    const place = placeOf(who);
    // The pack is built anew, but `later` depends only on the table's stakes, not on whether this
    // was the first one.
    if (code === PACK_CODE && place) notePurchase(who, packFor(place).later);
    return [];
  },

  /** The hall shows what has been granted. */
  hallPushes({ server, account }) {
    const packs = packsOf(account);
    // A purchase sets `lastDay` too, so the first share waits for another day. Days without a
    // visit cost nothing.
    if (packs.owed.length === 0 || packs.lastDay === server.clock.today()) return;
    packs.lastDay = server.clock.today();
    server.grants.give(account, [beans(packs.owed.shift() ?? 0)]);
  },
};

/** Only where the pack is what the player is offered when broke. */
function placeOf({ server, account }: Who) {
  const place = server.rooms.placeOf(account);
  return place?.table.brokePlayers.offerKind(place.player) === 'comeback' ? place : undefined;
}

function notePurchase({ server, account }: Who, later: number): void {
  const packs = packsOf(account);
  // Adds to what is still owed, day by day: with 30,000 left for one day, a pack with `later`
  // 30,000 makes it 60,000 and 30,000.
  const owed = [0, 1].map((day) => (packs.owed[day] ?? 0) + later);
  Object.assign(packs, { hasBought: true, owed, lastDay: server.clock.today() });
}
