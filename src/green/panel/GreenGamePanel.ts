/*
 * Carries the offline round's records from the data store to the displays that the layout linked.
 * Two News readers are made in onLoad, so it must run before the first update. Each update asks
 * them for arrivals, keeps the latest round and table, and then refreshes the players.
 */
import { RoundStatisticsEnum } from '../../core/analytics/RoundStatisticsEnum';
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { RoomCmd } from '../../net/messages';
import { stored } from '../../net/store';
import type { GameDataWrapper } from '../../table/data/GameDataWrapper';
import type { TableWrapper } from '../../table/data/TableWrapper';
import type { LeftCardUI } from '../../table/ui/status/LeftCardUI';
import type { TempLeaveUI } from '../../table/ui/status/TempLeaveUI';
import type { GreenDingQueDisplay } from './GreenDingQueDisplay';
import type { GreenHuanSanZhangDisplay } from './GreenHuanSanZhangDisplay';
import type { GreenJiaoHuanPaiDisplay } from './GreenJiaoHuanPaiDisplay';
import type { GreenPlayerInfos } from './GreenPlayerInfos';
import type { WaitNotice } from './WaitNotice';

/** What lies over the offline table: only what a round needs. It hands new records to its displays. */
export class GreenGamePanel extends BaseUI {
  // Linked by the prefab; one that is missing is left out.
  dingQueDisplay: GreenDingQueDisplay | null = null;
  huanSanZhang: GreenHuanSanZhangDisplay | null = null;
  jiaoHuanPai: GreenJiaoHuanPaiDisplay | null = null;
  leftCardUI: LeftCardUI | null = null;
  tempLeaveUI: TempLeaveUI | null = null;
  waitNotice: WaitNotice | null = null;
  playerInfos: GreenPlayerInfos | null = null;

  gameData: GameDataWrapper | null = null;
  tableWrapper: TableWrapper | null = null;

  #rounds!: News<GameDataWrapper>;
  #tables!: News<RoomCmd.Table>;

  override onLoad(): void {
    appContext.statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ROOM_PANEL_LOAD_SUCCESS);
    this.#rounds = new News(DataEnum.GAME_DATA_WRAPPER);
    this.#tables = new News(DataEnum.TABLE);
  }

  override update(): void {
    if (this.#rounds.arrived()) this.#followRound(this.#rounds.value);
    // The table record serves only as the signal; what is kept is the wrapper, stored under a key
    // of its own. An empty table leaves the earlier wrapper in place.
    if (this.#tables.arrived() && this.#tables.value) this.tableWrapper = stored(DataEnum.TABLE_WRAPPER);
    // Runs on every update, with or without news, and after both checks so that the players get
    // the newest pair. Either may still be null at the start.
    this.playerInfos?.refresh(this.gameData, this.tableWrapper);
  }

  #followRound(round: GameDataWrapper | null): void {
    // An empty record changes nothing: the last round stays, and the displays keep what they show.
    if (!round) return;
    this.gameData = round;
    const { dingQueDisplay, huanSanZhang, jiaoHuanPai, leftCardUI, tempLeaveUI, waitNotice } = this;
    for (const display of [dingQueDisplay, huanSanZhang, jiaoHuanPai, leftCardUI, tempLeaveUI, waitNotice]) {
      display?.updateSelf(round);
    }
  }
}

declare global {
  interface Views {
    GreenGamePanel: GreenGamePanel;
  }
}
