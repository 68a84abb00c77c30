import { GameModeEnum } from '../../../core/enums/GameModeEnum';

/** Crit cards multiply a win. Where there is a centre for props, the player uses them with a button of their own. */
export const hasPropCenter = (): boolean =>
  appContext.configMgr.getRemoteGameConfigData()?.propCenterSwitch ?? false;

/** The next win takes a crit card by itself. Until the configuration has come, none is spent. */
export const canCrit = (): boolean =>
  !appContext.configMgr.getRemoteGameConfigData()?.isPending &&
  !hasPropCenter() &&
  appContext.userHelper.getCritCard() > 0 &&
  gameContext.gameDataHelper.getPlayMode() !== GameModeEnum.FRIEND;

/** Where there is a centre for props, everybody but friends plays with them; undefined before there is a table. */
export function playsWithProps(): boolean | undefined {
  if (!hasPropCenter()) return false;
  const mode = gameContext.gameDataHelper.getPlayMode();
  return mode ? mode !== GameModeEnum.FRIEND : undefined;
}
