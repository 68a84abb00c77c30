import { DataEnum } from '../../core/enums/DataEnum';
import { LoginDataKey } from '../../core/enums/LoginDataKey';
import { SceneEnum } from '../../core/enums/SceneEnum';
import { scenes } from '../../engine';
import { isInviteCode } from '../../platform/PlatformTempData';
import { logInToFriendRoom, preloadRoom } from '../friendRoom';
import type { GateCmd, HallCmd, RoomCmd } from '../messages';
import { NetTaskHelper } from '../NetTaskHelper';
import { isOk } from '../ResultCode';
import { ServerType } from '../ServerType';
import { stored } from '../store';
import type { ICmdHandler } from './BaseCmdHandler';

const NO_NUMBER = '邀请链接中没有六位房间号，请向好友询问，再从“好友房”加入房间';

/** Follows a friend's invitation, with which the host opened the game, into the friend's room. */
export class InviteCodeHandler implements ICmdHandler {
  /** Of the launch data dealt with last: one invitation is followed once, unless it was lost on the way. */
  lastRefreshTimestamp = 0;

  /** What a table needs is fetched before the first entry. */
  loadCount = 0;
  readonly totalPreloadCount = 2;

  #wasSilent = false;

  update(): void {
    const launch = appContext.sdk.getPlatformTempData();
    if (launch?.inviteCode && launch.timestamp > this.lastRefreshTimestamp) this.handle(launch.inviteCode);
  }

  /** Does nothing while the player is on the way somewhere; the next frame asks again. */
  handle(inviteCode: string): void {
    const { loginManager, uiMgr } = appContext;
    const isAtTable = loginManager.loginRoomOk && scenes.current === SceneEnum.ROOM;
    if (isAtTable && (isAtTableOf(inviteCode) || !isLedBack())) {
      if (!isAtTableOf(inviteCode)) uiMgr.showToast('您当前在房间内,请返回大厅重新点击邀请卡片');
      this.#drop();
    } else if (isAtTable || (loginManager.loginHallOk && scenes.current === SceneEnum.HALL)) {
      this.#take();
      if (isInviteCode(inviteCode)) preloadRoom(this, () => this.#enter(inviteCode));
      else {
        uiMgr.showConfirmTip('提示', NO_NUMBER);
        this.#drop();
      }
    }
  }

  #take(): void {
    this.lastRefreshTimestamp = appContext.sdk.getPlatformTempData()?.timestamp ?? 0;
  }

  #drop(): void {
    this.#take();
    appContext.sdk.getPlatformTempData()?.clearInviteCode();
  }

  #enter(inviteCode: string): void {
    const { cmdBuilder, networkManager, sdk, uiMgr } = appContext;
    const launch = sdk.getPlatformTempData();
    if (launch?.inviteCode !== inviteCode) return;
    if (uiMgr.waitingCircle?.background.active) {
      // The player has just asked for something, perhaps for another room.
      launch.followAgain();
      return;
    }
    networkManager.send(cmdBuilder.createGetFriendRoomServer(Number.parseInt(inviteCode, 10)));
    const key = DataEnum.GET_FRIEND_ROOM_SERVER_RESULT;
    const follow = (reply: HallCmd.GetFriendRoomServerResult | null) => this.#follow(reply);
    // However long the server stays silent, the hall is covered only once.
    if (this.#wasSilent) NetTaskHelper.executeNetTaskWithoutLoading(key, 5, null, follow);
    else NetTaskHelper.executeNetTask(key, null, follow);
  }

  #follow(reply: HallCmd.GetFriendRoomServerResult | null): void {
    // Meanwhile the player may have chosen another room.
    const launch = appContext.sdk.getPlatformTempData();
    if (!launch?.inviteCode) return;
    if (!reply) {
      // Silence refuses nobody.
      this.#wasSilent = true;
      launch.followAgain();
    } else if (reply.url && isOk(reply)) {
      // The server has given the old seat up: the player is on the way to the hall, and follows from there.
      if (scenes.current === SceneEnum.ROOM) launch.renewInvitation();
      else logInToFriendRoom(reply.url);
    } else {
      // Of a refusal, the wait itself tells.
      if (isOk(reply)) appContext.uiMgr.showToast('房间不存在');
      this.#drop();
    }
  }
}

/** Whoever opens the game by a link may still have a seat elsewhere, and has not asked to be led there. */
function isLedBack(): boolean {
  const gate = stored<GateCmd.GateLoginResult>(LoginDataKey.GATE_LOGIN_RESULT);
  return gate?.targetServerInfo?.type === ServerType.Room;
}

/** The link may be opened once more by a player whom it has already led to the table. */
function isAtTableOf(inviteCode: string): boolean {
  const table = stored<RoomCmd.FriendTableData>(DataEnum.FRIEND_TABLE_DATA);
  return table?.inviteCode === Number(inviteCode);
}
