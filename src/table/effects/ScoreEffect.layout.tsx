import { fonts } from '../../core/ui/kit';
import { Animation, frame, Label, Layout, link, type Node, Opacity, prefab, Sprite } from '../../engine';
import { ScoreEffect } from './ScoreEffect';

/** Digits a little under 40 wide: an amount that starts where the effect puts it then stands in the middle. */
const SIZE = 66;
const CRIT = 56;
const SMALL = 46;
/** Of the whole, so that it has room between a face and the discards. */
const SCALE = 0.86;

/** The amount springs up. */
const spring = {
  seconds: 0.32,
  pose: (time: number, node: Node) => {
    const share = time / 0.32;
    node.y = -16 - 34 * (1 - share) ** 2;
    node.setScale(SCALE * (0.7 + 0.3 * share + 0.22 * Math.sin(share * Math.PI)));
  },
};

type Part = 'score' | 'shieldScore' | 'critScore' | 'jiaBeiFan' | 'monthCard' | 'vip';

interface Row {
  effect: ScoreEffect;
  part: Part;
  y: number;
  size?: number;
  icon?: string;
  children?: Node;
}

/** A part of the amount, and before it what it comes from. */
const Amount = ({ effect, part, y, size = SMALL, icon, children }: Row) => (
  <node name={part} y={y} nodeRef={link(effect, `${part}Node`)}>
    {icon !== undefined && (
      <Sprite frame={frame(icon)} x={-size * 0.55} width={size * 1.05} height={size * 1.05} />
    )}
    {children}
    <Label
      anchorX={0}
      align="left"
      fontSize={size}
      letterSpacing={-size * 0.06}
      ref={link(effect, `${part}Label`)}
    />
  </node>
);

const Mark = ({ text, nodeRef }: { text: string; nodeRef: (node: Node) => void }) => (
  <Label
    string={text}
    fontFamily={fonts.brush}
    fontSize={42}
    color="#ffe27a"
    outline={{ color: '#7a1408', width: 4 }}
    nodeRef={nodeRef}
  />
);

export const scoreEffect = prefab(ScoreEffect, (effect) => {
  effect.font = ['win', 'lose'];
  const opacity = new Opacity();
  effect.scoreUIOpacity = opacity;
  return (
    <node name="ScoreEffect" use={[opacity]}>
      <Animation clips={{ spring }} defaultClip="spring" playsAtOnce>
        {/* Keeps the digits legible over tiles. */}
        <Sprite frame={frame('ink/strip')} color="#1c100a" x={-4} width={366} height={104} />
        <Amount effect={effect} part="jiaBeiFan" y={62}>
          <Layout anchorX={1}>
            <Mark text="番" nodeRef={link(effect, 'fanNode')} />
            <Mark text="倍" nodeRef={link(effect, 'beiNode')} />
          </Layout>
        </Amount>
        {/* Below, as the name of the win stands above. */}
        <Amount effect={effect} part="critScore" y={-54} size={CRIT} icon="img_bj" />
        <Amount effect={effect} part="score" y={0} size={SIZE} />
        <Amount effect={effect} part="shieldScore" y={0} size={SIZE} icon="img_bp" />
        <Amount effect={effect} part="monthCard" y={-98} icon="yk" />
        <Amount effect={effect} part="vip" y={-140} icon="prop_vip" />
      </Animation>
    </node>
  );
});
