/*
 * Builds two cards in the same place, one for a crit and one for a shield. Both start hidden, and
 * the effect's `init` shows the one that its kind calls for.
 */
import { Effect, Label, link, Opacity, prefab } from '../../engine';
import { critCard, shieldCard } from './calls/cards';
import { ScoreBackgroundEffect } from './ScoreBackgroundEffect';

/** The winning pattern still stands in the middle. */
const BELOW_PATTERN = -190;

export const scoreBackgroundEffect = prefab(ScoreBackgroundEffect, (effect) => {
  // One object serves both the node and the effect, so the tween that fades it acts on the node.
  // It sits on the multiple alone: the "x" and the number fade while the card behind them keeps
  // its own opacity.
  const opacity = new Opacity();
  effect.baoJiAnimationOpacity = opacity;
  return (
    <node name="ScoreBackgroundEffect">
      <node name="BaoJi" y={BELOW_PATTERN} active={false} nodeRef={link(effect, 'baoJi')}>
        <Effect data={critCard} ref={link(effect, 'baoJiSpine')} />
        <node name="Multiple" x={110} use={[opacity]} nodeRef={link(effect, 'baoJiAnimationNode')}>
          <Label font="crit" string="x" x={-40} fontSize={84} />
          <Label
            font="crit"
            anchorX={0}
            align="left"
            x={-16}
            fontSize={110}
            letterSpacing={-6}
            ref={link(effect, 'baoJiMultipleLabel')}
          />
        </node>
      </node>
      <node name="Shield" y={BELOW_PATTERN} active={false} nodeRef={link(effect, 'shiled')}>
        <Effect data={shieldCard} ref={link(effect, 'shiledSpine')} />
      </node>
    </node>
  );
});
