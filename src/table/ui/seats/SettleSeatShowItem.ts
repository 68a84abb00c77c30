import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { RecordEnum } from '../../../core/enums/RecordEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Node } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { FanEnum } from '../../../rules/enums/FanEnum';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

const { DEFAULT, DIAN_PAO, MENG_QING, ZI_MO } = SeatStateEnum;

/** The patterns in a payer's record are the winner's. Behind a shield, another seat's drawn win costs nothing. */
const isPaid = ({ scoreType, totalFan }: RoomCmd.EventRecord): boolean =>
  totalFan < 0 || (totalFan === 0 && scoreType === RecordEnum.ZIMO);

/** How the round has ended for one seat. Of several marks the one that matters most shows. */
export class SettleSeatShowItem extends Component {
  dianPaoNode!: Node;
  mengQingNode!: Node;
  zimoNode!: Node;

  updateSelf(round: GameDataWrapper | null, direction: DirectionEnum): void {
    if (round) this.refreshView(this.getShow(round, direction));
  }

  getShow(round: GameDataWrapper, direction: DirectionEnum): number[] {
    const seat = round.seats.find(({ dir }) => dir === direction);
    if (!seat || round.state < ServerGameState.QIANG_GANG_HU) return [DEFAULT];
    const patterns = seat.eventRecord.flatMap((record) => (isPaid(record) ? [] : record.fan));
    const closedHands = patterns.filter((fan) => fan === FanEnum.MENG_QING);
    return [...seat.seatState, ...closedHands.map(() => MENG_QING)];
  }

  refreshView(states: readonly number[]): void {
    const shown = [DIAN_PAO, MENG_QING, ZI_MO].find((state) => states.includes(state));
    this.dianPaoNode.active = shown === DIAN_PAO;
    this.mengQingNode.active = shown === MENG_QING;
    this.zimoNode.active = shown === ZI_MO;
  }
}
