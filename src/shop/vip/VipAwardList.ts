/*
 * Turns one level's configuration into rows, one for each privilege, and hands them to the
 * inherited list to draw. The pictures are set from outside before anything is bound, and a kind
 * without a picture gets null. A null config leaves the old rows in place, so the caller has to
 * hide the list itself.
 */
import { BaseItemList } from '../../core/ui/list/BaseItemList';
import type { SpriteFrame } from '../../engine';
import type { GameCmd } from '../../net/messages';
import type { VipAwardData } from './VipAward';
import { VipAwardCodeEnum } from './VipAwardCodeEnum';

const amount = (text: string): string => `<color=#e97933>${text}</color>`;

/** The privileges of a level. */
export class VipAwardList extends BaseItemList<VipAwardData> {
  pictures: Partial<Record<VipAwardCodeEnum, SpriteFrame | null>> = {};

  bindData(config: GameCmd.VipConfigData | null): void {
    if (!config) return;
    const row = (kind: VipAwardCodeEnum, text: string): VipAwardData => ({
      curVipLevel: config.level,
      spriteFrame: this.pictures[kind] ?? null,
      text,
    });
    const { CHECK_AWARD, RELIEF, DAILY_GIFT, TE_QUAN_GIFT, HU_ADD, DECORATION } = VipAwardCodeEnum;
    // 0.07 × 100 is 7.000000000000001.
    const percent = Number((config.winAddition * 100).toFixed(4));
    // A kind that the level lacks leaves `false`, which the filter below drops, so the order here
    // is the order of the cells. Decoration rows have no text yet, since `VipAward` fills in name
    // and picture from the code.
    const rows = [
      config.checkinAddition !== 0 && row(CHECK_AWARD, `签到奖励${amount('翻\n倍')}`),
      config.charityAddition !== 0 && row(RELIEF, `救济金${amount('翻倍')}`),
      config.dailyAwards.length > 0 && row(DAILY_GIFT, '每日礼包'),
      config.levelAwards.length > 0 && row(TE_QUAN_GIFT, '特权礼包'),
      config.winAddition !== 0 && row(HU_ADD, `所有玩法\n胡牌加成${amount(`${percent}%`)}`),
      ...config.decorations.map((decorations) => ({ ...row(DECORATION, ''), decorations })),
    ];
    this.clear();
    this.refreshList(rows.filter((shown) => shown !== false));
  }
}
