/** Face values of the suit tiles. Nothing here uses them; they stay for patterns that ask for single faces. */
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
