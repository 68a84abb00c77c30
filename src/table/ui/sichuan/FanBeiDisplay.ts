/*
 * Fills in the doubling offer for the fan: its phase, its result key and its request. The clicks
 * go through the inherited `answer` and `answerSuper`, which come back to `createRequest`; a
 * nonzero `fanBei` hides the offer.
 */
import { DataEnum } from '../../../core/enums/DataEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { Cmd } from '../../../net/messages';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { DoublingOffer } from './DoublingOffer';

export const FanBeiType = { DEFAULT: 0, BU_FAN_BEI: 1, FAN_BEI: 2, CHAO_JI_FAN_BEI: 4 } as const;

/** The offer to double the fan. No card pays for its fourfold. */
export class FanBeiDisplay extends DoublingOffer {
  protected readonly phase = ServerGameState.FAN_BEI;
  protected readonly resultKey = DataEnum.FAN_BEI_RESULT;

  clickBuJiaBei(): void {
    this.answer(FanBeiType.BU_FAN_BEI, 'click_bufanbei');
  }

  clickJiaBei(): void {
    this.answer(FanBeiType.FAN_BEI, 'click_fanbei');
  }

  clickSuperJiaBei(): void {
    // With `false`, the question about buying comes up whenever the diamonds cover the price.
    this.answerSuper(FanBeiType.CHAO_JI_FAN_BEI, false);
  }

  protected answerOf({ fanBei }: SeatDataWrapper): number {
    return fanBei;
  }

  protected createRequest(answer: number): Cmd.Packet {
    return appContext.cmdBuilder.createFanBei(answer);
  }
}
