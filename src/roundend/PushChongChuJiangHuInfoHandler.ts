/** Looks after players who go broke during a round. */
export const PushChongChuJiangHuInfoHandler = {
  /** A revive card has been used in this round: the next one has to wait for the next deal. */
  isUserReviveCard: false,
};
