/*
 * Opens the two mail dialogs with made-up mails, in an ordinary, an empty and an overlong form.
 * The second argument of open is a list of arguments, which is why the mailbox gets its mails
 * wrapped in one more array.
 */
import { MailStateEnum } from '../../core/enums/MailStateEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { host } from '../../engine';
import type { Samples } from '../../gallery/samples';
import { MailCmd } from '../../net/messages';

/**
 * All mails share one sendTime, so in the mailbox only the state decides the order. The hours
 * count from the moment of the call.
 */
const mail = (subject: string, state: MailStateEnum, hours: number) =>
  MailCmd.Mail.create({ subject, state, sendTime: 1, expiredTime: host.now() + hours * 3_600_000 });

/**
 * Markup, line breaks and emoji, 400 times over; in a row, headline turns the breaks into spaces
 * and cuts the text.
 */
const unruly = '<color=#ff0000>很长的</color>\n🀄🎉 <b>markup</b> '.repeat(400);

export default {
  // Given out of order: the dialog puts 见面礼 first, then 欢迎来到红中麻将, then 维护补偿. The two mails already
  // dealt with keep their order, as the sort is stable.
  MailDialog: () =>
    open(UIEnum.MAIL_DIALOG, [
      [
        mail('欢迎来到红中麻将', MailStateEnum.UN_READ_NO_PROPS, 720),
        mail('见面礼', MailStateEnum.UN_READ_WITH_PROPS, 30),
        mail('维护补偿', MailStateEnum.READ_ADN_UN_ACQ, 5),
        mail(unruly, MailStateEnum.READ_AND_ACQ, 99_999),
        mail('周末活动', MailStateEnum.READ_AND_ACQ, 100),
      ],
    ]),
  'MailDialog-empty': () => open(UIEnum.MAIL_DIALOG, [[]]),
  MailDetailDialog: () =>
    open(UIEnum.MAIL_DETAIL_DIALOG, [
      mail('见面礼', MailStateEnum.READ_ADN_UN_ACQ, 30),
      MailCmd.MailContent.create({
        description: '亲爱的牌友：\n一点心意，请收下。祝您手气长红！',
        props: [
          { code: PropCodeEnum.GOLDEN_EGG, count: 50_000 },
          { code: PropCodeEnum.ZUAN_SHI, count: 10 },
        ],
      }),
    ]),
  'MailDetailDialog-long': () =>
    open(UIEnum.MAIL_DETAIL_DIALOG, [
      mail(unruly, MailStateEnum.READ_AND_ACQ, 30),
      MailCmd.MailContent.create({ description: unruly.replaceAll('\n', '') }),
    ]),
} satisfies Samples;
