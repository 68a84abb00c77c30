/** What a month card brings while it lasts, as the client gets it. */
export const monthCardBenefits = {
  dailyFreeRedDragonCount: 5,
  checkinMultiple: 2,
  bankruptMultiple: 2,
  turntable: 3,
  /** The house adds so many times a win, up to a limit. */
  roundAddition: 2,
};
