import type { Cmd } from '../../src/net/messages';
import type { Who } from '../requests';
import type { SettledRound } from '../room/outcomes';
import { stakesOf } from '../rooms';

/** Tells the features of a round that the player has not really played. Gives back what they have to say. */
export function settle(who: Who, round: Partial<SettledRound> = {}, roomId = 3001): Cmd.Packet[] {
  const stakes = stakesOf(roomId);
  if (!stakes) throw new Error(`There is no room ${roomId}`);
  const settled = { stakes, isForBeans: true, gain: 0, wins: 0, bankruptcies: 0, gaveUp: false, ...round };
  who.account.roundCount++;
  return who.server.features.flatMap((feature) => feature.onSettled?.(who, settled) ?? []);
}
