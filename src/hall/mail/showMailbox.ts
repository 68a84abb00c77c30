import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { ask } from '../../net/ask';
import type { MailCmd } from '../../net/messages';

/** The client keeps no mails of its own: every list that shows is the server's latest. */
export function showMailbox(): void {
  const request = appContext.cmdBuilder.createGetMails(0, 100);
  ask<MailCmd.GetMailsResult>(request, DataEnum.GET_MAILS_RESULT, ({ mail }) =>
    open(UIEnum.MAIL_DIALOG, [mail]),
  );
}
