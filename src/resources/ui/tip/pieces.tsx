/*
 * Shared building blocks for dialogs: buttons, backdrop, panel and row. Each spreads the caller's
 * node props after its own defaults, so size and place can be overridden, while props written
 * after the spread stay fixed.
 */
import { colours } from '../../../core/ui/kit/colours';
import { ButtonClickAudio } from '../../../core/ui/widget/ButtonClickAudio';
import {
  attach,
  Button,
  type Children,
  frame,
  type Handler,
  Label,
  Layout,
  type Node,
  type NodeProps,
  on,
  Sprite,
  TouchArea,
  Widget,
  whiteFrame,
} from '../../../engine';

interface ButtonProps extends NodeProps {
  text: string;
  onPress: Handler;
  look?: 'main' | 'second';
}

export function TextButton({ text, onPress, look = 'main', ...node }: ButtonProps): Node {
  const audio = new ButtonClickAudio();
  // The caller's handler comes first in the list, then the click sound. `onPress` and `use` follow
  // the spread, so a `use` from the caller is replaced and the sound's component stays attached.
  return (
    <Button width={200} height={84} {...node} onPress={[onPress, on(audio, 'playAudio')]} use={[audio]}>
      <Sprite frame={frame(`button/${look}`)} width={200} height={84} />
      <Label string={text} y={4} fontSize={32} color={colours.cream} />
    </Button>
  );
}

export function CloseButton({ onPress, ...node }: NodeProps & { onPress: Handler }): Node {
  const audio = new ButtonClickAudio();
  return (
    <Button width={72} height={72} {...node} onPress={[onPress, on(audio, 'playAudio')]} use={[audio]}>
      <Sprite frame={frame('button/close')} />
    </Button>
  );
}

export function Shade(node: NodeProps): Node {
  // Frame and colour can be overridden, but not `use`: the zero margins stretch the shade over its
  // parent.
  return (
    <Sprite
      frame={whiteFrame}
      color="#120a08b8"
      {...node}
      use={[attach(Widget, { top: 0, bottom: 0, left: 0, right: 0 }), new TouchArea()]}
    />
  );
}

export function Panel({ children, ...node }: NodeProps & { children?: Children }): Node {
  return (
    <Sprite frame={frame('panel/small')} width={620} height={400} {...node}>
      {children}
    </Sprite>
  );
}

export function Row({ children, ...node }: NodeProps & { children?: Children }): Node {
  return (
    <Layout spacing={40} {...node}>
      {children}
    </Layout>
  );
}
