/*
 * Builds the buttons for claiming a tile and the list for choosing between kongs. Both stand at
 * the same height near the right edge, and their components hold links to the nodes: the buttons
 * start hidden one by one, the kong list as a whole. Presses go to those components, so nothing is
 * decided here.
 */
import { fonts, PictureButton, Surface, type } from '../../core/ui/kit';
import { type Handler, Label, Layout, link, type Node, on, part, prefab } from '../../engine';
import { GangUIItem } from '../../table/ui/offers/GangUIItem';
import { OperateButtonDisplay } from '../../table/ui/offers/OperateButtonDisplay';
import { SelectGangUI } from '../../table/ui/offers/SelectGangUI';
import { TileFace } from '../../table/ui/TileFace';
import { atEdge } from './edge';

const SIZE = 104;
/**
 * Wider than its slot of 114, so the win button hangs over by 18 on either side without pushing
 * its neighbours.
 */
const WIN = 150;
/** Between the own discards and the hand. */
const Y = -162;

/** What the player may do now, at the right thumb. To pass stands always in the same place. */
export function offers(): Node {
  // The row is aligned to its right end, so Guo, the last child, keeps its place whichever others
  // are hidden. All four take 3 * 104 + 114 = 426 of the 430.
  return part(OperateButtonDisplay, (display) => (
    <node name="Offers" y={Y} use={atEdge({ right: 12 })}>
      <Layout height={SIZE} width={430} anchorX={1} align="end" ref={link(display, 'layout')}>
        {button('Peng', 'claim/peng', on(display, 'clickPeng'), link(display, 'peng'))}
        {button('Gang', 'claim/gang', on(display, 'clickGang'), link(display, 'gang'))}
        {win(display)}
        {button('Guo', 'claim/guo', on(display, 'clickGuo'), link(display, 'guo'))}
      </Layout>
    </node>
  ));
}

function button(name: string, picture: string, onPress: Handler, nodeRef: (node: Node) => void): Node {
  return (
    <PictureButton
      name={name}
      picture={picture}
      width={SIZE}
      height={SIZE}
      active={false}
      onPress={onPress}
      nodeRef={nodeRef}
    />
  );
}

/**
 * huNode wraps the button and the glass above it, so hiding it hides both.
 */
function win(display: OperateButtonDisplay): Node {
  return (
    <node name="Win" width={SIZE + 10} height={SIZE} active={false} nodeRef={link(display, 'huNode')}>
      <PictureButton
        name="Hu"
        picture="claim/hu"
        width={WIN}
        height={WIN}
        onPress={on(display, 'clickHu')}
        nodeRef={link(display, 'hu')}
      />
      <Surface look="glass" y={112} width={120} height={66} nodeRef={link(display, 'huShowNode')}>
        <TileFace x={-32} width={40} cardRef={link(display, 'card2D')} />
        <Label
          {...type.light}
          fontFamily={fonts.title}
          color="#ffe7a3"
          x={22}
          width={64}
          fit="shrink"
          ref={link(display, 'fanLabel')}
        />
      </Surface>
    </node>
  );
}

/** A kong to choose, as its four tiles. */
const gangRow = prefab(GangUIItem, (row) => (
  <PictureButton name="Kong" picture={null} width={196} height={70} onPress={on(row, 'clickSelect')}>
    <Surface look="card" width={196} height={70}>
      <Layout spacing={2}>
        {[0, 1, 2, 3].map(() => (
          <TileFace width={42} cardRef={(card) => row.cardList.push(card)} />
        ))}
      </Layout>
    </Surface>
  </PictureButton>
));

/** In the place of the buttons, which are gone meanwhile. */
export function kongs(): Node {
  return part(SelectGangUI, (choice) => {
    // Each row made from this fills its own cardList with four cards, from left to right.
    choice.gangPrefab = gangRow;
    // Two columns take 2 * 196 + 8 = 400 of the 424. The surface is anchored at its right edge, so
    // an x of -212 brings the grid back to its middle.
    return (
      <node name="Kongs" y={Y} use={atEdge({ right: 12 })}>
        <Surface
          look="glass"
          width={424}
          height={170}
          anchorX={1}
          active={false}
          nodeRef={link(choice, 'content')}
        >
          <Layout direction="grid" columns={2} spacing={8} x={-212} nodeRef={link(choice, 'parents')} />
        </Surface>
      </node>
    );
  });
}
