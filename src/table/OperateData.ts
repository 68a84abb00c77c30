import type { OperateEnum } from '../core/enums/OperateEnum';

/** An operation offered to a seat, as the offline table builds it. */
export class OperateData {
  type: OperateEnum | 0 = 0;
  /** The candidate tiles, for example those that can be konged. */
  cards: number[] = [];
}
