import type { IDataContainer } from '../../core/data/IDataContainer';
import { DataEnum } from '../../core/enums/DataEnum';
import { ServerGameState, ServerTableState } from '../../core/enums/ServerGameState';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { BaseUI } from '../../core/ui/BaseUI';
import { uiHelper } from '../../core/ui/uiHelper';
import type { Node } from '../../engine';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { SeatDataWrapper } from '../../table/data/SeatDataWrapper';
import type { TableWrapper } from '../../table/data/TableWrapper';
import { hasRoundTasks } from '../../table/ui/menu/RoundTaskButton';
import { leaveSettlement } from '../popUps/leaveSettlement';
import { reportReturn, reportRound, reportShown } from './reports';
import type { SettlementChangeCoin } from './SettlementChangeCoin';
import type { SettlementHuCard } from './SettlementHuCard';
import type { SettlementPlayerList } from './SettlementPlayerList';
import { bestWin } from './wins';

/** How a round in a coin room has ended. The table opens it, and it closes itself when the table moves on. */
export class SettlementDialog extends BaseUI {
  // Linked by the prefab.
  huCard!: SettlementHuCard;
  playerList!: SettlementPlayerList;
  changeCoin!: SettlementChangeCoin;
  /** The button to the awards for played rounds, which some rooms have. */
  roundTask: Node | null = null;

  #rounds: IDataContainer<GameDataWrapper> | null = null;
  #tables: IDataContainer<TableWrapper> | null = null;
  /** One request to close is enough; more would hold up the views that come next. */
  #isClosing = false;

  override onLoad(): void {
    this.#rounds = appContext.dataRep.getContainer(DataEnum.GAME_DATA_WRAPPER);
    this.#tables = appContext.dataRep.getContainer(DataEnum.TABLE_WRAPPER);
  }

  override onShow(): void {
    LoadStatics.showWorthlessUserWxInterstitial();
    appContext.statisticsMgr.addQuibIndividualBehavior('settlement_dialog_show');
    if (this.roundTask) this.roundTask.active = hasRoundTasks();
    reportShown();
    const round = this.#rounds?.read();
    if (!round) return;
    const own = round.seats.find(({ isMine }) => isMine);
    this.huCard.bindData(bestWinner(round.seats) ?? own);
    this.playerList.bindData(round);
    this.changeCoin.bindData(round);
    reportRound(own);
  }

  override update(): void {
    this.checkCloseDialog();
  }

  /** The offer of relief belongs to this round's end. */
  override onDisable(): void {
    appContext.dataRep.clearContainer(DataEnum.PUSH_HOUSING_RELIEF_FUND_INFO);
  }

  checkCloseDialog(): void {
    if (!this.#isClosing && this.#hasTableMovedOn()) this.closeDialog();
  }

  closeDialog(): void {
    this.#isClosing = true;
    appContext.uiMgr.hideUI(uiHelper.settlement, this);
    appContext.statisticsMgr.addQuibIndividualBehavior('settlement_dialog_close');
  }

  /** The change of scene takes the settlement along. */
  clickReturnHall(): void {
    reportReturn();
    leaveSettlement(() => gameContext.cmdHelper.leaveRoom());
  }

  onClickMoreDetail(): void {
    const own = gameContext.gameDataHelper.getMineSeatData();
    appContext.uiMgr.showUI(UIEnum.ROUND_RECORD_SETTLEMENT_DIALOG, (dialog) =>
      dialog.bindData(own?.num ?? 0),
    );
  }

  #hasTableMovedOn(): boolean {
    // The player has asked for the next round; the others may still look at this one.
    if (gameContext.gameDataHelper.getMineSeat()?.waitStart) return true;
    const round = this.#rounds?.read();
    const table = this.#tables?.read();
    if (!round || !table || table.tableState === ServerTableState.MATCHING) return false;
    return round.state !== ServerGameState.ROUND_END && round.state !== ServerGameState.BETWEEN_ROUND;
  }
}

/** Whose win was the round's largest; of equal ones the first seat. */
function bestWinner(seats: readonly SeatDataWrapper[]): SeatDataWrapper | undefined {
  const worthOf = (seat: SeatDataWrapper) => bestWin(seat)?.totalFan ?? 0;
  return seats.filter(({ isHu }) => isHu).sort((a, b) => worthOf(b) - worthOf(a))[0];
}

declare global {
  interface Views {
    SettlementDialog: SettlementDialog;
    RankSettlementDialog: SettlementDialog;
  }
}
