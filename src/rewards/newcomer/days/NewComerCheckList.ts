import { ListenerEnum } from '../../../core/enums/ListenerEnum';
import { Component, type Effect, type Node } from '../../../engine';
import { fillCells } from '../../claim/fillCells';
import { type Day, isClaimed, isDue, isLater } from './day';
import type { NewComerCheckItem } from './NewComerCheckItem';

/** Seconds that the marks wait, so that a claimed day is celebrated before they point at the next. */
const MARK_DELAY = 1;

/** The row of days. Marks and effects have the same parent as the days, and are moved to where one stands. */
export class NewComerCheckList extends Component {
  items: NewComerCheckItem[] = [];
  /** On the day that comes next. */
  light!: Node;
  tomorrowNode!: Node;
  gainAnim!: Effect;
  tomorrowAnim!: Effect;

  #shown: Day[] | null = null;

  /** Sorts the list that it is given. */
  bindData(days: Day[], isMultiplied: boolean, nonceCode: string): void {
    days.sort((a, b) => a.dayNo - b.dayNo);
    fillCells(this.items, days, (item, day) => item.bindData(day, isMultiplied, nonceCode));
    const before = this.#shown;
    this.#shown = days.map((day) => ({ ...day }));
    if (!before) this.gainAnim.node.active = this.tomorrowAnim.node.active = false;

    let next: NewComerCheckItem | undefined;
    this.items.forEach((item, i) => {
      if (isDue(before?.[i]) && isClaimed(days[i])) this.#celebrate(item, i + 1 < this.items.length);
      if (isDue(days[i])) next = item;
      else if (isClaimed(days[i])) next = this.items[i + 1] ?? next;
    });
    this.#mark(next, days);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  #mark(next: NewComerCheckItem | undefined, days: Day[]): void {
    const { light, tomorrowNode } = this;
    this.unscheduleAll();
    light.active = tomorrowNode.active = false;
    light.x = tomorrowNode.x = next?.node.x ?? 0;
    const hasDue = days.some(isDue);
    const hasLater = days.some(isLater);
    this.scheduleOnce(() => {
      light.active = hasDue || hasLater;
      tomorrowNode.active = !hasDue && hasLater;
    }, MARK_DELAY);
  }

  #celebrate(item: NewComerCheckItem, hasTomorrow: boolean): void {
    item.startGainAnim();
    playOnce(this.gainAnim, item.node.x, () => {
      item.endGainAnim();
      appContext.listenerMgr.trigger(ListenerEnum.RECEIVE_NEW_COMER_CHECK_IN);
    });
    if (hasTomorrow) playOnce(this.tomorrowAnim, item.node.x);
  }
}

function playOnce(effect: Effect, x: number, then?: () => void): void {
  effect.node.x = x;
  effect.node.active = true;
  effect.onComplete(() => {
    effect.node.active = false;
    then?.();
  });
  effect.play(0, 'animation');
}
