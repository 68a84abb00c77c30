import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import type { UserCmd } from '../../net/messages';

/** One entry for each kind of prop, in the order in which they first come. */
export function mergeProps(
  props: ReadonlyArray<UserCmd.Props | null>,
  { showsVip = appContext.configHelper.getVipSwitch() } = {},
): UserCmd.Props[] {
  const merged = new Map<number, UserCmd.Props>();
  for (const prop of props) {
    if (!prop || (prop.code === PropCodeEnum.VIP && !showsVip)) continue;
    const known = merged.get(prop.code);
    if (known) known.count += prop.count;
    else merged.set(prop.code, { ...prop });
  }
  return [...merged.values()];
}
