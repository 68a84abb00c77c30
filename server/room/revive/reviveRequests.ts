/*
 * Answers the requests of a player who has run out of beans: giving up, buying a gift, using a
 * card, and looking up or taking the subsidy. The handlers find the player's table through the
 * function passed in and leave the decision to its brokePlayers; nothing is remembered here
 * between requests. Giving up is silent, while the other four send back a result.
 */
import { CmdType } from '../../../src/net/CmdType';
import { GameCmd, RoomCmd } from '../../../src/net/messages';
import type { Account } from '../../accounts';
import { answered, Refusal, type Requests, silent } from '../../requests';
import type { Player, Table } from '../Table';

type PlaceOf = (account: Account) => { table: Table; player: Player } | undefined;

/** What players ask who have lost all beans at the table. */
export function reviveRequests(placeOf: PlaceOf): Requests {
  // The place is looked up anew for each request, since a player can change tables between two of
  // them. Without a place the request ends in a refusal before brokePlayers is touched.
  const broke = (account: Account) => {
    const place = placeOf(account);
    if (!place) throw new Refusal('当前不在房间内');
    return { players: place.table.brokePlayers, player: place.player };
  };
  return {
    [CmdType.GIVE_UP]: silent(RoomCmd.GiveUp, ({ server, account }, { isTimeUp }) => {
      // The client's countdown also ends while the player is at the host's pay window, and there the table waits on.
      if (isTimeUp && server.orders.isPaying(account)) return;
      // Giving up has no answer, so a player without a place is passed over instead of refused.
      const place = placeOf(account);
      place?.table.brokePlayers.giveUp(place.player);
    }),
    [CmdType.EXCHANGE_REVIVE_GIFT_INFO]: answered(
      CmdType.EXCHANGE_REVIVE_GIFT_INFO,
      RoomCmd.ExchangeReviveGiftInfo,
      RoomCmd.ExchangeReviveGiftInfoResult,
      ({ account }, { code }) => {
        const { players, player } = broke(account);
        return { unreceivedProps: players.buy(player, code) };
      },
    ),
    [CmdType.USE_REVIVE_CARD]: answered(
      CmdType.USE_REVIVE_CARD,
      GameCmd.UseReviveCard,
      GameCmd.UseReviveCardResult,
      ({ account }) => {
        const { players, player } = broke(account);
        return { unreceivedProps: players.useCard(player) };
      },
    ),
    [CmdType.GET_BANKRUPTCY_COMPENSATION_BONUS]: answered(
      CmdType.GET_BANKRUPTCY_COMPENSATION_BONUS,
      RoomCmd.GetBankruptcyCompensationBonus,
      RoomCmd.GetBankruptcyCompensationBonusResult,
      ({ account }) => {
        const { players, player } = broke(account);
        const money = players.subsidyFor(player);
        // The count follows from the amount: 0 beans give 0 left, a positive amount gives 1.
        return { leftCount: money > 0 ? 1 : 0, money };
      },
    ),
    [CmdType.ACQ_BANKRUPTCY_COMPENSATION_BONUS]: answered(
      CmdType.ACQ_BANKRUPTCY_COMPENSATION_BONUS,
      RoomCmd.AcqBankruptcyCompensationBonus,
      RoomCmd.AcqBankruptcyCompensationBonusResult,
      ({ account }) => {
        const { players, player } = broke(account);
        return { unreceivedProps: players.takeSubsidy(player) };
      },
    ),
  };
}
