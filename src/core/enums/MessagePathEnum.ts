/** Paths exchanged with the host's customer-service conversation. */
export const MessagePathEnum = {
  CUSTOMER_AWARD: 'customer_award',
} as const;
export type MessagePathEnum = (typeof MessagePathEnum)[keyof typeof MessagePathEnum];
