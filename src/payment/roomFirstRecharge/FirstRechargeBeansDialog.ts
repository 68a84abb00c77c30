import { QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { showVipExperience } from '../../core/ui/showVipExperience';
import type { Label, Node } from '../../engine';
import type { RechargeCmd } from '../../net/messages';
import { type FirstGift, FirstRechargeDialog } from './FirstRechargeDialog';

/** Many beans, and some cards on top. */
export class FirstRechargeBeansDialog extends FirstRechargeDialog {
  protected readonly view = UIEnum.FIRST_RECHARGE_BEANS_DIALOG;
  protected readonly gift: FirstGift = {
    beans: 'goods',
    cards: 'extra',
    purchase: PayRechargeTypeEnum.FIRST_RECHARGE_BEANS,
    kind: QuibRechargeGiftEnum.FIRST_RECHARGE_BEANS,
    events: '首充金豆礼包',
    rounds: 'first_recharge_jin_dou',
  };

  // Linked by the prefab.
  vipExpNode!: Node;
  vipExpLabel!: Label;

  override bindData(recharge: RechargeCmd.Recharge | null | undefined, expireTime: number): void {
    super.bindData(recharge, expireTime);
    showVipExperience(this.vipExpNode, this.vipExpLabel, recharge?.goods ?? []);
  }
}

declare global {
  interface Views {
    FirstRechargeBransDialog: FirstRechargeBeansDialog;
  }
}
