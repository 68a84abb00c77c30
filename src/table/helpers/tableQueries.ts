import type { DirectionEnum } from '../../core/enums/DirectionEnum';

/** What the rules ask of the table that is open. */
interface TableQueries {
  /** Copies of a tile still out, counted in the given round record, else in the current one. */
  getCardLeft(tile: number, gameData?: object): number;
  getSeatDataByDir(direction: DirectionEnum): { isFirstHu: boolean; isFirstZiMo: boolean } | null | undefined;
}

export function tableQueries(): TableQueries {
  return gameContext.gameDataHelper;
}
