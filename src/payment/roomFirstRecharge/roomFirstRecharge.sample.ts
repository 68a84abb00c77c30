/*
 * Opens the two first-recharge dialogs with sample offers, each built at the moment of opening
 * from the same small helpers.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { host } from '../../engine';
import { beans } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { RechargeCmd, type UserCmd } from '../../net/messages';

const { CRIT_CARD, SHIELD_CARD, REVIVE_CARD, CHAO_JI_JIA_BEI_KA } = PropCodeEnum;
const cards = (count: number) =>
  [CRIT_CARD, SHIELD_CARD, REVIVE_CARD, CHAO_JI_JIA_BEI_KA].map((code) => ({ code, count }));

const gift = (goods: Array<Partial<UserCmd.Props>>, extra: typeof goods) =>
  RechargeCmd.Recharge.create({ price: 600, originalPriceTag: '¥30', goods, extra });
/**
 * A function, so each opening counts its 18,000,000 ms (five hours) from the current host time.
 */
const tonight = () => host.now() + 5 * 3_600_000;

export default {
  // Beans are the goods here and one of each card the extra; the props sample swaps these roles.
  FirstRechargeBransDialog: () =>
    open(UIEnum.FIRST_RECHARGE_BEANS_DIALOG, [gift([beans(1_800_000)], cards(1)), tonight()]),
  FirstRechargePropsDialog: () =>
    open(UIEnum.FIRST_RECHARGE_PROPS_DIALOG, [gift(cards(3), [beans(600_000)]), tonight()]),
} satisfies Samples;
