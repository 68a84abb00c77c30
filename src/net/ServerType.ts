/** The servers by the numbers that the gate uses for them. `ALL` stands for no server in particular. */
export const ServerType = {
  Gate: 0,
  Hall: 1,
  Room: 2,
  All: 3,
} as const;
export type ServerType = (typeof ServerType)[keyof typeof ServerType];
