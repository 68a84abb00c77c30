/*
 * Builds one door and enters it in its list. The item learns its level and joins `defaultRoom`
 * while the tree is built, so that the list can later match rooms to doors; the labels linked here
 * stay empty until `bindData`. The node's name, the picture and the delay of the entrance all
 * follow from the level.
 */
import type { RoomIdTypeEnum } from '../../core/enums/RoomIdTypeEnum';
import { colours, fonts, PictureButton, type } from '../../core/ui/kit';
import { Glowing } from '../../core/ui/widget/Glowing';
import { frame, Label, link, type Node, on, part, Sprite } from '../../engine';
import type { Entrance } from '../motion/Entrance';
import { ChooseRoomItem } from './ChooseRoomItem';
import type { ChooseRoomList } from './ChooseRoomList';

/**
 * Shared by the room's name and its stakes, which differ in size and place.
 */
const gilded = {
  fontFamily: fonts.title,
  color: '#fff6d8',
  outline: { color: '#2a130c', width: 3 },
} as const;

/** Up to the emblem. */
const STAKES_WIDTH = 114;

/** The door to the room of a level: its name and stakes, and below what it takes to enter. */
export function roomDoor(list: ChooseRoomList, level: RoomIdTypeEnum, entrance: Entrance): Node {
  // No label is linked to `maxFanLabel`, so it stays null and `bindData` passes over it.
  return part(ChooseRoomItem, (item) => {
    // Without this the door would keep the default `XIN_SHOU` and show the room of that type,
    // whatever its picture.
    item.roomIdTypeEnum = level;
    // The order here is that of building, row by row. Rooms are found by type, so it doesn't
    // decide which room a door shows.
    list.defaultRoom.push(item);
    // The delay grows with the level, so the doors come in one after another: a level of 4 waits 4
    // * 0.03 = 0.12. The glow is a sibling of the button and not its child, and stays inactive
    // until `setChooseRoomEffect` marks this door as the target.
    return (
      <node name={`Room${level}`} width={290} height={236}>
        {entrance.part(
          { y: -70, scale: 0.85, after: level * 0.03 },
          <PictureButton name="Door" picture={`room/${level}`} onPress={on(item, 'click')}>
            <Label {...gilded} fontSize={40} x={-118} y={76} anchorX={0} ref={link(item, 'nameLabel')} />
            <Label {...type.light} fontSize={22} x={-118} y={22} anchorX={0} string="底分" color="#fff1cc" />
            <Label
              {...gilded}
              fontSize={46}
              x={-118}
              y={-16}
              anchorX={0}
              width={STAKES_WIDTH}
              fit="shrink"
              align="left"
              ref={link(item, 'bottomPointLabel')}
            />
            <Sprite frame={frame('bean')} x={-112} y={-79} width={30} height={30} />
            <Label
              {...type.light}
              fontSize={22}
              x={-92}
              y={-79}
              anchorX={0}
              color={colours.goldLight}
              ref={link(item, 'limitLabel')}
            />
            <Sprite frame={frame('room/people')} x={62} y={-78} scale={0.85} />
            <Label
              {...type.light}
              fontSize={22}
              x={78}
              y={-79}
              anchorX={0}
              ref={link(item, 'playerCountLabel')}
            />
          </PictureButton>,
          <Sprite
            name="Chosen"
            frame={frame('glow/box')}
            y={2}
            width={306}
            height={250}
            active={false}
            nodeRef={link(item, 'chooseRoomEffect')}
            use={[new Glowing()]}
          />,
        )}
      </node>
    );
  });
}
