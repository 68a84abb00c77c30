/*
 * Puts an engine EditBox on an input surface, so that all fields made here share one height, font
 * size and colour. The box is 24 narrower than its surface: a width of 640 leaves 616 to write in.
 */
import { colours, Surface } from '../core/ui/kit';
import { EditBox, type Node, type NodeProps } from '../engine';

interface FieldProps extends NodeProps {
  width: number;
  placeholder: string;
  maxLength: number;
  ref: (box: EditBox) => void;
}

const HEIGHT = 84;

/** A line to write into, sunk into the paper. */
export function FormField({ name, width, placeholder, maxLength, ref, ...node }: FieldProps): Node {
  // Position and other node properties go to the surface, but name and ref go to the box, so the
  // caller's link receives the EditBox. Width and height follow the spread and win over a height
  // passed in.
  return (
    <Surface look="input" {...node} width={width} height={HEIGHT}>
      <EditBox
        name={name}
        width={width - 24}
        height={HEIGHT}
        placeholder={placeholder}
        maxLength={maxLength}
        fontSize={30}
        color={colours.ink}
        ref={ref}
      />
    </Surface>
  );
}
