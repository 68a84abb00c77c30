/** The kind of the newcomer first-recharge offer, which decides the dialog to open. */
export const FirstRechargeGiftType = {
  /** The beans dialog. */
  BEANS: 1,
  /** The props dialog. */
  PROPS: 2,
} as const;
export type FirstRechargeGiftType = (typeof FirstRechargeGiftType)[keyof typeof FirstRechargeGiftType];
