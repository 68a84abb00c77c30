import { CardData } from './CardData';
import type { GroupTypeEnum } from './GroupTypeEnum';

/** One group of a split hand. It names its first tile only: the kind of group tells the others. */
export class CardGroup {
  readonly startCard?: CardData;
  /** The suit. A pair of wilds has the red dragon's, though its tile is written as ting lists write it. */
  readonly cardType?: number;
  readonly groupType?: GroupTypeEnum;
  /** How many wilds stand in the group. */
  readonly laiziCount: number;

  constructor(startTile?: number, suit?: number, groupType?: GroupTypeEnum, wilds = 0) {
    if (startTile !== undefined) this.startCard = new CardData(startTile);
    this.cardType = suit;
    this.groupType = groupType;
    this.laiziCount = wilds;
  }
}
