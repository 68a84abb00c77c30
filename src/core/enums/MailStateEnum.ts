/** What has become of a mail. */
export const MailStateEnum = {
  UN_READ_NO_PROPS: 0,
  UN_READ_WITH_PROPS: 1,
  /** Read, and its props still wait. */
  READ_ADN_UN_ACQ: 2,
  /** Read, and nothing is left to collect. */
  READ_AND_ACQ: 3,
  DELETED: 4,
  EXPIRED: 5,
} as const;
export type MailStateEnum = (typeof MailStateEnum)[keyof typeof MailStateEnum];

export const hasPropsToCollect = (state: number): boolean =>
  state === MailStateEnum.UN_READ_WITH_PROPS || state === MailStateEnum.READ_ADN_UN_ACQ;
