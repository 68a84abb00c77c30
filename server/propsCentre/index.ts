import { CmdType } from '../../src/net/CmdType';
import { GameCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered } from '../requests';
import { cardsOnSale, packsOf, propStoreData } from './cardPacks';

/** Sells the cards that help at the table. None is given away: the client's dialog has no button to take one. */
export const propsCentre: Feature = {
  switches: { propCenterSwitch: true },
  requests: {
    [CmdType.GET_PROP_STORE_DATA]: answered(
      CmdType.GET_PROP_STORE_DATA,
      GameCmd.GetPropStoreData,
      GameCmd.GetPropStoreDataResult,
      () => ({ propStoreData: cardsOnSale.map(propStoreData) }),
    ),
  },
  offers: () => cardsOnSale.flatMap(packsOf),
};
