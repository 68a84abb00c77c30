import { Surface, type } from '../../core/ui/kit';
import { frame, Label, type Node, type NodeProps, Sprite } from '../../engine';

/** Of every list of the season: a row with the gap below it, and what shows of it. */
export const ROW = { width: 900, height: 84 };
export const ROW_FACE = { width: ROW.width - 8, height: ROW.height - 6 };
export const EMBLEM = { width: 76, height: 76 };

/** The headings, each at the middle of its column. */
export const headings = (y: number, columns: Record<string, number>): Node => (
  <Surface look="head" y={y} width={ROW_FACE.width} height={46}>
    {Object.entries(columns).map(([text, x]) => (
      <Label {...type.light} x={x} string={text} />
    ))}
  </Surface>
);

interface BeansProps extends NodeProps {
  iconRef?: (icon: Sprite) => void;
  labelRef: (label: Label) => void;
}

export const Beans = ({ iconRef, labelRef, ...node }: BeansProps): Node => (
  <node name="Beans" {...node}>
    <Sprite frame={frame('bean')} x={-52} width={56} height={56} ref={iconRef} />
    <Label {...type.sum} fontSize={30} x={-16} anchorX={0} ref={labelRef} />
  </node>
);
