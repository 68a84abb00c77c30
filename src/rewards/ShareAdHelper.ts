import type { BonusCode } from '../core/enums/BonusCode';

/** Rewards for a watched video or a share. */
export class ShareAdHelper {
  /** The ad unit behind a reward; "" where the host shows no videos. */
  getVideoId(_code: BonusCode): string {
    return '';
  }
}
