/*
 * Shows what a month card brings and leads on to the dialog that sells the cards. The privileges
 * are not passed in: `update` looks for newly arrived ones and rewrites the discount and the rows.
 * In this way the dialog also follows the answer to the request that `MonthCardBuyItem` sends
 * after a purchase. `clickBuy` fetches the offers separately.
 */
import { News } from '../../core/data/News';
import { DataEnum } from '../../core/enums/DataEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { BaseUI } from '../../core/ui/BaseUI';
import { open } from '../../core/ui/views';
import type { Label, Node } from '../../engine';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';
import { yuanOf } from '../offers/yuanOf';

type Privileges = HallCmd.GetMonthCardPrivilegeInfoResult;

/** What a month card brings. Whoever opens it has asked for that before. */
export class MonthCardDialog extends BaseUI {
  // Linked by the prefab.
  discountNode!: Node;
  discountLabel!: Label;
  /** Both as `linesOf`. */
  descriptionRows: Node[] = [];
  descriptionLabels: Label[] = [];

  /** The time of the privileges that show. */
  timestamp = 0;
  /**
   * Field initialisers run from top to bottom, so `timestamp` already has its 0 when `keptIn` is
   * given that field by name.
   */
  readonly #privileges: News<Privileges> = new News<Privileges>(
    DataEnum.GET_MONTH_CARD_PRIVILEGE_INFO_RESULT,
  ).keptIn(this, 'timestamp');

  override onShow(): void {
    appContext.statisticsMgr.sendEvent('月卡界面_显示成功');
  }

  override update(): void {
    // False when nothing new has arrived; the labels then keep their text and aren't written
    // again.
    const privileges = this.#privileges.arrived() && this.#privileges.value;
    if (!privileges) return;
    const card = privileges.discountMonthCards;
    // The plaque shows only for a card with a discount. A price of 600 fen for 7 days reads
    // `限时折扣:6元/7天`.
    this.discountNode.active = card?.hasDiscount ?? false;
    if (card) this.discountLabel.string = `限时折扣:${yuanOf(card.recharge)}元/${card.day}天`;
    linesOf(privileges).forEach((line, i) => {
      this.descriptionLabels[i].string = line;
      this.descriptionRows[i].active = line !== '';
    });
  }

  clickBuy(): void {
    appContext.statisticsMgr.sendEvent('月卡界面_点击我买');
    // The buy dialog opens with the answer, not with the click, so it has its offers from the
    // start.
    ask<HallCmd.GetMonthCardInfoResult>(
      appContext.cmdBuilder.createGetMonthCardInfo(),
      DataEnum.GET_MONTH_CARD_INFO_RESULT,
      (offers) => open(UIEnum.MONTH_CARD_BUY_DIALOG, [offers]),
    );
  }

  clickClose(): void {
    appContext.statisticsMgr.sendEvent('月卡界面_点击关闭');
    this.runCloseCallback();
    appContext.uiMgr.hideUI(UIEnum.MONTH_CARD_DIALOG);
  }
}

/**
 * Returns eight texts in the order of `pictures` in the layout. A figure of 0 gives an empty text,
 * which keeps its place so that later texts stay beside their pictures; `update` hides that row. A
 * `turntable` of 3 gives `每日多送3次免费转盘`.
 */
function linesOf(card: Privileges): string[] {
  const line = (before: string, figure: number, after: string) =>
    figure ? `${before}${figure}${after}` : '';
  return [
    line('每日免费', card.dailyFreeRedDragonCount, '次红中、好牌开局'),
    '月卡尊贵专属头像框',
    '购买立得金豆',
    line('七日签到', card.checkinMultiple, '倍领取'),
    line('破产奖励、救济金', card.bankruptMultiple, '倍领取'),
    line('每日多送', card.turntable, '次免费转盘'),
    line('每次胡牌赢豆最高多得', card.roundAddition, '倍'),
    '免费使用所有饰品、牌背',
  ];
}

declare global {
  interface Views {
    MonthCardDialog: MonthCardDialog;
  }
}
