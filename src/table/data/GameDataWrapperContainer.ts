import type { IDataContainer } from '../../core/data/IDataContainer';
import type { ServerGameState } from '../../core/enums/ServerGameState';
import { host } from '../../engine';
import type { RoomCmd } from '../../net/messages';
import { serverTime } from '../../net/serverTime';
import { GameDataWrapper } from './GameDataWrapper';
import { wrapSeats } from './seatData';
import type { TableWrapper } from './TableWrapper';

/**
 * Takes round records and holds their view model. Each record overwrites the same `GameDataWrapper`, so a view
 * that keeps it sees all that follows; only `clear` brings a new one.
 */
export class GameDataWrapperContainer implements IDataContainer {
  timestamp = 0;
  #round = new GameDataWrapper();

  constructor(
    readonly dataKey: string,
    private readonly table: IDataContainer,
  ) {}

  read(): GameDataWrapper {
    return this.#round;
  }

  /** The time moves last: readers never take up a record that failed half-way. */
  write(data: RoomCmd.GameData | null, time: number): void {
    if (!data || time < this.timestamp) return;
    const round = this.#round;
    copyRound(data, round);
    round.sentAt = globalThis.appContext?.cmdRouter?.sendTimeOf(data) ?? serverTime();
    const table = this.table.read() as TableWrapper | null;
    round.seats = wrapSeats(data, table?.seats ?? []);
    globalThis.gameContext?.animationStateMgr.checkAnimationState(round);
    this.timestamp = time;
  }

  invalidate(time: number): void {
    this.timestamp = time;
  }

  clear(): void {
    this.#round = new GameDataWrapper();
    this.timestamp = host.now();
  }
}

function copyRound(data: RoomCmd.GameData, round: GameDataWrapper): void {
  round.state = data.state as ServerGameState;
  round.dice = data.dice;
  round.curSeat = data.curSeat;
  round.lastSeat = data.lastSeat;
  round.lastCard = data.lastCard;
  round.countdown = data.leftTime;
  round.jiaoHuanPaiType = data.huanPaiType;
  round.cardLeft = data.leftCount;
  round.settlements = data.settlement;
  round.videoId = data.videoId;
  round.roundTypeInfo = data.roundTypeInfo;
  round.critFactor = data.critFactor;
  round.isBiXiaHu = data.isBiXiaHu ?? false;
}
