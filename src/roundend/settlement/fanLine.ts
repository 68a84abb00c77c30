import { FanConfigContainer } from '../../core/config/FanConfigContainer';
import type { FanConfigData } from '../../core/config/FanConfigData';
import { RecordEnum } from '../../core/enums/RecordEnum';
import { ScoreComposedTypeEnum } from '../../core/enums/ScoreComposedTypeEnum';
import type { RoomCmd } from '../../net/messages';
import { HUA_OF_A_WIN } from '../../rules/plainWin';

/** Counts nothing by itself, but doubles all the rest. */
const DOUBLING = '大杠开花';
/** More patterns than this do not fit on the line. */
const MOST_PATTERNS = 11;
const GAP = '  ';

/** The cards that multiply a win, by the part of the score that they add. */
const cardNames: Partial<Record<number, string>> = {
  [ScoreComposedTypeEnum.JIA_BEI]: '超级加倍',
  [ScoreComposedTypeEnum.CRIT]: '暴击',
};

/** A piece of the line, and what it adds to the sum or multiplies all of it by. */
interface Term {
  text: string;
  adds?: number;
  times?: number;
}

const plus = (name: string, adds: number): Term[] =>
  adds > 0 ? [{ text: `${name}+${adds}${GAP}`, adds }] : [];
const minus = (name: string, takes: number): Term[] =>
  takes > 0 ? [{ text: `${name}-${takes}${GAP}` }] : [];
const times = (name: string, factor: number, gap = ' '): Term[] =>
  factor > 1 ? [{ text: `${name}x${factor}${gap}`, times: factor }] : [];

const written = (terms: readonly Term[]): string => terms.map(({ text }) => text).join('');

function worthOf(terms: readonly Term[]): number {
  const sum = terms.reduce((total, { adds = 0 }) => total + adds, 0);
  return terms.reduce((total, { times = 1 }) => total * times, sum);
}

export const fanOf = (code: number): FanConfigData | undefined =>
  appContext.configMgr.getConfig(FanConfigContainer)?.getFanConfig(code);

/** Adds up a win: "成牌+20  七对+80  硬花+2  自摸x3 共+306花". */
export function fanLine(win: RoomCmd.EventRecord | undefined, isBiXiaHu = false): string {
  const flowers = win?.settlementRecord[0];
  if (!win || !flowers) return '';
  const hand = [
    ...plus('成牌', HUA_OF_A_WIN),
    ...patternTerms(win.fan),
    ...plus('硬花', flowers.yingHuaCount),
    ...plus('软花', flowers.ruanHuaCount),
    ...times('比下胡', isBiXiaHu ? 2 : 1),
  ];
  const worth = worthOf(hand);
  const spared = sparedBy(win, worth);
  const factors = factorTerms(win, (win.totalFan + spared) / worth);
  return `${written([...hand, ...factors, ...minus('包赔卡', spared)])}共+${win.totalFan}花`;
}

/** Whether somebody paid with a card in place of beans. */
export const isShielded = ({ type }: RoomCmd.SettlementRecord): boolean =>
  type === ScoreComposedTypeEnum.SHIELD;

/** What those with such a card would have paid. */
function sparedBy({ score, settlementRecord }: RoomCmd.EventRecord, worth: number): number {
  const cards = score.filter(({ type }) => cardNames[type]);
  return settlementRecord.filter(isShielded).length * cards.reduce((due, { count }) => due * count, worth);
}

/** The patterns of a win with what each counts, the doubling one first. */
export const fanText = (codes: readonly number[]): string => written(patternTerms(codes));

function patternTerms(codes: readonly number[]): Term[] {
  const terms: Term[] = [];
  for (const [i, code] of codes.entries()) {
    const pattern = fanOf(code);
    if (!pattern) continue;
    if (pattern.name === DOUBLING) terms.unshift(...times(DOUBLING, 2, GAP));
    else terms.push(...plus(pattern.name, pattern.count));
    if (i + 1 === MOST_PATTERNS) return [...terms, { text: '...' }];
  }
  return terms;
}

/** Why the total is so many times what the hand is worth: cards, and several seats that pay for a drawn tile. */
function factorTerms({ scoreType, score }: RoomCmd.EventRecord, factor: number): Term[] {
  if (!Number.isInteger(factor) || factor < 2) return [];
  const cards: Term[] = [];
  let rest = factor;
  for (const { type, count } of score) {
    const name = cardNames[type];
    if (!name || rest % count !== 0) continue;
    cards.push(...times(name, count));
    rest /= count;
  }
  return [...times(scoreType === RecordEnum.ZIMO ? '自摸' : '加倍', rest), ...cards];
}
