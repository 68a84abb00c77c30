import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Label, Node, RichText } from '../../engine';
import { stored } from '../../net/store';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import { beansOf } from '../settlement/beans';
import type { LaderboardList } from './LaderboardList';

/** Every payment of the round that a seat was part of, newest first, and what they add up to. */
export class RoundRecordDialog extends BaseUI {
  // Linked by the prefab.
  recordList!: LaderboardList;
  roundReward!: RichText;
  /** What the round has cost whatever its outcome. */
  ticketLabel!: Label;
  noRecords!: Node;

  bindData(seatNumber: number): void {
    const seat = stored<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER)?.seats.find(
      ({ num }) => num === seatNumber,
    );
    if (!seat) {
      hide();
      return;
    }
    const records = [...seat.eventRecord].reverse();
    const total = beansOf(records);
    const colour = total >= 0 ? '#e1533e' : '#38a023';
    this.roundReward.string = `本局当前输赢：<color=${colour}>${total}</color>`;
    const ticket = gameContext.gameDataHelper.getRoomTicket();
    this.ticketLabel.string = ticket > 0 ? `另付门票 ${ticket}` : '';
    this.noRecords.active = records.length === 0;
    LogUtil.log('调试 流水 recordList:', records);
    this.recordList.bindData(records);
    appContext.statisticsMgr.addQuibIndividualBehavior('roundRecord_dialog_show');
  }

  clickClose(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('roundRecord_dialog_close');
    hide();
  }
}

/** Whichever of the two is open. */
function hide(): void {
  appContext.uiMgr.hideUI(UIEnum.ROUND_RECORD_DIALOG);
  appContext.uiMgr.hideUI(UIEnum.ROUND_RECORD_SETTLEMENT_DIALOG);
}

declare global {
  interface Views {
    RoundRecordDialog: RoundRecordDialog;
    RoundRecordInSettleDialog: RoundRecordDialog;
  }
}
