import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import { open } from '../../core/ui/views';
import type { Label } from '../../engine';
import type { HallCmd, UnreceivedCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { showRanking } from './showRanking';

/**
 * A new season has begun. Whoever had a place in the last one goes on to its award, which runs this dialog's close
 * callback; the others go to the ranking panel and leave behind whoever waits for it.
 */
export class SeasonUpdateDialog extends ClosingDialog {
  titleLabel!: Label;

  /** The season that has ended, and the player's place in it: 0 for none. */
  season = 0;
  ranking = 0;
  unreceivedProps: UnreceivedCmd.UnreceivedProps | null = null;

  protected readonly view = UIEnum.SEASON_UPDATE;

  override onShow(): void {
    const ended = stored<HallCmd.HallLoginExtraData>(DataEnum.HALL_LOGIN_EXTRA_DATA)?.rankingListAward;
    if (!ended) return;
    this.season = ended.qNumber;
    this.ranking = ended.qRankingList;
    this.unreceivedProps = ended.unreceivedProps ?? null;
    this.titleLabel.string = `当前为S${this.season + 1}赛季`;
  }

  clickNewSeason(): void {
    if (this.isClosing) return;
    const { season, ranking, unreceivedProps, closeCallback } = this;
    this.bindCloseCallback(null);
    this.closeDialog();
    if (ranking) open(UIEnum.SEASON_UPDATE_AWARD, [season, ranking, unreceivedProps, closeCallback]);
    else showRanking();
  }
}

declare global {
  interface Views {
    SeasonUpdateDialog: SeasonUpdateDialog;
  }
}
