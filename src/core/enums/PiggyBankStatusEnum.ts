/** A slot of the piggy bank that can be emptied today. */
export const PiggyBankStatusEnum = {
  NOT_GAIN: 0,
  GAINED: 1,
} as const;
export type PiggyBankStatusEnum = (typeof PiggyBankStatusEnum)[keyof typeof PiggyBankStatusEnum];
