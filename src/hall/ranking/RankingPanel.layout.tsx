/*
 * Builds the ranked season's panel: a top bar, a banner with season, tier and progress on the
 * left, and on the right the two award slots above the buttons. The builders take the panel, link
 * its fields to the nodes they make and tie presses to its methods. What is drawn here is the
 * starting state; RankingPanel fills in texts, frames and visibility when it is enabled.
 */
import {
  BackButton,
  colours,
  IconButton,
  MainButton,
  Nodding,
  Panel,
  PictureButton,
  PopIn,
  ProgressBar,
  Rays,
  RedDot,
  Surface,
  type,
} from '../../core/ui/kit';
import { ClearOfMenu } from '../../core/ui/widget/ClearOfMenu';
import { attach, frame, Label, Layout, link, type Node, on, prefab, Sprite, Widget } from '../../engine';
import { playerAssetsBar } from '../../shop/purse/playerAssetsBar';
import { gameIcon } from '../navigation/gameIcon.layout';
import { RankingPanel } from './RankingPanel';

/**
 * The size of both award slots, from which the caption's width and the red dot's corner are worked
 * out.
 */
const SLOT = { width: 212, height: 268 };

/**
 * The top bar's pieces hold to the screen's edges through Widget, while Content sits at the middle
 * and pops in as a whole.
 */
export const rankingPanel = prefab(RankingPanel, (panel) => (
  <node name="RankingPanel">
    <Layout spacing={18} use={[attach(Widget, { top: 10, left: 22 })]}>
      <BackButton name="Return" onPress={on(panel, 'clickClose')} />
      <Label {...type.caption} fontSize={44} string="排位赛" />
    </Layout>
    <Layout height={72} use={[attach(Widget, { top: 10, right: 24 }), new ClearOfMenu()]}>
      {playerAssetsBar()}
    </Layout>
    {gameIcon('rank', { x: -20, use: [attach(Widget, { top: 16 })] })}
    <node name="Content" y={-26} use={[new PopIn()]}>
      {standing(panel)}
      {awards(panel)}
      {ways(panel)}
    </node>
  </node>
));

/** The season and the player's tier, on a hanging banner. */
function standing(panel: RankingPanel): Node {
  panel.rankNameSpFs = [1, 2, 3, 4, 5, 6, 7, 8, 9].map((tier) => frame(`rank-name/${tier}`));
  return (
    <Sprite name="Standing" frame={frame('season/banner')} x={-300}>
      <Rays y={22} scale={0.62} />
      <Label {...type.caption} fontSize={44} color="#ffe08a" y={228} ref={link(panel, 'seasonLabel')} />
      <Label {...type.light} fontSize={22} y={186} ref={link(panel, 'seasonTimeLabel')} />
      <Sprite y={22} width={300} height={300} ref={link(panel, 'rankIcon')} />
      <Sprite y={-144} width={260} height={60} ref={link(panel, 'rankName')} />
      <ProgressBar y={-200} width={320} height={36} fillRef={link(panel, 'progress')} />
      <Label {...type.caption} fontSize={24} y={-199} ref={link(panel, 'progressLabel')} />
    </Sprite>
  );
}

/**
 * The left slot, the current award, is a button that claims; the right one, the next award, only
 * shows. Each holds a beans picture and a noAward picture in the same spot, and the panel switches
 * one on and the other off.
 */
function awards(panel: RankingPanel): Node {
  // Shared by both captions. The width is 212 - 28 = 184, and a longer award name shrinks to fit.
  const caption = { ...type.head, fontSize: 27, y: -96, width: SLOT.width - 28, fit: 'shrink' } as const;
  return (
    <Panel name="Awards" title="段位奖励" x={290} y={84} width={560} height={380}>
      <PictureButton
        name="Award"
        picture={null}
        x={-134}
        y={-18}
        {...SLOT}
        onPress={on(panel, 'clickAcqAwardNow')}
      >
        <Surface look="chosen" {...SLOT} />
        <Label {...type.note} fontSize={23} y={102} string="当前奖励" />
        <Sprite frame={frame('season/beans')} y={8} nodeRef={link(panel, 'currentAwardNode')} />
        {noAward(link(panel, 'currentNoAwardNode'))}
        <node name="Claimable" active={false} nodeRef={link(panel, 'claimableEffect')}>
          <Sprite frame={frame('button/main')} y={-44} scale={0.5} width={270}>
            <Label {...type.caption} fontSize={48} y={4} string="领取" use={[new Nodding()]} />
          </Sprite>
          <RedDot x={SLOT.width / 2 - 12} y={SLOT.height / 2 - 12} />
        </node>
        <Label {...caption} color={colours.orangeDeep} ref={link(panel, 'currentAwardLabel')} />
      </PictureButton>
      <Sprite frame={frame('season/onward')} y={-12} />
      <Surface name="Next" x={134} y={-18} {...SLOT}>
        <Label {...type.note} fontSize={23} y={102} string="下一段位奖励" />
        <Sprite frame={frame('season/more-beans')} y={8} nodeRef={link(panel, 'nextAwardNode')} />
        {noAward(link(panel, 'nextNoAwardNode'))}
        <Label {...caption} ref={link(panel, 'nextAwardLabel')} />
      </Surface>
    </Panel>
  );
}

/**
 * Starts hidden, so that it doesn't cover the beans before the panel has chosen between them.
 */
const noAward = (ref: (node: Node) => void): Node => (
  <Sprite frame={frame('season/nothing')} y={8} active={false} nodeRef={ref} />
);

/**
 * The three list buttons in a row, with the quick start below them.
 */
function ways(panel: RankingPanel): Node {
  // The press values must stay names of RankingPanel's methods; as const keeps them literals
  // instead of plain strings.
  const lists = [
    { name: 'RankingList', icon: 'season/list', text: '排行榜', press: 'clickRankingList' },
    { name: 'History', icon: 'season/history', text: '赛季纪录', press: 'clickHistoryLevelInfo' },
    { name: 'SeasonAwards', icon: 'season/awards', text: '赛季奖励', press: 'clickQualifyingAwardInfo' },
  ] as const;
  // The row is centred on x 290: indexes 0, 1 and 2 give offsets of -160, 0 and 160.
  return (
    <node name="Ways" x={290}>
      {lists.map(({ press, ...button }, i) => (
        <IconButton {...button} x={(i - 1) * 160} y={-162} onPress={on(panel, press)} />
      ))}
      <MainButton
        name="QuickStart"
        text="快速开始"
        y={-280}
        width={380}
        height={100}
        onPress={on(panel, 'clickQuickStart')}
      />
    </node>
  );
}
