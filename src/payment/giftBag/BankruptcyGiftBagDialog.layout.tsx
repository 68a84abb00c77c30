/*
 * Lays out the bankruptcy gift bag: a poster, the shared offer with its button, and a tip of two
 * rows. The tip's fixed words stand between labels that are linked to the view, and showTip fills
 * those and switches the whole node on or off through tipNode.
 */
import { Dialog, type } from '../../core/ui/kit';
import { Label, Layout, link, on, prefab } from '../../engine';
import { BESIDE, Poster } from '../offers/poster';
import { BankruptcyGiftBagDialog } from './BankruptcyGiftBagDialog';
import { goodsAndPrice } from './giftBag.layout';

/**
 * The spread comes first, so the colour here replaces that of the note style and the figures stand
 * out from the words around them.
 */
const figure = { ...type.note, color: '#c2560c' };

export const bankruptcyGiftBagDialog = prefab(BankruptcyGiftBagDialog, (view) => (
  <Dialog name="BankruptcyGiftBagDialog" title="破产礼包" onClose={on(view, 'clickClose')}>
    <Poster theme="plum" picture="gift/bankruptcy" motto="福袋转运" />
    {goodsAndPrice(view, '金豆不够了？补上再战！', '金豆到账，马上再来一局')}
    <node name="Tip" x={BESIDE} y={-84} nodeRef={link(view, 'tipNode')}>
      <Layout y={15} spacing={2}>
        <Label {...type.note} string="钻石不够，是否用" />
        <Label {...figure} ref={link(view, 'tipMoneyLabel')} />
        <Label {...type.note} string="充值" />
        <Label {...figure} ref={link(view, 'tipDiamondLabel')} />
        <Label {...type.note} string="钻石?" />
      </Layout>
      <Layout y={-15} spacing={2}>
        <Label {...type.note} string="充值成功后将为您自动购买" />
        <Label {...figure} ref={link(view, 'tipJinDouLabel')} />
        <Label {...type.note} string="金豆" />
      </Layout>
    </node>
  </Dialog>
));
