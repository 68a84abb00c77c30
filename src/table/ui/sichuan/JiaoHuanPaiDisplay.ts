/*
 * Shows one of three direction pictures while the state is `JIAO_HUAN_PAI` and hides the whole
 * node otherwise. The last direction is remembered across hiding.
 */
import { JiaoHuanPaiEnum } from '../../../core/enums/JiaoHuanPaiEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Node } from '../../../engine';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

/** Shows which way the swapped tiles go. */
export class JiaoHuanPaiDisplay extends Component {
  // Linked by the prefab.
  clockwise!: Node;
  antiClockwise!: Node;
  opposite!: Node;

  #direction: number = JiaoHuanPaiEnum.DEFAULT;

  updateSelf({ state, jiaoHuanPaiType }: GameDataWrapper): void {
    if (state === ServerGameState.JIAO_HUAN_PAI) this.show(jiaoHuanPaiType);
    else this.hide();
  }

  show(direction: number): void {
    // Must come before the comparison: when the same direction returns after `hide`, the pictures
    // are still right and only the node needs switching on.
    this.node.active = true;
    if (direction === this.#direction) return;
    this.#direction = direction;
    this.clockwise.active = direction === JiaoHuanPaiEnum.CLOCKWISE;
    this.antiClockwise.active = direction === JiaoHuanPaiEnum.ANTI_CLOCKWISE;
    this.opposite.active = direction === JiaoHuanPaiEnum.OPPOSITE;
  }

  hide(): void {
    this.node.active = false;
  }
}
