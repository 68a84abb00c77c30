/*
 * Lays out the purchase dialog, with the picture and its term at the left and the name,
 * description, price and buy button at the right. The links fill the fields that the dialog's
 * `bindData` writes to, and the presses are bound by method name, so a renamed field or method has
 * to be renamed here too.
 */
import { Dialog, MainButton, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, on, prefab, Sprite } from '../../engine';
import { Showcase } from '../../payment/offers/offerPieces';
import { DecorationBuyDetailDialog } from './DecorationBuyDetailDialog';
import { termTag } from './display.layout';

/**
 * `termTag` links `propTime` and `propTimeSpriteNode` and sets the two tag pictures; `showTerm`
 * needs all three.
 */
export const decorationBuyDetailDialog = prefab(DecorationBuyDetailDialog, (view) => (
  <Dialog name="DecorationBuyDetailDialog" title="购买详情" height={520} onClose={on(view, 'clickClose')}>
    <Showcase colour="jade" x={-205} y={-16} width={350} height={380}>
      <Sprite width={260} height={260} ref={link(view, 'goodsSprite')} />
      {termTag(view, { x: -112, y: 150, scale: 1.3 })}
    </Showcase>
    <node x={196}>
      <Label {...type.head} fontSize={46} y={128} width={390} fit="shrink" ref={link(view, 'goodsName')} />
      <Label {...type.note} fontSize={24} y={62} width={390} fit="wrap" ref={link(view, 'goodsDes')} />
      <Layout y={-34} spacing={8}>
        <Sprite frame={frame('zs')} width={72} height={72} />
        <Label {...type.sum} fontSize={60} ref={link(view, 'goodsPrice')} />
      </Layout>
      <MainButton
        name="BuyButton"
        text="确认购买"
        y={-152}
        width={300}
        height={100}
        onPress={on(view, 'clickBuy')}
      />
    </node>
  </Dialog>
));
