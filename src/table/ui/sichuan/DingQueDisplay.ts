import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import type { Label } from '../../../engine';
import type { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';
import { reportInRound } from './roundEvents';
import { suitNames } from './suits';
import { VoidSuitChoice } from './VoidSuitChoice';

export const VOID_SUIT_HINT = '选择定缺花色，没有该花色才能胡';

/** The choice of the void suit, which asks once more when the first press is on the longest suit. */
export class DingQueDisplay extends VoidSuitChoice {
  // Linked by the prefab.
  hintLabel!: Label;

  /** The next press is still checked. */
  misoperationHint = true;

  override onEnable(): void {
    for (const light of this.suitAnims) light.active = false;
    this.hintLabel.string = VOID_SUIT_HINT;
    reportInRound(QuibNewUserEventCodeEnum.ENTER_DING_QUE_ROUND_);
  }

  override onDisable(): void {
    this.misoperationHint = true;
  }

  protected recommend(suit: number): void {
    const light = this.animOf(suit);
    if (light) light.active = true;
  }

  protected override choose(suit: CardTypeEnum): void {
    const isDoubtful = this.misoperationHint && gameContext.gameDataHelper.isMostTypeCard(suit);
    this.misoperationHint = false;
    if (isDoubtful) {
      this.hintLabel.string = `${suitNames[suit]}花色张数过多，再考虑下吧`;
      return;
    }
    appContext.statisticsMgr.addQuibIndividualBehavior('click_dingque');
    super.choose(suit);
    reportInRound(QuibNewUserEventCodeEnum.DING_QUE_ROUND_, QuibNewUserEventCodeEnum.CLICK_DING_QUE_ROUND_);
  }
}
