import { Component, type Node, touchAreaOf } from '../../engine';

/** While a finger rests on its node, the table can be seen. */
export class SettlementInputHandler extends Component {
  /** What lies over the table. */
  items: Node[] = [];

  override onEnable(): void {
    const { listeners } = touchAreaOf(this.node);
    listeners.on('start', this.hideItems, this);
    listeners.on('end', this.showItems, this);
    listeners.on('cancel', this.showItems, this);
  }

  override onDisable(): void {
    const { listeners } = touchAreaOf(this.node);
    listeners.off('start', this.hideItems, this);
    listeners.off('end', this.showItems, this);
    listeners.off('cancel', this.showItems, this);
  }

  hideItems(): void {
    for (const item of this.items) item.active = false;
  }

  showItems(): void {
    for (const item of this.items) item.active = true;
  }
}
