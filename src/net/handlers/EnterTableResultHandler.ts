import { SceneEnum } from '../../core/enums/SceneEnum';
import { uiHelper } from '../../core/ui/uiHelper';
import { scenes } from '../../engine';
import type { RoomCmd } from '../messages';
import { isOk } from '../ResultCode';
import { BaseCmdHandler } from './BaseCmdHandler';

/** A new table, or the next round at this one: the game panel comes up and the settlement goes. */
export class EnterTableResultHandler extends BaseCmdHandler<RoomCmd.EnterTableResult> {
  override update(dt: number): void {
    if (appContext.loginManager.loginRoomOk && scenes.current === SceneEnum.ROOM) super.update(dt);
  }

  handle(message: RoomCmd.EnterTableResult | null): void {
    if (isOk(message)) appContext.uiMgr.showUI(uiHelper.getGamePanel());
    appContext.uiMgr.hideUI(uiHelper.smallSettlement);
  }
}
