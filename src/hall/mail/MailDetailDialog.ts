/*
 * Shows one mail and carries out what the player does with it. From the mail's state and its
 * props, bindData picks one of two forms: awards to receive, or a mail that can be deleted.
 * Receiving and deleting send a request with the id of the bound mail and go to the mailbox from
 * its callback, while closing goes there at once.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { hasPropsToCollect } from '../../core/enums/MailStateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import type { LongText } from '../../core/ui/widget/LongText';
import { type Label, type Node, sizeOf } from '../../engine';
import { ask } from '../../net/ask';
import type { MailCmd, UserCmd } from '../../net/messages';
import { headline } from './headline';
import type { MailAwardItem } from './MailAwardItem';
import { showMailbox } from './showMailbox';

/** Characters that can still be read on one line. */
const LONGEST_SUBJECT = 50;

/** One mail. Every way out of it brings the mailbox up to date. */
export class MailDetailDialog extends BaseUI {
  // Linked by the prefab.
  title!: Label;
  contentText!: LongText;
  awardLayout!: Node;
  awardBg!: Node;
  receiveBtn!: Node;
  deleteBtn!: Node;
  mailAwardItemList: MailAwardItem[] = [];
  /** Of the text together with the awards below it. */
  pageHeight = 0;

  /**
   * Null until a mail is bound; the handlers check it before they build a request.
   */
  mail: MailCmd.Mail | null = null;
  data: MailCmd.MailContent | null = null;

  override onShow(): void {
    report('show');
  }

  bindData(mail: MailCmd.Mail | undefined, content: MailCmd.MailContent | undefined): void {
    // With nothing to show, it takes the same way out as the close button, mailbox included.
    if (!mail || !content) {
      this.onClickClose();
      return;
    }
    this.mail = mail;
    this.data = content;
    this.title.string = headline(mail.subject, LONGEST_SUBJECT);
    this.contentText.string = content.description;

    // Both must hold: the content has props, and the mail's state says they are still to be
    // collected. Otherwise the delete button takes the place of the awards.
    const hasAwards = content.props.length > 0 && hasPropsToCollect(mail.state);
    for (const node of [this.awardLayout, this.awardBg, this.receiveBtn]) node.active = hasAwards;
    this.deleteBtn.active = !hasAwards;
    // Worked out from pageHeight and not from the present height, or each mail with awards would
    // shrink the text further. With awards it is 330 - 124 = 206, without them 330 again.
    sizeOf(this.contentText.node).height = this.pageHeight - (hasAwards ? sizeOf(this.awardBg).height : 0);
    // The items are reused, so those of the mail before must go first. For two props, showAward
    // then turns on items 0 and 1 and the rest stay hidden.
    this.clearAward();
    if (hasAwards) this.showAward(content.props);
  }

  clearAward(): void {
    for (const item of this.mailAwardItemList) item.node.active = false;
  }

  showAward(props: readonly UserCmd.Props[]): void {
    this.mailAwardItemList.slice(0, props.length).forEach((item, i) => {
      item.node.active = true;
      item.bindData(props[i]);
    });
  }

  receiveBtnClick(): void {
    report('click_receive');
    if (!this.mail) return;
    const request = appContext.cmdBuilder.createAcqMailProps(this.mail.id);
    // The dialog stays in view until the callback runs.
    appContext.rewardCmdHelper.sendCmdImmediately(request, DataEnum.ACQ_MAIL_PROPS_RESULT, () => {
      this.#hide();
      this.getMails();
    });
  }

  onClickDelete(): void {
    // Unlike receiving, this hides the dialog before the request is sent.
    this.#hide();
    report('click_delete');
    if (!this.mail?.id) return;
    ask(appContext.cmdBuilder.createDeleteMail(this.mail.id), DataEnum.DELETE_MAIL_RESULT, () =>
      this.getMails(),
    );
  }

  onClickClose(): void {
    this.#hide();
    report('close');
    this.getMails();
  }

  getMails(): void {
    showMailbox();
  }

  #hide(): void {
    appContext.uiMgr.hideUI(UIEnum.MAIL_DETAIL_DIALOG);
  }
}

const report = (what: string): void =>
  appContext.statisticsMgr.addQuibIndividualBehavior(`mail_detail_${what}`);

/**
 * Interfaces of one name merge, so a dialog can add itself to Views from its own module.
 */
declare global {
  interface Views {
    MailDetailDialog: MailDetailDialog;
  }
}
