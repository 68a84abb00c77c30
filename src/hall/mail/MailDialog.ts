/*
 * Shows the player's mails as a sorted list, or a placeholder when there are none. bindData takes
 * the mails, puts them in order and hands one and the same array to the field and to the list.
 * Showing and closing are each recorded in two statistics, and closing does so before the dialog
 * is hidden.
 */
import { HallStatisticEnum } from '../../core/analytics/HallStatisticEnum';
import { MailStateEnum } from '../../core/enums/MailStateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { BaseItemList } from '../../core/ui/list/BaseItemList';
import type { Node } from '../../engine';
import type { MailCmd } from '../../net/messages';

/** What wants the player's attention comes first; all other mails follow as one group. */
const urgent: readonly number[] = [
  MailStateEnum.UN_READ_WITH_PROPS,
  MailStateEnum.UN_READ_NO_PROPS,
  MailStateEnum.READ_ADN_UN_ACQ,
];

/**
 * The index in `urgent` is the rank, and lower ranks come first: an unread mail with props gives
 * 0, a state that is not listed gives 3.
 */
const groupOf = ({ state }: MailCmd.Mail): number =>
  urgent.includes(state) ? urgent.indexOf(state) : urgent.length;

/** The mailbox. */
export class MailDialog extends BaseUI {
  // Linked by the prefab.
  systemMailList!: BaseItemList<MailCmd.Mail>;
  noMails!: Node;

  mails: MailCmd.Mail[] = [];

  override onShow(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('mail_show');
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_MAIL_SHOW_SUCCESS);
  }

  bindData(mails: MailCmd.Mail[] | null | undefined): void {
    // Sorts the caller's own array in place. Within a group the difference is 0, so the later
    // sendTime decides; a missing list becomes an empty one.
    this.mails = mails?.sort((a, b) => groupOf(a) - groupOf(b) || b.sendTime - a.sendTime) ?? [];
    this.noMails.active = this.mails.length === 0;
    this.systemMailList.refreshList(this.mails);
  }

  onClickClose(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('mail_close');
    appContext.statisticsMgr.newUserEvent(HallStatisticEnum.HALL_MAIL_CLICK_CLOSE);
    appContext.uiMgr.hideUI(UIEnum.MAIL_DIALOG);
  }
}

declare global {
  interface Views {
    MailDialog: MailDialog;
  }
}
