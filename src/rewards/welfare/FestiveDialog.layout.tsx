/*
 * Draws the festive frame that activities put their content in: a shade, then a panel that pops in
 * with lanterns, the caller's children, a ribbon and a close button.
 */
import { CloseButton, PopIn, Ribbon, Shade } from '../../core/ui/kit';
import { type Children, frame, type Handlers, type Node, Sprite } from '../../engine';

export interface Frame {
  name: string;
  title: string;
  width: number;
  height: number;
  onClose: Handlers;
  children?: Children;
}

/** As the kit's `Dialog`, but of red silk between two lanterns. */
export function FestiveDialog({ name, title, width, height, onClose, children }: Frame): Node {
  // The upper edge, measured from the centre. A height of 600 gives 300, with the lanterns at 340
  // and the ribbon at 296.
  const top = height / 2;
  return (
    <node name={name}>
      <Shade />
      <node name="Content" use={[new PopIn()]}>
        <Sprite frame={frame('festive/silk')} width={width + 40} height={height + 40} />
        {[-1, 1].map((side) => (
          <Sprite frame={frame('festive/lantern')} x={side * 250} y={top + 40} scale={0.62} />
        ))}
        {children}
        <Ribbon text={title} y={top - 4} />
        <CloseButton name="CloseButton" x={width / 2 - 10} y={top - 10} onPress={onClose} />
      </node>
    </node>
  );
}
