/*
 * Gives PropCardDialog its three concrete cards. The classes hold data alone: the code to look for
 * in a pack, the name to show and the kind of purchase to pay with, while showing, paying and
 * closing are inherited. The global declaration adds them to Views under the names that the bundle
 * uses for their prefabs.
 */
import { PayRechargeTypeEnum } from '../../core/enums/PayRechargeTypeEnum';
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { PropCardDialog } from './PropCardDialog';

/** After a win. */
export class SettlementCritCardDialog extends PropCardDialog {
  protected readonly view = UIEnum.SETTLEMENT_CRIT_CARD_DIALOG;
  readonly card = { code: PropCodeEnum.CRIT_CARD, name: '暴击卡', purchase: PayRechargeTypeEnum.CIRT_CARD };
}

/** After a loss. */
export class SettlementShieldCardDialog extends PropCardDialog {
  protected readonly view = UIEnum.SETTLEMENT_SHIELD_CARD_DIALOG;
  /**
   * Players see 包赔卡 and reports see 护盾卡; dropping reportedAs would rename the events of this card.
   */
  readonly card = {
    code: PropCodeEnum.SHIELD_CARD,
    name: '包赔卡',
    reportedAs: '护盾卡',
    purchase: PayRechargeTypeEnum.SHIELD_CARD,
  };
}

/** After a round that the player has given up. */
export class SettlementReviveCardDialog extends PropCardDialog {
  protected readonly view = UIEnum.SETTLEMENT_REVIVE_CARD_DIALOG;
  readonly card = {
    code: PropCodeEnum.REVIVE_CARD,
    name: '复活卡',
    purchase: PayRechargeTypeEnum.REVIVE_CARD,
  };
}

declare global {
  interface Views {
    SettlementCritCardDialog: SettlementCritCardDialog;
    SettlementShieldCardDialog: SettlementShieldCardDialog;
    SettlementReviveCardDialog: SettlementReviveCardDialog;
  }
}
