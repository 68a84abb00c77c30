import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { stored } from '../../net/store';

/**
 * An invitation counts for one login to a room, or it would choose the room of the next game. But it is followed from
 * the hall: a player who is led back to a table of their own, after a start or a lost link, still has to hear of it.
 */
export function endInvitation(): void {
  const { loginManager, sdk } = appContext;
  const isLedBack = loginManager.isReconnectRoom || !stored(LoginDataKey.HALL_LOGIN_RESULT);
  if (!isLedBack) sdk.getPlatformTempData()?.clearInviteCode();
}
