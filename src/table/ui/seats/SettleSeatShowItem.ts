import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { SeatStateEnum } from '../../../core/enums/SeatStateEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { Component, type Node } from '../../../engine';
import { FanEnum } from '../../../rules/enums/FanEnum';
import type { GameDataWrapper } from '../../data/GameDataWrapper';

const { DEFAULT, DIAN_PAO, MENG_QING, ZI_MO } = SeatStateEnum;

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
    const closedHands = seat.eventRecord.flatMap(({ fan }) => fan).filter((fan) => fan === FanEnum.MENG_QING);
    return [...seat.seatState, ...closedHands.map(() => MENG_QING)];
  }

  refreshView(states: readonly number[]): void {
    const shown = [DIAN_PAO, MENG_QING, ZI_MO].find((state) => states.includes(state));
    this.dianPaoNode.active = shown === DIAN_PAO;
    this.mengQingNode.active = shown === MENG_QING;
    this.zimoNode.active = shown === ZI_MO;
  }
}
