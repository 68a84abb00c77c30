import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { RankAwardList } from './RankAwardList';

/** What each tier brings at the end of the season. */
export class RankAwardDialog extends BaseUI {
  awardList!: RankAwardList;

  override onShow(): void {
    this.awardList.show();
  }

  clickClose(): void {
    appContext.uiMgr.hideUI(UIEnum.RANK_AWARD_DIALOG, this);
  }
}

declare global {
  interface Views {
    RankAwardDialog: RankAwardDialog;
  }
}
