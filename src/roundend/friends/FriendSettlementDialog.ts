/*
 * Shows the result of a round among friends and leaves when the table goes on. On showing, the
 * stored round data fill the rows and the details of the hands once; after that each update only
 * looks at the note and at whether to close. Another round is asked for by a ready message, the
 * way back by a message to leave the room.
 */
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { SettlementStatisticsEnum } from '../../core/analytics/SettlementStatisticsEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { ServerGameState, ServerTableState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { open } from '../../core/ui/views';
import type { Node } from '../../engine';
import { ask } from '../../net/ask';
import { stored } from '../../net/store';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { TableWrapper } from '../../table/data/TableWrapper';
import type { FriendSettlementHuType } from './FriendSettlementHuType';
import type { FriendSettlementPlayer } from './FriendSettlementPlayer';

/** How a round among friends has ended. The table opens it, and it closes itself when the table moves on. */
export class FriendSettlementDialog extends BaseUI {
  // Linked by the prefab.
  playerList: FriendSettlementPlayer[] = [];
  friendSettleHuShow!: FriendSettlementHuType;
  /** Tells that the others wait for this player. */
  awaitedNote!: Node;

  /** One request to close is enough; more would hold up the views that come next. */
  #isClosing = false;

  /**
   * Without stored seats the rows stay as the layout made them, and only the report is sent.
   */
  override onShow(): void {
    report('show');
    const seats = stored<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER)?.seats;
    if (!seats) return;
    // Row i belongs to seat i; with three seats the fourth row is hidden and gets no data.
    this.playerList.forEach((cell, i) => {
      cell.node.active = Boolean(seats[i]);
      if (seats[i]) cell.bindData(seats[i]);
    });
    this.friendSettleHuShow.bindData(seats);
  }

  /**
   * The note follows the player's seat on every frame, even while closing, and is hidden where
   * there is no seat. The test of #isClosing comes first, so hiding and its report happen once
   * here.
   */
  override update(): void {
    this.awaitedNote.active = gameContext.gameDataHelper.getMineSeat()?.awaited ?? false;
    if (this.#isClosing || !hasTableMovedOn()) return;
    this.#hide();
    report('close');
  }

  clickOneMoreGame(): void {
    report('click_oneMoreGame');
    // The dialog goes only when the answer to the ready message arrives, unless update finds
    // before that the table has moved on.
    ask(appContext.cmdBuilder.createReady(true), DataEnum.READY_RESULT, () => this.#hide());
  }

  /** The change of scene takes the settlement along. */
  clickReturnHall(): void {
    const { statisticsMgr, networkManager, cmdBuilder } = appContext;
    report('click_returnHall');
    statisticsMgr.newUserEvent(SettlementStatisticsEnum.CLICK_RETURN);
    statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.SETTLEMENT_RETURN);
    networkManager.send(cmdBuilder.createLeaveRoom());
  }

  onClickMoreDetail(): void {
    // Without data for the player's own seat, the record opens with seat number 0.
    open(UIEnum.ROUND_RECORD_SETTLEMENT_DIALOG, [gameContext.gameDataHelper.getMineSeatData()?.num ?? 0]);
  }

  #hide(): void {
    this.#isClosing = true;
    appContext.uiMgr.hideUI(UIEnum.FRIEND_SETTLEMENT_DIALOG, this);
  }
}

const report = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`friend_settlement_dialog_${what}`);

/**
 * Lacking data or a wait for the start count as moved on. Otherwise the settlement stays while the
 * round is in ROUND_END or BETWEEN_ROUND, and also while the table is MATCHING, whatever the
 * round's state. A round in any other state at a table that is not matching closes it.
 */
function hasTableMovedOn(): boolean {
  const round = stored<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER);
  const table = stored<TableWrapper>(DataEnum.TABLE_WRAPPER);
  if (!round || !table || gameContext.gameDataHelper.isWaitStart()) return true;
  const isOver = round.state === ServerGameState.ROUND_END || round.state === ServerGameState.BETWEEN_ROUND;
  return !isOver && table.tableState !== ServerTableState.MATCHING;
}

declare global {
  interface Views {
    FriendSettlementDialog: FriendSettlementDialog;
  }
}
