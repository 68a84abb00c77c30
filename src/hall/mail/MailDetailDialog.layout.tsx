/*
 * Lays out one mail: title, scrolling text, a band of up to four awards, and a button below.
 * Receive and delete share one spot, and the dialog's bindData activates just one of them. Both
 * buttons and the awards begin inactive, so neither form shows before a mail is bound.
 */
import { Dialog, Line, MainButton, SecondButton, Surface, type } from '../../core/ui/kit';
import { ScrollingText } from '../../core/ui/widget/LongText';
import { Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { MailAwardItem } from './MailAwardItem';
import { MailDetailDialog } from './MailDetailDialog';

const WIDTH = 760;
/**
 * The text hangs from its top edge at y 168. Alone it is 330 high and ends at -162; with awards it
 * gives up their 124 and ends at -38, just above their band, which begins at -42.
 */
const PAGE = { top: 168, height: 330 };
const AWARDS = { y: -104, height: 124 };
const BUTTON = { y: -222, width: 260 };

export const mailDetailDialog = prefab(MailDetailDialog, (dialog) => {
  dialog.pageHeight = PAGE.height;
  return (
    <Dialog name="MailDetailDialog" title="邮件详情" height={610} onClose={on(dialog, 'onClickClose')}>
      <Label
        {...type.body}
        bold
        fontSize={32}
        y={220}
        width={WIDTH}
        fit="shrink"
        ref={link(dialog, 'title')}
      />
      <Line y={186} width={WIDTH} />
      <ScrollingText
        y={PAGE.top}
        anchorY={1}
        width={WIDTH - 30}
        height={PAGE.height}
        ref={link(dialog, 'contentText')}
      />
      <Surface look="inset" {...AWARDS} width={WIDTH + 20} active={false} nodeRef={link(dialog, 'awardBg')} />
      <Layout y={AWARDS.y} spacing={6} active={false} nodeRef={link(dialog, 'awardLayout')}>
        {[0, 1, 2, 3].map(() => award(dialog))}
      </Layout>
      <MainButton
        name="Receive"
        text="领取"
        {...BUTTON}
        active={false}
        onPress={on(dialog, 'receiveBtnClick')}
        nodeRef={link(dialog, 'receiveBtn')}
      />
      <SecondButton
        name="Delete"
        text="删除邮件"
        {...BUTTON}
        active={false}
        onPress={on(dialog, 'onClickDelete')}
        nodeRef={link(dialog, 'deleteBtn')}
      />
    </Dialog>
  );
});

const award = (dialog: MailDetailDialog): Node =>
  part(MailAwardItem, (item) => {
    // Prop i of a mail goes to item i, so the awards show in the order they are built here.
    dialog.mailAwardItemList.push(item);
    // The picture covers x -86 to -16 and the texts -12 to 74, so a long name shrinks before it
    // can touch the picture.
    const text = { x: 31, width: 86, fit: 'shrink' } as const;
    return (
      <Surface name="MailAward" width={184} height={100}>
        <Sprite x={-51} width={70} height={70} ref={link(item, 'icon')} />
        <Label {...type.note} {...text} y={20} ref={link(item, 'nameLabel')} />
        <Label {...type.sum} {...text} y={-15} fontSize={28} ref={link(item, 'countLabel')} />
      </Surface>
    );
  });
