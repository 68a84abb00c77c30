/*
 * Folds two button lists in and out by tweening their horizontal scale. Enabling hides both lists
 * and subscribes to the surrounding buttons; disabling unsubscribes from the same ones. The two
 * click handlers record their list in `bgLayoutNode`, which tells a press elsewhere what to close.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { Button, Component, type Node, stopTweens, tween } from '../../engine';

const SECONDS = 0.1;
/**
 * The narrow end of the fold: a list grows from a tenth of its width to full and shrinks back to
 * it before it is hidden.
 */
const FLAT = 0.1;

/**
 * Two lists that fold out beside their buttons, one at a time; a press on any other button closes them. No layout has
 * it.
 */
export class HallGiftPopAnimation extends Component {
  fuliNode!: Node;
  giftNode!: Node;
  /** The one opened last. */
  bgLayoutNode: Node | null = null;

  #others: Button[] = [];

  override onEnable(): void {
    const layouts = [this.fuliNode, this.giftNode];
    for (const layout of layouts) layout.active = false;
    // Openers are recognised by name, not by node, so another button that shares an opener's name
    // is left out of the closing group as well.
    const openers = layouts.map(({ parent }) => parent?.name);
    const names = layouts.map(({ name }) => name);
    // Kept in a field so that disabling removes exactly the listeners added here. A button created
    // later is not among them until the next enabling.
    this.#others = this.node
      .getComponentsInChildren(Button)
      .filter(({ node }) => !openers.includes(node.name) && !names.includes(node.parent?.name ?? ''));
    for (const button of this.#others) button.addPress(this.#closeLast, this);
  }

  override onDisable(): void {
    for (const button of this.#others) button.removePress(this.#closeLast, this);
  }

  clickFuliButton(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_click_welfare');
    this.bgLayoutNode = this.fuliNode;
    // A configuration that is absent, or lacks the switch, counts as on and leads to the dialog;
    // the list folds out only on an explicit false.
    if (appContext.configMgr.getRemoteGameConfigData()?.newDailyWalfareSwitch ?? true) {
      appContext.uiMgr.showUI(UIEnum.DAILY_WELFARE_DIALOG);
      return;
    }
    this.showButton(this.fuliNode);
    this.closeButton(this.giftNode);
  }

  clickGiftButton(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('hall_panel_click_gift');
    this.bgLayoutNode = this.giftNode;
    this.showButton(this.giftNode);
    this.closeButton(this.fuliNode);
  }

  /** Closes a layout that is open. */
  showButton(layout: Node): void {
    if (layout.active) {
      this.closeButton(layout);
      return;
    }
    stopTweens(layout);
    layout.active = true;
    layout.scale = { x: FLAT, y: 1 };
    tween(layout)
      .to(SECONDS, { scale: { x: 1 } })
      .start();
  }

  closeButton(layout: Node): void {
    if (!layout.active) return;
    // Ends an opening that is still under way, or two tweens would pull the same scale in opposite
    // directions.
    stopTweens(layout);
    // The list stays active until it has shrunk, so for that tenth of a second it still counts as
    // open.
    tween(layout)
      .to(SECONDS, { scale: { x: FLAT } })
      .set({ active: false })
      .start();
  }

  #closeLast(): void {
    if (this.bgLayoutNode) this.closeButton(this.bgLayoutNode);
  }
}
