import { host } from '../../engine';
import { LogUtil } from '../log/LogUtil';

/** Seconds that one attempt may take. */
const LIMIT = 20;

type Done<T> = (error: unknown, result?: T | null) => void;

interface LoadPlan<T> {
  /** Does the work of one attempt. */
  work: (done: Done<T>) => void;
  onFailure: (error: unknown) => void;
  /** What the player is asked after a failure; without a question the failure is final. */
  retryText: string | null;
  /** Covers the screen until the first attempt has ended. */
  showMask?: boolean;
  /** An answer still counts after its attempt has run out of time. */
  takesLateAnswers?: boolean;
}

/**
 * Loads something, one attempt after the other for as long as the player wants. The promise settles once; a tip
 * that is still open then does nothing any more. Reasons are logged, not handed on.
 */
export function tryToLoad<T>(plan: LoadPlan<T>): Promise<T> {
  const { uiMgr } = appContext;
  let isMaskUp = Boolean(plan.showMask);
  let isSettled = false;

  return new Promise((resolve, reject) => {
    const endAttempt: Done<T> = (error, result) => {
      if (isSettled) return;
      // Only the mask that this load has put up, or that of another one would go.
      if (isMaskUp) uiMgr.hideLoading();
      isMaskUp = false;
      if (error) plan.onFailure(error);
      if (error && plan.retryText) {
        uiMgr.showConfirmTip('', plan.retryText, confirm);
        return;
      }
      isSettled = true;
      if (error) reject();
      else resolve(result as T);
    };

    const attempt = () => {
      if (isSettled) return;
      let isLate = false;
      const timer = host.setTimer(() => {
        isLate = true;
        endAttempt(new Error('加载超时！！！'));
      }, LIMIT * 1000);
      plan.work((error, result) => {
        host.clearTimer(timer);
        if (!isLate || plan.takesLateAnswers) endAttempt(error, result);
      });
    };

    const confirm = () => {
      if (!isSettled) void restartIfNeeded();
      attempt();
    };

    if (isMaskUp) uiMgr.showLoading(LIMIT);
    attempt();
  });
}

/** Where no attempt can succeed any more, as after a new build. The gate leads back to a round that is running. */
async function restartIfNeeded(): Promise<void> {
  if (await host.needsRestart?.()) await host.restart?.();
}

/** Masks and tips need the UI manager, so nothing is loaded without it. */
export function hasUIManager(complaint: string): boolean {
  if (!appContext.uiMgr) LogUtil.error(complaint);
  return Boolean(appContext.uiMgr);
}

export function reportProgress(finished: number, total: number): void {
  const ratio = finished / total;
  if (!Number.isNaN(ratio)) appContext.uiMgr.updateWaitingProgress(ratio);
}
