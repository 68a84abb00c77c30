/*
 * Builds the shop's decoration shelves from the shared pieces: tabs if there are several kinds,
 * the grid of cells, and the stand with its buy button. The links made here fill the fields that
 * `DorationShelf` and `DecorationItem` write to, so they have to be in place before a shelf loads
 * or selects anything.
 */
import { MainButton, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { DecorationItem } from './DecorationItem';
import type { DecorationShelf } from './DecorationShelf';
import { Cell, cellGrid, kindTabs, type ornamentKinds, Stand, termTag } from './display.layout';

/**
 * The price sits at y = -88, the line that `Cell` leaves free below the name.
 */
const cell = prefab(DecorationItem, (item) => (
  <Cell name="DecorationItem" item={item} nameRef={link(item, 'decorationName')}>
    {termTag(item, { x: -58, y: 94 })}
    <Layout y={-88} spacing={4}>
      <Sprite frame={frame('gem')} width={38} height={38} />
      <Label {...type.sum} fontSize={30} ref={link(item, 'price')} />
    </Layout>
  </Cell>
));

/** A shelf of decorations, with a tab for each of its kinds where it has several. */
export function decorationShelf<T extends DecorationShelf>(
  Shelf: new () => T,
  ref: (shelf: T) => void,
  kinds?: typeof ornamentKinds,
): Node {
  // The node starts inactive and takes its name from the class, so renaming the class renames the
  // node. Leaving out `kinds` drops the tabs and also gives the grid their room, 618 high instead
  // of 532.
  return part(Shelf, (own) => {
    ref(own);
    // The base type gives `link` and `on` a concrete class to find the field and method names in,
    // where `T` is still open.
    const shelf: DecorationShelf = own;
    shelf.itemPrefab = cell;
    return (
      <node name={Shelf.name} active={false}>
        {kinds && kindTabs(kinds, (text) => on(shelf, 'clickMenu', text))}
        {cellGrid(shelf, kinds !== undefined, link(shelf, 'scrollView'))}
        <Stand
          nodeRef={link(shelf, 'goodsDetailNode')}
          lightRef={link(shelf, 'decorationBorder')}
          pictureRef={link(shelf, 'decorationSprite')}
          nameRef={link(shelf, 'decorationName')}
          descriptionRef={link(shelf, 'decorationDes')}
        >
          <MainButton
            name="Exchange"
            text="购买"
            width={280}
            height={96}
            onPress={on(shelf, 'clickExchange')}
          />
        </Stand>
      </node>
    );
  });
}
