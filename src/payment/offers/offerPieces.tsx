import { fonts, Surface, type } from '../../core/ui/kit';
import { type Children, frame, Label, link, type Node, type NodeProps, Sprite } from '../../engine';

/** Says how much VIP experience comes with an offer; `showVipExperience` fills and shows it. */
export function vipLine(
  owner: { vipExpNode: Node; vipExpLabel: Label },
  node: NodeProps & { color?: string } = {},
): Node {
  return (
    <Label
      {...type.note}
      color="#b4560a"
      active={false}
      {...node}
      ref={link(owner, 'vipExpLabel')}
      nodeRef={link(owner, 'vipExpNode')}
    />
  );
}

// The pieces below need the sheet "wares".

export type Lacquer = 'blue' | 'red' | 'purple' | 'jade';

interface Showcase extends NodeProps {
  colour: Lacquer;
  width: number;
  height: number;
  children?: Children;
}

/** The look of words on lacquer. */
export const onLacquer = {
  ...type.caption,
  fontSize: 32,
  outline: { color: '#2a130c', width: 2.5 },
} as const;

/** A lacquered box with light in its middle, for goods to stand in. */
export function Showcase({ colour, children, ...node }: Showcase): Node {
  const light = Math.min(node.width, node.height);
  return (
    <Sprite frame={frame(`ware/${colour}`)} {...node}>
      <Sprite frame={frame('ware/light')} width={light} height={light} />
      {children}
    </Sprite>
  );
}

/** A card with a showcase above and `foot` units of paper below it. Children count from the middle of the card. */
export function WareCard({ colour, foot, children, ...node }: Showcase & { foot: number }): Node {
  return (
    <Surface look="card" {...node}>
      <Showcase colour={colour} y={foot / 2 - 4} width={node.width - 18} height={node.height - foot - 8} />
      {children}
    </Surface>
  );
}

/** A red seal for what makes an offer special. */
export const Burst = (node: NodeProps): Node => <Sprite frame={frame('ware/burst')} angle={-10} {...node} />;

/** The look of words on the seal, and of a price on the main button. */
export const onBurst = { fontFamily: fonts.title, fontSize: 24, color: '#fff6dc' } as const;
export const onButton = {
  fontFamily: fonts.title,
  fontSize: 34,
  color: '#fffdf4',
  outline: { color: '#9a4208', width: 2.4 },
} as const;

/** A price that no longer holds, struck through. */
export function FormerPrice({ ref, ...node }: NodeProps & { ref: (label: Label) => void }): Node {
  return (
    <Label {...type.note} fontSize={23} {...node} ref={ref}>
      <Sprite frame={frame('white')} color="#c4221ab0" width={124} height={2} angle={4} />
    </Label>
  );
}
