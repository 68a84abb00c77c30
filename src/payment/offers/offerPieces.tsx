import { type } from '../../core/ui/kit';
import { Label, link, type Node, type NodeProps } from '../../engine';

/** Says how much VIP experience comes with an offer; `showVipExperience` fills and shows it. */
export function vipLine(owner: { vipExpNode: Node; vipExpLabel: Label }, node: NodeProps = {}): Node {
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
