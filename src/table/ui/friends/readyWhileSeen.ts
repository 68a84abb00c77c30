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
  let newsAt = 0;
  let receivedBefore = 0;
  const ownSeat = () => globalThis.gameContext?.gameDataHelper.getMineSeat();
  const tell = (isReady: boolean) =>
    appContext.networkManager.send(appContext.cmdBuilder.createReady(isReady));

  host.onHide(() => {
    if (!ownSeat()?.ready) return;
    wasReady = true;
    tell(false);
  });

  host.onShow(() => {
    const { cmdRouter, loginManager } = appContext;
    newsAt = host.elapsed();
    receivedBefore = cmdRouter.received;
    const isUpToDate = () => {
      if (cmdRouter.hasUnread) newsAt = host.elapsed();
      // A line that has died meanwhile is quiet too.
      const isAnswered = loginManager.loginRoomOk && cmdRouter.received > receivedBefore;
      return isAnswered && host.elapsed() - newsAt >= QUIET && ownSeat()?.ready === false;
    };
    const end = () => {
      if (wasReady && ownSeat()?.waitStart) tell(true);
      wasReady = false;
    };
    if (wasReady) appContext.taskManager.executeTask(isUpToDate, end, PATIENCE, end);
  });
}
