/*
 * Serves two buttons beside the table, the round record and the chat. The chat button follows the
 * room's configuration, which is read when the component is enabled and again after each login to
 * the room. Both clicks are reported to the statistics before it is known whether a dialog opens.
 */
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { LoginEventEnum } from '../../../core/enums/LoginEventEnum';
import { UIEnum } from '../../../core/enums/UIEnum';
import { RoomUtil } from '../../../core/room/RoomUtil';
import { Component, type Node } from '../../../engine';

/** The record of the round, and the chat where the room allows one. */
export class RoomLeftButtons extends Component {
  chat: Node | null = null;

  override onEnable(): void {
    this.showChat();
    // The room is unknown when the table opens after the player's login has been refused.
    appContext.listenerMgr.add(LoginEventEnum.LOGIN_ROOM_OK, this, this.showChat);
  }

  override onDisable(): void {
    // Undoes the registration of onEnable, which would otherwise pile up each time the component
    // is enabled again.
    appContext.listenerMgr.removeAll(this);
  }

  showChat(): void {
    // Without a room configuration the button stays hidden until a login brings one.
    if (this.chat) this.chat.active = RoomUtil.getCurRoomConfig()?.ableSendTextMsg ?? false;
  }

  clickRoundRecord(): void {
    const { statisticsMgr, uiMgr } = appContext;
    statisticsMgr.addQuibIndividualBehavior('game_panel_click_round_record');
    statisticsMgr.newUserEvent(RoundStatisticsEnum.ROUND_CLICK_GAME_DETAIL);
    // Without seat data there is no seat number to bind the record to, so a toast takes the
    // dialog's place.
    const seat = gameContext.gameDataHelper.getMineSeatData();
    if (seat) uiMgr.showUI(UIEnum.ROUND_RECORD_DIALOG, (dialog) => dialog.bindData(seat.num));
    else uiMgr.showToast('对局还没有开始');
  }

  clickChatNode(): void {
    const { statisticsMgr, uiMgr } = appContext;
    statisticsMgr.sendEvent('聊天界面_点击');
    statisticsMgr.addQuibIndividualBehavior('game_panel_click_chat');
    statisticsMgr.newUserEvent(RoundStatisticsEnum.ROUND_CLICK_CHAT);
    uiMgr.showUI(UIEnum.CHAT_DIALOG);
  }
}
