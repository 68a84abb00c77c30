import type { Feature } from '../../feature';
import { reviveGifts } from './reviveGifts';

export const revive: Feature = {
  /** Whoever gives up is shown how the round has ended for them. */
  switches: {
    smallSettlementSwitch: { liuHongZhongSwitch: true, siHongZhongSwitch: true, wuHongZhongSwitch: true },
  },

  /** What a gift is worth depends on the stakes of the player's table. */
  offers({ server, account }) {
    const place = server.rooms.placeOf(account);
    return place?.table.brokePlayers.needsHelp(place.player) ? reviveGifts(place.table.stakes) : [];
  },
};
