import { Component, type Node, type Toggle } from '../../engine';
import type { GameCmd } from '../../net/messages';

/** The tab of one card, marked while some of it are to be had for nothing. */
export class PropsToggle extends Component {
  toggle!: Toggle;
  freeNode!: Node;

  bindData(entry: GameCmd.PropStoreData | undefined): void {
    this.freeNode.active = (entry?.bonusInfo?.leftCount ?? 0) > 0;
  }

  check(): void {
    this.toggle.isChecked = true;
  }
}
