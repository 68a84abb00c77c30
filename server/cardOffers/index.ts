import { PropCodeEnum } from '../../src/core/enums/PropCodeEnum';
import { CmdType } from '../../src/net/CmdType';
import { GameCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { packet } from '../links';
import { type Card, propStoreData } from '../propsCentre/cardPacks';
import type { SettledRound } from '../room/outcomes';

/** After a round for beans, the packs of the card that would have helped most. The props centre sells them. */
export const cardOffers: Feature = {
  onSettled(_, round) {
    if (!round.isForBeans) return;
    const offer = { propStoreData: propStoreData(cardFor(round)) };
    return [packet(CmdType.PUSH_PROP_STORE_DATA, GameCmd.PushPropStoreData, offer)];
  },
};

function cardFor({ gaveUp, gain }: SettledRound): Card {
  if (gaveUp) return PropCodeEnum.REVIVE_CARD;
  return gain > 0 ? PropCodeEnum.CRIT_CARD : PropCodeEnum.SHIELD_CARD;
}
