import type { UIEnum } from '../../core/enums/UIEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import type { IOrder } from '../pay/orders';

/** Shown in place of a new order while an older one is open: the player looks for its goods, or gives it up. */
export abstract class UnhandledOrder extends BaseUI {
  order: IOrder | null = null;
  rechargeCode = 0;

  protected abstract readonly view: UIEnum;
  /** The first part of the behaviours that are reported. */
  protected abstract readonly behaviour: string;
  protected isClosed = false;

  protected abstract lookForGoods(order: IOrder): void;
  protected abstract cancel(order: IOrder): void;

  bind(order: IOrder, rechargeCode: number): void {
    this.order = order;
    this.rechargeCode = rechargeCode;
  }

  override onShow(): void {
    this.#report('show');
  }

  /** A new panel closes all dialogs without asking them. */
  override onClose(): void {
    this.isClosed = true;
  }

  clickPayed(): void {
    this.#report('click_pay');
    if (this.order) this.lookForGoods(this.order);
    else LogUtil.log('null of un handler order');
  }

  clickCloseOrder(): void {
    this.#report('click_cancel');
    if (this.order) this.cancel(this.order);
    else LogUtil.log('null of un handler order');
  }

  closeDialog(): void {
    if (this.isClosed) return;
    this.isClosed = true;
    appContext.uiMgr.hideUI(this.view, this);
    this.#report('close');
  }

  #report(what: string): void {
    appContext.statisticsMgr.addQuibIndividualBehavior(`${this.behaviour}_${what}`);
  }
}
