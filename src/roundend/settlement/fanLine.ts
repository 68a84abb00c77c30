import { FanConfigContainer } from '../../core/config/FanConfigContainer';
import type { FanConfigData } from '../../core/config/FanConfigData';
import type { RoomCmd } from '../../net/messages';

/** Counts nothing by itself, but doubles all the rest. */
const DOUBLING = '大杠开花';
/** More patterns than this do not fit on the line. */
const MOST_PATTERNS = 11;
const GAP = '  ';

export const fanOf = (code: number): FanConfigData | undefined =>
  appContext.configMgr.getConfig(FanConfigContainer)?.getFanConfig(code);

/** Adds up a win: "成牌+20  七对+80  硬花+2  共+102花". */
export function fanLine(win: RoomCmd.EventRecord | undefined, isBiXiaHu = false): string {
  const flowers = win?.settlementRecord[0];
  if (!win || !flowers) return '';
  const { yingHuaCount, ruanHuaCount } = flowers;
  return [
    `成牌+20${GAP}`,
    fanText(win.fan),
    yingHuaCount > 0 ? `硬花+${yingHuaCount}${GAP}` : '',
    ruanHuaCount > 0 ? `软花+${ruanHuaCount}${GAP}` : '',
    isBiXiaHu ? '比下胡x2 ' : '',
    `共+${win.totalFan}花`,
  ].join('');
}

/** The patterns of a win with what each counts, the doubling one first. */
export function fanText(codes: readonly number[]): string {
  let doubling = '';
  let counted = '';
  for (const [i, code] of codes.entries()) {
    const pattern = fanOf(code);
    if (!pattern) continue;
    if (pattern.name === DOUBLING) doubling += `${DOUBLING}x2${GAP}`;
    else if (pattern.count > 0) counted += `${pattern.name}+${pattern.count}${GAP}`;
    if (i + 1 === MOST_PATTERNS) {
      counted += '...';
      break;
    }
  }
  return doubling + counted;
}
