import type { Label, Node } from '../../engine';
import type { UserCmd } from '../../net/messages';
import { PropCodeEnum } from '../enums/PropCodeEnum';

/** Says how much VIP experience comes with a reward, where any does. */
export function showVipExperience(node: Node, label: Label, award: readonly UserCmd.Props[]): void {
  const experience = award
    .filter(({ code }) => code === PropCodeEnum.VIP)
    .reduce((sum, { count }) => sum + count, 0);
  node.active = experience > 0 && appContext.configHelper.getVipSwitch();
  label.string = `vip经验+${experience}`;
}
