/*
 * Lays out the two magic cards side by side under a line about their benefit. Both come from the
 * one Card function, which links its price and VIP line to the offer object it gets, while the
 * buttons lead back to the view. The permanent card also carries the beans that come with it, and
 * their label is linked to the view itself.
 */
import { Dialog, MainButton, Surface, type } from '../../core/ui/kit';
import {
  type Children,
  frame,
  type Handlers,
  Label,
  Layout,
  link,
  type Node,
  on,
  prefab,
  RichText,
  Sprite,
  TouchArea,
} from '../../engine';
import { type Lacquer, onLacquer, vipLine, WareCard } from '../offers/offerPieces';
import { MagicCardDialog, type MagicCardOffer } from './MagicCardDialog';

/**
 * One line of rich text in two strings: plain words in white, the stressed ones in yellow.
 */
const benefit =
  '<color=#ffffff>免费使用</color><color=#ffdd56>所有场次</color>' +
  '<color=#ffffff>的红中、好牌开局</color><color=#ffdd56>不限次数</color>';

export const magicCardDialog = prefab(MagicCardDialog, (view) => {
  // Shared by the close button and the background, so both ways out send the same reports.
  const close = on(view, 'clickClose');
  return (
    <Dialog
      name="MagicCardDialog"
      title="开局神卡"
      height={620}
      onClose={close}
      onBackground={close}
      use={[new TouchArea()]}
    >
      <Surface look="dark" y={216} width={780} height={72}>
        <RichText fontSize={30} y={2} string={benefit} />
      </Surface>
      <Layout y={-52} spacing={16}>
        <Card
          name="Thirty"
          term="30天"
          colour="blue"
          picture="offer/magic-card"
          offer={view.thirty}
          onBuy={on(view, 'clickThirty')}
        />
        <Card
          name="Permanent"
          term="终身"
          colour="red"
          picture="offer/magic-card-gold"
          offer={view.permanent}
          onBuy={on(view, 'clickPermanent')}
        >
          <Label {...type.caption} x={100} y={88} string="加送" />
          <Sprite frame={frame('jd')} x={100} y={38} width={70} height={70} />
          <Label {...onLacquer} color="#ffdd56" x={100} y={-14} ref={link(view, 'jinDouLabel')} />
        </Card>
      </Layout>
    </Dialog>
  );
});

interface CardProps {
  /**
   * Names the buy button, not the card around it.
   */
  name: string;
  term: string;
  colour: Lacquer;
  picture: string;
  /**
   * Must be the view's own object, since the dialog later fills the labels through it.
   */
  offer: MagicCardOffer;
  onBuy: Handlers;
  /** What comes with it, below the term. */
  children?: Children;
}

/**
 * The term stands at 150 when children need the room below it, and otherwise at 70.
 */
function Card({ name, term, colour, picture, offer, onBuy, children }: CardProps): Node {
  return (
    <WareCard colour={colour} width={382} height={446} foot={144}>
      <Sprite frame={frame(picture)} x={-72} y={68} scale={0.8} />
      <Label {...onLacquer} fontSize={52} x={102} y={children ? 150 : 70} string={term} />
      {children}
      {vipLine(offer, { y: -102 })}
      <MainButton
        name={name}
        y={-166}
        width={290}
        height={96}
        onPress={onBuy}
        labelRef={link(offer, 'priceLabel')}
      />
    </WareCard>
  );
}
