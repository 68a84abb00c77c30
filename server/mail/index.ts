/*
 * Answers the client's requests to list, read, collect from and delete mails. The mails come from
 * the mailbox, which drops expired ones whenever it is read, so each request sees only what is
 * still valid. Reading and collecting change the state of the stored mail, and that state decides
 * whether its goods can be collected and whether it may be deleted.
 */
import { hasPropsToCollect, MailStateEnum } from '../../src/core/enums/MailStateEnum';
import { MailCmdType } from '../../src/net/MailCmdType';
import { MailCmd } from '../../src/net/messages';
import type { Feature } from '../feature';
import { answered, Refusal, type Requests, type Who } from '../requests';
import { type Mail, mailsOf, removeMail } from './mailbox';

/**
 * Applied after the range that the client asks for: 0 to 500 still brings only the newest 100.
 */
const MOST_AT_ONCE = 100;

/**
 * The list is copied before it is reversed, as `reverse` works in place and would turn the stored
 * mailbox around. With mails 1, 2 and 3, the range 0 to 2 gives 3 and 2.
 */
const requests: Requests = {
  [MailCmdType.GET_MAILS]: answered(
    MailCmdType.GET_MAILS,
    MailCmd.GetMails,
    MailCmd.GetMailsResult,
    (who, { start, end }) => ({ mail: [...mailsOf(who)].reverse().slice(start, end).slice(0, MOST_AT_ONCE) }),
  ),

  [MailCmdType.GET_MAIL_CONTENT]: answered(
    MailCmdType.GET_MAIL_CONTENT,
    MailCmd.GetMailsContent,
    MailCmd.GetMailContentResult,
    (who, { id }) => {
      const mail = find(who, id);
      // Opening a mail must not use up its goods: one that still holds some stays collectable, any
      // other is finished.
      mail.state = hasPropsToCollect(mail.state) ? MailStateEnum.READ_ADN_UN_ACQ : MailStateEnum.READ_AND_ACQ;
      return { mail, content: { description: mail.description, from: '系统', props: mail.props } };
    },
  ),

  [MailCmdType.ACQ_MAIL_PROPS]: answered(
    MailCmdType.ACQ_MAIL_PROPS,
    MailCmd.AcqMailProps,
    MailCmd.AcqMailPropsResult,
    (who, { id }) => ({
      unreceivedProps: who.server.grants.claim(who.account, `mail ${id}`, () => {
        // The mail is marked as collected as soon as the grant is made, before the player takes
        // it. Asked again in between, `claim` hands out the same grant, so a lost answer costs
        // nothing; once it is taken, the state leads to the refusal.
        const mail = find(who, id);
        if (!hasPropsToCollect(mail.state)) throw new Refusal('奖励已领取');
        mail.state = MailStateEnum.READ_AND_ACQ;
        return mail.props ?? [];
      }),
    }),
  ),

  // What is gone already counts as deleted: the first answer may have been lost.
  [MailCmdType.DELETE_MAIL]: answered(
    MailCmdType.DELETE_MAIL,
    MailCmd.DeleteMail,
    MailCmd.DeleteMailResult,
    (who, { id }) => {
      // Looks with `some` instead of `find`, which would refuse a mail that is already gone.
      const holdsProps = mailsOf(who).some((mail) => mail.id === id && hasPropsToCollect(mail.state));
      if (holdsProps) throw new Refusal('请先领取附件');
      removeMail(who, id);
      return { id };
    },
  ),
};

export const mail: Feature = { requests };

/**
 * Returns the stored mail itself, so callers change the mailbox by setting its state. An unknown
 * id and an expired mail get the same refusal.
 */
function find(who: Who, id: string): Mail {
  const found = mailsOf(who).find((mail) => mail.id === id);
  if (!found) throw new Refusal('邮件不存在或已过期');
  return found;
}
