import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { ScoreComposedTypeEnum as Part } from '../../../core/enums/ScoreComposedTypeEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import type { RoomCmd } from '../../../net/messages';

/** What a crit or shield card has done to a payment. */
export interface ScoreBackgroundData {
  type: Part;
  /** Of a crit; else 0. */
  multiple: number;
}

/** The player's own card is told of before those of others, and a crit before a shield. */
export function cardThatActed({ number, score, settlementRecord }: RoomCmd.EventRecord): Part {
  const own = gameContext.gameDataHelper.getMineSeatData()?.num ?? 0;
  const isCrit = score.some(({ type }) => type === Part.CRIT);
  if (isCrit && number === own) return Part.CRIT;
  if (score.length === 0 || settlementRecord.length === 0) return Part.NORMAL;
  const shields = settlementRecord.filter(({ type }) => type === Part.SHIELD);
  if (shields.some((payer) => payer.number === own)) return Part.SHIELD;
  if (isCrit) return Part.CRIT;
  return shields.length > 0 ? Part.SHIELD : Part.NORMAL;
}

export const critMultiple = ({ score }: RoomCmd.EventRecord): number =>
  score.find(({ type }) => type === Part.CRIT)?.count ?? 0;

export function showCard({ type, multiple }: ScoreBackgroundData): void {
  if (type !== Part.CRIT && type !== Part.SHIELD) return;
  const kind = TableEffectTypeEnum.SCORE_BACKGROUND_EFFECT;
  const { listenerMgr } = appContext;
  listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, kind, DirectionEnum.CENTER, type, multiple);
}
