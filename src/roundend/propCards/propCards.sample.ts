/*
 * Opens the three card dialogs, each with a made-up push of two packs for its own card.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';
import { GameCmd } from '../../net/messages';

/**
 * The pack with code 7 stands first, so bindData has to reorder them: code 3 with three cards
 * becomes the smaller offer, code 7 with ten the larger.
 */
const packs = (code: PropCodeEnum) =>
  GameCmd.PushPropStoreData.create({
    propStoreData: {
      propsType: code,
      recharge: [
        { code: 7, price: 1800, goods: [{ code, count: 10 }] },
        { code: 3, price: 600, goods: [{ code, count: 3 }] },
      ],
    },
  });

export default {
  SettlementCritCardDialog: () => open(UIEnum.SETTLEMENT_CRIT_CARD_DIALOG, [packs(PropCodeEnum.CRIT_CARD)]),
  SettlementShieldCardDialog: () =>
    open(UIEnum.SETTLEMENT_SHIELD_CARD_DIALOG, [packs(PropCodeEnum.SHIELD_CARD)]),
  SettlementReviveCardDialog: () =>
    open(UIEnum.SETTLEMENT_REVIVE_CARD_DIALOG, [packs(PropCodeEnum.REVIVE_CARD)]),
} satisfies Samples;
