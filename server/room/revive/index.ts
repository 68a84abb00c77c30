import type { Feature } from '../../feature';
import { reviveGifts } from './reviveGifts';

export const revive: Feature = {
  /** Whoever gives up is shown how the round has ended for them. */
  switches: {
    smallSettlementSwitch: { liuHongZhongSwitch: true, siHongZhongSwitch: true, wuHongZhongSwitch: true },
  },

  /** The higher the stakes of the player's table, the more a gift is worth. */
  offers({ server, account }) {
    const place = server.rooms.placeOf(account);
    return place?.table.brokePlayers.needsHelp(place.player) ? reviveGifts(place.table.stakes) : [];
  },
};
