import type { RechargeCmd } from '../../net/messages';

/** Prices are sent in fen. */
export const yuanOf = (recharge: RechargeCmd.Recharge | null | undefined): number =>
  (recharge?.price ?? 0) / 100;
