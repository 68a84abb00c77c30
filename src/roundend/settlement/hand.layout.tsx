/*
 * Builds the tray that shows a hand in the settlement. `hand` gives the dialog its view and the
 * view its prefabs for melds and tiles, and only then builds the nodes. These give themselves to
 * the view through `link`, so the view has its labels and rows once the tree stands. Node names
 * play no part in this, which is why two of them can be called Tiles.
 */
import { fonts, Surface, type } from '../../core/ui/kit';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  type NodeProps,
  part,
  prefab,
  Sprite,
  sizeOf,
} from '../../engine';
import { Card2D } from '../../table/cards/Card2D';
import { TileFace } from '../../table/ui/TileFace';
import { RiseIn } from './RiseIn';
import type { SettlementDialog } from './SettlementDialog';
import { SettlementHuCard } from './SettlementHuCard';
import { SettlementPengGang } from './SettlementPengGang';

const WIDTH = 1184;
/**
 * The rows inside take 60 + 8 + 88 = 156 of this height, which leaves 66 for the frame and the
 * plaque on its upper edge.
 */
const HEIGHT = 222;
const TILE = { width: 58, height: 76 };

const handTile = prefab(Card2D, (card) => (
  <node name="Tile" {...TILE}>
    <Sprite {...TILE} ref={link(card, 'cardSprite')} />
    <Sprite
      frame={frame('settle/won')}
      x={16}
      y={30}
      scale={0.8}
      active={false}
      nodeRef={link(card, 'huSign')}
    />
  </node>
));

/**
 * The faces stand at -58, 0 and 58 and join `cards` from the left, so index 0 is the left tile.
 * The fourth one, raised by 17 over the middle, is kept apart as `upCard`.
 */
const meld = prefab(SettlementPengGang, (group) => (
  <node name="Meld" width={TILE.width * 3} height={TILE.height}>
    {[-1, 0, 1].map((i) => (
      <TileFace x={i * TILE.width} width={TILE.width} cardRef={(card) => group.cards.push(card)} />
    ))}
    <TileFace y={17} width={TILE.width} cardRef={link(group, 'upCard')} />
    <Label {...type.light} y={-50} fontSize={18} ref={link(group, 'sourceLabel')} />
  </node>
));

/** The tray with the hand: who it belongs to, what it is called, and how it adds up. */
export function hand(dialog: SettlementDialog, place: NodeProps): Node {
  return part(SettlementHuCard, (view) => {
    dialog.huCard = view;
    view.pengGangPrefab = meld;
    view.handPrefab = handTile;
    // Five tiles side by side at full size, 5 * 58 = 290, but one row of them, as two rows would
    // need 152.
    view.wonRoom = { width: 290, height: 92 };
    return (
      <Sprite
        name="Hand"
        frame={frame('settle/tray')}
        width={WIDTH}
        height={HEIGHT}
        {...place}
        use={[attach(RiseIn, { delay: 0.1 })]}
      >
        {owner(view)}
        <Layout direction="column" spacing={8} y={10}>
          {win(view)}
          {tiles(view)}
        </Layout>
      </Sprite>
    );
  });
}

/** On the frame of the tray. */
const owner = (view: SettlementHuCard): Node => (
  <Surface look="plaque" x={-WIDTH / 2 + 130} y={HEIGHT / 2 + 4} width={190} height={46}>
    <Label {...type.light} fontSize={22} width={164} fit="shrink" ref={link(view, 'ownerLabel')} />
  </Surface>
);

const win = (view: SettlementHuCard): Node => (
  <Layout name="Win" height={60} spacing={14} nodeRef={link(view, 'winNode')}>
    <Sprite frame={frame('seal/hu')} width={58} height={58} active={false} ref={link(view, 'fanSprite')} />
    <Label
      fontFamily={fonts.brush}
      fontSize={46}
      color="#ffe08a"
      outline={{ color: '#3a1408', width: 4 }}
      ref={link(view, 'fanTitleLabel')}
    />
    {details(view)}
  </Layout>
);

/** Takes as much of the row as its text needs, and a second line for many patterns. */
function details(view: SettlementHuCard): Node {
  const box = (
    <node name="Details" anchorX={0}>
      <Label
        {...type.light}
        fontSize={21}
        lineHeight={26}
        width={740}
        fit="wrap"
        align="left"
        anchorX={0}
        ref={link(view, 'fanDetailLabel')}
      />
    </node>
  );
  // Has to come after the nodes are built, as building them is what links `fanDetailLabel`. The
  // box then follows the label, which wraps at 740.
  sizeOf(box).contents = view.fanDetailLabel;
  return box;
}

/**
 * `ref` links a row's layout and `nodeRef` the node it sits on, so the view gets two handles on
 * one row.
 */
const tiles = (view: SettlementHuCard): Node => (
  <Layout name="Tiles" height={TILE.height + 12} spacing={18}>
    <Layout
      name="Melds"
      height={TILE.height}
      spacing={10}
      ref={link(view, 'pengGangLayout')}
      nodeRef={link(view, 'pengGangParent')}
    />
    <Layout
      name="Tiles"
      height={TILE.height}
      spacing={1}
      ref={link(view, 'handLayout')}
      nodeRef={link(view, 'handParent')}
    />
    <node name="Won" active={false} nodeRef={link(view, 'wonNode')}>
      <Layout direction="grid" ref={link(view, 'wonLayout')} />
    </node>
  </Layout>
);
