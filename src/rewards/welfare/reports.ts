/** The three ways in which the activities report what a player does. */

export const count = (behaviour: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(behaviour);

export const sendEvent = (name: string): void => appContext.statisticsMgr.sendEvent(name);

/** With a second event for new players. */
export const newUserEvent = (name: string): void => appContext.statisticsMgr.newUserEvent(name);
