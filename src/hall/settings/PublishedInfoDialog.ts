/*
 * Writes the version into its label at the start, reports when the dialog is shown and closed, and
 * hides it on request.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { Label } from '../../engine';
import { versionLine } from './publishing';

/** Who publishes the game, and by what permission. */
export class PublishedInfoDialog extends BaseUI {
  // Linked by the prefab.
  versionLabel!: Label;

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('published_info_show');
  }

  override start(): void {
    super.start();
    // The layout gives this label no text, so it has none until here.
    this.versionLabel.string = versionLine();
  }

  clickClose(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('published_info_close');
    appContext.uiMgr.hideUI(UIEnum.PUBLISHED_INFO_DIALOG);
  }
}

declare global {
  interface Views {
    PublishedInfoDialog: PublishedInfoDialog;
  }
}
