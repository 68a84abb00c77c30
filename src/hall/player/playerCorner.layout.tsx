/*
 * Builds the player's corner as a node tree and ties it to the components that fill it.
 * HallPlayerInfo gets its labels and sprites through links, and its two helpers directly. The VIP
 * part has two components of its own, one for button and level, one for the red dot, while its
 * press goes to the hall panel.
 */
import { Avatar, fonts, PictureButton, RedDot, Surface, type } from '../../core/ui/kit';
import { attach, frame, Label, Layout, link, type Node, on, part, Sprite, Widget } from '../../engine';
import type { HallPanel } from '../panel/HallPanel';
import { CheckUserInfo } from './CheckUserInfo';
import { HallPlayerInfo } from './HallPlayerInfo';
import { HallVipRedDot } from './HallVipRedDot';
import { HallVipShow } from './HallVipShow';

/** Face, name and VIP level, at the upper left. */
export function playerCorner(panel: HallPanel): Node {
  // Both helpers are made before the part, because the same objects go into the fields of info and
  // into the node's use list. The left of 0 is a start value: HallPlayerInfo sets its own margin
  // in onEnable.
  const anchor = attach(Widget, { left: 0, top: 12 });
  const profile = new CheckUserInfo();
  return part(HallPlayerInfo, (info) => {
    info.widget = anchor;
    info.checkUserInfo = profile;
    return (
      <node name="PlayerInfo" width={360} height={100} anchorX={0} use={[anchor, profile]}>
        <Surface look="glass" x={200} y={4} width={214} height={62} />
        <Layout direction="column" x={202} y={4} width={130} height={62} align="center" across="start">
          <Label
            {...type.light}
            fontFamily={fonts.title}
            fontSize={25}
            lineHeight={30}
            ref={link(info, 'playerNickName')}
          />
          {vip(panel)}
        </Layout>
        <PictureButton
          name="Avatar"
          picture={null}
          x={78}
          width={96}
          height={96}
          onPress={on(info, 'clickPersonalInfo')}
        >
          <Avatar size={96} spriteRef={link(info, 'playerSprite')} frameRef={link(info, 'iconBorder')} />
          <Sprite name="Tier" x={34} y={-36} width={56} height={56} ref={link(info, 'rankSpr')} />
        </PictureButton>
      </node>
    );
  });
}

/**
 * Both components sit outside the button. HallVipShow hides only the button within the Layout,
 * never the node that uses the dot.
 */
function vip(panel: HallPanel): Node {
  const dot = new HallVipRedDot();
  return part(HallVipShow, (show) => (
    <Layout name="Vip" use={[dot]}>
      <PictureButton
        name="VipButton"
        picture={null}
        width={120}
        height={28}
        active={false}
        onPress={on(panel, 'clickVipButton')}
        nodeRef={link(show, 'vipNode')}
      >
        <Sprite frame={frame('hall/vip')} x={-42} y={2} width={36} height={36} />
        <Label {...type.caption} x={-2} string="VIP" />
        <Label {...type.caption} x={32} ref={link(show, 'vipCurLevel')} />
        <RedDot active={false} x={58} scale={0.7} nodeRef={link(dot, 'vipRedDot')} />
      </PictureButton>
    </Layout>
  ));
}
