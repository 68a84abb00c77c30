/*
 * Lays out three month cards in a row, one for each colour, with as many pictures on each as its
 * place in the row. Every card is a part with its own MonthCardBuyItem, which gets the labels and
 * the click and is added to the view's itemList.
 */
import { Dialog, MainButton, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { FormerPrice, type Lacquer, onLacquer, vipLine, WareCard } from '../offers/offerPieces';
import { MonthCardBuyDialog } from './MonthCardBuyDialog';
import { MonthCardBuyItem } from './MonthCardBuyItem';

/** From the shortest card to the longest. */
const colours: Lacquer[] = ['jade', 'purple', 'red'];

/**
 * The builder uses card, which is defined below it, so it can run only after the module has
 * loaded.
 */
export const monthCardBuyDialog = prefab(MonthCardBuyDialog, (view) => (
  <Dialog name="MonthCardBuyDialog" size="large" title="购买月卡" onClose={on(view, 'clickClose')}>
    <Layout y={-16} spacing={16}>
      {colours.map((colour, i) => card(view, colour, i + 1))}
    </Layout>
  </Dialog>
));

const card = (view: MonthCardBuyDialog, colour: Lacquer, count: number): Node =>
  part(MonthCardBuyItem, (item) => {
    // The items enter the list as they are built, so their order follows that of the colours.
    view.itemList.push(item);
    // Places centred on 0: one card gives 0, two give -0.5 and 0.5, three give -1, 0 and 1. For
    // three the pictures then lie at x -56, 0 and 56 with angles 3, -7 and -17, like a fan.
    const places = Array.from({ length: count }, (_, i) => i - (count - 1) / 2);
    return (
      <WareCard colour={colour} width={340} height={550} foot={240}>
        {places.map((place) => (
          <Sprite
            frame={frame('offer/month-card')}
            x={place * 56}
            y={88}
            angle={-7 - place * 10}
            scale={0.62}
          />
        ))}
        <Label {...onLacquer} fontSize={52} y={226} ref={link(item, 'dayLabel')} />
        <Layout y={-72} spacing={6}>
          <Label {...type.body} string="立得" />
          <Sprite frame={frame('jd')} width={50} height={50} />
          <Label {...type.sum} fontSize={38} ref={link(item, 'jinDouLabel')} />
        </Layout>
        {vipLine(item, { y: -116 })}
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
