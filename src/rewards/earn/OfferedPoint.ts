import type { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import type { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import type { Sprite, SpriteFrame } from '../../engine';
import { BonusCmd } from '../../net/messages';
import type { OnEarned } from './ShareAdHelper';

/** The reward point of a dialog that hears of it in an answer of its own, and sends its own claim. */
export class OfferedPoint {
  /** How this player earns it, which may differ from what the server has said. */
  type: number = BonusGetTypeEnum.FREE;

  constructor(readonly code: BonusCode) {}

  get info(): BonusCmd.BonusInfo | null {
    return appContext.bonusInfoHelper.bonusInfoByCode(this.code);
  }

  register(fields: Partial<BonusCmd.BonusInfo> | undefined): void {
    if (fields)
      appContext.bonusInfoHelper.addBonusInfo(BonusCmd.BonusInfo.create({ ...fields, code: this.code }));
    this.type = this.info?.type ?? this.type;
  }

  earn(onEarned: OnEarned): void {
    appContext.shareAdHelper.acquire(this.info, onEarned);
  }

  tellHost(operation: IncentiveOperateEnum): void {
    appContext.bonusInfoHelper.uploadTecentEvent(this.code, this.type, operation);
  }
}

export type VideoAndShare = Array<SpriteFrame | null>;

/** Shows the picture of a video or that of a share. What is earned in another way keeps the one it has. */
export function showHowEarned(sprite: Sprite, [video, share]: VideoAndShare, type: number): void {
  if (type === BonusGetTypeEnum.VEDIO_AD) sprite.frame = video;
  else if (type === BonusGetTypeEnum.SHARE) sprite.frame = share;
}
