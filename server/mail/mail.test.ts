/*
 * Plays a new player's mailbox through the hall's link: collecting, deleting and expiry, starting
 * from the two greetings that the first look delivers.
 */
import { expect, it } from 'vitest';
import { MailCmdType } from '../../src/net/MailCmdType';
import { MailCmd } from '../../src/net/messages';
import { enterHall, startServer } from '../testing';

/**
 * Each test gets a server, clock and player of its own. `list` has to come first, as it supplies
 * the ids.
 */
function openMailbox() {
  const { server, time } = startServer();
  const { hall, account } = enterHall(server, time);
  const list = () =>
    hall.ask(MailCmdType.GET_MAILS, MailCmd.GetMails, { end: 100 }, MailCmd.GetMailsResult).mail;
  const collect = (id: string) =>
    hall.ask(MailCmdType.ACQ_MAIL_PROPS, MailCmd.AcqMailProps, { id }, MailCmd.AcqMailPropsResult);
  const remove = (id: string) =>
    hall.ask(MailCmdType.DELETE_MAIL, MailCmd.DeleteMail, { id }, MailCmd.DeleteMailResult).result;
  return { server, time, account, list, collect, remove };
}

it('pays a mail once however often it is asked, and deletes it only then', () => {
  const { server, account, list, collect, remove } = openMailbox();
  // The newest comes first, so the gift, delivered second, leads the list.
  const [gift, greeting] = list();
  expect(remove(gift.id)?.msg).toBe('请先领取附件');
  // The greeting holds nothing, so collecting from it is refused and the answer has no goods.
  expect(collect(greeting.id).unreceivedProps).toBeUndefined();

  const grant = collect(gift.id).unreceivedProps;
  // Until the grant is taken, asking again gives the same one and not a second.
  expect(collect(gift.id).unreceivedProps).toEqual(grant);
  server.grants.take(account, grant?.id ?? '');
  expect([collect(gift.id).result?.msg, account.money]).toEqual(['奖励已领取', 100_000]);

  // The gift is deleted twice on purpose: the repeated request must succeed as well.
  for (const { id } of [gift, gift, greeting]) expect(remove(id)?.code).toBe(0);
  expect(list()).toEqual([]);
});

it('forgets a mail after thirty days, with what it held', () => {
  const { time, list, collect } = openMailbox();
  const [gift] = list();
  // Exactly thirty days are enough, as a mail is kept only while its expiry lies after the
  // present.
  time.step(30 * 24 * 3_600_000);
  expect([collect(gift.id).result?.msg, list()]).toEqual(['邮件不存在或已过期', []]);
});
