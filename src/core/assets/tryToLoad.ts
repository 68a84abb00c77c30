import { host } from '../../engine';
import { LogUtil } from '../log/LogUtil';
import { coverScreen } from '../ui/coverScreen';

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
}

interface Load<T> {
  /** Settles once. Reasons are logged, not handed on. */
  loaded: Promise<T>;
  /** Nobody waits for it any more: mask and tip go, and the promise is rejected. */
  drop: () => void;
}

/** Loads something, one attempt after the other for as long as the player wants. */
export function startToLoad<T>(plan: LoadPlan<T>): Load<T> {
  const { uiMgr } = appContext;
  let endMask: (() => void) | undefined;
  let isSettled = false;
  let closeTip: (() => void) | null = null;
  let drop = () => {};

  const loaded = new Promise<T>((resolve, reject) => {
    const end = (settle: () => void) => {
      if (isSettled) return;
      isSettled = true;
      endMask?.();
      closeTip?.();
      settle();
    };
    drop = () => end(reject);

    const endAttempt: Done<T> = (error, result) => {
      if (isSettled) return;
      if (error) plan.onFailure(error);
      if (error && plan.retryText) {
        endMask?.();
        // An attempt that has run out of time may fail once more while the player is being asked.
        closeTip ??= uiMgr.showConfirmTip('', plan.retryText, confirm);
        return;
      }
      end(() => (error ? reject() : resolve(result as T)));
    };

    let attempts = 0;
    const attempt = () => {
      if (isSettled) return;
      const number = ++attempts;
      const timer = host.setTimer(() => endAttempt(new Error('加载超时！！！')), LIMIT * 1000);
      // On a slow line the answer may come after that, and still counts.
      plan.work((error, result) => {
        host.clearTimer(timer);
        if (error && number < attempts) plan.onFailure(error);
        else endAttempt(error, result);
      });
    };

    const confirm = () => {
      closeTip = null;
      if (!isSettled) void restartIfNeeded();
      attempt();
    };

    if (plan.showMask) endMask = coverScreen(LIMIT);
    attempt();
  });
  return { loaded, drop };
}

export const tryToLoad = <T>(plan: LoadPlan<T>): Promise<T> => startToLoad(plan).loaded;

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
