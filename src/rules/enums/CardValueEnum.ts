/** Face values of the suit tiles. */
export const CardValueEnum = {
  ONE: 1,
  TWO: 2,
  THREE: 3,
  FOUR: 4,
  FIVE: 5,
  SIX: 6,
  SEVEN: 7,
  EIGHT: 8,
  NINE: 9,
} as const;
export type CardValueEnum = (typeof CardValueEnum)[keyof typeof CardValueEnum];
