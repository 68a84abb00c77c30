/*
 * Draws the comeback dialog as a poster beside a single offer. The offer is a ComebackItem that
 * fills its own labels, while the dialog keeps the item in itemList and the button's node for its
 * pulse.
 */
import { Dialog, MainButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { BESIDE, Poster } from '../offers/poster';
import { ComebackDialog } from './ComebackDialog';
import { ComebackItem } from './ComebackItem';

/**
 * The builder uses offer, a const declared below, so it can run only after the module has loaded.
 */
export const comebackDialog = prefab(ComebackDialog, (view) => (
  <Dialog name="ComebackDialog" title="东山再起" onClose={on(view, 'clickClose')}>
    <Poster theme="blue" picture="gift/comeback" motto="否极泰来" />
    {offer(view)}
  </Dialog>
));

const offer = (view: ComebackDialog): Node =>
  part(ComebackItem, (item) => {
    item.dialog = view;
    // bindData pairs items with offers by index, so this one panel shows offers[0].
    view.itemList.push(item);
    return (
      <node name="Offer" x={BESIDE}>
        <Layout y={166} spacing={12}>
          <Label {...type.head} fontSize={34} string="超值返利" />
          <Label {...type.sum} fontSize={60} color="#d63a2b" ref={link(item, 'percentLabel')} />
        </Layout>
        <Surface look="chosen" y={14} width={400} height={210}>
          <Sprite frame={frame('jd')} y={40} width={108} height={108} />
          <Label {...type.sum} fontSize={52} y={-52} ref={link(item, 'jinDouLabel')} />
        </Surface>
        <node y={-174} nodeRef={link(view, 'buyButton')}>
          <MainButton
            name="BuyButton"
            width={350}
            height={112}
            onPress={on(item, 'clickBuy')}
            labelRef={link(item, 'priceLabel')}
          />
        </node>
      </node>
    );
  });
