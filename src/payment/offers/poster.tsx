import { Digits, MainButton, Surface, type } from '../../core/ui/kit';
import { ExplainTouchpad } from '../../core/ui/tip/ExplainTouchpad';
import { PropsCardItem } from '../../core/ui/widget/PropsCardItem';
import {
  type Children,
  Component,
  frame,
  type Handlers,
  Label,
  Layout,
  link,
  type Node,
  type NodeProps,
  part,
  Sprite,
} from '../../engine';
import { earnSigns } from '../../rewards/earn/earnSigns';

/** The sheets that the pieces of this file need. */
export const POSTER_SHEETS = ['posters', 'numbers'];

/** The middle of the room beside the poster, on a panel of medium size. */
export const BESIDE = 176;

/** Rises and sinks a little, as on water. */
class Floating extends Component {
  #time = 0;

  override update(dt: number): void {
    this.#time += dt;
    this.node.y = 6 * Math.sin(this.#time * 2.2);
  }
}

interface PosterProps extends NodeProps {
  theme: 'red' | 'jade' | 'blue' | 'plum';
  /** The name of a frame, 320 units wide and high. */
  picture: string;
  /** At its foot. */
  motto?: string;
  backRef?: (sprite: Sprite) => void;
  pictureRef?: (node: Node) => void;
  children?: Children;
}

/** The picture of an offer before a lit backdrop; it fills the left side of a panel of medium size. */
export function Poster({ theme, picture, motto, backRef, pictureRef, children, ...node }: PosterProps): Node {
  return (
    <Sprite name="Poster" frame={frame(`poster/${theme}`)} x={-226} y={-14} {...node} ref={backRef}>
      <node y={24} nodeRef={pictureRef}>
        <Sprite frame={frame(picture)} scale={0.94} use={[new Floating()]} />
      </node>
      {motto !== undefined && (
        <Label {...type.caption} fontSize={28} y={-168} width={250} fit="shrink" string={motto} />
      )}
      {children}
    </Sprite>
  );
}

/** Beans in large golden digits. */
export function BeanSum({
  size = 92,
  font = 'win',
  labelRef,
  ...node
}: NodeProps & { size?: number; font?: string; labelRef: (label: Label) => void }): Node {
  return (
    <Layout spacing={4} {...node}>
      <Sprite frame={frame('jd')} width={size} height={size} />
      <Digits font={font} size={size} ref={labelRef} />
    </Layout>
  );
}

/** A main button with a sign before its text, which tells how the reward is earned. */
export function EarnButton({
  markRef,
  width = 330,
  height = 104,
  ...button
}: NodeProps & {
  text?: string;
  onPress: Handlers;
  markRef?: (sprite: Sprite) => void;
  labelRef?: (label: Label) => void;
  children?: Children;
}): Node {
  return (
    <MainButton {...button} width={width} height={height}>
      <Sprite frame={earnSigns()[0]} x={-width / 2 + 46} y={5} width={42} height={42} ref={markRef} />
      {button.children}
    </MainButton>
  );
}

/** Four places for the prop cards that come with an offer; those that are hidden leave no gap. */
export const cardSlots = (slots: PropsCardItem[], node: NodeProps): Node => (
  <Layout name="Cards" direction="grid" columns={2} spacing={6} {...node}>
    {[0, 1, 2, 3].map(() =>
      part(PropsCardItem, (slot) => {
        slots.push(slot);
        slot.explain = new ExplainTouchpad();
        return (
          <Surface look="card" width={220} height={64} use={[slot.explain]}>
            <Sprite x={-76} width={50} height={50} ref={link(slot, 'propsIcon')} />
            <Label
              {...type.body}
              fontSize={22}
              x={28}
              width={146}
              fit="shrink"
              align="left"
              ref={link(slot, 'countLabel')}
            />
          </Surface>
        );
      }),
    )}
  </Layout>
);
