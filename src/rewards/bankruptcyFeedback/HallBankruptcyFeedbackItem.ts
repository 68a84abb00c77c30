/*
 * Fills one cell of the day's relief list from a server entry: its ordinal, the amount and name of
 * the prop, and the look that follows from the claim status.
 */
import { HallBankruptcyFeedbackCodeEnum as State } from '../../core/enums/HallBankruptcyFeedbackCodeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { Component, type Label, type Node } from '../../engine';
import type { HallCmd } from '../../net/messages';

const CLAIMABLE = { r: 179, g: 80, b: 55, a: 255 };
const PLAIN = { r: 77, g: 88, b: 154, a: 255 };

/** What the first, second, … bankruptcy of the day brings. */
export class HallBankruptcyFeedbackItem extends Component {
  count!: Label;
  money!: Label;
  propName!: Label;
  canReceiveBg!: Node;
  noReceiveBg!: Node;
  /** Stamp and cover of what has been claimed. */
  receiveSignBg!: Node;
  receiveGrayBg!: Node;

  bindData(entry: HallCmd.ReliefAwards | null | undefined): void {
    // A missing entry hides the cell and leaves its labels as they were; a later call with data
    // shows it again.
    this.node.active = Boolean(entry);
    if (!entry) {
      LogUtil.error('[HallBankruptcyFeedbackItem] ReliefAwards data of null');
      return;
    }
    const { props, status } = entry;
    this.count.string = `第${entry.count}次`;
    // Without props both labels become empty instead of keeping the text of an earlier entry.
    this.money.string = String(props?.count ?? '');
    this.propName.string = props ? appContext.configHelper.getPropConfigName(props.code) : '';

    const isClaimable = status === State.CAN_RECEIVE;
    // One of the two backgrounds is on at a time. A claimed entry is not claimable either, so it
    // gets the plain background with stamp and cover on top.
    this.canReceiveBg.active = isClaimable;
    this.noReceiveBg.active = !isClaimable;
    this.receiveSignBg.active = this.receiveGrayBg.active = status === State.ALREADY_RECEIVE;
    this.money.color = this.propName.color = isClaimable ? CLAIMABLE : PLAIN;
  }
}
