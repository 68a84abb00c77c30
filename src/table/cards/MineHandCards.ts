import { Component, type Node, type Prefab } from '../../engine';
import type { MineHandCard } from './MineHandCard';
import type { MineHandCardAnim } from './MineHandCardAnim';

/** The player's own tiles. */
export class MineHandCards extends Component {
  mjPrefab!: Prefab<MineHandCard>;
  anim!: MineHandCardAnim;
  container!: Node;

  /** From the left; the last is the place of a drawn tile. */
  cardList: MineHandCard[] = [];
  selectedCards: MineHandCard[] = [];

  get selectCardLength(): number {
    return this.selectedCards.length;
  }
}
