import { QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Effect } from '../../engine';
import { type FirstGift, FirstRechargeDialog } from './FirstRechargeDialog';

/** Many cards, and some beans on top. */
export class FirstRechargePropsDialog extends FirstRechargeDialog {
  protected readonly view = UIEnum.FIRST_RECHARGE_PROPS_DIALOG;
  protected readonly gift: FirstGift = {
    beans: 'extra',
    cards: 'goods',
    purchase: PayRechargeTypeEnum.FIRST_RECHARGE_PROPS,
    kind: QuibRechargeGiftEnum.FIRST_RECHARGE_PROP,
    events: '首充道具礼包',
    rounds: 'first_recharge_prop',
  };

  /** Two lights over the picture that take turns. */
  effects: Effect[] = [];

  override onShow(): void {
    const [first, second] = this.effects;
    if (first && second) takeTurns(first, second);
  }
}

function takeTurns(now: Effect, next: Effect): void {
  next.node.active = false;
  now.node.active = true;
  now.onComplete(() => takeTurns(next, now));
  now.play(0, 'animation');
}

declare global {
  interface Views {
    FirstRechargePropsDialog: FirstRechargePropsDialog;
  }
}
