import type { DirectionEnum } from '../../core/enums/DirectionEnum';
import { RecordEnum } from '../../core/enums/RecordEnum';
import { TableEffectTypeEnum } from '../../core/enums/TableEffectTypeEnum';
import { separateWinWays } from '../../rules/winWays';
import { configuredCount } from './configuredCount';
import { effectTime } from './effectTimes';
import { tableQueries } from './tableQueries';

const eventsWithScore: ReadonlySet<number> = new Set([
  RecordEnum.HU,
  RecordEnum.ZIMO,
  RecordEnum.XIA_YU,
  RecordEnum.GUA_FENG,
  RecordEnum.HUA_GANG,
  RecordEnum.QIANG_GANG_HU,
  RecordEnum.ZHUI_DA_FA_FEN,
  RecordEnum.LIAN_DA_FA_FEN,
]);

/** Which effects a score event shows, and how long they take. */
export class EffectHelper {
  /** The pair of win ways and hand patterns among the codes. */
  distinguishCardTypeAndHuType(codes: readonly number[] | null | undefined): [number[], number[]] | null {
    return codes ? separateWinWays(codes) : null;
  }

  /** The code that counts most, the first of equals; 0 when none counts anything. */
  findMaxFan(codes: readonly number[] | null | undefined): number | null {
    if (!codes?.length) return null;
    let best = 0;
    let bestCount = 0;
    for (const code of codes) {
      const count = configuredCount(code) ?? 0;
      if (count <= bestCount) continue;
      best = code;
      bestCount = count;
    }
    return best;
  }

  /** In milliseconds. */
  getEffectTime(kind?: TableEffectTypeEnum): number {
    return effectTime(kind);
  }

  /** Whether the seat has had the win that the effect voices, so that it is voiced only once. */
  isPlayOnceAudio(kind: TableEffectTypeEnum, direction: DirectionEnum): boolean {
    const seat = tableQueries().getSeatDataByDir(direction);
    if (!seat) return false;
    if (kind === TableEffectTypeEnum.HU) return seat.isFirstHu;
    // A pung has no flag of its own.
    if (kind === TableEffectTypeEnum.ZI_MO || kind === TableEffectTypeEnum.PENG) return seat.isFirstZiMo;
    return false;
  }

  /** Whether the offline table waits for the score to be shown after an event of this kind. */
  adjustNeedScoreTime(kind: RecordEnum): boolean {
    return eventsWithScore.has(kind);
  }
}
