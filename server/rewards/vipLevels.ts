import type { Account } from '../accounts';

/** The experience with which each level, from VIP0 on, is left for the next. VIP10 is the last. */
export const VIP_NEEDS = [
  600, 3_000, 10_000, 30_000, 60_000, 100_000, 200_000, 500_000, 1_000_000, 2_000_000,
];

export function addVipExp(account: Account, exp: number) {
  account.vipCurExp += exp;
  while (account.vipCurExp >= VIP_NEEDS[account.vipCurLevel]) account.vipCurLevel++;
}
