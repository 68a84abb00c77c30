import { host } from '../../../engine';

/** After so many ms without news a page knows all that has happened while it was hidden. */
const QUIET = 1000;
/** Seconds for a line that has died meanwhile to be replaced. */
const PATIENCE = 20;

/**
 * Whoever looks into the messenger is not ready for a round among friends: a page that is hidden takes it back, and says
 * it again once it is shown. It does not when a round has begun since, as that would close the settlement.
 */
export function beReadyOnlyWhileSeen(): void {
  let wasReady = false;
  const ownSeat = () => globalThis.gameContext?.gameDataHelper.getMineSeat();
  const tell = (isReady: boolean) =>
    appContext.networkManager.send(appContext.cmdBuilder.createReady(isReady));

  host.onHide(() => {
    if (!ownSeat()?.ready) return;
    wasReady = true;
    tell(false);
  });

  host.onShow(() => {
    let newsAt = host.elapsed();
    const isUpToDate = () => {
      if (appContext.cmdRouter.hasUnread) newsAt = host.elapsed();
      return host.elapsed() - newsAt >= QUIET && ownSeat()?.ready === false;
    };
    const end = () => {
      if (wasReady && ownSeat()?.waitStart) tell(true);
      wasReady = false;
    };
    if (wasReady) appContext.taskManager.executeTask(isUpToDate, end, PATIENCE, end);
  });
}
