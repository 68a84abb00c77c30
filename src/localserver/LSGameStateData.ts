import { StateData } from '../core/task/StateData';
import type { LSGameData } from './LSGameData';

/** What the states of the offline round share. */
export class LSGameStateData extends StateData {
  /** Absent until the first round is matched. */
  lsGameData: LSGameData | undefined;

  /** For the states behind the matching, which cannot do without. */
  get round(): LSGameData {
    if (!this.lsGameData) throw new Error('no round has been matched');
    return this.lsGameData;
  }
}
