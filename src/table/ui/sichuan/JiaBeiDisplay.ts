/*
 * Fills in the doubling offer for the bet and adds reports on entering the phase and on doubling.
 * The clicks go through the inherited `answer` and `answerSuper`, which build their message with
 * `createRequest`.
 */
import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { DataEnum } from '../../../core/enums/DataEnum';
import { PropCodeEnum } from '../../../core/enums/PropCodeEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import type { Cmd, UserCmd } from '../../../net/messages';
import { stored } from '../../../net/store';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { DoublingOffer } from './DoublingOffer';
import { reportInRound } from './roundEvents';

export const JiaBeiType = { DEFAULT: 0, BU_JIA_BEI: 1, JIA_BEI: 2, CHAO_JI_JIA_BEI: 4 } as const;

/** The offer to double the bet. */
export class JiaBeiDisplay extends DoublingOffer {
  protected readonly phase = ServerGameState.JIA_BEI;
  protected readonly resultKey = DataEnum.JIA_BEI_RESULT;

  override show(): void {
    // `updateSelf` may call this repeatedly while the answer is open. The check must come before
    // `super.show`, which sets `active`, or the entry would never be reported.
    if (!this.content.active) reportInRound(QuibNewUserEventCodeEnum.ENTER_DOUBLE_ROUND_);
    super.show();
  }

  clickBuJiaBei(): void {
    this.answer(JiaBeiType.BU_JIA_BEI, 'click_bujiabei');
  }

  clickJiaBei(): void {
    reportInRound(QuibNewUserEventCodeEnum.DOUBLE_ROUND_, QuibNewUserEventCodeEnum.CLICK_DOUBLE_ROUND_);
    this.answer(JiaBeiType.JIA_BEI, 'click_jiabei');
  }

  clickSuperJiaBei(): void {
    const cards = stored<UserCmd.User>(DataEnum.USER)?.propCards ?? [];
    // An entry with a count of 0 is no card. Without a stored user the list is empty, and the
    // diamonds decide.
    const hasCard = cards.some(({ code, count }) => code === PropCodeEnum.CHAO_JI_JIA_BEI_KA && count > 0);
    this.answerSuper(JiaBeiType.CHAO_JI_JIA_BEI, hasCard);
  }

  protected answerOf({ jiaBei }: SeatDataWrapper): number {
    return jiaBei;
  }

  protected createRequest(answer: number): Cmd.Packet {
    return appContext.cmdBuilder.createJiaBei(answer);
  }
}
