/*
 * Folds the menu, leads back to the hall and opens the props. Leaving is settled in two steps:
 * clickReturnButton finds out whether the player may go now, and leave whether a confirmation has
 * to come first. Only the host of a friend table is asked, as the table is dissolved by it.
 */
import { DataEnum } from '../../../core/enums/DataEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState, ServerTableState } from '../../../core/enums/ServerGameState';
import { UIEnum } from '../../../core/enums/UIEnum';
import type { BaseUI } from '../../../core/ui/BaseUI';
import { GameLogicTipData } from '../../../core/ui/tip/GameLogicTipData';
import { Component, type Node } from '../../../engine';
import { NetTaskHelper } from '../../../net/NetTaskHelper';
import { reportFans } from '../../reportFans';

/** The way back to the hall and the props. */
export class RoomMenu extends Component {
  /** Folds out. */
  menu!: Node;

  clickMenu(): void {
    this.menu.active = !this.menu.active;
  }

  foldIn(): void {
    this.menu.active = false;
  }

  /** Nobody may leave the others in the middle of a round, unless they have given it up. */
  clickReturnButton(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('game_panel_click_return_hall');
    if (isBetweenRounds()) {
      leave();
      return;
    }
    const seat = gameContext.gameDataHelper.getMineSeatData();
    // Neither between rounds nor seated, for instance while the table state is unknown: the click
    // does nothing.
    if (!seat) return;
    if (!seat.seatState.includes(SeatStateEnum.GIVE_UP)) {
      appContext.uiMgr.showToast('正在进行对局，不能退出游戏哦~');
      return;
    }
    // Reported before the request to leave, while the seat and its record are at hand.
    reportFans(seat.eventRecord);
    leave();
  }

  clickPropDialog(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('prop_dialog');
    appContext.networkManager.send(appContext.cmdBuilder.createGetPropStoreData());
    // The dialog waits for the store data asked for above, and then opens for the CRIT_CARD.
    NetTaskHelper.executeNetTask(DataEnum.GET_PROP_STORE_DATA_RESULT, () => {
      appContext.uiMgr.showUI(UIEnum.PROPS_DIALOG, (dialog: BaseUI) => dialog.onShow(PropCodeEnum.CRIT_CARD));
    });
  }
}

function isBetweenRounds(): boolean {
  const { gameDataHelper } = gameContext;
  const table = gameDataHelper.getTableState();
  // A state of null or 0 counts as unknown, not as a pause. Other states apart from GAMING let the
  // player go.
  if (table !== ServerTableState.GAMING) return table !== null && table !== 0;
  // Narrower than the function of this name in readyWhileSeen: ROUND_END doesn't count here.
  return gameDataHelper.getGameState() === ServerGameState.BETWEEN_ROUND;
}

/** The tiles go back to their pool with the request itself: a player who is asked to stay needs them. */
function leave(): void {
  const mode = gameContext.gameDataHelper.getPlayMode();
  // Without a play mode it can't be told whether to ask, so no request is sent.
  if (!mode) return;
  const leaveRoom = () => gameContext.cmdHelper.leaveRoom();
  if (mode !== GameModeEnum.FRIEND || !gameContext.gameDataHelper.isHost()) {
    leaveRoom();
    return;
  }
  const data = new GameLogicTipData('是否解散牌桌并返回大厅？');
  data.isShowCloseButton = true;
  data.iscloseByClickBackGround = true;
  // The request goes out only on confirmation; closing the tip leaves the player at the table.
  data.confirmCallback = leaveRoom;
  appContext.uiMgr.showUI(UIEnum.GAME_LOGIC_TIP, (tip) => tip.bindData(data));
}
