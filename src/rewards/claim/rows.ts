import { Component, Layout, Prefab, screen, sizeOf, stopTweens, tween } from '../../engine';
import { awardCell } from './awardCell';

const COLUMNS = 5;

/** Shares the cells out evenly among the rows, and shows a few of them larger. */
export class EvenRows extends Component {
  override update(): void {
    const count = this.node.children.filter(({ active }) => active).length;
    const layout = this.getComponent(Layout);
    if (!layout || count === 0) return;
    layout.columns = Math.ceil(count / Math.ceil(count / COLUMNS));
    this.node.scale = count === 1 ? 1.25 : count <= 3 ? 1.12 : 1;
  }
}

/** Many rows together are higher than the screen; the button below them must stay in reach. */
export class FitHeight extends Component {
  override update(): void {
    this.node.scale = Math.min(1, (screen.visible.height * 0.94) / sizeOf(this.node).height);
  }
}

/** Springs up after the cells before it. */
class InTurn extends Component {
  override onEnable(): void {
    tween(this.node)
      .set({ scale: { x: 0, y: 0 } })
      .delay(0.1 + this.node.siblingIndex * 0.07)
      .to(0.3, { scale: { x: 1, y: 1 } }, { easing: 'backOut' })
      .start();
  }

  override onDisable(): void {
    stopTweens(this.node);
    this.node.scale = 1;
  }
}

/** The cell of the reward dialog. */
export const springingCell = new Prefab(() => {
  const cell = awardCell.build();
  cell.addComponent(new InTurn());
  return cell;
});
