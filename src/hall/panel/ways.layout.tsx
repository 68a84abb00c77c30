import { MainButton, PictureButton, Surface } from '../../core/ui/kit';
import { Glowing } from '../../core/ui/widget/Glowing';
import { notchRoom } from '../../core/ui/widget/notch';
import { atRight } from '../../core/ui/widget/rightEdge';
import { attach, frame, Layout, link, type Node, on, Sprite, TouchArea, Widget } from '../../engine';
import type { Entrance } from '../motion/Entrance';
import { GrowsWithWindow } from '../motion/GrowsWithWindow';
import type { HallPanel } from './HallPanel';

/** From the middle of one card to that of the next. */
const STEP = 312;
const QUICK_START = { width: 400, height: 116 };
/** Of a small card. */
const WIDTH = 176;
/** So far the buttons beside the modes come inwards, where they make room for a notch. */
const INSET = 63;

/** The three play modes, the heart of the hall. */
export function modeCards(panel: HallPanel, entrance: Entrance): Node {
  const cards = [
    { name: 'SiHongZhongModeButton', mode: 1, press: on(panel, 'clickXueLiuMode') },
    { name: 'LiuHongZhongModeButton', mode: 3, press: on(panel, 'clickLiuZhangHongZhongMode') },
    { name: 'WuHongZhongModeButton', mode: 4, press: on(panel, 'clickWuHongZhongMode') },
  ];
  const { deviceManager } = appContext;
  const margin = deviceManager.isWidthScreen() || deviceManager.hasScreenFringe() ? notchRoom(INSET) : 0;
  return (
    <node name="Modes" y={42} use={[attach(GrowsWithWindow, { most: 1.12, margin })]}>
      {cards.map(({ name, mode, press }, i) =>
        entrance.part(
          { y: -90, scale: 0.85, after: 0.07 * i },
          <PictureButton name={name} x={(i - 1) * STEP} picture={`hall/mode-${mode}`} onPress={press} />,
        ),
      )}
    </node>
  );
}

/** What most players come for. */
export function quickStart(panel: HallPanel): Node {
  return (
    <node name="Start" {...QUICK_START} use={[attach(Widget, { bottom: 36 })]}>
      <Sprite frame={frame('way/halo')} use={[new Glowing()]} />
      <MainButton
        name="QuickStart"
        text="快速开始"
        {...QUICK_START}
        onPress={on(panel, 'onClickQuickStartGame')}
      />
    </node>
  );
}

/**
 * Ways to play beside the three modes, at the right edge: the friends' rooms. While a ranked season is on, that stands
 * first, and the friends' rooms fold out beside it.
 */
export function otherWays(panel: HallPanel): Node {
  return (
    <node name="OtherWays" y={42} width={WIDTH} use={atRight({ right: 12 })}>
      <node name="NoRank" nodeRef={link(panel, 'noRankMode')}>
        {friendRooms(panel, 'column')}
      </node>
      <node name="WithRank" active={false} nodeRef={link(panel, 'withRankMode')}>
        {ranked(panel)}
      </node>
    </node>
  );
}

function ranked(panel: HallPanel): Node {
  return (
    <node>
      <Layout direction="column" spacing={6}>
        <PictureButton name="Rank" picture="way/rank" onPress={on(panel, 'clickRanking')} />
        <PictureButton
          name="Other"
          picture="way/more"
          onPress={on(panel, 'clickOtherMode')}
          nodeRef={(node) => panel.friendNodes.push(node)}
        />
      </Layout>
      <Surface
        look="glass"
        x={-WIDTH * 1.6}
        y={-98}
        width={WIDTH * 2 + 30}
        height={214}
        active={false}
        nodeRef={link(panel, 'otherMode')}
        use={[new TouchArea()]}
      >
        {friendRooms(panel, 'row')}
      </Surface>
    </node>
  );
}

function friendRooms(panel: HallPanel, direction: 'row' | 'column'): Node {
  return (
    <Layout name="Friends" direction={direction} spacing={6} nodeRef={(node) => panel.friendNodes.push(node)}>
      <PictureButton name="FriendRoom" picture="way/create" onPress={on(panel, 'clickFriendMode')} />
      <PictureButton name="joinInFriendRoom" picture="way/join" onPress={on(panel, 'clickEnterFriendRoom')} />
    </Layout>
  );
}
