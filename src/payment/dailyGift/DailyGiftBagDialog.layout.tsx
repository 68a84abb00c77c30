/*
 * Lays out the daily gift, with the picture on the left and beans, prices and the buy button on
 * the right. The labels are linked to the dialog, whose bindData fills them.
 */
import { Dialog, MainButton, Rays, type } from '../../core/ui/kit';
import { ExplainTouchpad } from '../../core/ui/tip/ExplainTouchpad';
import { frame, Label, link, on, prefab, Sprite, TouchArea } from '../../engine';
import { Burst, FormerPrice, onBurst, vipLine } from '../offers/offerPieces';
import { DailyGiftBagDialog } from './DailyGiftBagDialog';

export const dailyGiftBagDialog = prefab(DailyGiftBagDialog, (view) => {
  // Made before the tree, because the envelope sprite below uses it and bindData later gives it a
  // prop to explain.
  view.explain = new ExplainTouchpad();
  // The close button and the background share one handler, so a tap on either is reported and runs
  // the close callback.
  const close = on(view, 'clickClose');
  return (
    <Dialog
      name="DailyGiftBagDialog"
      title="每日礼包"
      onClose={close}
      onBackground={close}
      use={[new TouchArea()]}
    >
      <Rays x={-206} y={-8} scale={0.85} />
      <Sprite frame={frame('offer/envelope')} x={-206} y={-16} scale={1.1} use={[view.explain]} />
      <Burst x={-342} y={168}>
        <Label {...onBurst} fontSize={30} string="特惠" />
      </Burst>
      <node x={192}>
        <Label {...type.head} y={156} string="每天限购一次" />
        <Label {...type.sum} fontSize={64} y={70} width={400} fit="shrink" ref={link(view, 'jinDouLabel')} />
        {vipLine(view, { y: 8 })}
        <FormerPrice y={-70} scale={1.2} ref={link(view, 'originalPriceLabel')} />
        <MainButton
          name="BuyButton"
          y={-158}
          width={320}
          height={112}
          onPress={on(view, 'clickBuy')}
          labelRef={link(view, 'priceLabel')}
        />
      </node>
    </Dialog>
  );
});
