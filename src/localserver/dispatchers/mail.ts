/*
 * Plays a mailbox by script: the list depends on how often it has been asked for, not on what was
 * done to the letters. Reading and deleting answer with letter 1, whatever the request names. The
 * answers go through `storeAhead`, which dates them later than the present.
 */
import { DataEnum } from '../../core/enums/DataEnum';
import { host } from '../../engine';
import { MailCmd } from '../../net/messages';
import type { ILocalDispatcher } from './ILocalDispatcher';
import { OK } from './packets';

// A mailbox of two canned letters, which empties as it is looked at.

const [UNREAD, READ, TAKEN] = [0, 2, 3];

/**
 * Sent at the moment of asking, so the expiry moves along too: `discount` expires 9000 after each
 * call.
 */
function letter(id: string, subject: string, state: number, lifetime: number): MailCmd.Mail {
  const now = host.now();
  return { id, subject, state, sendTime: now, expiredTime: now + lifetime };
}

const discount = (state: number) => letter('1', '折扣', state, 9000);
const bargain = (lifetime: number) => letter('2', '优惠', UNREAD, lifetime);

/** Dated so many milliseconds ahead, an answer is news to whoever asks. */
function storeAhead(dataKey: string, milliseconds: number, answer: object): void {
  appContext.dataRep.getContainer(dataKey)?.write(answer, host.now() + milliseconds);
}

export class GetMailResultLocalDispatcher implements ILocalDispatcher {
  /**
   * Lasts as long as this dispatcher, which is created once when the dispatchers are registered.
   */
  #served = 0;

  dispatch(): void {
    const lists = [
      [discount(UNREAD), bargain(1_864_000_000)],
      [discount(READ), bargain(1_864_000_000)],
      [bargain(1_064_000_000)],
    ];
    // The first request gets both letters unread, the second has letter 1 read, the third has
    // letter 2 alone; from the fourth on the index is past the end and the list is empty.
    const mail = lists[this.#served++] ?? [];
    storeAhead(DataEnum.GET_MAILS_RESULT, 500, MailCmd.GetMailsResult.create({ ...OK, mail }));
  }
}

export class GetMailContentResultLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    const content = { description: '折扣20 % ', from: ' 官方 ' };
    // The letter is marked `TAKEN` here only; the next list still follows `#served`.
    const answer = MailCmd.GetMailContentResult.create({ ...OK, mail: discount(TAKEN), content });
    storeAhead(DataEnum.GET_MAIL_CONTENT_RESULT, 5000, answer);
  }
}

export class DeleteMailResultLocalDispatcher implements ILocalDispatcher {
  dispatch(): void {
    storeAhead(DataEnum.DELETE_MAIL_RESULT, 5000, MailCmd.DeleteMailResult.create({ ...OK, id: '1' }));
  }
}
