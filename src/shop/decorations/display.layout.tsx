/** How decorations are shown, in the shop and in the backpack alike: cells at the left, one of them large at the right. */
import { GoodsEnum } from '../../core/enums/GoodsEnum';
import { fonts, Surface, Tab, type } from '../../core/ui/kit';
import {
  type Children,
  Effect,
  frame,
  type Handlers,
  Label,
  Layout,
  link,
  type Node,
  type NodeProps,
  ScrollView,
  Sprite,
  ToggleGroup,
} from '../../engine';
import { onLacquer } from '../../payment/offers/offerPieces';
import { glitter } from '../cabinet/glitter';
import type { TermTag } from './showTerm';

type Ref<T> = (thing: T) => void;
type Kinds = ReadonlyArray<[text: string, kind: GoodsEnum]>;

/**
 * Gloves come first because the ornament lists in shop and backpack start with that kind, so the
 * first tab has to stand for it. The same holds for cloths in `tableKinds`.
 */
export const ornamentKinds: Kinds = [
  ['手套', GoodsEnum.GLOVES],
  ['手镯', GoodsEnum.SHOU_ZHUO],
  ['戒指', GoodsEnum.RING],
  ['美甲', GoodsEnum.MEI_JIA],
];

export const tableKinds: Kinds = [
  ['桌布', GoodsEnum.TABLE_CLOTH],
  ['牌背', GoodsEnum.CARD],
];

/**
 * Three cells fill the grid exactly: 3 × 216, plus two gaps of 12 and a padding of 14 on both
 * sides, makes the 700 of `GRID.width`. A change to one of these numbers needs a change to the
 * others.
 */
const CELL = { width: 216, height: 238 };
/**
 * The grid reaches from -550 to 150 and the stand from 164 to 552, which together just fit the
 * shelf width of 1110.
 */
const GRID = { x: -200, width: 700 };

/** A row of tabs above the cells. The handler's text is the kind. */
export function kindTabs(kinds: Kinds, onCheck: (text: string) => Handlers, ref?: Ref<ToggleGroup>): Node {
  // Four tabs fill the row exactly: 4 × 166 + 3 × 12 = 700. A fifth would need narrower tabs.
  return (
    <Layout
      x={GRID.x}
      y={274}
      width={GRID.width}
      spacing={12}
      nodeRef={(node) => {
        const group = node.addComponent(ToggleGroup);
        ref?.(group);
      }}
    >
      {kinds.map(([text, kind]) => (
        <Tab name={`Kind${kind}`} text={text} width={166} height={76} onCheck={onCheck(String(kind))} />
      ))}
    </Layout>
  );
}

/** Cells in three columns that scroll; where there are no tabs, they take their room, too. */
export function cellGrid(list: { contentParent: Node }, hasTabs: boolean, scrollRef?: Ref<ScrollView>): Node {
  // The grid's lower edge stays at -306 in both cases, because `y` is derived from the height.
  // With tabs the upper edge lies at 226, just below the tabs, which end at 236; without them it
  // rises to 312, level with the top of the stand.
  const height = hasTabs ? 532 : 618;
  return (
    <Surface look="glass" x={GRID.x} y={height / 2 - 306} width={GRID.width} height={height}>
      <ScrollView width={GRID.width} height={height - 10} ref={scrollRef}>
        <Layout
          direction="grid"
          columns={3}
          spacing={12}
          padding={14}
          nodeRef={link(list, 'contentParent')}
        />
      </ScrollView>
    </Surface>
  );
}

interface CellProps {
  name: string;
  /**
   * Only these two fields are asked of an item. The name label comes through `nameRef`, so each
   * item class may call that field what it likes.
   */
  item: { propIcon: Sprite; isSelectNode: Node };
  nameRef: Ref<Label>;
  children?: Children;
}

/** Picture and name; a line at y = -88 is left for a price or a time. */
export function Cell({ name, item, nameRef, children }: CellProps): Node {
  // The mark of the chosen cell stays hidden until the item switches `isSelectNode` on. Its glow
  // is 22 larger than the cell, so it stands out by 11 on each side and stays within the grid's
  // gap of 12.
  return (
    <Surface name={name} look="card" {...CELL}>
      <node active={false} nodeRef={link(item, 'isSelectNode')}>
        <Sprite frame={frame('glow/box')} width={CELL.width + 22} height={CELL.height + 22} />
        <Surface look="chosen" {...CELL} />
      </node>
      <Sprite y={38} width={146} height={146} ref={link(item, 'propIcon')} />
      <Label {...type.head} fontSize={27} y={-50} width={190} fit="shrink" ref={nameRef} />
      {children}
    </Surface>
  );
}

/** Says how long something lasts. */
export function termTag(tag: TermTag, node: NodeProps): Node {
  // `showTerm` picks by `Number(isPermanent)`, so the limited picture has to be at 0 and the
  // permanent one at 1.
  tag.propTimeSpriteFrame = [frame('mark/limited'), frame('mark/permanent')];
  return (
    <Sprite active={false} {...node} ref={link(tag, 'propTimeSpriteNode')}>
      <Label x={-5} fontFamily={fonts.title} fontSize={22} ref={link(tag, 'propTime')} />
    </Sprite>
  );
}

interface StandProps {
  nodeRef?: Ref<Node>;
  lightRef: Ref<Node>;
  pictureRef: Ref<Sprite>;
  nameRef: Ref<Label>;
  descriptionRef: Ref<Label>;
  /** The button. */
  children?: Children;
}

/** The chosen decoration on its stand. */
export function Stand({
  nodeRef,
  lightRef,
  pictureRef,
  nameRef,
  descriptionRef,
  children,
}: StandProps): Node {
  // Hidden at first, so that no empty stand shows before something is chosen; the owner switches
  // it on through `nodeRef`. The light has a ref of its own because it is turned off for nails and
  // cloths.
  return (
    <Sprite
      name="Detail"
      frame={frame('ware/jade')}
      x={358}
      y={3}
      width={388}
      height={618}
      active={false}
      nodeRef={nodeRef}
    >
      <Sprite frame={frame('ware/light')} y={72} width={380} height={380} nodeRef={lightRef} />
      <Sprite frame={frame('cabinet/stand')} y={-76} />
      <Sprite y={74} width={270} height={270} ref={pictureRef} />
      <Effect y={80} scale={1.3} data={glitter} standard="animation" />
      <Label {...onLacquer} fontSize={42} y={256} width={350} fit="shrink" ref={nameRef} />
      <Label {...type.light} fontSize={22} y={-152} width={350} fit="wrap" ref={descriptionRef} />
      <node y={-240}>{children}</node>
    </Sprite>
  );
}
