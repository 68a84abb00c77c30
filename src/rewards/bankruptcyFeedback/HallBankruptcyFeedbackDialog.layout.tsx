/*
 * Lays out the bankruptcy dialog: three award cards in a row, the sum that can be claimed, and two
 * buttons in the same spot. One list component is shared: the cards enter themselves in it, the
 * `Entries` node carries it, and the dialog holds it to pass on the awards. Everything is built in
 * its state before any data, which the dialog's `bindData` then changes.
 */
import { Dialog, fonts, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { Beans, EarnButton, earnFrames, GreyEarnButton, Veil } from '../welfare/pieces.layout';
import { HallBankruptcyFeedbackDialog } from './HallBankruptcyFeedbackDialog';
import { HallBankruptcyFeedbackItem } from './HallBankruptcyFeedbackItem';
import { HallBankruptcyFeedbackList } from './HallBankruptcyFeedbackList';

const CARD = { width: 246, height: 260 };

/**
 * Places 0, 1 and 2 give x of -256, 0 and 256, which leaves a gap of 10 between cards 246 wide.
 * The same number makes the title, 第1次 for place 0, and the `Beans` size: 2, 4, 6.
 */
const card = (list: HallBankruptcyFeedbackList, place: number): Node =>
  part(HallBankruptcyFeedbackItem, (item) => {
    // Cards enter the list in the order they are built, so reordering the places would also
    // reorder `itemList`.
    list.itemList.push(item);
    const words = { fontFamily: fonts.title, fontSize: 28, color: '#4d589a' };
    return (
      <node x={(place - 1) * 256}>
        <Surface {...CARD} nodeRef={link(item, 'noReceiveBg')} />
        <Surface look="chosen" {...CARD} active={false} nodeRef={link(item, 'canReceiveBg')} />
        <Label {...type.head} string={`第${place + 1}次`} y={94} ref={link(item, 'count')} />
        <Beans size={2 * place + 2} y={4} scale={0.82} />
        <Layout y={-88} spacing={4}>
          <Label {...words} ref={link(item, 'money')} />
          <Label {...words} ref={link(item, 'propName')} />
        </Layout>
        <Veil {...CARD} active={false} nodeRef={link(item, 'receiveGrayBg')} />
        <Sprite
          frame={frame('welfare/tick')}
          scale={1.2}
          active={false}
          nodeRef={link(item, 'receiveSignBg')}
        />
      </node>
    );
  });

export const feedbackDialog = prefab(HallBankruptcyFeedbackDialog, (view) => {
  const list = new HallBankruptcyFeedbackList();
  // Must be the same object that `Entries` uses below, or the dialog would hand its awards to a
  // list that is not on the node.
  view.bankruptyList = list;
  view.receiveImg = earnFrames('main');
  view.grayImg = earnFrames('grey');
  // The claim button and the sum start inactive and the grey button starts visible. This is what
  // the player sees until `bindData` gets a record with awards, so an empty answer offers nothing
  // to claim.
  return (
    <Dialog
      name="HallBankruptcyFeedbackDialog"
      height={600}
      title="破产回馈"
      onClose={on(view, 'clickClose')}
    >
      <Label {...type.body} string="对局每破产一次可领次数+1" y={216} />
      <node name="Entries" y={54} use={[list]}>
        {[0, 1, 2].map((place) => card(list, place))}
      </node>
      <Layout y={-112} spacing={8} active={false} nodeRef={link(view, 'canReceiveNode')}>
        <Label {...type.body} string="可领" />
        <Label {...type.sum} letterSpacing={3} ref={link(view, 'canReceiveLabel')} />
        <Label {...type.body} string="金豆" />
      </Layout>
      <EarnButton
        name="FeedbackReceive"
        text="全部领取"
        y={-200}
        active={false}
        onPress={on(view, 'clickReceive')}
        nodeRef={link(view, 'receiveButton')}
        spriteRef={link(view, 'receiveSprite')}
      />
      <GreyEarnButton text="暂无可领" y={-200} spriteRef={link(view, 'grayButtonSprite')} />
    </Dialog>
  );
});
