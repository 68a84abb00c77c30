/*
 * Switches its node on and hands the records to the base list, with an empty list in place of null
 * or undefined.
 */
import { BaseReuseList } from '../../core/ui/list/BaseReuseList';
import type { RoomCmd } from '../../net/messages';

/** The rows of the round's record. */
export class LaderboardList extends BaseReuseList<RoomCmd.EventRecord> {
  bindData(records: readonly RoomCmd.EventRecord[] | null | undefined): void {
    this.node.active = true;
    this.initData(records ?? []);
  }
}
