/*
 * Lays out the mailbox: a scrolling column of mails, and a picture with a line of text for when
 * there are none. Rows are made from mailRow, which the list holds as its prefab, and the dialog
 * holds the list.
 */
import { colours, Dialog, PictureButton, RedDot, Surface, type } from '../../core/ui/kit';
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import { frame, Label, Layout, link, on, prefab, ScrollView, Sprite } from '../../engine';
import type { MailCmd } from '../../net/messages';
import { MailDialog } from './MailDialog';
import { MailItem } from './MailItem';

const ROW = { width: 880, height: 104 };
/**
 * -880 / 2 + 72 = -368, since places in a row are counted from its centre. The title and the time
 * left follow 76 further right, at -292.
 */
const ENVELOPE_X = -ROW.width / 2 + 72;

/**
 * The unread and the read look are two surfaces on the same spot, both linked to MailItem. Title,
 * time and gift sign stand outside them, so they needn't be built twice. The title may run from
 * -292 to 288, which keeps it clear of the gift at 370.
 */
const mailRow = prefab(MailItem, (item) => (
  <PictureButton name="MailItem" picture={null} {...ROW} onPress={on(item, 'onClickItem')}>
    <Surface look="own" {...ROW} nodeRef={link(item, 'readStateWei')}>
      <Sprite frame={frame('mail/unread')} x={ENVELOPE_X} />
      <RedDot x={ENVELOPE_X + 42} y={28} />
    </Surface>
    <Surface look="row" {...ROW} nodeRef={link(item, 'readStateYi')}>
      <Sprite frame={frame('mail/read')} x={ENVELOPE_X} />
    </Surface>
    <Label
      {...type.body}
      fontSize={29}
      x={ENVELOPE_X + 76}
      y={17}
      anchorX={0}
      width={580}
      align="left"
      fit="shrink"
      ref={link(item, 'title')}
    />
    <Label {...type.note} x={ENVELOPE_X + 76} y={-22} anchorX={0} ref={link(item, 'leftTime')} />
    <Sprite frame={frame('mail/gift')} x={ROW.width / 2 - 70} nodeRef={link(item, 'giftSign')} />
  </PictureButton>
));

export const mailDialog = prefab(MailDialog, (dialog) => {
  // Made before the tree, because the scroll view takes it as a component and the column inside is
  // linked to it as contentParent.
  const list = new BaseItemList<MailCmd.Mail>();
  list.itemPrefab = mailRow;
  dialog.systemMailList = list;
  return (
    <Dialog name="MailDialog" title="邮件" width={1000} height={630} onClose={on(dialog, 'onClickClose')}>
      <Surface look="inset" y={-14} width={916} height={520} />
      <ScrollView y={-14} width={900} height={500} use={[list]}>
        <Layout direction="column" spacing={8} padding={6} nodeRef={link(list, 'contentParent')} />
      </ScrollView>
      <node name="NoMails" active={false} nodeRef={link(dialog, 'noMails')}>
        <Sprite frame={frame('mail/none')} y={20} />
        <Label {...type.head} color={colours.inkSoft} y={-130} string="暂时没有邮件" />
      </node>
    </Dialog>
  );
});
