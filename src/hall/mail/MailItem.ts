/*
 * Fills one row with a mail's title, time left, gift sign and read state, and asks the server for
 * the content when the row is touched. The base class gets the mail first, because the time left
 * and the touch are both worked out from this.data.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { hasPropsToCollect, MailStateEnum } from '../../core/enums/MailStateEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseItem } from '../../core/ui/list/BaseItem';
import { host, type Label, type Node } from '../../engine';
import { ask } from '../../net/ask';
import type { MailCmd } from '../../net/messages';
import { headline } from './headline';

const HOUR = 3_600_000;
/** A mail that lasts so many days counts as kept for good. */
const FOR_EVER = 999;

/** One row of the mailbox. */
export class MailItem extends BaseItem<MailCmd.Mail> {
  // Linked by the prefab.
  /** Unread. */
  readStateWei!: Node;
  /** Read. */
  readStateYi!: Node;
  giftSign!: Node;
  leftTime!: Label;
  title!: Label;

  override bindData(mail: MailCmd.Mail): void {
    super.bindData(mail);
    this.leftTime.string = this.getTimeRemaining();
    this.title.string = headline(mail.subject, 20);
    this.giftSign.active = hasPropsToCollect(mail.state);
    // An unknown state is logged and leaves the two read markers untouched; the time, title and
    // gift sign are set by then.
    if (!Object.values<number>(MailStateEnum).includes(mail.state)) {
      LogUtil.error('未知的邮件状态', mail.state);
      return;
    }
    // Compares the enum's numbers, so unread states must stay at or below UN_READ_WITH_PROPS.
    this.readStateWei.active = mail.state <= MailStateEnum.UN_READ_WITH_PROPS;
    this.readStateYi.active = !this.readStateWei.active;
  }

  getTimeRemaining(): string {
    // Rounds down: 30 hours left read as 1 day, and 20 minutes give 0 hours, which show as 1.
    // Anything past gives a negative number and reads as expired, as does a missing expiredTime.
    const hours = Math.floor(((this.data?.expiredTime ?? 0) - host.now()) / HOUR);
    const days = Math.floor(hours / 24);
    if (hours < 0) return '已过期';
    if (days >= FOR_EVER) return '永久';
    return days > 0 ? `剩余${days}天` : `剩余${Math.max(hours, 1)}小时`;
  }

  onClickItem(): void {
    if (!this.data) return;
    const request = appContext.cmdBuilder.createGetMailsContent(this.data.id);
    ask<MailCmd.GetMailContentResult>(request, DataEnum.GET_MAIL_CONTENT_RESULT, ({ mail, content }) =>
      appContext.uiMgr.showUI(UIEnum.MAIL_DETAIL_DIALOG, (dialog) => {
        // An answer without a mail, or with a sendTime of 0, binds nothing.
        if (mail?.sendTime) dialog.bindData(mail, content);
      }),
    );
  }
}
