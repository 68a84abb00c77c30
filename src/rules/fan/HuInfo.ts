import { CardData } from '../CardData';
import { CardGroup } from '../CardGroup';
import type { Meld } from '../Meld';
import { suitOf } from '../tiles';
import { GroupTally } from './GroupTally';
import { groupOfMeld, tilesOfMeld } from './meldGroups';

/** A winning hand in one of its splits, as the patterns look at it. Red dragons stand in it as 41. */
export class HuInfo {
  /** The hand, the winning tile and the tiles of the melds. */
  readonly allCards: readonly CardData[];
  /** One group for each meld; absent when no melds were given. */
  readonly pengGangPatternMap?: readonly CardGroup[];
  /** The split followed by the groups of the melds. */
  readonly allCardsPatternMap: readonly CardGroup[];
  /** Copies of each tile among all tiles, in the order in which they first appear. */
  readonly indexMap = new Map<number, number>();
  /** The groups of `allCardsPatternMap`, counted. */
  readonly groups = new GroupTally();

  /**
   * @param handCards the concealed tiles without the winning one
   * @param handCardsPatternMap the split of the concealed tiles with the winning one
   */
  constructor(
    readonly handCards: readonly CardData[],
    readonly target: CardData | undefined,
    readonly pengGangList: readonly Meld[] | undefined,
    readonly handCardsPatternMap: readonly CardGroup[],
  ) {
    const melds = pengGangList ?? [];
    const melded = melds.flatMap(tilesOfMeld).map((tile) => new CardData(tile));
    this.allCards = [...handCards, ...(target ? [target] : []), ...melded];
    for (const { index } of this.allCards) this.indexMap.set(index, (this.indexMap.get(index) ?? 0) + 1);

    this.pengGangPatternMap = pengGangList?.flatMap((meld) => {
      const kind = groupOfMeld(meld);
      return kind === undefined ? [] : [new CardGroup(meld.card, suitOf(meld.card), kind)];
    });
    this.allCardsPatternMap = [...handCardsPatternMap, ...(this.pengGangPatternMap ?? [])];
    for (const { groupType, startCard } of this.allCardsPatternMap)
      if (groupType !== undefined && startCard) this.groups.take(groupType, startCard.index);
  }
}
