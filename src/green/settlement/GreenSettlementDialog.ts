import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { stored } from '../../net/store';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { GreenSettlementPlayerList } from './GreenSettlementPlayerList';

/** Ends an offline round: it names the players, shows no scores, and leads to the next round. */
export class GreenSettlementDialog extends BaseUI {
  // Linked by the prefab.
  playerList!: GreenSettlementPlayerList;

  override onShow(): void {
    const round = stored<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER);
    if (round) this.playerList.bindData(round);
  }

  clickNext(): void {
    const { networkManager, cmdBuilder, uiMgr } = appContext;
    networkManager.send(cmdBuilder.createOneMoreRound());
    uiMgr.hideUI(UIEnum.GREEN_SETTLEMENT_DIALOG);
  }
}

declare global {
  interface Views {
    GreenSettlementDialog: GreenSettlementDialog;
  }
}
