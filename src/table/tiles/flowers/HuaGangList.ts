import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { PengGangList } from '../melds/PengGangList';

/** A row for a seat's kongs of flowers, laid out like its melds. */
export class HuaGangList extends PengGangList {
  /** Records name no such groups: the four flowers stay in the seat's row of flowers, where each tile shows once. */
  override bindData(_seat: SeatDataWrapper): void {}
}
