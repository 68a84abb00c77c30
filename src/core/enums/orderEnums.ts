/** How a payment ended, as the client saw it. Only the server knows whether the money came. */
export const PayResultEnum = { NONE: -1, SUCCESS: 0, FAIL: 2 } as const;
export type PayResultEnum = (typeof PayResultEnum)[keyof typeof PayResultEnum];

/** What the player did with the open order. */
export const OrderHandleCode = { SUCCESS: 0, CANCEL: 1 } as const;
export type OrderHandleCode = (typeof OrderHandleCode)[keyof typeof OrderHandleCode];

/** Only `SUCCESS` means that the goods are there. */
export const OrderStatus = { PAYING: 100, SUCCESS: 200 } as const;
export type OrderStatus = (typeof OrderStatus)[keyof typeof OrderStatus];
