/*
 * Asks for the awards whenever it is shown, and looks in each update whether the answer has come.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import type { HallCmd } from '../../net/messages';
import { Inquiry } from './Inquiry';

/** The awards at the end of the season, the top tier first. */
export class RankAwardList extends BaseItemList<HallCmd.QualifyingAward> {
  #inquiry: Inquiry<HallCmd.GetQualifyingAwardInfoResult> | null = null;

  show(): void {
    this.node.active = true;
    const request = appContext.cmdBuilder.createGetQualifyingAwardInfo();
    this.#inquiry = new Inquiry(request, DataEnum.GET_QUALIFYING_AWARD_INFO_RESULT);
  }

  override update(): void {
    const awards = this.#inquiry?.takeReply()?.qAward;
    // An answer is taken once, so the rows aren't rebuilt in each frame. The sort works on a copy:
    // levels 1, 3, 2 become 3, 2, 1.
    if (awards) this.refreshList([...awards].sort((a, b) => b.level - a.level));
  }
}
