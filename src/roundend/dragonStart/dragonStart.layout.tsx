import { CountBadge, IconButton, type } from '../../core/ui/kit';
import {
  attach,
  frame,
  type Handlers,
  Label,
  link,
  type Node,
  type NodeProps,
  type SpriteFrame,
} from '../../engine';
import { earnSigns } from '../../rewards/earn/earnSigns';
import { ChoiceTime } from './ChoiceTime';

/** For the button of the red dragon: free, for a share, for a video. */
export const dragonSigns = (): Array<SpriteFrame | null> => [frame('hzfk'), ...earnSigns().reverse()];

/** The way to the magic card, with which every round begins with a dragon. */
export const magicCardButton = (button: NodeProps & { onPress: Handlers }): Node => (
  <IconButton icon="sk" text="开局神卡" {...button} />
);

/** On the button of the red dragon: the days or the starts that a card has left. */
export const cardBadge = (labelRef: (label: Label) => void, node: NodeProps): Node => (
  <CountBadge name="CardLeft" active={false} labelRef={labelRef} {...node} />
);

export function choiceTime(place: NodeProps): Node {
  const time = attach(ChoiceTime);
  return <Label {...type.note} fontSize={22} ref={link(time, 'label')} use={[time]} {...place} />;
}
