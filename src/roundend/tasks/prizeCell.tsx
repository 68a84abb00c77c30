import type { Node, NodeProps } from '../../engine';
import { AwardItem } from '../../rewards/claim/AwardItem';
import { awardCell } from '../../rewards/claim/awardCell';

/** A prop on its card, as the reward dialog shows it, in the light. */
export function prizeCell(itemRef: (item: AwardItem) => void, node: NodeProps): Node {
  const cell = awardCell.build();
  const item = cell.getComponent(AwardItem);
  if (item) itemRef(item);
  return <node {...node}>{cell}</node>;
}
