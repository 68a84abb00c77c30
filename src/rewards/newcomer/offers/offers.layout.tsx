/*
 * Builds the two offer cards that stand side by side in the week's dialog. giftSection makes one
 * card for each kind and passes it the array of the gift component that it belongs to. Each card
 * adds itself there and collects its own award cells and buy sprites, so that binding runs from
 * the gift to the cards and on to the goods without looking up nodes.
 */
import { fonts, MainButton, Surface, type } from '../../../core/ui/kit';
import { ExplainTouchpad } from '../../../core/ui/tip/ExplainTouchpad';
import { Glowing } from '../../../core/ui/widget/Glowing';
import { frame, Label, Layout, link, type Node, type NodeProps, on, part, Sprite } from '../../../engine';
import { vipLine } from '../../../payment/offers/offerPieces';
import { amountType, RuleButton } from '../../welfare/pieces.layout';
import { NewcomersLimitLuxuryGift } from './NewcomersLimitLuxuryGift';
import { NewcomersLimitLuxuryGiftAward } from './NewcomersLimitLuxuryGiftAward';
import { NewcomersLimitLuxuryGiftItem, OfferKind } from './NewcomersLimitLuxuryGiftItem';

/**
 * One of the goods on a card, added to the offer's awards in the order from left to right.
 */
const awardCell = (offer: NewcomersLimitLuxuryGiftItem): Node =>
  part(NewcomersLimitLuxuryGiftAward, (cell) => {
    offer.awards.push(cell);
    cell.explain = new ExplainTouchpad();
    // One picture serves for beans of whatever amount, unlike the day cards, which have one for
    // each day.
    cell.beanFrame = frame('welfare/beans-3');
    cell.timeFrames = [frame('mark/limited'), frame('mark/permanent')];
    // Shared by count and name, which therefore lie on the same spot. The cell shows the name only
    // for goods with a leftTime.
    const below = { ...amountType, fontSize: 24, y: -42, width: 116 };
    return (
      <node width={120} height={100} use={[cell.explain]}>
        <Sprite frame={frame('welfare/halo')} y={10} use={[new Glowing()]} nodeRef={link(cell, 'effect')} />
        <Sprite y={10} width={104} height={96} ref={link(cell, 'icon')} />
        <Label {...below} ref={link(cell, 'countLabel')} />
        <Label {...below} ref={link(cell, 'nameLabel')} />
        <Sprite x={22} y={38} scale={0.9} ref={link(cell, 'timeBadge')}>
          <Label fontFamily={fonts.title} fontSize={24} color="#ffffff" ref={link(cell, 'timeLabel')} />
        </Sprite>
      </node>
    );
  });

/**
 * `cells` decides which offers reach the card and `kind` how it behaves when pressed, so the two
 * have to agree.
 */
const offerCard = (
  cells: NewcomersLimitLuxuryGiftItem[],
  kind: OfferKind,
  title: string,
  card: NodeProps,
): Node =>
  part(NewcomersLimitLuxuryGiftItem, (offer) => {
    cells.push(offer);
    // The field starts as MONTH_CARD. Without this line a first purchase would never count as sold
    // out and would be paid under the month card's entry.
    offer.kind = kind;
    // `card` brings name, place and size. Its name also begins those of the buttons, so
    // MonthCardOffer gets MonthCardOfferExplain and MonthCardOfferBuy.
    return (
      <Surface {...card}>
        <Label {...type.head} fontSize={28} string={title} x={-186} anchorX={0} y={94} />
        <Sprite frame={frame('mark/permanent')} x={-16} y={94}>
          <Label {...type.caption} ref={link(offer, 'discountLabel')} />
        </Sprite>
        <RuleButton
          name={`${card.name}Explain`}
          x={176}
          y={94}
          scale={0.7}
          onPress={on(offer, 'clickExplain')}
        />
        <Layout y={18}>{[0, 1, 2].map(() => awardCell(offer))}</Layout>
        <Layout direction="column" x={-108} y={-80} spacing={2}>
          <Label {...type.note} ref={link(offer, 'originalPriceLabel')} />
          {vipLine(offer)}
        </Layout>
        <MainButton
          name={`${card.name}Buy`}
          x={90}
          y={-80}
          width={196}
          height={80}
          onPress={on(offer, 'clickBuy')}
          labelRef={link(offer, 'priceLabel')}
          spriteRef={(sprite) => offer.buySprites.push(sprite)}
        />
      </Surface>
    );
  });

/** A month card and a first purchase, side by side. */
export const giftSection = (card: NodeProps, ref: (section: NewcomersLimitLuxuryGift) => void): Node =>
  part(NewcomersLimitLuxuryGift, (gift) => {
    ref(gift);
    // With a width of 424 and centres at -213 and 213, the cards reach from -425 to -1 and from 1
    // to 425, which leaves a gap of 2. The height is the caller's.
    const size = { width: 424, height: card.height };
    return (
      <node name="Offers" x={card.x} y={card.y}>
        {offerCard(gift.monthCardItems, OfferKind.MONTH_CARD, '新人月卡', {
          name: 'MonthCardOffer',
          x: -213,
          ...size,
        })}
        {offerCard(gift.firstRechargeItems, OfferKind.FIRST_RECHARGE, '新人首充', {
          name: 'FirstOffer',
          x: 213,
          ...size,
        })}
      </node>
    );
  });
