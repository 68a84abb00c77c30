/** Event codes of the recharge-penetration report: at the gate login, and when a payment succeeds. */
export const RechargePenetrationCodeEnum = {
  LOGIN: 'recharge_penetration_rate_login',
  PAY: 'recharge_penetration_rate_recharge',
} as const;
export type RechargePenetrationCodeEnum =
  (typeof RechargePenetrationCodeEnum)[keyof typeof RechargePenetrationCodeEnum];
