/** Whether something that the player owns is worn. */
export const BagPropStatus = { USING: 1, UNUSE: 2 } as const;
export type BagPropStatus = (typeof BagPropStatus)[keyof typeof BagPropStatus];

/** What is done with it. */
export const OpreateType = { USE: 1, TAKE_OFF: 2 } as const;
export type OpreateType = (typeof OpreateType)[keyof typeof OpreateType];
