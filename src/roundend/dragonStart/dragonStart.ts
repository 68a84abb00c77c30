import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { DataEnum } from '../../core/enums/DataEnum';
import { LocalStorageEnum } from '../../core/enums/LocalStorageEnum';
import { MagicCardStatusEnum } from '../../core/enums/MagicCardStatusEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { DateUtil } from '../../core/util/DateUtil';
/** What both ways to a round with a red dragon in hand share: the one before a round, and the one after giving up. */
import type { Label, Node } from '../../engine';
import { type RoomCmd, UnreceivedCmd } from '../../net/messages';
import { stored } from '../../net/store';

/** The places in the lists of signs on the button. */
export const DragonSign = { FREE: 0, SHARE: 1, VIDEO: 2 } as const;

export const signOfEarning = (acqType: number): number =>
  acqType === BonusGetTypeEnum.VEDIO_AD ? DragonSign.VIDEO : DragonSign.SHARE;

/** Shows how long a card lasts; nothing hides the badge. */
export function showBadge(badge: Node, label: Label, text: string | null): void {
  badge.active = text !== null;
  if (text !== null) label.string = text;
}

/** How long the magic card lasts; null for those who have none. */
export function magicCardDays(card: RoomCmd.MagicCardInfo | null, forEver: string): string | null {
  if (card?.status === MagicCardStatusEnum.BUY_PERMANENT) return forEver;
  if (card?.status !== MagicCardStatusEnum.BUY_LIMIT) return null;
  return `剩余${DateUtil.getLeftDaysFromNow(card.expireTime)}天`;
}

/** The free starts of the month card; null without one, and beside a magic card, which makes them needless. */
export function monthCardStarts(
  info: RoomCmd.GetStartWithLaiZiInfoResult,
): { left: number; text: string } | null {
  const { magicCardInfo, monthCardFreeLaiZiLeftCount: left, monthCardFreeLaiZiTotalCount: total } = info;
  const hasMonthCard = stored<{ hasMonthCard: boolean }>(DataEnum.MONTH_CARD_DATA)?.hasMonthCard;
  return hasMonthCard && total && !magicCardInfo?.status ? { left, text: `${left}/${total}` } : null;
}

/** Whoever often watches a video for it is offered the magic card. */
export function countEarnedStart(): void {
  const { sdk } = appContext;
  const key = LocalStorageEnum.USE_VIDEO_HONG_ZHONG_START_COUNT;
  sdk.setStorageSync(key, (Number(sdk.getStorageSync(key)) || 0) + 1);
}

/** Some players are shown the card that they have earned before it is played. */
export function showEarnedCard(goOn: () => void): void {
  if (!appContext.configHelper.getHzCardShowPropsSwitch()) {
    goOn();
    return;
  }
  const props = [{ code: PropCodeEnum.LAI_ZI_FU_CARD_XIN_SHOU, count: 1 }];
  const card = UnreceivedCmd.UnreceivedProps.create({ props });
  appContext.uiMgr.showUI(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, (dialog) =>
    dialog.bindHzCardProps(card, goOn, true),
  );
}

/** `report` is left out while a store reviews the game, where nothing is sold. */
export function offerMagicCard(card: RoomCmd.MagicCardInfo | null, report: () => void): void {
  const { configHelper, uiMgr } = appContext;
  if (configHelper.getGiftCheck()) {
    uiMgr.showToast('暂未开启');
    return;
  }
  report();
  if (card) open(UIEnum.MAGIC_CARD_DIALOG, [card]);
  else uiMgr.showToast('缺少神卡信息！');
}
