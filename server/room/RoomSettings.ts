import type { BotOrders } from './botOrders';
import type { ReviveOffer } from './revive/reviveOffer';
import type { ArrangedRound } from './round/deal';

/** Settings of the tables. */
export interface RoomSettings {
  /** How long a player may think. */
  turnSeconds?: number;
  /** How long broke players may look for new beans. */
  reviveSeconds?: number;
  /** What they are offered who have no revive card to use: "gifts" when left out. */
  revive?: ReviveOffer;
  /** Everybody is asked before a round whether to begin with a red dragon, not only the owners of a card. */
  goodStart?: boolean;
  /** How long a table waits for more people after the last one has sat down. */
  matchSeconds?: number;
  /** How the next round begins that any table starts. It is used once; set it anew for a later round. */
  round?: ArrangedRound;
  bots?: BotOrders;
}
