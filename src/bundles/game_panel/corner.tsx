/*
 * Lays out the upper left corner as one row: a menu button with its drop-down, two lines of text
 * about the room, and two counters of what is left. The nodes hold no logic of their own. Labels
 * and buttons are tied to components from table/ui, and the panel is handed the parts it has to
 * reach later.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { isViewBuilt } from '../../core/ui/isViewBuilt';
import { fonts, PictureButton, SecondButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, part, Sprite } from '../../engine';
import type { GamePanel } from '../../table/ui/GamePanel';
import { RoomMenu } from '../../table/ui/menu/RoomMenu';
import { HuaCounter } from '../../table/ui/status/HuaCounter';
import { LeftCardUI } from '../../table/ui/status/LeftCardUI';
import { TableInfo } from '../../table/ui/status/TableInfo';
import { atEdge } from './edge';

/**
 * Shared by the row and its three parts; the menu button is a square of it.
 */
const HEIGHT = 62;

/** At the upper left: the menu, the room, and what is left in the wall. */
export const corner = (panel: GamePanel): Node => (
  <Layout name="Corner" height={HEIGHT} spacing={8} use={atEdge({ left: 10, top: 8 })}>
    {menu()}
    {room(panel)}
    {wall(panel)}
  </Layout>
);

/**
 * The drop-down starts hidden, and RoomMenu holds it as menu. Its left edge, 76 - 106 = -30,
 * nearly meets the button's at -31. The props button is left out where its dialog has no view.
 */
function menu(): Node {
  return part(RoomMenu, (room) => (
    <node name="Menu" width={HEIGHT} height={HEIGHT}>
      <PictureButton
        name="MenuButton"
        picture="button/menu"
        width={HEIGHT}
        height={HEIGHT}
        onPress={on(room, 'clickMenu')}
      />
      <Surface
        look="glass"
        x={76}
        y={-82}
        width={212}
        height={92}
        active={false}
        nodeRef={link(room, 'menu')}
      >
        <Layout direction="column" spacing={6}>
          <SecondButton
            name="ReturnButton"
            text="返回大厅"
            width={188}
            height={68}
            onPress={on(room, 'clickReturnButton')}
          />
          {isViewBuilt(UIEnum.PROPS_DIALOG) && (
            <SecondButton
              name="PropsButton"
              text="道具中心"
              width={188}
              height={68}
              onPress={on(room, 'clickPropDialog')}
            />
          )}
        </Layout>
      </Surface>
    </node>
  ));
}

/**
 * The panel gets the glass surface as tableInfo, while the two labels go to the TableInfo
 * component.
 */
function room(panel: GamePanel): Node {
  return part(TableInfo, (info) => (
    <Surface look="glass" width={176} height={HEIGHT} nodeRef={link(panel, 'tableInfo')}>
      <Label
        {...type.light}
        fontFamily={fonts.title}
        fontSize={21}
        y={13}
        width={160}
        fit="shrink"
        color="#ffe7a3"
        ref={link(info, 'mode')}
      />
      <Label {...type.light} fontSize={18} y={-14} width={160} fit="shrink" ref={link(info, 'bottomPoint')} />
    </Surface>
  ));
}

/**
 * The counters share the glass, 38 to the left and 36 to the right of its middle. Unlike the room,
 * they give the panel the components themselves, so those are assigned by hand and not through
 * link.
 */
function wall(panel: GamePanel): Node {
  return (
    <Surface look="glass" width={150} height={HEIGHT}>
      {part(LeftCardUI, (left) => {
        panel.leftCardUI = left;
        return (
          <node name="TilesLeft" x={-38}>
            <Sprite frame={frame('tile/80')} x={-16} width={27} height={35} />
            <Label {...type.light} x={18} string="0" ref={link(left, 'leftCount')} />
          </node>
        );
      })}
      {part(HuaCounter, (left) => {
        panel.huaCounter = left;
        return (
          <node name="FlowersLeft" x={36}>
            <Sprite frame={frame('tile/61')} x={-14} width={27} height={35} />
            <Label {...type.light} x={18} string="0" ref={link(left, 'leftCount')} />
          </node>
        );
      })}
    </Surface>
  );
}
