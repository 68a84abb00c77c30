import {
  attach,
  Component,
  frame,
  Label,
  Layout,
  type Node,
  type NodeProps,
  Sprite,
  type SpriteFrame,
} from '../../../engine';
import { TweenRotation } from '../effect/TweenRotation';
import { fonts, type } from './type';

type LabelRef = (label: Label) => void;
type SpriteRef = (sprite: Sprite) => void;

/** Something new waits behind the button it sits on. */
export const RedDot = (node: NodeProps): Node => (
  <Sprite name="RedDot" frame={frame('mark/red-dot')} {...node} />
);

/** How many new things wait. */
export function CountBadge({
  text = '',
  labelRef,
  ...node
}: NodeProps & { text?: string; labelRef?: LabelRef }): Node {
  return (
    <Sprite
      name="Count"
      frame={frame('mark/count')}
      height={40}
      {...node}
      use={[attach(Layout, { padding: 12 })]}
    >
      <Label string={text} fontSize={22} bold ref={labelRef} />
    </Sprite>
  );
}

/** `value` is 0 to 1; code moves the bar through the `fill` of `fillRef`. */
export function ProgressBar({
  value = 0,
  width = 300,
  height = 30,
  look = 'orange',
  fillRef,
  ...node
}: NodeProps & { value?: number; look?: 'orange' | 'jade'; fillRef?: SpriteRef }): Node {
  const rim = height / 6;
  return (
    <Sprite frame={frame('bar/track')} {...node} width={width} height={height}>
      <Sprite
        frame={frame(look === 'jade' ? 'bar/fill-jade' : 'bar/fill')}
        width={width - rim * 2}
        height={height - rim * 2}
        fill={value}
        ref={fillRef}
      />
    </Sprite>
  );
}

/** A player's face in a golden ring. Until `spriteRef` has got a picture, the panda shows. */
export function Avatar({
  size = 96,
  spriteRef,
  defaultRef,
  borderRef,
  frameRef,
  ...node
}: NodeProps & {
  size?: number;
  spriteRef?: SpriteRef;
  /** The panda, for views that show it themselves. */
  defaultRef?: (node: Node) => void;
  /** The ring. */
  borderRef?: SpriteRef;
  /** Empty, for the frame that a player wears instead of the ring: "frame/5111" and its like. */
  frameRef?: SpriteRef;
}): Node {
  const face = size * 0.9;
  // The pictures of rings have room for wings and crowns around them.
  const outer = size * 1.22;
  return (
    <node name="Avatar" {...node} width={size} height={size}>
      <Sprite frame={frame('avatar/default')} width={face} height={face} nodeRef={defaultRef} />
      <Sprite name="Face" width={face} height={face} radius={face / 2} ref={spriteRef} />
      <Sprite name="Border" frame={frame('avatar/ring')} width={outer} height={outer} ref={borderRef} />
      {frameRef && <Sprite name="Frame" width={outer} height={outer} ref={frameRef} />}
    </node>
  );
}

/** A prop on its card with the count below, 150 × 176. */
export function PropCard({
  icon,
  count = '',
  iconRef,
  countRef,
  ...node
}: NodeProps & {
  icon?: string | SpriteFrame | null;
  count?: string;
  iconRef?: SpriteRef;
  countRef?: LabelRef;
}): Node {
  const picture = typeof icon === 'string' ? frame(icon) : icon;
  return (
    <Sprite frame={frame('panel/prop')} {...node}>
      <Sprite frame={picture ?? null} y={22} width={100} height={100} ref={iconRef} />
      <Label
        string={count}
        y={-59}
        width={126}
        fit="shrink"
        fontFamily={fonts.title}
        fontSize={26}
        color="#fff1c4"
        ref={countRef}
      />
    </Sprite>
  );
}

/** An amount of beans, gems or cards in a dark capsule; children such as a plus button stand at its right end. */
export function Amount({
  icon,
  text = '',
  width = 190,
  labelRef,
  children,
  ...node
}: NodeProps & { icon: string; text?: string; labelRef?: LabelRef }): Node {
  return (
    <Sprite frame={frame('panel/pill')} {...node} width={width} height={50}>
      <Sprite frame={frame(icon)} x={-width / 2 + 24} y={1} width={56} height={56} />
      <Label {...type.light} string={text} x={10} width={width - 90} fit="shrink" ref={labelRef} />
      <node x={width / 2 - 22}>{children}</node>
    </Sprite>
  );
}

/** Seconds or a time that run down. */
export function Countdown({
  text = '',
  labelRef,
  ...node
}: NodeProps & { text?: string; labelRef?: LabelRef }): Node {
  return (
    <Sprite frame={frame('panel/pill')} {...node} width={170} height={46}>
      <Sprite frame={frame('mark/clock')} x={-60} width={40} height={40} />
      <Label {...type.light} string={text} x={16} ref={labelRef} />
    </Sprite>
  );
}

/** A number in a font of pictures: "win", "lose", "crit", "reward", "count", "count-off", "place", "place-top". */
export function Digits({
  font,
  text = '',
  size = 60,
  ref,
  ...node
}: NodeProps & { font: string; text?: string; size?: number; ref?: LabelRef }): Node {
  return <Label font={font} string={text} fontSize={size} letterSpacing={-size * 0.06} {...node} ref={ref} />;
}

/** Light behind something won: `<Rays scale={1.5} />` */
export function Rays(node: NodeProps): Node {
  return (
    <node name="Rays" {...node}>
      <Sprite frame={frame('glow/rays')} use={[attach(TweenRotation, { animTime: 20 })]} />
      <Sprite frame={frame('glow/disc')} scale={1.6} />
    </node>
  );
}

/** A touch here, says the finger, and nods. */
export class Nodding extends Component {
  #time = 0;

  override update(dt: number): void {
    this.#time += dt;
    this.node.scale = 1 + 0.08 * Math.sin(this.#time * 6);
  }
}

export const Finger = (node: NodeProps): Node => (
  <Sprite name="Finger" frame={frame('mark/finger')} {...node} use={[new Nodding()]} />
);
