/*
 * Builds the wheel of prizes: a face that turns with its fields, and a stand, rim, lamps, hub and
 * pointer that do not turn with it. One list component collects the items of the fields, and one
 * motion component collects the lamps and the nodes it works on. The view receives the list and
 * the face.
 */
import { fonts } from '../../core/ui/kit';
import { frame, Label, link, type Node, type NodeProps, part, Sprite } from '../../engine';
import type { HallLuckyTurntableDialog } from './HallLuckyTurntableDialog';
import { HallLuckyTurntableItem } from './HallLuckyTurntableItem';
import { HallLuckyTurntableList } from './HallLuckyTurntableList';
import { FIELD, FIELDS } from './spin';
import { WheelMotion } from './WheelMotion';

const LAMPS = 16;
const RIM = 271;

/** So many steps clockwise from the pointer. */
function field(list: HallLuckyTurntableList, order: number): Node {
  return part(HallLuckyTurntableItem, (item) => {
    // Fields are built from order 0 upwards, so an item's index in the list equals its order.
    list.itemList.push(item);
    // The node stays at the centre and only its angle differs: order 2 gives -90 degrees, which
    // carries label and picture to the right.
    return (
      <node name={`Field${order}`} angle={-order * FIELD}>
        <Label
          y={208}
          width={140}
          fit="shrink"
          fontFamily={fonts.title}
          fontSize={30}
          color="#8f1a17"
          ref={link(item, 'propCount')}
        />
        <Sprite y={146} width={82} height={82} ref={link(item, 'propImg')} />
      </node>
    );
  });
}

function lamp(motion: WheelMotion, place: number): Node {
  // The half step keeps the lamps off the pointer's line: place 0 lies at 11.25 degrees and place
  // 15 at 348.75.
  const angle = ((place + 0.5) / LAMPS) * 2 * Math.PI;
  // Sine for x and cosine for y count the angle clockwise from the top.
  const at = { x: RIM * Math.sin(angle), y: RIM * Math.cos(angle) };
  return <Sprite frame={frame('wheel/lamp')} {...at} nodeRef={(node) => motion.lamps.push(node)} />;
}

/** On its stand, 590 × 680. */
export function wheel(view: HallLuckyTurntableDialog, place: NodeProps): Node {
  const list = Object.assign(new HallLuckyTurntableList(), {
    jinDouImg: frame('jd'),
    zuanShiImg: frame('zs'),
  });
  view.itemList = list;
  return part(WheelMotion, (motion) => {
    motion.wheel = view.dialNode = (
      <Sprite name="Dial" frame={frame('wheel/face')} use={[list]}>
        {Array.from({ length: FIELDS }, (_, order) => field(list, order))}
      </Sprite>
    );
    return (
      <node name="Wheel" {...place}>
        <Sprite frame={frame('wheel/stand')} y={-302} />
        {motion.wheel}
        <Sprite frame={frame('wheel/won')} y={128} nodeRef={link(motion, 'won')} />
        <Sprite frame={frame('wheel/rim')} />
        {Array.from({ length: LAMPS }, (_, i) => lamp(motion, i))}
        <Sprite frame={frame('wheel/hub')} />
        <Sprite name="Pointer" frame={frame('wheel/pointer')} y={292} nodeRef={link(motion, 'pointer')} />
      </node>
    );
  });
}
