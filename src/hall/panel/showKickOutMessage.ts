import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { GameLogicTipData } from '../../core/ui/tip/GameLogicTipData';
import type { RoomCmd } from '../../net/messages';
import { stored } from '../../net/store';

/** The kind of message that gets a tip of its own. */
const IMPORTANT = 1;
const SECONDS = 3;
/** A long message may name a number to remember. */
const LETTERS_A_SECOND = 5;

/** Tells a player, once, why they are back in the hall. */
export function showKickOutMessage(): void {
  const { uiMgr, dataRep, sdk } = appContext;
  // Whoever follows an invitation is already on the way to a table, perhaps the same.
  const isInvited = Boolean(sdk.getPlatformTempData()?.inviteCode);
  const push = isInvited ? null : stored<RoomCmd.PushKickOutMsg>(DataEnum.PUSH_KICK_OUT_MSG);
  if (push?.msg && push.type === IMPORTANT) {
    const data = new GameLogicTipData(push.msg, Math.max(SECONDS, push.msg.length / LETTERS_A_SECOND));
    data.isShowButton = false;
    data.isAutoClose = true;
    data.isBlackBackGroud = false;
    data.iscloseByClickBackGround = true;
    uiMgr.showUI(UIEnum.GAME_LOGIC_TIP, (tip) => tip.bindData(data));
  } else if (push?.msg) {
    uiMgr.showToast(push.msg);
  }
  dataRep.clearContainer(DataEnum.PUSH_KICK_OUT_MSG);
}
