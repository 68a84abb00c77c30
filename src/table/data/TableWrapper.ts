import type { GameModeEnum } from '../../core/enums/GameModeEnum';
import type { ServerTableState } from '../../core/enums/ServerGameState';
import type { SeatWrapper } from './SeatWrapper';

/** The table as the player sees it. */
export class TableWrapper {
  tableId = 0;
  seats: SeatWrapper[] = [];
  playMode: GameModeEnum | 0 = 0;
  /** The id of the room. */
  tableType = 0;
  tableState: ServerTableState | 0 = 0;
  tableData: Uint8Array | undefined;
  gameType = 0;
  gameData: Uint8Array | undefined;
}
