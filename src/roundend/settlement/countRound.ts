import { LoadStatics } from '../../core/LoadStatics';

/** Counts an event of a new player together with the number of the round. */
export const countRound = (event: string): void =>
  appContext.statisticsMgr.addQuibNewUserEvent(`${event}${LoadStatics.todayPlayedRound}`);
