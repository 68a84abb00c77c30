/*
 * Builds the first recharge dialog: a row of three gifts, a button for the treasure box, and the
 * box itself as a second dialog. Each part hooks itself onto its owner while it is built, the
 * items onto the list and the awards onto their item or box. The order of building is therefore
 * the order in which data is later matched to cells by index.
 */
import { Dialog, MainButton, Nodding, PictureButton, type } from '../../core/ui/kit';
import { ExplainTouchpad } from '../../core/ui/tip/ExplainTouchpad';
import { frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { Burst, FormerPrice, type Lacquer, onBurst, vipLine, WareCard } from '../offers/offerPieces';
import { HallFirstRechargeGiftAward } from './HallFirstRechargeGiftAward';
import { HallFirstRechargeGiftBox } from './HallFirstRechargeGiftBox';
import { HallFirstRechargeGiftDialog } from './HallFirstRechargeGiftDialog';
import { HallFirstRechargeGiftItem } from './HallFirstRechargeGiftItem';
import { HallFirstRechargeGiftList } from './HallFirstRechargeGiftList';

/**
 * Each row makes one gift card, from left to right, so adding a row adds a card and an entry in
 * itemList.
 */
const looks: Array<[colour: Lacquer, picture: string]> = [
  ['blue', 'jd2'],
  ['purple', 'jd4'],
  ['red', 'jd5'],
];

/**
 * The box is a sibling of the main Dialog, not a child, so switching its node off leaves the gifts
 * in place. The builder uses gift and box, consts declared below, and so can run only once the
 * module has loaded.
 */
export const hallFirstRechargeGiftDialog = prefab(HallFirstRechargeGiftDialog, (view) => (
  <node name="HallFirstRechargeGiftDialog">
    <Dialog size="large" title="首充礼包" onClose={on(view, 'clickClose')}>
      {part(HallFirstRechargeGiftList, (list) => {
        // Lets the dialog reach the list, and through itemList the cards.
        view.giftList = list;
        return (
          <Layout y={-16} spacing={16}>
            {looks.map((look) => gift(list, ...look))}
          </Layout>
        );
      })}
      <PictureButton
        name="Box"
        picture={null}
        x={470}
        y={92}
        width={120}
        height={120}
        onPress={on(view, 'clickBoxGift')}
      >
        <Sprite frame={frame('offer/box')} use={[new Nodding()]} />
        <Label {...type.caption} y={-44} string="加送宝箱" />
      </PictureButton>
    </Dialog>
    {box(view)}
  </node>
));

const gift = (list: HallFirstRechargeGiftList, colour: Lacquer, picture: string): Node =>
  part(HallFirstRechargeGiftItem, (item) => {
    // The position in this list is the card's only number; nothing on the card itself says which
    // gift it is.
    list.itemList.push(item);
    return (
      <WareCard colour={colour} width={340} height={550} foot={310}>
        <Sprite frame={frame(picture)} y={154} scale={1.3} />
        <Burst x={-122} y={226}>
          <Label {...onBurst} fontSize={27} width={66} fit="shrink" ref={link(item, 'discountLabel')} />
        </Burst>
        <Layout y={-34} spacing={2}>
          {[0, 1, 2].map(() => award(item))}
        </Layout>
        {vipLine(item, { y: -114 })}
        <FormerPrice y={-150} ref={link(item, 'originalPriceLabel')} />
        <MainButton
          name="BuyButton"
          y={-218}
          width={280}
          height={96}
          onPress={on(item, 'clickBuy')}
          labelRef={link(item, 'priceLabel')}
        />
      </WareCard>
    );
  });

/**
 * Serves the gift cards, with three cells each, and the box, with four: anything with an awards
 * array can own one. The node starts inactive and is switched on by bindData, so spare cells stay
 * out of sight.
 */
const award = (owner: { awards: HallFirstRechargeGiftAward[] }): Node =>
  part(HallFirstRechargeGiftAward, (award) => {
    owner.awards.push(award);
    // Every cell needs a touchpad of its own, because bindExplain gives it the code of that cell's
    // prop.
    award.explain = new ExplainTouchpad();
    return (
      <node name="Award" width={104} height={120} active={false} use={[award.explain]}>
        <Sprite y={18} width={80} height={80} ref={link(award, 'propImg')} />
        <Layout y={-40}>
          <Label {...type.sum} fontSize={24} ref={link(award, 'propLabel')} />
          <Label {...type.sum} fontSize={24} ref={link(award, 'unitLabel')} />
        </Layout>
      </node>
    );
  });

/**
 * Puts the two prices into the sentence about the page's gifts, above a row of four awards.
 */
const box = (view: HallFirstRechargeGiftDialog): Node =>
  part(HallFirstRechargeGiftBox, (box) => {
    view.giftBox = box;
    // Called once for each gap in the sentence. The box fills priceLabels by index, so prices of 6
    // and 30 read 6元和30元, and a missing price leaves its gap empty.
    const price = () => <Label {...type.sum} ref={(label) => box.priceLabels.push(label)} />;
    return (
      <Dialog name="GiftBox" size="small" width={700} title="宝箱" onClose={on(box, 'clickClose')}>
        <Layout y={92} spacing={4}>
          <Label {...type.body} string="宝箱内含有本页面" />
          {price()}
          <Label {...type.body} string="元和" />
          {price()}
          <Label {...type.body} string="元的如下奖励" />
        </Layout>
        <Layout y={-50} spacing={10} scale={1.4}>
          {[0, 1, 2, 3].map(() => award(box))}
        </Layout>
      </Dialog>
    );
  });
