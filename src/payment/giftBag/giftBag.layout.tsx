/*
 * Builds the half of a gift bag that both dialogs share and links its labels and nodes to the view
 * it is given. The usual beans and the activity panel lie at the same height, and the panel starts
 * inactive; the view later shows one or the other. The button shows the price in diamonds and
 * calls clickBuyOrExchange, where the view picks the way to pay.
 */
import { Digits, MainButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, Sprite } from '../../engine';
import { vipLine } from '../offers/offerPieces';
import { BESIDE } from '../offers/poster';
import type { GiftBagDialog } from './GiftBagDialog';

/** The beans, as usual and during an activity, and the button with their price. */
export const goodsAndPrice = (view: GiftBagDialog, headline: string, promise: string): Node => (
  <node name="Offer" x={BESIDE}>
    <Label {...type.head} fontSize={32} y={176} string={headline} />
    <Layout name="Beans" y={66} spacing={4} ref={link(view, 'contentLayout')}>
      <Sprite frame={frame('jd')} width={100} height={100} />
      <Digits font="win" size={100} ref={link(view, 'jinDouLabel')} />
    </Layout>
    <Surface
      look="chosen"
      y={66}
      width={410}
      height={140}
      active={false}
      nodeRef={link(view, 'activityNode')}
    >
      <Label {...type.sum} fontSize={48} y={26} ref={link(view, 'baseLabel')} />
      <Layout y={-36} spacing={8}>
        <Label {...type.body} string="活动加赠" />
        <Label {...type.sum} fontSize={28} ref={link(view, 'percentLabel')} />
        <Label {...type.body} ref={link(view, 'extraLabel')} />
      </Layout>
    </Surface>
    <Label {...type.body} fontSize={24} y={-24} string={promise} />
    {vipLine(view, { y: -243 })}
    <MainButton name="BuyButton" y={-178} width={330} height={104} onPress={on(view, 'clickBuyOrExchange')}>
      <Layout y={5} spacing={8}>
        <Sprite frame={frame('gem')} width={58} height={58} />
        <Label {...onButton} ref={link(view, 'diamondLabel')} />
        <Label {...onButton} string="购买" />
      </Layout>
    </MainButton>
  </node>
);

/**
 * Defined after goodsAndPrice, which is fine because that function reads it when called, not when
 * the module loads.
 */
const onButton = { ...type.title, color: '#fffdf4', outline: { color: '#9a4208', width: 2.8 } };
