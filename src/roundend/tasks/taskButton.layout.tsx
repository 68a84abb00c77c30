import { IconButton, RedDot } from '../../core/ui/kit';
import { link, type Node, type NodeProps, on, part } from '../../engine';
import { RoundTaskButton } from '../../table/ui/menu/RoundTaskButton';

/** The way to the round tasks from a settlement, with the rounds played below it. */
export const taskButton = (node: NodeProps): Node =>
  part(RoundTaskButton, (task) => (
    <IconButton
      name="RoundTask"
      icon="hall/round-task"
      text=""
      {...node}
      onPress={on(task, 'clickTask')}
      labelRef={link(task, 'progress')}
    >
      <RedDot x={34} y={34} active={false} nodeRef={link(task, 'avaliableNode')} />
    </IconButton>
  ));
