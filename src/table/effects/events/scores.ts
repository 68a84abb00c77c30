/*
 * Turns a settlement record into signed amounts per seat and hands them on to effects, sound,
 * statistics and the listeners for score changes. Seat numbers become table directions first, and
 * each direction then travels with its amounts as one group. Building a group triggers nothing, so
 * the callers decide when it is shown, sounded, reported or announced. No state is kept here
 * between calls.
 */
import { AudioEnum } from '../../../core/enums/AudioEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { JinDanFlowEventType } from '../../../core/enums/JinDanFlowEventType';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import type { ScoreComposedTypeEnum } from '../../../core/enums/ScoreComposedTypeEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { RoomUtil } from '../../../core/room/RoomUtil';
import type { RoomCmd } from '../../../net/messages';
import type { ScoreEffectData } from '../ScoreEffectData';

/** What pops up at one seat. */
export interface SeatScoreGroup {
  dir: DirectionEnum;
  score: ScoreEffectData[];
}

/** For the seats that tell of their beans. */
const BEANS_OF_A_PAYMENT = 10;

/**
 * A seat that the table cannot place becomes NONE instead of undefined. The ?? lets a direction
 * whose value is 0 through, which || would replace.
 */
export const dirOf = (seatNumber: number): DirectionEnum =>
  gameContext.gameDataHelper.getDirBySeatNum(seatNumber) ?? DirectionEnum.NONE;

export const sumOf = ({ score }: SeatScoreGroup): number => score.reduce((sum, part) => sum + part.score, 0);

/** Null when the seat gains nothing. */
export function gainOf({ number, score }: RoomCmd.EventRecord): SeatScoreGroup | null {
  if (score.length === 0) return null;
  const parts = score.map(({ type, score }) => ({ type: type as ScoreComposedTypeEnum, score }));
  return { dir: dirOf(number), score: parts };
}

/** First what each seat pays, then what the owner gets. */
export function groupsOf(record: RoomCmd.EventRecord): SeatScoreGroup[] {
  const { scoreType, settlementRecord } = record;
  // Penalties come with the sign that they are shown with.
  const isPenalty = scoreType === RecordEnum.LIAN_DA_FA_FEN || scoreType === RecordEnum.ZHUI_DA_FA_FEN;
  // The sign is turned, so a recorded 8 shows as -8; for the two penalties 8 stays 8 and -8 stays
  // -8.
  const payers = settlementRecord.map(({ number, type, score }) => ({
    dir: dirOf(number),
    score: [{ type: type as ScoreComposedTypeEnum, score: isPenalty ? score : -score }],
  }));
  const gain = gainOf(record);
  return gain ? [...payers, gain] : payers;
}

export function showScore({ dir, score }: SeatScoreGroup): void {
  const { listenerMgr } = appContext;
  listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, TableEffectTypeEnum.SCORE, dir, score);
}

export function playBeans(): void {
  appContext.audioManager.setAudioWityEnum(AudioEnum.GOLD_BEAN);
}

/** Tells the analytics what the player's own beans have done. */
export function reportOwn(record: RecordEnum, group: SeatScoreGroup): void {
  // Groups at other seats, and those placed at NONE, stop here, so a caller can pass any group
  // without checking whose it is.
  if (group.dir !== DirectionEnum.BOTTOM) return;
  const cause = RoomUtil.getJinDanFlowEventTypeByRecordType(record) ?? '';
  appContext.statisticsMgr.addGoldEggEventDataToList(cause, JinDanFlowEventType.GAME_INFO, sumOf(group));
}

export function announceChange(gaining: readonly SeatScoreGroup[], others: readonly SeatScoreGroup[]): void {
  // Mapping keeps the order of the two lists, so the gaining directions land in winners. Listeners
  // get directions without the seats' amounts.
  const [winners, payers] = [gaining, others].map((groups) => groups.map(({ dir }) => dir));
  const { listenerMgr } = appContext;
  listenerMgr.trigger(GameListenerEnum.ROOM_SCORE_CHANGE, BEANS_OF_A_PAYMENT, winners, payers);
}
