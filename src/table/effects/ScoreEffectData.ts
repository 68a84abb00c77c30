import type { ScoreComposedTypeEnum } from '../../core/enums/ScoreComposedTypeEnum';

/** One part of a seat's score pop-up. */
export interface ScoreEffectData {
  /** Beans; positive is a gain. */
  score: number;
  type: ScoreComposedTypeEnum;
}
