/*
 * Builds the bar in the upper left corner as a row of three boxes and ties their components to the
 * panel. The menu and room boxes get theirs from part, which hands the component to a callback so
 * that labels and presses can be linked to it. The wall box creates two components itself, since
 * both sit on one node.
 */
import { fonts, PictureButton, SecondButton, Surface, type } from '../../../core/ui/kit';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  type NodeProps,
  on,
  part,
  Sprite,
  TouchArea,
} from '../../../engine';
import { RoomMenu } from '../menu/RoomMenu';
import { atEdge } from '../panel/edge';
import type { GamePanel } from '../panel/GamePanel';
import { HuaCounter } from './HuaCounter';
import { LeftCardUI } from './LeftCardUI';
import { TableInfo } from './TableInfo';

/**
 * Shared by the three boxes and the square menu button, and the base from which the unfolded menu
 * is placed.
 */
const HEIGHT = 62;
/** Reaches over any screen, from its corner. */
const EVERYWHERE = { width: 10_000, height: 10_000 };

const stakes = { ...type.small, letterSpacing: -1 };

/** At the upper left: the menu, the room, and what is left in the wall. */
export const corner = (panel: GamePanel): Node => (
  <Layout name="Corner" height={HEIGHT} spacing={8} anchorX={0} use={atEdge({ left: 10, top: 8 })}>
    {menu(panel)}
    {room(panel)}
    {wall(panel)}
  </Layout>
);

function menu(panel: GamePanel): Node {
  // The entries hang from the button: x -31 is its left edge, and y -37 lies 6 below its lower
  // edge. A touch on the huge area beside them folds the menu in; as a child of the hidden node,
  // that area works just while the menu is open.
  return part(RoomMenu, (room) => (
    <node name="Menu" width={HEIGHT} height={HEIGHT}>
      <node name="Unfolded" active={false} nodeRef={link(room, 'menu')}>
        <TouchArea name="Beside" passThrough {...EVERYWHERE} onStart={on(room, 'foldIn')} />
        <Sprite
          name="Entries"
          frame={frame('panel/glass')}
          x={-HEIGHT / 2}
          y={-HEIGHT / 2 - 6}
          anchorX={0}
          anchorY={1}
          use={[attach(Layout, { direction: 'column', spacing: 4, padding: 10 })]}
        >
          <Entry name="ReturnButton" text="返回大厅" onPress={on(room, 'clickReturnButton')} />

          <Entry
            name="PropsButton"
            text="道具中心"
            onPress={on(room, 'clickPropDialog')}
            // It only shows where there is such a centre.
            nodeRef={(node) => {
              // tingHintUI has to be on the panel before this runs, or the entry is not handed
              // over.
              if (panel.tingHintUI) panel.tingHintUI.propsNode = node;
            }}
          />
        </Sprite>
      </node>
      <PictureButton
        name="MenuButton"
        picture="button/menu"
        width={HEIGHT}
        height={HEIGHT}
        onPress={on(room, 'clickMenu')}
      />
    </node>
  ));
}

/**
 * The props come last, so an entry can override the size.
 */
const Entry = (props: Parameters<typeof SecondButton>[0]): Node => (
  <SecondButton width={186} height={66} {...props} />
);

/**
 * Three labels make the lower row read as one line, such as 底分:2万 门票:200.
 */
function room(panel: GamePanel): Node {
  return part(TableInfo, (info) => (
    <Surface
      look="glass"
      height={HEIGHT}
      nodeRef={link(panel, 'tableInfo')}
      use={[attach(Layout, { direction: 'column', align: 'center', padding: 10 })]}
    >
      <Label
        {...type.small}
        fontFamily={fonts.title}
        lineHeight={27}
        color="#ffe7a3"
        ref={link(info, 'mode')}
      />
      <Layout>
        <Label {...stakes} ref={link(info, 'bottomPoint')} />
        <Label {...stakes} string=" 门票:" />
        <Label {...stakes} ref={link(info, 'roundTicket')} />
      </Layout>
    </Surface>
  ));
}

/** Narrow, to leave the hand opposite free. */
function wall(panel: GamePanel): Node {
  // Both components have a field called leftCount, each linked to its own label below.
  const left = new LeftCardUI();
  const hidden = new HuaCounter();
  panel.leftCardUI = left;
  panel.huaCounter = hidden;
  return (
    <Surface look="glass" width={88} height={HEIGHT} use={[left, hidden]}>
      <Count y={14} icon="left/tiles" labelRef={link(left, 'leftCount')} />
      <Count y={-14} icon="left/flowers" labelRef={link(hidden, 'leftCount')} />
    </Surface>
  );
}

/**
 * The remaining props place the outer node; the label reads 0 until a component writes to it.
 */
const Count = ({
  icon,
  labelRef,
  ...node
}: NodeProps & { icon: string; labelRef: (label: Label) => void }): Node => (
  <node {...node}>
    <Sprite frame={frame(icon)} x={-20} width={27} height={27} />
    <Label {...type.light} x={15} fontSize={22} string="0" ref={labelRef} />
  </node>
);
