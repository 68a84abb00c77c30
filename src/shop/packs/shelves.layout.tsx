/*
 * Builds the shelves of diamonds and beans and the cards that fill them. `PackCard` draws what
 * both cards share, and the two prefabs add their own price, pictures and extras. While a card is
 * built, the links fill the fields of its item, which `bindData` later writes to. `shelf` joins a
 * list with its cell prefab inside a scroll view, and the two exported functions choose the pairs.
 */
import { MainButton, PictureButton } from '../../core/ui/kit';
import {
  type Children,
  Effect,
  frame,
  type Handlers,
  Label,
  Layout,
  link,
  type Node,
  on,
  type Prefab,
  part,
  prefab,
  ScrollView,
  Sprite,
} from '../../engine';
import {
  Burst,
  type Lacquer,
  onBurst,
  onButton,
  onLacquer,
  vipLine,
  WareCard,
} from '../../payment/offers/offerPieces';
import { SHELVES } from '../cabinet/cabinet.layout';
import { glitter } from '../cabinet/glitter';
import type { Pack } from './BaseStoreItem';
import { ExchangeItem } from './ExchangeItem';
import { ExchangeItemList, type PackList, RechargeItemList } from './lists';
import { RechargeItem } from './RechargeItem';
import { ShopSpineEffect } from './ShopSpineEffect';

const HEIGHT = 298;
/**
 * Shared by the plain icon and the glittering pictures, so that they take the same place and size
 * on the card.
 */
const GOODS = { y: 32, scale: 0.92 };

interface CardProps {
  item: RechargeItem | ExchangeItem;
  name: string;
  colour: Lacquer;
  width: number;
  onBuy: Handlers;
  price: Node;
  children?: Children;
}

/** The whole card can be pressed. */
function PackCard({ item, name, colour, width, onBuy, price, children }: CardProps): Node {
  // Positions follow from the width, so one layout serves both cards. At 266 the tags stand at x
  // -71 and 71 and the button is 222 wide; at 358 they stand at -117 and 117 and the button stops
  // at 250. Card and button take the same handlers, so both lead to the same purchase.
  return (
    <PictureButton name={name} picture={null} width={width} height={HEIGHT} onPress={onBuy}>
      <WareCard colour={colour} width={width} height={HEIGHT} foot={82} />
      <Sprite {...GOODS} ref={link(item, 'goodsIconSprite')} />
      {children}
      <Label {...onLacquer} y={116} width={width - 50} fit="shrink" ref={link(item, 'nameLabel')} />
      <Sprite x={62 - width / 2} y={74} ref={link(item, 'firstRechargeTag')} />
      <Sprite x={62 - width / 2} y={34} ref={link(item, 'statusTag')} />
      <Sprite x={width / 2 - 62} y={74} ref={link(item, 'firstRechargeDoubleTag')} />
      <MainButton y={-107} width={Math.min(250, width - 44)} height={76} onPress={onBuy}>
        {price}
      </MainButton>
    </PictureButton>
  );
}

/** The picture of a large pack, with light playing on it. */
const glittering = (picture: string, ref: (node: Node) => void): Node =>
  part(ShopSpineEffect, (effect) => (
    <Sprite frame={frame(picture)} {...GOODS} active={false} nodeRef={ref}>
      <Effect data={glitter} scale={0.8} ref={link(effect, 'spine')} />
    </Sprite>
  ));

/**
 * Fields of the item such as `priceLabel` are declared with `!`, so the compiler does not notice a
 * link that is left out here. The glittering pictures and the burst start hidden and wait for the
 * bound pack.
 */
const diamondPack = prefab(RechargeItem, (item) => (
  <PackCard
    item={item}
    name="RechargeItem"
    colour="blue"
    width={266}
    onBuy={on(item, 'clickRecharge')}
    price={<Label {...onButton} y={4} ref={link(item, 'priceLabel')} />}
  >
    {glittering('zs5', link(item, 'zuanShiLow'))}
    {glittering('zs6', link(item, 'zuanShiHight'))}
    {vipLine(item, { y: -52, color: '#fff1c4' })}
    <Burst x={82} y={46} scale={1.1} active={false} nodeRef={link(item, 'firstRechargeGiftNode')}>
      <Label {...onBurst} fontSize={20} y={11} string="首充送" />
      <Label {...onBurst} y={-13} width={58} fit="shrink" ref={link(item, 'firstRechargeGiftLabel')} />
    </Burst>
  </PackCard>
));

/**
 * Gem and price share a `Layout` linked to the item, because `ExchangeItem` has to refresh it
 * after writing a price of another length.
 */
const beanPack = prefab(ExchangeItem, (item) => (
  <PackCard
    item={item}
    name="ExchangeItem"
    colour="red"
    width={358}
    onBuy={on(item, 'clickRecharge')}
    price={
      <Layout y={4} spacing={6} ref={link(item, 'layout')}>
        <Sprite frame={frame('gem')} width={46} height={46} />
        <Label {...onButton} ref={link(item, 'priceLabel')} />
      </Layout>
    }
  >
    {glittering('jd5', link(item, 'jinDouLow'))}
    {glittering('jd5', link(item, 'jinDouHight'))}
  </PackCard>
));

/**
 * The list is handed to its owner and given its cell before the nodes are built. The view starts
 * hidden until the list is shown. Its node is named after the class, so renaming the class renames
 * the node.
 */
function shelf<T extends PackList<Pack>>(List: new () => T, cell: Prefab, ref: (list: T) => void): Node {
  return part(List, (list) => {
    ref(list);
    list.itemPrefab = cell;
    return (
      <ScrollView
        name={List.name}
        y={10}
        width={SHELVES.width}
        height={620}
        active={false}
        ref={link(list, 'scrollView')}
      >
        <Layout direction="grid" spacing={10} padding={6} nodeRef={link(list, 'contentParent')} />
      </ScrollView>
    );
  });
}

/**
 * The types do not tie the cell to the list: the cell passed here must bind the same kind of pack
 * that the list holds.
 */
export const diamondShelf = (ref: (list: RechargeItemList) => void): Node =>
  shelf(RechargeItemList, diamondPack, ref);
export const beanShelf = (ref: (list: ExchangeItemList) => void): Node =>
  shelf(ExchangeItemList, beanPack, ref);
