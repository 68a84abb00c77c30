import {
  type Align,
  attach,
  type Children,
  Component,
  frame,
  type Handlers,
  Label,
  type Node,
  type NodeProps,
  Sprite,
  stopTweens,
  TouchArea,
  tween,
  whiteFrame,
} from '../../../engine';
import { wholeScreen } from '../wholeScreen';
import { CloseButton } from './buttons';
import { type } from './type';

/** The visible size of each panel, without the shadow around it. */
export const panelSizes = {
  /** Questions. */
  small: { width: 620, height: 400 },
  /** Offers, rewards, single cards. */
  medium: { width: 880, height: 560 },
  /** Lists and tables. */
  large: { width: 1140, height: 650 },
} as const;

/** The picture of a panel reaches so far beyond its wood. */
const margin = 20;

/** Springs up when it comes onto the screen. */
export class PopIn extends Component {
  override onEnable(): void {
    stopTweens(this.node);
    tween(this.node)
      .set({ scale: { x: 0.82, y: 0.82 } })
      .to(0.24, { scale: { x: 1, y: 1 } }, { easing: 'backOut' })
      .start();
  }

  override onDisable(): void {
    stopTweens(this.node);
    this.node.scale = 1;
  }
}

interface PanelProps extends NodeProps {
  size?: keyof typeof panelSizes;
  /** On a ribbon at the upper edge. */
  title?: string;
  titleRef?: (label: Label) => void;
  /** Gives the panel a close button. */
  onClose?: Handlers;
  closeRef?: (button: Node) => void;
  children?: Children;
}

/**
 * Warm paper in a wooden frame. Its origin is the middle; the paper begins 20 units inside its size.
 *
 * `<Panel size="large" title="设置" onClose={on(view, 'clickClose')}>…</Panel>`
 */
export function Panel({
  size = 'medium',
  title,
  titleRef,
  onClose,
  closeRef,
  children,
  ...props
}: PanelProps): Node {
  const { width = panelSizes[size].width, height = panelSizes[size].height, ...node } = props;
  const look = height < 500 ? 'panel/small' : 'panel/large';
  return (
    <node {...node} width={width} height={height}>
      <Sprite frame={frame(look)} width={width + margin * 2} height={height + margin * 2} />
      {children}
      {title !== undefined && <Ribbon text={title} y={height / 2 - 4} labelRef={titleRef} />}
      {onClose && (
        <CloseButton
          name="CloseButton"
          x={width / 2 - 10}
          y={height / 2 - 10}
          onPress={onClose}
          nodeRef={closeRef}
        />
      )}
    </node>
  );
}

/**
 * A dialog: the dimmed screen, which keeps touches from what lies below, and a panel that springs up.
 *
 * `prefab(MailDialog, (view) => <Dialog title="邮件" size="large" onClose={on(view, 'onClickClose')}>…</Dialog>)`
 */
export function Dialog({
  name,
  onBackground,
  shadeRef,
  ...panel
}: PanelProps & {
  /** Called for a touch beside the panel. */
  onBackground?: Handlers;
  shadeRef?: (node: Node) => void;
}): Node {
  return (
    <node name={name}>
      <Shade onEnd={onBackground} nodeRef={shadeRef} />
      <Panel name="Content" {...panel} use={[...(panel.use ?? []), new PopIn()]} />
    </node>
  );
}

/** Dims the whole screen and keeps touches from what lies below. */
export function Shade({ onEnd = null, ...node }: NodeProps & { onEnd?: Handlers; color?: string }): Node {
  return (
    <Sprite
      name="Shade"
      frame={whiteFrame}
      color="#120a08b8"
      {...node}
      use={[wholeScreen(), attach(TouchArea, { onEnd })]}
    />
  );
}

/** A title between two swallowtails; it grows with its text. */
export function Ribbon({
  text,
  labelRef,
  ...node
}: NodeProps & { text: string; labelRef?: (label: Label) => void }): Node {
  const { width = Math.max(300, 170 + [...text].length * 44) } = node;
  return (
    <Sprite name="Title" frame={frame('panel/ribbon')} {...node} width={width}>
      <Label {...type.title} string={text} y={5} ref={labelRef} />
    </Sprite>
  );
}

const surfaces = {
  /** A light card on paper. */
  card: 'panel/card',
  chosen: 'panel/card-chosen',
  jade: 'panel/card-jade',
  dark: 'panel/card-dark',
  /** Sunk into the paper, below lists. */
  inset: 'panel/inset',
  /** Dark glass over the table. */
  glass: 'panel/glass',
  row: 'panel/row',
  /** The player's own row of a list. */
  own: 'panel/row-own',
  /** The head of a table. */
  head: 'panel/row-head',
  input: 'panel/input',
  /** A small wooden sign. */
  plaque: 'panel/plaque',
} as const;

/** Something to lay other things on: `<Surface look="row" width={900} height={80}>…</Surface>` */
export function Surface({
  look = 'card',
  children,
  ref,
  ...node
}: NodeProps & { look?: keyof typeof surfaces; ref?: (sprite: Sprite) => void; children?: Children }): Node {
  return (
    <Sprite frame={frame(surfaces[look])} {...node} ref={ref}>
      {children}
    </Sprite>
  );
}

/** A thin golden line that fades to both sides. */
export const Line = (node: NodeProps): Node => (
  <Sprite frame={frame('panel/line')} width={600} height={4} {...node} />
);

/** Text on paper that breaks at its width. */
export function Paragraph({
  text,
  align = 'left',
  ref,
  ...node
}: NodeProps & { text: string; align?: Align; ref?: (label: Label) => void }): Node {
  return <Label {...type.body} string={text} fit="wrap" align={align} {...node} ref={ref} />;
}
