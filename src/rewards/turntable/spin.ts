import { type Node, tween } from '../../engine';
import type { HallCmd, UserCmd } from '../../net/messages';

export const FIELDS = 8;
/** Degrees. */
export const FIELD = 360 / FIELDS;
/** Seconds for which the wheel rests and shows the prize before anything covers it. */
const SHOWN = 0.8;

/** The place of a prize on the wheel: of two equal ones the later, and 0 for one that is not on it. */
export function orderOf(won: UserCmd.Props, prizes: readonly HallCmd.LuckyTurntableAward[]): number {
  const matches = prizes.filter(({ props }) => props?.code === won.code && props.count === won.count);
  return matches.at(-1)?.order ?? 0;
}

/** Four turns clockwise at full speed; then the wheel swings a little past the field and settles on it. */
export function spin(wheel: Node, order: number, onSeen: () => void): void {
  tween(wheel)
    .set({ angle: 0 })
    .by(1.5, { angle: -4 * 360 })
    .by(1, { angle: FIELD * order - 360 }, { easing: 'backOut' })
    .delay(SHOWN)
    .call(onSeen)
    .start();
}
