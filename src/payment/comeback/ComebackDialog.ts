/*
 * Presents the comeback offers and reports what becomes of them. bindData keeps the first offer's
 * recharge and percent on the dialog, because the helpers in comebackReports read both from the
 * object they are given, and then passes each item its own offer. Buying is left to ComebackItem,
 * which calls closeDialog here once it is paid.
 */
import { QuibEventEnum, QuibGiftTypeEnum, QuibRechargeGiftEnum } from '../../core/analytics/QuibEventEnum';
import { UserBehaviorTypeEnum } from '../../core/analytics/UserBehaviorTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import { type Node, tween } from '../../engine';
import type { BonusCmd, RechargeCmd } from '../../net/messages';
import { yuanOf } from '../offers/yuanOf';
import type { ComebackItem } from './ComebackItem';
import { detailOf, reportComeback, reportComebackStep } from './comebackReports';

/** Packs of beans that are worth several times their price, for a player who has had bad luck. */
export class ComebackDialog extends ClosingDialog {
  protected readonly view = UIEnum.COMEBACK_DIALOG;

  // Linked by the prefab.
  itemList: ComebackItem[] = [];
  /** Holds the button of the first offer. */
  buyButton!: Node;

  // Of the first offer.
  recharge: RechargeCmd.Recharge | null = null;
  /**
   * The plain multiple, not yet a percentage: 2 stands for 200%.
   */
  percent = 0;

  override onEnable(): void {
    // Counts the display without a recharge code; bindData counts it again with the code of the
    // first offer.
    appContext.statisticsMgr.addQuibEvent(
      `${QuibGiftTypeEnum.COME_BACK_DIALOG}_${QuibEventEnum.RECHARGE_DISPLAY}`,
    );
    // One beat takes 0.6 seconds, down to 80% and back, and repeats without end.
    tween(this.buyButton)
      .to(0.3, { scale: { x: 0.8, y: 0.8 } })
      .to(0.3, { scale: { x: 1, y: 1 } })
      .forever()
      .start();
  }

  override onDisable(): void {
    reportComeback(this, UserBehaviorTypeEnum.HIDE);
  }

  bindData(_directMoney: number, offers: readonly BonusCmd.ComeBackGiftInfo[] | null | undefined): void {
    // The first offer decides: if it has no recharge, later offers are not looked at and the
    // fields keep their values.
    const recharge = offers?.[0]?.recharge;
    if (!offers || !recharge) {
      LogUtil.log('no comeback offers');
      return;
    }
    // Both fields must be set before the reports below, which read them through this.
    this.recharge = recharge;
    this.percent = offers[0].multi;
    const { statisticsMgr } = appContext;
    const { COMEBACK, DISPLAY } = QuibRechargeGiftEnum;
    statisticsMgr.sendEvent('东山再起_显示成功', this.combackDetail);
    statisticsMgr.addQuibEvent(
      `${QuibGiftTypeEnum.COME_BACK_DIALOG}_${recharge.code}_${QuibEventEnum.RECHARGE_DISPLAY}`,
    );
    statisticsMgr.addRechargeGiftEventData(COMEBACK, DISPLAY, yuanOf(recharge));
    // With one item and three offers only the first is bound; an item without an offer is left as
    // it was.
    for (const [i, item] of this.itemList.entries()) if (offers[i]) item.bindData(offers[i]);
    reportComeback(this, UserBehaviorTypeEnum.SHOW);
    reportComebackStep(this, 'show');
  }

  get combackDetail(): { comback: string } {
    return detailOf(this);
  }

  clickClose(): void {
    appContext.statisticsMgr.sendEvent('东山再起_点击关闭', this.combackDetail);
    reportComebackStep(this, 'close');
    this.decline();
  }

  /** The offers pop up once for each time that the server makes them. */
  override closeDialog(): void {
    super.closeDialog();
    appContext.dataRep.clearContainer(DataEnum.PUSH_COME_BACK_GIFT_INFO);
  }
}

declare global {
  interface Views {
    ComebackDialog: ComebackDialog;
  }
}
