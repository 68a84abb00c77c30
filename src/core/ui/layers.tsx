import {
  attach,
  frame,
  link,
  type Node,
  ScrollView,
  Sprite,
  TouchArea,
  Widget,
  whiteFrame,
} from '../../engine';
import { Broadcast } from './Broadcast';
import { EffectManager } from './effect/EffectManager';
import { turningTile } from './TurningTile';
import type { UIManager } from './UIManager';
import { WaitingCircle } from './WaitingCircle';
import { wholeScreen } from './wholeScreen';

/**
 * What the views stand on, from the bottom up. The mask lies below the tips, since a tip may ask about the very load
 * that keeps the mask up.
 */
export function interfaceLayers(uiMgr: UIManager): Node[] {
  return [
    <node name="Panel" ref={link(uiMgr, 'panelParent')} />,
    marquee(),
    <node name="Dialog" ref={link(uiMgr, 'dialogParent')} />,
    <EffectManager name="Effects" />,
    mask(uiMgr),
    <node name="Tip" ref={link(uiMgr, 'tipParent')} />,
    <node name="Toast" ref={link(uiMgr, 'toastParent')} />,
  ];
}

/** Touches are kept away at once, while the dark veil comes with the spinner: quick loads must not flicker. */
function mask(uiMgr: UIManager): Node {
  const circle = new WaitingCircle();
  uiMgr.waitingCircle = circle;
  return (
    <node name="Mask" use={[circle]}>
      <TouchArea
        name="Background"
        active={false}
        nodeRef={link(circle, 'background')}
        use={[wholeScreen()]}
      />
      <Sprite
        name="Anim"
        active={false}
        frame={whiteFrame}
        color="#140a0699"
        nodeRef={link(circle, 'anim')}
        use={[wholeScreen()]}
      >
        {turningTile()}
      </Sprite>
    </node>
  );
}

/** Between the hall's header and its cards. */
const STRIP = { width: 500, height: 40 };
const TEXT_WIDTH = STRIP.width - 40;

function marquee(): Node {
  const broadcast = new Broadcast();
  broadcast.fontSize = 22;
  return (
    <node name="Broadcast" use={[broadcast]}>
      <Sprite
        frame={frame('panel/marquee')}
        {...STRIP}
        nodeRef={link(broadcast, 'content')}
        use={[attach(Widget, { top: 90 })]}
      >
        <ScrollView passThrough width={TEXT_WIDTH} height={STRIP.height}>
          <node width={TEXT_WIDTH} height={STRIP.height}>
            <node x={TEXT_WIDTH / 2} y={-STRIP.height / 2} nodeRef={link(broadcast, 'txtParent')} />
          </node>
        </ScrollView>
        {[1, -1].map((side) => (
          <Sprite
            frame={frame('panel/marquee-end')}
            x={side * (20 - TEXT_WIDTH / 2)}
            scale={{ x: side, y: 1 }}
          />
        ))}
      </Sprite>
    </node>
  );
}
