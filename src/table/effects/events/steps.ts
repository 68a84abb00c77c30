import type { AudioNameEnum } from '../../../core/enums/AudioNameEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import type { SexEnum } from '../../../core/enums/SexEnum';
import type { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { host, isValid } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import type { EventRecordHandler } from './EventRecordHandler';
import type { EffectWithVoice } from './recordEffects';

/** One effect of a sequence. */
export interface EffectStep {
  type: TableEffectTypeEnum | null;
  /** Where it is shown. */
  dir: DirectionEnum;
  audio: AudioNameEnum | null;
  /** Whose player calls it out. */
  operateDir: DirectionEnum;
  /** Milliseconds until the next step; the effect itself lasts longer. */
  playTime: number;
}

const kongs: ReadonlySet<number> = new Set([
  RecordEnum.XIA_YU,
  RecordEnum.GUA_FENG,
  RecordEnum.XIA_YU_MING_GANG,
]);

/** Such a kong has been called out already, and no card acts on what it brings. */
export const isKong = ({ scoreType }: RoomCmd.EventRecord): boolean => kongs.has(scoreType);

/** First how somebody has won, or what else has happened; then the best pattern of the winning hand. */
export function stepsOf(record: RoomCmd.EventRecord, handler: EventRecordHandler): EffectStep[] {
  const { effectHelper, gameDataHelper } = gameContext;
  const owner = gameDataHelper.getDirBySeatNum(record.number) ?? DirectionEnum.NONE;
  const [[winWay], patterns] = effectHelper.distinguishCardTypeAndHuType(record.fan) ?? [[], []];
  const step = ([type, audio]: EffectWithVoice, dir: DirectionEnum): EffectStep => ({
    type,
    dir,
    audio,
    operateDir: owner,
    playTime: effectHelper.getEffectTime(type ?? undefined),
  });

  // Robbing a kong is a way to win that outshines the others.
  const showsWay = winWay !== undefined && record.scoreType !== RecordEnum.QIANG_GANG_HU;
  const first = showsWay
    ? step(handler.getTypeByHuType(winWay), DirectionEnum.CENTER)
    : step(handler.getTypeByRecordType(record.scoreType as RecordEnum), owner);
  if (isKong(record)) return [first];
  const best = effectHelper.findMaxFan(patterns) ?? 0;
  return [first, step(handler.getTypeByHuType(best), DirectionEnum.CENTER)];
}

export function showStep({ type, dir, audio, operateDir }: EffectStep): void {
  if (type !== null) {
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, type, dir, operateDir);
    appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_3D_EFFECT, type, dir);
  }
  const user = gameContext.gameDataHelper.getUserByDir(operateDir);
  if (audio && user) appContext.audioManager.playAudioEffect(audio, user.sex as SexEnum | undefined);
}

/** Goes on after so many milliseconds, unless the player has left the table. What is long past is over at once. */
export function later(milliseconds: number, run: () => void): void {
  if (appContext.cmdRouter.isCatchingUp) {
    run();
    return;
  }
  const table = gameContext;
  host.setTimer(() => {
    if (isValid(table)) run();
  }, milliseconds);
}
