import type { RemoteGameConfigData } from '../core/config/remote/RemoteGameConfigData';
import type { IDataContainer } from '../core/data/IDataContainer';
import { DataEnum } from '../core/enums/DataEnum';
import { DirectionEnum } from '../core/enums/DirectionEnum';
import { dragonsOf, GameModeEnum } from '../core/enums/GameModeEnum';
import { PlayerPosEnum } from '../core/enums/PlayerPosEnum';
import { RoundTypeInfoEnum } from '../core/enums/RoundTypeInfoEnum';
import { ServerGameState, type ServerTableState } from '../core/enums/ServerGameState';
import { TingHuEnum } from '../core/enums/TingHuEnum';
import { LoadStatics } from '../core/LoadStatics';
import { RoomUtil } from '../core/room/RoomUtil';
import type { Vec3 } from '../engine';
import type { RoomCmd, UserCmd } from '../net/messages';
import { FLOWERS_FOR_A_PLAIN_WIN } from '../rules/plainWin';
import { fromTingTile, RED_DRAGON } from '../rules/redDragon';
import { suitOf } from '../rules/tiles';
import { GameDataWrapper } from './data/GameDataWrapper';
import type { SeatDataWrapper } from './data/SeatDataWrapper';
import type { SeatWrapper } from './data/SeatWrapper';
import type { TableWrapper } from './data/TableWrapper';
import { meldArrowAngles } from './logic/meldArrow';
import { relativePosition } from './logic/relativePosition';
import { visibleCopies } from './logic/visibleCopies';
import { outstandingDiscards, sumUpWaits, type WaitCounting } from './logic/waits';

const directionNames: Partial<Record<DirectionEnum, PlayerPosEnum>> = {
  [DirectionEnum.BOTTOM]: PlayerPosEnum.BEN_JIA,
  [DirectionEnum.RIGHT]: PlayerPosEnum.XIA_JIA,
  [DirectionEnum.TOP]: PlayerPosEnum.DUI_JIA,
  [DirectionEnum.LEFT]: PlayerPosEnum.SHANG_JIA,
};

/**
 * Answers questions about the running table. Every answer is read from the records at that moment. Without a round they
 * are those of an empty one; while another record, a seat or a field is missing, it is null, undefined, 0 or false.
 */
export class GameDataHelper {
  // What the offers of this round remember about it.
  /** The player went broke for the first time. */
  isFirstBroken = false;
  /** What the own hand was waiting for at that moment. */
  keepBrokenTingData: RoomCmd.TingCard[] = [];
  isLoseWinBroken = false;
  isFirstRecharge = false;
  /** The first offer that was taken up. */
  rechargeName: string | null = null;
  isUploadSceneTransformate = false;

  #rounds: IDataContainer<GameDataWrapper> | null = null;
  #tables: IDataContainer<TableWrapper> | null = null;
  #rooms: IDataContainer<RoomCmd.RoomData> | null = null;

  init(): void {
    const { dataRep } = appContext;
    this.#rounds = dataRep.getContainer(DataEnum.GAME_DATA_WRAPPER);
    this.#tables = dataRep.getContainer(DataEnum.TABLE_WRAPPER);
    this.#rooms = dataRep.getContainer(DataEnum.ROOM_CONFIG_DATA);
    this.initQuibParam();
  }

  /** A new round has been dealt. */
  initQuibParam(): void {
    this.isFirstBroken = false;
    this.keepBrokenTingData = [];
    this.isLoseWinBroken = false;
    this.isFirstRecharge = false;
    this.rechargeName = null;
    this.isUploadSceneTransformate = false;
  }

  // The round

  getGameState(): ServerGameState {
    return this.#round.state;
  }

  /** The number of the seat whose turn it is. */
  getCurSeat(): number {
    return this.#round.curSeat;
  }

  getGameDataLastCard(): number {
    return this.#round.lastCard;
  }

  getGameDataCritNum(): number {
    return this.#round.critFactor;
  }

  /** The kind of round, and what it has in store for the player. */
  getRoundTypeInfo(): RoomCmd.RoundTypeInfo | null {
    return this.#round.roundTypeInfo ?? null;
  }

  getVideoID(): string | null {
    return this.#round.videoId ?? null;
  }

  /** Tiles left in the wall. */
  getGameLeftCard(): number {
    return this.#round.cardLeft;
  }

  isBiXiaHu(): boolean {
    return this.#round.isBiXiaHu;
  }

  isCustomRechargeGame(): boolean {
    return this.#round.roundTypeInfo?.type === RoundTypeInfoEnum.SCENE_ROUND;
  }

  /** Nobody has won. */
  isHuangZhuang(): boolean {
    return !this.#round.seats.some(({ isHu }) => isHu);
  }

  /** The player has to draw, discard or decide. */
  isPlayerGamingTurn(): boolean {
    const { state, curSeat } = this.#round;
    const isRunning = state > ServerGameState.START_ROUND && state < ServerGameState.ROUND_END;
    return isRunning && this.getMineSeatData()?.num === curSeat;
  }

  /** Names the kind of round for reports on bankruptcies. */
  getBrokenSituationCode(): string | null {
    const info = this.#round.roundTypeInfo;
    if (!info) return null;
    const code = `roomId_${RoomUtil.getRoomId()}_roundType_${info.type}`;
    return info.type === RoundTypeInfoEnum.NORMAL_ROUND ? code : `${code}_scene_${info.scenes}`;
  }

  // The seats of the round

  getSeats(): readonly SeatDataWrapper[] {
    return this.#round.seats;
  }

  getMineSeatData(): SeatDataWrapper | null {
    return this.#round.seats.find(({ isMine }) => isMine) ?? null;
  }

  getSeatDataByDir(direction: DirectionEnum): SeatDataWrapper | undefined {
    return this.#round.seats.find(({ dir }) => dir === direction);
  }

  getNumBySeatDir(direction: DirectionEnum): number | undefined {
    return this.getSeatDataByDir(direction)?.num;
  }

  /** Before a round nobody: who sits at the table then stands in `TableWrapper`. */
  getUserByNum(seatNumber: number): UserCmd.User | null {
    return this.#round.seats.find(({ num }) => num === seatNumber)?.user ?? null;
  }

  getUserByDir(direction: DirectionEnum): UserCmd.User | null {
    return this.getSeatDataByDir(direction)?.user ?? null;
  }

  getSexByDir(direction: DirectionEnum): number | null {
    return this.getUserByDir(direction)?.sex ?? null;
  }

  /** "上家", "两家" and the like, for the seats of these numbers. */
  getPlayerPos(seatNumbers: readonly number[] | null | undefined): PlayerPosEnum | undefined {
    return relativePosition(seatNumbers, this.getMineSeatData()?.num);
  }

  getDirName(direction: DirectionEnum): PlayerPosEnum | null {
    return directionNames[direction] ?? null;
  }

  /** How often others have won against the player. */
  getBeenHuCount(): number {
    const records = this.getMineSeatData()?.eventRecord ?? [];
    return records.filter(({ huCard, totalFan }) => huCard > 0 && totalFan < 0).length;
  }

  /** No suit is more frequent in the own hand. */
  isMostTypeCard(suit: number): boolean {
    const hand = this.getMineSeatData()?.handCards ?? [];
    if (hand.length === 0 || suit < 1 || suit > 3) return false;
    const count = (wanted: number) => hand.filter((tile) => suitOf(tile) === wanted).length;
    return [1, 2, 3].every((other) => count(suit) >= count(other));
  }

  // Tiles and waits

  /** Copies of the tile that the player cannot see, in the given round record, else in the current one. */
  getCardLeft(tile: number, round?: GameDataWrapper): number {
    const code = fromTingTile(tile);
    const copies = code === RED_DRAGON ? dragonsOf(this.getPlayMode()) : 4;
    return copies - visibleCopies(code, (round ?? this.#round).seats);
  }

  /** The summary of a ready hand: expected fan, tiles left, best fan. */
  getTingTotalFanAndTotalCount(
    waits: readonly RoomCmd.TingCard[] | null | undefined,
  ): [expected: number, left: number, best: number] | null {
    return waits?.length ? sumUpWaits(waits, this.#counting, this.getRoomMaxFan()) : null;
  }

  /** Which discards lead to a big win and which to a wide wait. */
  getShowTingBigDuo(
    choices: readonly RoomCmd.TingData[] | null | undefined,
  ): [big: number[], wide: number[]] | null {
    if (!choices?.length) return null;
    const limits = this.#settings?.roomTingConfig;
    return outstandingDiscards(choices, this.#counting, {
      fan: limits?.tingLargeFlowerCount ?? 0,
      count: limits?.tingMultipleCount ?? 0,
    });
  }

  isOnlyPingHu(choice: RoomCmd.TingData | null | undefined): boolean {
    const waits = choice?.tingCard ?? [];
    return waits.length > 0 && waits.every(({ huType }) => huType !== TingHuEnum.DA_HU);
  }

  /** Flowers that the player still needs for a plain win. */
  getWaitFlowerNum(): number {
    const seat = this.getMineSeatData();
    return seat ? Math.max(FLOWERS_FOR_A_PLAIN_WIN - seat.flowers.length, 0) : 0;
  }

  isShowPingHu(): boolean {
    return this.getWaitFlowerNum() === 0;
  }

  /** The player can only win plainly, and lacks flowers for it. */
  getIsWaitFlower(): boolean {
    const seat = this.getMineSeatData();
    if (!seat || this.isShowPingHu()) return false;
    // Every win is more than a plain one without any flower, and with a closed hand.
    if (seat.flowers.length === 0) return false;
    if (seat.tingList.length === 0) return seat.pengGangList.length > 0;
    return seat.tingList.every(({ huType }) => huType === TingHuEnum.PING_HU);
  }

  // The table

  getTableState(): ServerTableState | 0 | null {
    return this.#table?.tableState ?? null;
  }

  getPlayMode(): GameModeEnum | null {
    return this.#table?.playMode || null;
  }

  getRoomId(): number | null {
    return this.#table?.tableType ?? null;
  }

  getMineSeat(): SeatWrapper | null {
    return this.#table?.seats.find(({ isMine }) => isMine) ?? null;
  }

  getDirBySeatNum(number: number): DirectionEnum | null | undefined {
    const table = this.#table;
    return table ? table.seats.find(({ seatNumber }) => seatNumber === number)?.dir : null;
  }

  /** The player is ready for the next round. */
  isWaitStart(): boolean {
    return this.getMineSeat()?.waitStart ?? false;
  }

  /** The player hosts this friend table. */
  isHost(): boolean {
    return this.getMineSeat()?.master ?? false;
  }

  /** How the arrow on a meld lies so that it points to the seat that fed it. */
  getRotateVectByPengGangTargetSeatIdAndSelfSeatID(owner: number, source: number): Vec3 {
    return meldArrowAngles(this.getDirBySeatNum(owner), this.getDirBySeatNum(source));
  }

  // The room and the settings of this deployment

  /** -1 for no limit. */
  getRoomMaxFan(): number {
    return this.#room?.maxFan ?? 0;
  }

  getRoomBottom(): number {
    return this.#room?.bottomPoint ?? 0;
  }

  getRoomTicket(): number {
    return this.#room?.roundTicket ?? 0;
  }

  getReviveCardAward(): number {
    return this.#room?.reviveCardAward ?? 0;
  }

  /** Giving up leads to the small settlement. */
  getCurSmallSettlementSwitch(): boolean | undefined {
    const switches = this.#settings?.smallSettlementSwitch;
    if (!switches) return undefined;
    const mode = this.getPlayMode();
    switch (mode) {
      case GameModeEnum.LIU_GE_HONG_ZHONG:
        return switches.liuHongZhongSwitch ?? false;
      case GameModeEnum.XUE_LIU_CHENG_HE:
        return switches.siHongZhongSwitch ?? false;
      case GameModeEnum.WU_HONG_ZHONG:
        return switches.wuHongZhongSwitch ?? false;
      default:
        console.log('模式与枚举不匹配', mode);
        return false;
    }
  }

  /** Players of this kind are asked once more before they give up. */
  getCurReviveGiveUpSwitch(): boolean | undefined {
    return this.#settings?.reviveGiveUpSwitch?.includes(LoadStatics.activeLabel);
  }

  get #round(): GameDataWrapper {
    return this.#rounds?.read() ?? new GameDataWrapper();
  }

  get #table(): TableWrapper | null {
    return this.#tables?.read() ?? null;
  }

  get #room(): RoomCmd.RoomData | null {
    return this.#rooms?.read() ?? null;
  }

  get #settings(): RemoteGameConfigData | null {
    return appContext.configMgr.getRemoteGameConfigData();
  }

  get #counting(): WaitCounting {
    return { leftOf: (tile) => this.getCardLeft(tile), countsPlainWins: this.isShowPingHu() };
  }
}
