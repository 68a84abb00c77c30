/*
 * Builds the panel for choosing a room: a header with the way back and the purse, the doors in two
 * rows, and a footer with the cards and the quick start. While the tree is built, its parts are
 * linked into `ChooseRoomPanel` and `ChooseRoomList`, which later write texts, pictures and
 * visibility through them. Header, doors and footer share one `Entrance`, which yields the clips
 * for the way in and the way out.
 */
import { RoomIdTypeEnum } from '../../core/enums/RoomIdTypeEnum';
import { BackButton, MainButton, PictureButton, type } from '../../core/ui/kit';
import { ClearOfMenu } from '../../core/ui/widget/ClearOfMenu';
import { GiftCheckSwticher } from '../../core/ui/widget/GiftCheckSwticher';
import {
  Animation,
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  part,
  prefab,
  Sprite,
  Widget,
} from '../../engine';
import { playerAssetsBar } from '../../shop/purse/playerAssetsBar';
import { clickEffect } from '../motion/clickEffect';
import { Entrance } from '../motion/Entrance';
import { GrowsWithWindow } from '../motion/GrowsWithWindow';
import { gameIcon } from '../navigation/gameIcon.layout';
import { ChooseRoomList } from './ChooseRoomList';
import { ChooseRoomPanel } from './ChooseRoomPanel';
import { roomCardsRow } from './roomCardsRow.layout';
import { roomDoor } from './roomDoor.layout';

/** A mode has four rooms or seven: the first row, or both. */
const rows = [
  [RoomIdTypeEnum.XIN_SHOU, RoomIdTypeEnum.PING_MING, RoomIdTypeEnum.GAO_SHOU, RoomIdTypeEnum.DA_SHI],
  [RoomIdTypeEnum.ZONG_SHI, RoomIdTypeEnum.WANG_ZHE, RoomIdTypeEnum.DIAN_FENG],
];

/** The rooms of a play mode. */
export const chooseRoomPanel = prefab(ChooseRoomPanel, (panel) => {
  // The panel plays the two clips by name, `ChooseRoomIn` in `onShow` and `onResume` and
  // `ChooseRoomOut` in `exitAnim`, so the names have to agree on both sides.
  const entrance = new Entrance();
  return (
    <Animation
      name="ChooseRoomPanel"
      clips={{ ChooseRoomIn: entrance.in, ChooseRoomOut: entrance.out }}
      ref={link(panel, 'animation')}
    >
      {entrance.part({ y: 120 }, ...header(panel))}
      {rooms(panel, entrance)}
      {entrance.part({ y: -150, after: 0.1 }, footer(panel))}
      {gameIcon('select_room', { x: -130, use: [attach(Widget, { top: 16 })] })}
      {clickEffect()}
    </Animation>
  );
});

function header(panel: ChooseRoomPanel): Node[] {
  // In the order of `modes` in ChooseRoomPanel.ts, since `setModeTag` finds a frame by the mode's
  // index there: the second mode takes `mode/3`, the third `mode/4`. A mode added to one list
  // needs the same place in the other.
  panel.modeTagFrames = [1, 3, 4].map((mode) => frame(`mode/${mode}`));
  return [
    <Layout spacing={14} use={[attach(Widget, { top: 10, left: 22 })]}>
      <BackButton name="Return" onPress={on(panel, 'clickReturn')} />
      <Sprite name="Mode" ref={link(panel, 'modeTag')} />
    </Layout>,
    <Layout height={72} spacing={16} use={[attach(Widget, { top: 10, right: 24 }), new ClearOfMenu()]}>
      {playerAssetsBar()}

      <PictureButton
        name="Rule"
        picture="button/round"
        width={72}
        height={72}
        onPress={on(panel, 'clickRule')}
      >
        <Label {...type.caption} y={2} string="规则" />
      </PictureButton>
    </Layout>,
  ];
}

function rooms(panel: ChooseRoomPanel, entrance: Entrance): Node {
  return part(ChooseRoomList, (list) => {
    // The panel's `onEnable` calls `bindData` on this list, so the link must be there by then.
    // Each `roomDoor` below adds its item to the list; all seven doors are built, and a mode with
    // four rooms hides the other three.
    panel.roomList = list;
    return (
      <Layout
        name="Rooms"
        direction="column"
        spacing={8}
        y={16}
        use={[attach(GrowsWithWindow, { most: 1.1 })]}
      >
        {rows.map((levels) => (
          <Layout spacing={18}>{levels.map((level) => roomDoor(list, level, entrance))}</Layout>
        ))}
      </Layout>
    );
  });
}

function footer(panel: ChooseRoomPanel): Node {
  return (
    <Layout name="Footer" spacing={24} use={[attach(Widget, { bottom: 14 })]}>
      <Layout use={[new GiftCheckSwticher()]}>{roomCardsRow()}</Layout>
      <MainButton
        name="QuickStart"
        text="快速开始"
        width={300}
        height={98}
        fontSize={38}
        labelRef={(label) => {
          // Moves the main text up by 17 from the middle, to make way for the name of the target
          // room at -20.
          label.node.y = 17;
        }}
        onPress={on(panel, 'clickQuickStart')}
      >
        <Label {...type.caption} y={-20} ref={link(panel, 'quickStartLabel')} />
      </MainButton>
    </Layout>
  );
}
