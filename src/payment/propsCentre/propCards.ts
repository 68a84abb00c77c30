import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { LogUtil } from '../../core/log/LogUtil';
import type { Label } from '../../engine';
import type { UserCmd } from '../../net/messages';

/** The cards that are sold, in the order of their tabs. */
export const propCards: readonly number[] = [
  PropCodeEnum.CRIT_CARD,
  PropCodeEnum.SHIELD_CARD,
  PropCodeEnum.REVIVE_CARD,
  PropCodeEnum.CHAO_JI_JIA_BEI_KA,
];

/** Where a purchase of each card counts as started. */
export const entryPoints: Record<number, PayRechargeTypeEnum> = {
  [PropCodeEnum.CRIT_CARD]: PayRechargeTypeEnum.CIRT_CARD,
  [PropCodeEnum.SHIELD_CARD]: PayRechargeTypeEnum.SHIELD_CARD,
  [PropCodeEnum.REVIVE_CARD]: PayRechargeTypeEnum.REVIVE_CARD,
  [PropCodeEnum.CHAO_JI_JIA_BEI_KA]: PayRechargeTypeEnum.CHAO_JI_JIA_BEI_KA,
};

/** "暴击卡x3" */
export function showCards(label: Label, { code, count }: UserCmd.Props): void {
  const config = appContext.configHelper.getPropConfigData(code);
  if (config) label.string = `${config.name}x${count}`;
  else LogUtil.error('缺少道具配置', code);
}
