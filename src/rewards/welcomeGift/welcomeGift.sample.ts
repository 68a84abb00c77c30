/*
 * Gallery samples that show both welcome gift dialogs with the same made-up goods: 100,000 beans,
 * 10 diamonds and one each of three cards.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { beans, diamonds, goods } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';

const cards = [PropCodeEnum.CRIT_CARD, PropCodeEnum.SHIELD_CARD, PropCodeEnum.REVIVE_CARD];
const gift = [beans(100_000), diamonds(10), ...cards.map((code) => goods(code, 1))];

/**
 * The union type lets one callback fill either dialog, as both have `bindData` and `timer`.
 */
const show = (view: typeof UIEnum.NEW_COMER_GIFT_DIALOG | typeof UIEnum.NEW_NEW_COMER_GIFT_DIALOG) => () =>
  appContext.uiMgr.showUI(view, (dialog) => {
    dialog.bindData(gift);
    // There is no server to claim it from.
    dialog.timer = 0;
  });

export default {
  NewComerGiftDialog: show(UIEnum.NEW_COMER_GIFT_DIALOG),
  NewNewComerGiftDialog: show(UIEnum.NEW_NEW_COMER_GIFT_DIALOG),
} satisfies Samples;
