import { CardData } from '../CardData';
import { HuTypeEnum } from '../enums/HuTypeEnum';
import type { Meld } from '../Meld';
import { visitSplits } from '../splits';
import { separateWilds } from '../tiles';
import { groupPatterns } from './groupPatterns';
import { HuInfo } from './HuInfo';
import { mayShow } from './mayShow';
import { tilePatterns } from './tilePatterns';

export const patterns = { ...tilePatterns, ...groupPatterns };
export type PatternName = keyof typeof patterns;

/** The order in which the patterns of one split are listed. */
const listed: readonly PatternName[] = [
  'BIAN_ZHANG',
  'DAI_GEN',
  'KAN_ZHANG',
  'SHUANG_AN_KE',
  'XIAO_YU_5',
  'DA_YU_5',
  'SHUANG_MING_GANG',
  'MEN_QING',
  'DUAN_YAO_JIU',
  'DUI_DUI_PENG',
  'JIN_GOU_DIAO',
  'QING_LONG',
  'QING_YI_SE',
  'SAN_AN_KE',
  'XIAO_QI_DUI',
  'SAN_JIE_GAO',
  'QUAN_SHUANG_KE',
  'LONG_QI_DUI',
  'YI_SE_SHUANG_LONG_HUI',
  'SHI_ER_JIN_CHAI',
  'SI_JIE_GAO',
  'QUAN_DAI_WU',
  'SI_AN_KE',
  'QUAN_DAI_YAO',
  'JIU_LIAN_BAO_DENG',
  'SHI_BA_LUO_HAN',
  'LIAN_QI_DUI',
  'QING_YAO_JIU',
  'LAO_SHAO_PEI',
];

const byTiles = withCodes(tilePatterns);
const byGroups = withCodes(groupPatterns);

function withCodes(tests: Partial<typeof patterns>) {
  return Object.entries(tests).map(([name, shows]) => ({
    code: HuTypeEnum[name as PatternName],
    shows,
    mayShow: mayShow[name as keyof typeof mayShow] ?? (() => true),
    needsSevenPairs: name.endsWith('QI_DUI'),
  }));
}

/** The codes of the patterns that one split shows. */
export function patternsOfSplit(info: HuInfo, tests = patterns): number[] {
  return listed.filter((name) => tests[name](info)).map((name) => HuTypeEnum[name]);
}

/**
 * The codes of all patterns that some split of the hand shows; none when the winning tile does not complete
 * it. A hand with four wilds has hundreds of splits, so what the tiles alone decide is looked at once, and a
 * pattern that one split has shown is not asked of the others.
 */
export function patternsOfHand(
  hand: readonly number[],
  winningTile: number,
  melds: readonly Meld[] | undefined,
  voidSuit: number,
): number[] {
  const cards = hand.map((tile) => new CardData(tile));
  const info = new HuInfo(cards, new CardData(winningTile), melds, []);
  const { groups } = info;

  const found: number[] = [];
  let open = byGroups.filter(({ mayShow }) => mayShow(info));
  let isComplete = false;
  const { plain, wilds } = separateWilds([...hand, winningTile]);
  visitSplits(plain, wilds, voidSuit, {
    ignoresOrder: true,
    take: (kind, start) => groups.take(kind, start),
    putBack: (kind, start) => groups.putBack(kind, start),
    complete: () => {
      for (let i = open.length - 1; i >= 0; i--)
        if (open[i].shows(info)) found.push(open.splice(i, 1)[0].code);
      // Seven pairs come first, or not at all.
      if (!isComplete) open = open.filter(({ needsSevenPairs }) => !needsSevenPairs);
      isComplete = true;
    },
  });
  if (isComplete) for (const { code, shows } of byTiles) if (shows(info)) found.push(code);
  return found;
}
