import { LoadStatics } from '../LoadStatics';

/** Counts an event, and once more for players whom an ad has brought today. */
export function countEvent(code: string, amount?: number): void {
  const { statisticsMgr } = appContext;
  statisticsMgr.addQuibEvent(code, amount);
  if (LoadStatics.isAdSourceUser && LoadStatics.isTodayRegistUser) {
    statisticsMgr.addQuibEvent(`mai_liang_new_user_${code}`);
  }
}
