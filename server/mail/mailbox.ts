/*
 * Keeps each player's mails in the account's state, oldest first. There is no timer: expired mails
 * are dropped when the box is next read, and the greetings are delivered at the first read.
 * Sending and removing therefore go through `mailsOf` too, so they work on a box that is already
 * filled and cleared of old mails.
 */
import { MailStateEnum } from '../../src/core/enums/MailStateEnum';
import { accountState } from '../accountState';
import type { Who } from '../requests';
import { beans, type Goods } from '../rewards/goods';

export interface Letter {
  subject: string;
  description: string;
  /**
   * Left out or empty, the mail has nothing to collect and can be deleted at once.
   */
  props?: Goods[];
}

export interface Mail extends Letter {
  /**
   * Unique only within one player's mailbox.
   */
  id: string;
  state: MailStateEnum;
  sendTime: number;
  expiredTime: number;
}

/** In ms. */
const KEPT = 30 * 24 * 3_600_000;

/**
 * Delivered in this order, so they get the ids 1 and 2.
 */
const firstLetters: Letter[] = [
  {
    subject: '欢迎来到红中麻将',
    description:
      '亲爱的牌友：\n茶已沏好，请入座。\n红中是百搭，胡了还能再胡。第一次玩的话，可以在选场界面点「规则」看看玩法介绍。\n想和朋友同桌，就在大厅点「好友房」，再点「创建房间」，把房间号告诉他们。',
  },
  { subject: '见面礼', description: '一点心意，请收下。祝您手气长红！', props: [beans(50_000)] },
];

const mailbox = accountState('mail', () => ({ sent: 0, mails: [] as Mail[] }));

/** What has not expired, the newest last. A player's first look finds the greetings. */
export function mailsOf(who: Who): Mail[] {
  const box = mailbox(who.account);
  // `sent` counts all deliveries and never goes down, so a player who has deleted everything
  // doesn't get the greetings again.
  if (box.sent === 0) for (const letter of firstLetters) deliver(who, letter);
  box.mails = box.mails.filter(({ expiredTime }) => expiredTime > who.server.clock.now());
  return box.mails;
}

export function sendMail(who: Who, letter: Letter) {
  // Lets the greetings go first. Otherwise this letter would raise `sent` to 1, and they would
  // never be delivered.
  mailsOf(who);
  deliver(who, letter);
}

export function removeMail(who: Who, id: string) {
  mailbox(who.account).mails = mailsOf(who).filter((mail) => mail.id !== id);
}

/**
 * Takes the box directly: `mailsOf` would call back here without end while `sent` is still 0.
 */
function deliver({ server, account }: Who, letter: Letter) {
  const box = mailbox(account);
  const sendTime = server.clock.now();
  const state = letter.props?.length ? MailStateEnum.UN_READ_WITH_PROPS : MailStateEnum.UN_READ_NO_PROPS;
  // The number comes from the counter and not from the length of the list, so a deleted mail's id
  // is not used again.
  box.mails.push({ ...letter, id: String(++box.sent), state, sendTime, expiredTime: sendTime + KEPT });
}
