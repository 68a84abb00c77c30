import type { Node } from '../../engine';
import { VoidSuitChoice } from '../../table/ui/sichuan/VoidSuitChoice';

/** The choice of the void suit without a warning. One light goes to the suit that is recommended. */
export class GreenDingQueDisplay extends VoidSuitChoice {
  // Linked by the prefab.
  recommendAnim!: Node;

  protected recommend(suit: number): void {
    this.recommendAnim.active = Boolean(suit);
    const button = this.animOf(suit);
    if (button) this.recommendAnim.position = button.position;
  }
}
