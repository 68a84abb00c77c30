import { accountState } from '../accountState';
import type { Who } from '../requests';

/** What fills the piggy bank, by the number of its slot. */
export const PiggySlot = { WINS: 1, ROUNDS: 2, LUCKY_CRIT: 3 } as const;
export type PiggySlot = (typeof PiggySlot)[keyof typeof PiggySlot];

const bankOf = accountState('piggyBank', () => ({
  day: 0,
  slots: Object.values(PiggySlot).map((type) => ({ type, today: 0, isTaken: false, tomorrow: 0 })),
}));

/** The slots as they stand now. At midnight tomorrow's beans join those that have not been taken. */
export function slotsOf({ server, account }: Who) {
  const bank = bankOf(account);
  const day = server.clock.today();
  if (bank.day !== day) {
    bank.day = day;
    bank.slots = bank.slots.map(({ type, today, isTaken, tomorrow }) => ({
      type,
      today: (isTaken ? 0 : today) + tomorrow,
      isTaken: false,
      tomorrow: 0,
    }));
  }
  return bank.slots;
}

export function saveForTomorrow(who: Who, slot: PiggySlot, beans: number) {
  slotsOf(who)[slot - 1].tomorrow += beans;
}
