/*
 * Builds the loading screen as a node tree and ties its changing pieces to a `LoadPanel`
 * component. `link` hands nodes and labels to the panel under the names given, so the tree only
 * sets their initial state. Title and buttons are built by helpers of their own.
 */
import { colours } from '../../core/ui/kit/colours';
import { type } from '../../core/ui/kit/type';
import { attach, Button, frame, host, Label, link, type Node, on, part, Sprite, Widget } from '../../engine';
import { ageButton } from '../../login/age/ageButton';
import { FixGameButton } from '../../login/FixGameButton';
import { LoadPanel } from '../../login/LoadPanel';
import { floating, twinkle } from './motion';

/**
 * Size of the fill. The track is 14 larger each way, 734 by 34, which leaves a rim of 7 around a
 * centred fill.
 */
const BAR = { width: 720, height: 20 };

/** The first thing that a player sees. */
export function loadPanel(): Node {
  return part(LoadPanel, (panel) => (
    <node name="LoadPanel">
      {title()}
      <Sprite name="Reward" frame={frame('mark/sparkle')} y={-40} nodeRef={link(panel, 'rewardNode')} />
      {progressBar(panel)}
      <Label name="Tip" y={-300} {...type.light} {...onWood} ref={link(panel, 'loadingText')} />
      {host.clearDownloads && repairButton()}
      {ageButton()}
      <Label
        name="Version"
        anchorX={0}
        {...type.light}
        fontSize={22}
        color={colours.creamSoft}
        ref={link(panel, 'versionLabel')}
        use={[attach(Widget, { left: 28, bottom: 18 })]}
      />
    </node>
  ));
}

/** Lifts text off the dark boards of the floor. */
const onWood = { shadow: { color: '#140804', distance: 2, blur: 3 } };

/** The name of the game, in front of the moon. */
function title(): Node {
  // `twinkle` takes each sparkle's `scale` as its full size. Its cycle lasts delay + 0.8 + (2.4 -
  // delay) = 3.2 seconds whatever the delay, so the three stay out of step; a delay must not
  // exceed 2.4.
  return (
    <node name="Title" y={118} use={[floating()]}>
      <Sprite name="Logo" frame={frame('logo')} />
      {[
        { x: -292, y: 70, scale: 0.8, delay: 0 },
        { x: 6, y: 88, scale: 1, delay: 0.9 },
        { x: 262, y: -52, scale: 0.7, delay: 1.7 },
      ].map(({ delay, ...place }) => (
        <Sprite name="Sparkle" frame={frame('mark/sparkle')} {...place} use={[twinkle(delay)]} />
      ))}
    </node>
  );
}

function progressBar(panel: LoadPanel): Node {
  // The marker starts at x = -360, the left end of the fill, to agree with `fill={0}` and the
  // label's 0%.
  return (
    <Sprite name="Bar" frame={frame('bar/track')} y={-248} width={BAR.width + 14} height={BAR.height + 14}>
      <Sprite name="Fill" frame={frame('bar/fill')} {...BAR} fill={0} ref={link(panel, 'loadingProgress')} />
      <node name="Marker" x={-BAR.width / 2} nodeRef={link(panel, 'marker')}>
        <Sprite frame={frame('bar/marker')} y={30} />
        <Label name="Percent" {...type.caption} y={70} string="0%" ref={link(panel, 'loadingLabel')} />
      </node>
    </Sprite>
  );
}

/**
 * Called only where the host offers `clearDownloads`; elsewhere the panel has no such button.
 */
function repairButton(): Node {
  return part(FixGameButton, (button) => (
    <Button
      name="Repair"
      width={84}
      height={84}
      onPress={on(button, 'clickFixGame')}
      use={[attach(Widget, { right: 30, top: 26 })]}
    >
      <Sprite frame={frame('button/round')} />
      <Label {...type.caption} y={2} string="修复" />
    </Button>
  ));
}
