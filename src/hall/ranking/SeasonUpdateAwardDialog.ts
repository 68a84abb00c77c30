/*
 * Shows a player's place in a finished season and claims the award that goes with it. `bindData`
 * writes the place and hands the rest to `showGrant`; `cellsOf` merges the props for display, and
 * `take` sends the claim for the grant's id.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { GameListenerEnum } from '../../core/enums/GameListenerEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Label } from '../../engine';
import { ask } from '../../net/ask';
import type { UnreceivedCmd, UserCmd } from '../../net/messages';
import { GrantDialog } from '../../rewards/claim/GrantDialog';
import { mergeProps } from '../../rewards/claim/mergeProps';
import { AUTO_CONFIRM } from '../../rewards/claim/QueueDialogWrapper';

type Grant = UnreceivedCmd.UnreceivedProps;

/** The player's place in the season that has ended, and the award for it. */
export class SeasonUpdateAwardDialog extends GrantDialog {
  rankLabel!: Label;

  protected readonly view = UIEnum.SEASON_UPDATE_AWARD;

  /** `onConfirm` is called when the claim has been answered, whatever the answer. */
  bindData(
    season: number,
    place: number,
    grant: Grant | null,
    onConfirm: (() => void) | null = null,
    autoConfirm = AUTO_CONFIRM,
  ): void {
    this.rankLabel.string = `恭喜您在S${season}赛季排名第${place}位`;
    this.showGrant(grant, onConfirm, autoConfirm);
  }

  protected cellsOf(props: readonly UserCmd.Props[]): UserCmd.Props[] {
    return mergeProps(props, { showsVip: true });
  }

  /**
   * Both outcomes run `finish`, so a failed claim doesn't hold up whoever waits for the dialog.
   * Only a successful one goes on to announce the grant, and it does so after `finish`, so
   * listeners hear of it last.
   */
  protected take(grant: Grant, finish: () => void): void {
    const onTaken = () => {
      finish();
      appContext.listenerMgr.trigger(GameListenerEnum.RECEIVE_AWARD_EVENT, grant);
    };
    const request = appContext.cmdBuilder.createAcqUnreceivedProps(grant.id);
    ask(request, DataEnum.ACQ_UNRECEIVED_PROPS_RESULT, onTaken, finish);
  }
}

declare global {
  interface Views {
    SeasonUpdateAwardDialog: SeasonUpdateAwardDialog;
  }
}
