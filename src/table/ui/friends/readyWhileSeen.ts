import { DataEnum } from '../../../core/enums/DataEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { SceneEnum } from '../../../core/enums/SceneEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { host, scenes } from '../../../engine';
import { stored } from '../../../net/store';
import type { TableWrapper } from '../../data/TableWrapper';

/** After so many ms without news a page knows all that has happened while it was hidden. */
const QUIET = 1000;
/** Seconds for a line that has died meanwhile to be replaced. */
const PATIENCE = 20;

/** The page has taken back that the player is ready, and will say it again by itself. */
let isHeldBack = false;

const ownSeat = () => globalThis.gameContext?.gameDataHelper.getMineSeat();
const tell = (isReady: boolean) => appContext.networkManager.send(appContext.cmdBuilder.createReady(isReady));

/** What the player has pressed last, whatever the table has been told since; undefined without a seat. */
export const wantsToPlay = (): boolean | undefined => isHeldBack || ownSeat()?.ready;

export function isBetweenRounds(table: TableWrapper | null): boolean {
  if (!table) return false;
  if (table.tableState !== ServerTableState.GAMING) return true;
  const state = gameContext.gameDataHelper.getGameState();
  return state === ServerGameState.ROUND_END || state === ServerGameState.BETWEEN_ROUND;
}

export function sayReady(isReady: boolean): void {
  isHeldBack = false;
  tell(isReady);
}

/**
 * Whoever looks into the messenger is not ready for a round among friends: a page that is hidden takes it back, and says
 * it again once it is shown. It does not when a round has begun since, as that would close the settlement.
 */
export function beReadyOnlyWhileSeen(): void {
  isHeldBack = false;
  let newsAt = 0;
  let receivedBefore = 0;

  host.onHide(() => {
    const table = stored<TableWrapper>(DataEnum.TABLE_WRAPPER);
    const isAsked = table?.playMode === GameModeEnum.FRIEND && isBetweenRounds(table);
    if (!isAsked || !ownSeat()?.ready) return;
    isHeldBack = true;
    tell(false);
  });

  host.onShow(() => {
    const { cmdRouter, loginManager } = appContext;
    newsAt = host.elapsed();
    receivedBefore = cmdRouter.received;
    const isUpToDate = () => {
      // Sent away meanwhile: the wish is not for the next table.
      if (scenes.current === SceneEnum.HALL) isHeldBack = false;
      if (!isHeldBack) return true;
      if (cmdRouter.hasUnread) newsAt = host.elapsed();
      // A line that has died meanwhile is quiet too.
      const isAnswered = loginManager.loginRoomOk && cmdRouter.received > receivedBefore;
      return isAnswered && host.elapsed() - newsAt >= QUIET && ownSeat()?.ready === false;
    };
    const end = () => {
      if (isHeldBack && ownSeat()?.waitStart) tell(true);
      isHeldBack = false;
    };
    if (isHeldBack) appContext.taskManager.executeTask(isUpToDate, end, PATIENCE, end);
  });
}
