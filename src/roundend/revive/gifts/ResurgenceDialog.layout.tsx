/*
 * Lays out the choice of gifts: a headline, three cards in a row and a countdown. Building a card
 * also registers it, as gift pushes its item into the dialog's itemList, and bindData later fills
 * that list by position. The dialog swaps the two headlines, and a press on a card goes straight
 * to its item, not to the dialog.
 */
import { Countdown, Dialog, fonts, MainButton, Surface, type } from '../../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../../engine';
import { ResurgenceDialog } from './ResurgenceDialog';
import { ResurgenceItem } from './ResurgenceItem';

/**
 * Both headlines stand at the same height of 222, so only one of them may be active. The three
 * cards take 3 × 330 + 2 × 22 = 1034 in width.
 */
export const resurgenceDialog = prefab(ResurgenceDialog, (view) => (
  <Dialog name="ResurgenceDialog" size="large" title="复活礼包" onClose={on(view, 'onClickClose')}>
    {usual(view)}
    {festive(view)}
    <Layout y={-42} spacing={22}>
      {[1, 2, 3].map((size) => gift(view, size))}
    </Layout>
    <Countdown x={-440} y={222} labelRef={link(view, 'timeLimit')} />
  </Dialog>
));

/**
 * The nodeRef links the node and not the label, because the dialog only switches it on and off.
 */
const usual = (view: ResurgenceDialog): Node => (
  <Label {...type.head} y={222} string="金豆用完了？原地复活，继续赢！" nodeRef={link(view, 'background')} />
);

/** While there is an activity. */
const festive = (view: ResurgenceDialog): Node => (
  <Layout name="Activity" y={222} spacing={12} active={false} nodeRef={link(view, 'newYearBackground')}>
    <Sprite frame={frame('revive/firecracker')} />
    <Label {...type.head} string="活动期间每份多送" />
    <Label {...type.sum} ref={link(view, 'percentLabel')} />
    <Label {...type.note} ref={link(view, 'activityTimeLabel')} />
  </Layout>
);

/** The larger the gift, the more its picture holds. */
const gift = (view: ResurgenceDialog, size: number): Node =>
  part(ResurgenceItem, (item) => {
    // The item gets its dialog by hand, since the links below only reach its own labels and nodes.
    item.dialog = view;
    // The order must match Background in ResurgenceItem: 0 without an activity, 1 with one, 2 with
    // one but no shield. The last two share a picture here.
    item.extraBgSpriteFrameList = ['panel/card', 'panel/card-chosen', 'panel/card-chosen'].map(frame);
    // The order of pushing decides which gift lands on which card, so the cards have to be built
    // from the smallest picture to the largest.
    view.itemList.push(item);
    return (
      <Surface look="card" width={330} height={410} ref={link(item, 'extraBgSprite')}>
        <Sprite frame={frame('revive/light')} y={78} />
        <Sprite frame={frame(`revive/beans-${size}`)} y={92} />
        <Label {...type.sum} fontSize={44} y={-22} ref={link(item, 'jinDouCount')} />
        <MainButton name="BuyButton" y={-142} width={270} onPress={on(item, 'clickBuyOrExchange')}>
          <Sprite frame={frame('gem')} x={-88} y={4} width={50} height={50} />
          <Label
            x={18}
            y={4}
            fontFamily={fonts.title}
            fontSize={34}
            color="#fffdf4"
            outline={{ color: '#9a4208', width: 2.4 }}
            ref={link(item, 'zuanShiCount')}
          />
        </MainButton>
        <Layout y={-72} spacing={4} nodeRef={link(item, 'shieldNode')}>
          <Sprite frame={frame('prop_shield')} width={48} height={48} />
          <Label {...type.body} string="包赔卡" />
          <Label {...type.body} ref={link(item, 'shieldCount')} />
        </Layout>
        <Surface
          look="plaque"
          x={88}
          y={178}
          width={150}
          height={50}
          active={false}
          nodeRef={link(item, 'extraNode')}
        >
          <Label {...type.light} fontSize={22} x={-36} string="多送" />
          <Label {...type.light} color="#ffe7a3" x={26} ref={link(item, 'extraJinDouLabel')} />
        </Surface>
      </Surface>
    );
  });
